/*
 * Tests the path of the game's data tables, from the tool that packs them to the JSON values the
 * game reads. The table tests put files in a temporary folder, make it a search path and read them
 * back through ConfigManager and LanguageManager. The QVJson tests need no files and fix how
 * values answer for wrong kinds, missing members and copies. The packer tests run the built tool
 * as a separate process on a folder "from" and look at what it leaves in "to". Search paths and
 * deployment settings are global, so whatever a test changes has to be put back.
 */
#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>

#include "Common.pb.h"
#include "core/constants/Deployment.h"
#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/data/LanguageManager.h"
#include "core/data/QVCrypto.h"
#include "core/data/TaskTable.h"
#include "engine/services/Files.h"
#include "host/driver/Paths.h"
#include "tests/support/TempFolder.h"

namespace {

QVJson parsed(const std::string& text) {
    QVJson json;
    json.initWithDescription(text);
    return json;
}

class DataTableTest : public testing::Test {
  protected:
    void SetUp() override {
        std::filesystem::create_directories(folder_ + "data");
        // The test's own folder is listed before the shipped resources. The language test writes
        // no file of its own, so it depends on the second entry.
        engine::Files::instance().setSearchPaths({folder_, host::paths::Resources});
    }
    void TearDown() override {
        // A test replaces the global table key; without this reset the tests after it would
        // decrypt with the wrong one.
        deployment() = {};
        engine::Files::instance().setSearchPaths(before_);
    }
    void write(const std::string& name, const std::string& content) {
        ASSERT_TRUE(engine::Files::write(folder_ + name, content));
    }
    QVJson config(const std::string& name, bool decrypt = true) {
        return ConfigManager::getInstance().getConfig(name, decrypt);
    }

    // Members are built in the order of declaration, so the folder must exist before folder_ takes
    // its path. The empty name added there leaves a separator at the end, which is why folder_ +
    // name works.
    const TempFolder temporary_;
    const std::string folder_ = temporary_ / "";
    // Taken at construction, before SetUp changes the paths.
    const std::vector<std::string> before_ = engine::Files::instance().searchPaths();
};

TEST_F(DataTableTest, ReadsAnEncryptedTable) {
    // These are 17 bytes, just as many as the JSON text expected below has characters: the
    // encryption adds no padding and no header.
    write("data/t.json", "\x2A\x58\xB3\x6A\x67\x53\xD2\x4B\x9B\xAE\xC1\xFA\x89\xD3\xDE\x17\x9D");
    const auto table = config("data/t.json");
    EXPECT_EQ(table.getDescription(), R"({"1":{"level":5}})");
    EXPECT_EQ(table.getSubDictionary(1).getItemIntValue("level"), 5);

    // The first key has the full 16 characters, so decryption runs and yields something that is no
    // table; "too short" has only 9. Either way the caller gets a value that tests false.
    for (const auto* key : {"another key 4567", "too short", ""}) {
        deployment().dataTableKey = key;
        EXPECT_FALSE(config("data/t.json")) << key;
    }
}

TEST_F(DataTableTest, AnswersForUnreadableFilesWithNoTable) {
    write("data/empty.json", "");
    // The length is given because a plain literal would end at its first zero byte. Here that byte
    // comes before the braces, so no JSON is left to read.
    write("data/nul.json", std::string("\0{}", 3));
    write("data/broken.json", R"({"1":)");
    write("data/null.json", "null");
    // "data" is the folder made in SetUp: a path that exists but cannot be read as a file answers
    // like a missing one. The text "null" is valid JSON, yet its value tests false too.
    for (const auto* name : {"data/none.json", "data", "data/empty.json", "data/nul.json", "data/broken.json",
                             "data/null.json"}) {
        EXPECT_FALSE(config(name, false)) << name;
    }
    // The 12 bytes are 7 of JSON, a zero byte and 4 more. What follows the zero is ignored, so the
    // table is still read.
    write("data/tail.json", std::string("{\"a\":1}\0rest", 12));
    EXPECT_EQ(config("data/tail.json", false).getItemIntValue("a"), 1);
}

TEST_F(DataTableTest, SurvivesDeepNesting) {
    // Two million open brackets would exhaust the stack of a parser that calls itself for each
    // level without a limit.
    write("data/deep.json", std::string(2'000'000, '['));
    EXPECT_FALSE(config("data/deep.json", false));
}

TEST_F(DataTableTest, KeepsTheTextsOfTheLastLanguageFile) {
    auto& texts = LanguageManager::getInstance();
    ASSERT_TRUE(texts.loadFile(Res::DATA_LANGUAGE_ZH_JSON));
    EXPECT_EQ(texts.getValue("NO_SUCH_KEY"), "");
    // The codes come from the protobuf descriptor, so a status added to the enum without a text in
    // the language file fails here. The key uses the code's number, not its position, as the two
    // may differ.
    const auto* codes = proto::ReturnStatus_descriptor();
    for (int i = 0; i < codes->value_count(); ++i) {
        const auto key = "ERROR_" + std::to_string(codes->value(i)->number());
        EXPECT_NE(texts.getValue(key), "") << key;
    }
    // A load that fails still drops the texts loaded before it.
    texts.loadFile("data/none.json");
    EXPECT_EQ(texts.getValue("ERROR_0"), "");
}

TEST(QVJsonTest, ReadsFieldsWithDefaults) {
    const auto row = parsed(
        R"({"n":7,"big":3000000000,"f":1.5,"s":"text","yes":true,"one":1,"null":null,"list":["a",null,3]})");
    struct Case {
        const char* key;
        int whole;
        double fraction;
        const char* text;
        bool truth;
    };
    // Each field is read four ways, with -1, 2.5, no default and true as fallbacks. A value of the
    // wrong kind gives the fallback for numbers and text. For truth values only null and missing
    // members do; other kinds, even the number 1, read as false.
    for (const auto& [key, whole, fraction, text, truth] : {
             Case{"n", 7, 7, "", false},
             Case{"big", -1, 3e9, "", false},
             Case{"f", 1, 1.5, "", false},
             Case{"s", -1, 2.5, "text", false},
             Case{"yes", -1, 2.5, "", true},
             Case{"one", 1, 1, "", false},
             Case{"null", -1, 2.5, "", true},
             Case{"list", -1, 2.5, "", false},
             Case{"missing", -1, 2.5, "", true},
         }) {
        EXPECT_EQ(row.getItemIntValue(key, -1), whole) << key;
        EXPECT_EQ(row.getItemFloatValue(key, 2.5), fraction) << key;
        EXPECT_EQ(row.getItemStringValue(key), text) << key;
        EXPECT_EQ(row.getItemBoolvalue(key, true), truth) << key;
    }
    // Unlike 2.5, 0.1 has no exact binary form, so this shows that the default passes through a
    // float.
    EXPECT_EQ(row.getItemFloatValue("missing", 0.1), 0.1F);
    // A null member counts as present, though it gives no usable value.
    EXPECT_TRUE(row.isKeyValidate("null"));
    EXPECT_FALSE(row.getSubDictionary("null"));
    EXPECT_FALSE(row.isKeyValidate("missing"));

    EXPECT_TRUE(row.getSubArrayItem("list", 0));
    // Before the start, on the null entry, and just past the end.
    for (const int index : {-1, 1, 3}) EXPECT_FALSE(row.getSubArrayItem("list", index)) << index;
    const auto list = row.getSubDictionary("list");
    EXPECT_EQ(list.getStringValueInArray(0, "none"), "a");
    // Index 2 holds the number 3, which is not turned into text.
    for (const int index : {-1, 1, 2, 3}) EXPECT_EQ(list.getStringValueInArray(index, "none"), "none");
    EXPECT_EQ(list.getItemCount(), 3);
    // A single value that is neither list nor object counts as one item.
    EXPECT_EQ(row.getSubDictionary("s").getItemCount(), 1);
    EXPECT_EQ(parsed("{}").getItemCount(), 0);
}

TEST(QVJsonTest, AMissingValueAnswersEverything) {
    // Every step on a missing value gives another missing value, so callers may chain lookups and
    // check once at the end.
    const auto none = QVJson().getSubDictionary("a").getSubArrayItem("b", 1).getSubDictionary(3);
    EXPECT_FALSE(none);
    EXPECT_EQ(none.getItemIntValue("n", 4), 4);
    EXPECT_EQ(none.getItemStringValue("s"), "");
    EXPECT_FALSE(none.isKeyValidate("n"));
    EXPECT_EQ(none.getItemCount(), 0);
    EXPECT_TRUE(none.getAllMemberNames().empty());
}

TEST(QVJsonTest, AValueOutlivesItsTable) {
    auto table = parsed(R"({"10":{"name":"ten"},"9":{}})");
    const auto row = table.getSubDictionary("10");
    // The names are not put in numeric order, which would have 9 first.
    EXPECT_EQ(table.getAllMemberNames(), (std::vector<std::string>{"10", "9"}));
    // The row has to keep its data alive by itself once the table it came from is replaced.
    table = {};
    EXPECT_EQ(row.getItemStringValue("name"), "ten");
}

TEST(QVJsonTest, WritesMembersOfItsOwn) {
    QVJson json;
    {
        // Both strings die at the end of the block, so insertItem must copy them. They are too
        // long for the usual in-place string buffer, which makes a kept pointer refer to freed
        // memory.
        const std::string key = "a key longer than fits in place", value = "a text longer than fits";
        json.insertItem(key, value);
    }
    json.insertItem("n", 1);
    // Inserting a name twice appends a second member and does not replace the first. deleteItem
    // below then removes just the first, leaving "n":2.
    json.insertItem("n", 2);
    json.insertItem("f", 0.5);
    json.insertItem("b", true);
    json.insertItem("s", "\"");
    const std::string start = R"({"a key longer than fits in place":"a text longer than fits")";
    EXPECT_EQ(json.getDescription(), start + R"(,"n":1,"n":2,"f":0.5,"b":true,"s":"\""})");
    json.deleteItem("n");
    json.deleteItem("missing");
    EXPECT_EQ(json.getDescription(), start + R"(,"n":2,"f":0.5,"b":true,"s":"\""})");
}

TEST(QVJsonTest, TakesCopiesOfOtherValues) {
    QVJson json;
    {
        const QVJson row = parsed(R"({"10":{"name":"a text longer than fits in place"}})");
        // The source table is gone after this block, so the inserted value must be a full copy.
        json.insertItem("row", row.getSubDictionary("10"));
    }
    // A missing value is written as null and not left out.
    json.insertItem("none", QVJson());
    EXPECT_EQ(json.getDescription(), R"({"row":{"name":"a text longer than fits in place"},"none":null})");
}

// The tool that makes the phone's resources.
class PackResourcesTest : public testing::Test {
  protected:
    void write(const std::string& name, const std::string& content) {
        // Names here contain subfolders, and this fixture prepares none in advance.
        std::filesystem::create_directories(std::filesystem::path(folder_ + name).parent_path());
        ASSERT_TRUE(engine::Files::write(folder_ + name, content));
    }
    std::string packed(const std::string& name) {
        return engine::Files::instance().read(folder_ + "to/" + name).value_or("missing");
    }
    int pack() {
        const std::string tool = host::paths::Build + std::string("/pack_resources");
        // The tool's error output goes to a file beside the two folders, where a test can read it
        // back.
        return std::system((tool + " " + folder_ + "from " + folder_ + "to 2>" + folder_ + "errors").c_str());
    }
    const TempFolder temporary_;
    const std::string folder_ = temporary_ / "";
};

TEST_F(PackResourcesTest, EncryptsTablesAndCopiesTheRest) {
    // Whitespace goes only outside strings: the escaped quote must not end the string early, and
    // the two blanks in "c  d" stay.
    write("from/data/t.json", "{ \"1\":\n\t{ \"a \\\" b\": \"c  d\" } }\n");
    // This table is shortened like the others but stays unencrypted.
    write("from/data/RandomName.json", "{ }");
    write("from/ui/Main.json", "{ }\n");
    write("from/server/players.json", "{}");
    // Has no counterpart in the source, so packing must delete it.
    write("to/data/old.json", "gone from the source");
    ASSERT_EQ(pack(), 0);
    EXPECT_EQ(QVCrypto::getInstance().decrypt(packed("data/t.json")), R"({"1":{"a \" b":"c  d"}})");
    EXPECT_EQ(packed("data/RandomName.json"), "{}");
    EXPECT_EQ(packed("ui/Main.json"), "{ }\n");
    EXPECT_EQ(packed("server/players.json"), "missing");
    EXPECT_EQ(packed("data/old.json"), "missing");

    // The output is now an hour older and so older than its source. That it keeps this time shows
    // the tool leaves an unchanged result alone and does not go by file times alone.
    const auto time = std::filesystem::last_write_time(folder_ + "to/data/t.json") - std::chrono::hours(1);
    std::filesystem::last_write_time(folder_ + "to/data/t.json", time);
    ASSERT_EQ(pack(), 0);
    EXPECT_EQ(std::filesystem::last_write_time(folder_ + "to/data/t.json"), time);
}

TEST_F(PackResourcesTest, OfTwoRowsForOneTaskTheLastCounts) {
    write("from/data/task.json", R"({"1": [{"id": 6, "r_type": 1}, {"id": 6, "r_type": 2}, {"id": 7}]})");
    ASSERT_EQ(pack(), 0);
    const auto before = engine::Files::instance().searchPaths();
    // Only the packed folder is searched, so findTask must read the table the tool has just
    // written.
    engine::Files::instance().setSearchPaths({folder_ + "to"});
    // EXPECT and not ASSERT: the test must go on to restore the search paths even when this fails.
    EXPECT_EQ(findTask(6).getItemIntValue("r_type"), 2);
    engine::Files::instance().setSearchPaths(before);
}

TEST_F(PackResourcesTest, NamesTheLineOfAMistake) {
    write("from/data/t.json", "{\n\"1\": {},\n}\n");
    EXPECT_NE(pack(), 0);
    const auto errors = engine::Files::instance().read(folder_ + "errors").value_or("");
    EXPECT_NE(errors.find("data/t.json:3: "), std::string::npos) << errors;
}

}  // namespace
