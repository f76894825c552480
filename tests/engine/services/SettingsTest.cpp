#include <gtest/gtest.h>
#include <sys/stat.h>

#include "engine/services/Credentials.h"
#include "engine/services/Files.h"
#include "engine/services/Settings.h"
#include "tests/support/TempFolder.h"

namespace {

using engine::Credentials;
using engine::Files;
using engine::Settings;

class SettingsTest : public testing::Test {
  protected:
    SettingsTest() { Files::instance().setWritablePath(folder / "writable"); }

    std::string read(const std::string& name) {
        return Files::instance().read(folder / ("writable/" + name)).value_or("none");
    }

    TempFolder folder;
    Settings& settings = Settings::instance();
};

TEST_F(SettingsTest, ValuesOfAllKindsSurviveARestart) {
    const std::string path = settings.open();
    EXPECT_TRUE(Files::instance().exists(path));
    const std::string odd = "\"quoted\"\n\\ 你好 %s";
    settings.set("music", false);
    settings.set("volume", 0.3f);
    settings.set("account", odd);
    settings.set("gone", "x");
    settings.erase("gone");
    EXPECT_TRUE(settings.flush());
    settings.open();
    EXPECT_FALSE(settings.getBool("music", true));
    EXPECT_EQ(settings.getFloat("volume"), 0.3f);
    EXPECT_EQ(settings.getString("account"), odd);
    EXPECT_EQ(settings.getString("gone", "fallback"), "fallback");
    EXPECT_EQ(settings.getFloat("account", 5), 5);
    EXPECT_TRUE(settings.getBool("account", true));
}

TEST_F(SettingsTest, ARelativeFolderKeepsItsValuesToo) {
    Files::instance().setWritablePath(std::filesystem::relative(folder / "writable").string());
    settings.open();
    settings.set("music", false);
    settings.flush();
    settings.open();
    EXPECT_FALSE(settings.getBool("music", true));
}

TEST_F(SettingsTest, ADamagedFileIsKeptAside) {
    const std::string path = settings.open();
    for (const std::string damaged : {"{\"music\": fal", "", "[1]", "{\"a\": {}}"}) {
        ASSERT_TRUE(Files::write(path, damaged));
        settings.open();
        EXPECT_TRUE(settings.getBool("music", true));
        EXPECT_EQ(read("settings.json.damaged"), damaged);
    }
    ASSERT_TRUE(Files::write(path, R"({"music": false, "volume": 0.5})"));
    settings.open();
    EXPECT_FALSE(settings.getBool("music", true));
    EXPECT_EQ(settings.getFloat("volume"), 0.5f);
}

TEST_F(SettingsTest, CredentialsAreEncryptedAndPrivate) {
    settings.open();
    Credentials& credentials = Credentials::instance();
    EXPECT_EQ(credentials.get("password"), "");
    ASSERT_TRUE(credentials.set("password", "open sesame"));
    ASSERT_TRUE(credentials.set("other", "second"));
    EXPECT_EQ(credentials.get("password"), "open sesame");
    EXPECT_EQ(read("credentials").find("sesame"), std::string::npos);
    for (const std::string name : {"writable/credentials", "writable/device.key", "writable/settings.json"}) {
        struct stat status {};
        ASSERT_EQ(::stat((folder / name).c_str(), &status), 0);
        EXPECT_EQ(status.st_mode & 0777, 0600u) << name;
    }
    credentials.erase("password");
    EXPECT_EQ(credentials.get("password"), "");
    EXPECT_EQ(credentials.get("other"), "second");

    std::string changed = read("credentials");
    changed.back() ^= 1;
    ASSERT_TRUE(Files::write(folder / "writable/credentials", changed));
    EXPECT_EQ(credentials.get("other"), "") << "a changed file is refused";
    EXPECT_TRUE(credentials.set("other", "third"));
    EXPECT_EQ(credentials.get("other"), "third");
}

TEST_F(SettingsTest, CredentialsThatCannotBeWrittenServeUntilTheEnd) {
    std::filesystem::create_directory(folder / "writable/credentials");  // where the file should be
    Credentials& credentials = Credentials::instance();
    EXPECT_FALSE(credentials.set("password", "open sesame"));
    EXPECT_EQ(credentials.get("password"), "open sesame");
    credentials.erase("password");
    EXPECT_EQ(credentials.get("password"), "");
}

TEST_F(SettingsTest, EarlierSearchPathsWin) {
    Files& files = Files::instance();
    const std::vector<std::string> before = files.searchPaths();
    std::filesystem::create_directory(folder / "a");
    std::filesystem::create_directory(folder / "b");
    Files::write(folder / "a/both", "first");
    Files::write(folder / "b/both", "second");
    Files::write(folder / "b/one", "only");
    files.setSearchPaths({folder / "a", folder / "b/"});
    EXPECT_EQ(files.read("both"), "first");
    EXPECT_EQ(files.read("one"), "only");
    EXPECT_EQ(files.read("none"), std::nullopt);
    EXPECT_FALSE(files.exists(""));
    files.setSearchPaths(before);
}

}  // namespace
