/*
 * Guards the protobuf schema against changes that would break the talk with the server. Most
 * checks read the descriptors compiled into the program: how many messages and fields there are,
 * which ids have a type and which numbers stay unused. The last test fills messages from text and
 * compares the bytes they are written as.
 */
#include <google/protobuf/descriptor.h>
#include <google/protobuf/message.h>
#include <google/protobuf/text_format.h>
#include <gtest/gtest.h>

#include <array>
#include <cstdio>
#include <memory>
#include <string>

#include "Common.pb.h"
#include "Protocol.pb.h"

namespace {

namespace pb = google::protobuf;

// Takes the name without its package and returns null for an unknown type, which the tests use to
// ask whether a type exists.
std::unique_ptr<pb::Message> newMessage(const std::string& name) {
    const auto* type = pb::DescriptorPool::generated_pool()->FindMessageTypeByName("proto." + name);
    if (!type) return nullptr;
    const auto* prototype = pb::MessageFactory::generated_factory()->GetPrototype(type);
    return std::unique_ptr<pb::Message>(prototype ? prototype->New() : nullptr);
}

std::string hex(const std::string& bytes) {
    std::string text;
    // The byte must be unsigned: as a negative char 0x80 would print as ffffff80 and be cut to
    // "ff". The array holds two digits and the closing zero.
    for (unsigned char byte : bytes) {
        std::array<char, 3> digits{};
        std::snprintf(digits.data(), digits.size(), "%02x", byte);
        text += digits.data();
    }
    return text;
}

TEST(Schema, HoldsEveryMessageAndField) {
    const auto* data = pb::DescriptorPool::generated_pool()->FindFileByName("Data.proto");
    ASSERT_NE(data, nullptr);
    int messages = 0, required = 0, optional = 0, repeated = 0;
    // Counts the top-level messages of one file and their fields; messages nested in others are
    // left out.
    auto count = [&](const pb::FileDescriptor& file) {
        messages += file.message_type_count();
        for (int i = 0; i < file.message_type_count(); ++i) {
            const auto* type = file.message_type(i);
            for (int k = 0; k < type->field_count(); ++k) {
                const auto* field = type->field(k);
                // The conditional yields the counter itself and not a copy, so exactly one of the
                // three goes up.
                ++(field->is_required() ? required : field->is_repeated() ? repeated : optional);
            }
        }
    };
    count(*proto::Property::descriptor()->file());
    // Only the files that Data.proto imports directly are visited.
    for (int i = 0; i < data->dependency_count(); ++i) count(*data->dependency(i));

    // More may come, but none may go.
    EXPECT_GE(messages, 412);
    EXPECT_GE(required, 1351);
    EXPECT_GE(optional, 133);
    EXPECT_GE(repeated, 93);
}

TEST(Schema, EveryIdButOneNamesAMessageType) {
    const auto* ids = proto::MessageHandler_descriptor();
    EXPECT_GE(ids->value_count(), 364);
    for (int i = 0; i < ids->value_count(); ++i) {
        const auto* id = ids->value(i);
        // The comparison works both ways: a missing type fails, and so does a type that appears
        // for AddFriendSM.
        const bool hasType = id->number() != proto::AddFriendSM;
        EXPECT_EQ(newMessage(id->name() + "Data") != nullptr, hasType) << id->name();
    }
}

TEST(Schema, KeepsTheGapsBetweenIdsAndCodes) {
    // Numbers that no id may take. Closing such a gap would shift the ids after it, which the
    // fixed values below would also show.
    for (int id : {-1, 3, 9, 17, 42, 209, 400, 638, 752, 764}) {
        EXPECT_FALSE(proto::MessageHandler_IsValid(id)) << id;
    }
    EXPECT_EQ(proto::DonateResponse, 629);
    EXPECT_EQ(proto::GetAssInfoResponse, 697);

    EXPECT_GE(proto::ReturnStatus_descriptor()->value_count(), 187);
    // Two names share one number here, and value_count() above counts both.
    EXPECT_EQ(proto::SKILL_STUDY_CONFIG_INFO_NOT_EXIST, proto::SKILL_STUDY_BUFF_ALREADY_EXIST);
    EXPECT_FALSE(proto::ReturnStatus_IsValid(1038));
    EXPECT_EQ(proto::GAMBLE_STOCK_EXIST, 1194);
}

// One row gives a message type without its package, its fields in protobuf's text format and the
// expected bytes in lowercase hex. A field's key is its number times 8 plus the wire type, so
// field 3 starts with 18 as a number but with 1a as text. That is how a changed number or type
// shows up.
struct Encoding {
    const char* type;
    const char* fields;
    const char* bytes;
};

// The places where numbers skip, orders differ between like messages, or an amount is text.
constexpr Encoding Encodings[] = {
    {"GuideCompleteCMData", R"(playerid: "p1" guideId: 5)", "120270311805"},
    {"SysMsgSMData", R"(title: "a" msg: "b")", "0a0161120162"},
    {"PlayerLiveSMData", "time: 4294967296", "088080808010"},
    {"AchievementInfo", "type: 1 id: 2 ok: -1", "0801100218ffffffffffffffffff01"},
    {"IdiomList", R"(r11: "a" r12: "b")", "620161720162"},
    {"GetRewardResponseData", "type: 1 id: 2 reward {}", "100120022a00"},
    {"WorkingResponseData", "addSkillValue: 1 credit: 2 salary: 3", "100120022803"},
    {"GetEnterpriseInfoRequestData", R"(enterpriseid: "e" playerid: "p")", "1201651a0170"},
    {"CancelConsignmentRequestData", R"(id: "i" playerid: "p" itemid: 7)", "1201691a01702007"},
    {"DrawMoneyRequestData", R"(gold: "1500")", "1a0431353030"},
    {"SaveMoneyRequestData", "gold: 1500", "18dc0b"},
    {"BuyStockRequestData", R"(enterpriseid: "e1" stockNum: 300 bossid: "b1")", "1a02653120ac022a026231"},
    {"SellStockRequestData", R"(stockNum: "300" enterpriseid: "e1" bossid: "b1")",
     "1a03333030220265312a026231"},
    {"CrystalSetRequestData", R"(crystalid: "c" equipid: "e")", "1a0163220165"},
    {"CrystalMoveRequestData", R"(equipid: "e" crystalid: "c" moveType: 1)", "1a01652201632801"},
    {"UseItemRequestData", R"(itemid: "9")", "1a0139"},
    {"BuyItemRequestData", "itemid: 9", "1809"},
    {"TigerDiamondTAskRequestData", "items: 4 items: 2", "48044802"},
};

TEST(Schema, WritesFieldsAsTheServerReadsThem) {
    pb::TextFormat::Parser parser;
    // The rows name only the fields that matter, so required ones may be missing. Parsing would
    // fail without this, and the partial form of serializing below is needed for the same reason.
    parser.AllowPartialMessage(true);
    for (const auto& [type, fields, bytes] : Encodings) {
        auto message = newMessage(type);
        // Stops the test, as the next line would use the null pointer.
        ASSERT_NE(message, nullptr) << type;
        ASSERT_TRUE(parser.ParseFromString(fields, message.get())) << type;
        EXPECT_EQ(hex(message->SerializePartialAsString()), bytes) << type;
    }
}

}  // namespace
