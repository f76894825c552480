#include <gtest/gtest.h>
#include <sys/stat.h>
#include <zip.h>

#include <optional>

#include "engine/services/Files.h"
#include "engine/services/Updater.h"
#include "tests/engine/services/HttpTestServer.h"
#include "tests/support/TempFolder.h"

namespace {

std::string syncedFolder;  // with what was in it, by name

}  // namespace

// Takes the place of the system's, to hear what is written out to the disk and when.
extern "C" int syncfs(int descriptor) noexcept {
    const std::filesystem::path folder =
        std::filesystem::read_symlink("/proc/self/fd/" + std::to_string(descriptor));
    syncedFolder = folder.filename().string() + ":";
    for (const auto& file : std::filesystem::directory_iterator(folder))
        syncedFolder += " " + file.path().filename().string();
    return 0;
}

namespace {

using engine::Files;
using engine::Updater;
namespace fs = std::filesystem;

struct Entry {
    std::string name, content;
    unsigned type = S_IFREG;
};

std::string zip(const TempFolder& folder, const std::vector<Entry>& entries) {
    const std::string path = folder / "made.zip";
    zip_t* archive = zip_open(path.c_str(), ZIP_CREATE | ZIP_TRUNCATE, nullptr);
    for (const Entry& entry : entries) {
        zip_source_t* source = zip_source_buffer(archive, entry.content.data(), entry.content.size(), 0);
        const auto index = static_cast<zip_uint64_t>(zip_file_add(archive, entry.name.c_str(), source, 0));
        zip_file_set_external_attributes(archive, index, 0, ZIP_OPSYS_UNIX, (entry.type | 0777u) << 16);
    }
    EXPECT_EQ(zip_close(archive), 0);
    return Files::instance().read(path).value_or("");
}

class UpdaterTest : public testing::Test {
  protected:
    void offer(const std::string& version, const std::string& package) {
        server.answer("/version.txt", version);
        server.answer("/config.zip", package);
    }

    std::unique_ptr<Updater> make() {
        auto updater =
            std::make_unique<Updater>(server.url("/config.zip"), server.url("/version.txt"), storage);
        updater->setDelegate({[this](Updater::Error error) { said += "error" + std::to_string(int(error)); },
                              [this](int value) { percent = value; }, [this] { said += "success"; }});
        return updater;
    }

    static bool finish() { return deliverAll(Updater::deliver, Updater::pending); }

    // What an update says at its end.
    std::string update() {
        said.clear();
        const auto updater = make();
        updater->update();
        EXPECT_EQ(said, "");
        EXPECT_TRUE(finish());
        return said;
    }

    std::string content(const std::string& name) {
        return Files::instance().read(storage + "/" + name).value_or("none");
    }

    TempFolder folder;
    const std::string storage = folder / "Resources";
    HttpTestServer server;
    std::string said;
    int percent = 0;
};

TEST_F(UpdaterTest, ReplacesTheWholeFolderAndRecordsTheVersion) {
    fs::create_directory(storage);
    offer("1.0\n", zip(folder, {{"data/", "", S_IFDIR}, {"data/a.json", "one"}, {"gone.txt", "x"}}));
    EXPECT_EQ(make()->installedVersion(), "");
    EXPECT_EQ(update(), "success");
    EXPECT_EQ(percent, 100);
    EXPECT_EQ(make()->installedVersion(), "1.0");
    EXPECT_EQ(content("data/a.json"), "one");

    EXPECT_EQ(update(), "error2");
    offer("1.1", zip(folder, {{"data/a.json", "two"}}));
    EXPECT_EQ(update(), "success");
    EXPECT_EQ(content("data/a.json"), "two");
    EXPECT_EQ(content("gone.txt"), "none");
    fs::remove(folder / "made.zip");
    EXPECT_EQ(std::distance(fs::directory_iterator(folder / ""), {}), 1)
        << "nothing is left beside the folder";
}

// Otherwise a power cut could leave empty files under the new version, and no update would mend them.
TEST_F(UpdaterTest, TheFilesAreOnTheDiskBeforeTheirVersion) {
    offer("1", zip(folder, {{"a.txt", "new"}}));
    syncedFolder.clear();
    EXPECT_EQ(update(), "success");
    EXPECT_EQ(syncedFolder, "Resources.next: a.txt");
}

TEST_F(UpdaterTest, BadPackagesLeaveTheOldOneAlone) {
    offer("1", zip(folder, {{"a.txt", "old"}}));
    ASSERT_EQ(update(), "success");
    std::string damaged = zip(folder, {{"a.txt", std::string(100, 'n')}, {"b.txt", "new"}});
    damaged[40] ^= 1;
    const std::string packages[] = {
        "",
        "no package",
        damaged,
        damaged.substr(0, damaged.size() / 2),
        zip(folder, {{"a.txt", "new"}, {"../escaped.txt", "x"}}),
        zip(folder, {{"a.txt", "new"}, {"in/../../escaped.txt", "x"}}),
        zip(folder, {{(folder / "escaped.txt"), "x"}}),
        zip(folder, {{"link", folder / "", S_IFLNK}, {"link/escaped.txt", "x"}}),
        zip(folder, {{"huge", std::string((64 << 20) + 1, '\0')}}),
    };
    for (std::size_t index = 0; index < std::size(packages); ++index) {
        offer("2", packages[index]);
        EXPECT_EQ(update(), "error3") << "package " << index;
        EXPECT_EQ(content("a.txt"), "old");
        EXPECT_EQ(make()->installedVersion(), "1");
        EXPECT_FALSE(fs::exists(folder / "escaped.txt"));
    }
}

TEST_F(UpdaterTest, NetworkFailuresCanBeTriedAgainFromTheirCallback) {
    server.answer("/version.txt", "1");
    const auto updater = make();
    updater->setDelegate({[&](Updater::Error error) {
                              said += "error" + std::to_string(int(error)) + " ";
                              offer("1", zip(folder, {{"a.txt", "new"}}));
                              updater->update();
                          },
                          {},
                          [&] { said += "success"; }});
    updater->update();
    EXPECT_TRUE(finish());
    EXPECT_EQ(said, "error1 success");
}

TEST_F(UpdaterTest, AFolderThatCanNotBeWrittenIsAnErrorOfItsOwn) {
    offer("1", zip(folder, {{"a.txt", "new"}}));
    Updater updater(server.url("/config.zip"), server.url("/version.txt"), folder / "missing/Resources");
    std::optional<Updater::Error> error;
    updater.setDelegate({[&](Updater::Error code) { error = code; }, {}, {}});
    updater.update();
    EXPECT_TRUE(finish());
    EXPECT_EQ(error, Updater::Error::CreateFile);
}

TEST_F(UpdaterTest, MayEndUnderWayAndInItsOwnCallback) {
    server.answerRaw("/version.txt", "");
    auto updater = make();
    updater->update();
    while (server.requests().empty()) std::this_thread::yield();
    updater.reset();
    EXPECT_EQ(Updater::pending(), 0);
    EXPECT_EQ(said, "");

    offer("1", zip(folder, {{"a.txt", "new"}}));
    updater = make();
    updater->setDelegate({{}, {}, [&] {
                              updater.reset();
                              said += "ended";
                          }});
    updater->update();
    EXPECT_TRUE(finish());
    EXPECT_EQ(said, "ended");
}

TEST_F(UpdaterTest, ACrashWhileTheFoldersChangePlacesLosesNothing) {
    offer("1", zip(folder, {{"a.txt", "old"}}));
    ASSERT_EQ(update(), "success");
    fs::rename(storage, storage + ".previous");
    fs::create_directory(storage);  // the game makes the folder before it makes its updater
    EXPECT_EQ(make()->installedVersion(), "1");
    EXPECT_EQ(content("a.txt"), "old");
}

}  // namespace
