#include <google/protobuf/text_format.h>
#include <gtest/gtest.h>

#include "Common.pb.h"
#include "Work.pb.h"
#include "jobs/jobs/WorkRules.h"
#include "tests/support/GameTest.h"

namespace {

template <class Message>
Message parse(const std::string& text) {
    Message message;
    google::protobuf::TextFormat::Parser parser;
    parser.AllowPartialMessage(true);
    EXPECT_TRUE(parser.ParseFromString(text, &message)) << text;
    return message;
}

// All attributes are 50 but for those given.
CPlayer player(const std::string& fields) {
    auto message = parse<proto::Player>(
        "awareness_attr: 50 logic_attr: 50 health_attr: 50 personality_attr: 50 glamour_attr: 50 "
        "communicate_attr: 50");
    message.MergeFrom(parse<proto::Player>(fields));
    return CPlayer(message);
}

TEST(WorkRules, TheWeakestAttributeIsTheFirstOfEqualOnes) {
    const CPlayer tired = player("health_attr: 9 glamour_attr: 9");
    EXPECT_EQ(weakestAttribute(tired).type, 3);
    EXPECT_EQ(weakestAttribute(tired).value, 9);
    EXPECT_EQ(weakestAttribute(player("")).type, 1);
}

WorkStatus costs5(int id) {
    WorkStatus status;
    status.id = id;
    status.points = 5;
    return status;
}

TEST(WorkRules, TheFirstObstacleCounts) {
    struct Case {
        std::string player;
        int status;
        bool buy;
        BeforeWork expected;
    };
    const Case cases[] = {
        {"work: '3' logic_attr: 5", 1, false, BeforeWork::Nothing},
        {"work: '3' logic_attr: 5", 1, true, BeforeWork::ConfirmPrice},
        {"work: '3' logic_attr: 5", 2, false, BeforeWork::ConfirmDays},
        {"work: '3' logic_attr: 4", 1, false, BeforeWork::TooFewPoints},
        {"work: 'p2:1'", 1, false, BeforeWork::Nothing},
        {"work: 'p2:1' glamour_attr: 49", 1, true, BeforeWork::TooWeak},
    };
    for (const Case& entry : cases)
        EXPECT_EQ(beforeWork(player(entry.player), costs5(entry.status), entry.buy), entry.expected)
            << entry.player << " " << entry.status << entry.buy;

    CPlayer tired = player("work: '3'");
    tired.addBuff(effect("5"));
    EXPECT_EQ(beforeWork(tired, costs5(1), true), BeforeWork::WorkedToday);
}

TEST(WorkRules, AResultHasThePagesThatItNeeds) {
    using enum ResultPage;
    struct Case {
        const char* result;
        WorkRun run;
        std::vector<ResultPage> expected;
    };
    const Case cases[] = {
        {"", {}, {Gains}},
        {"event { eventid: '1' } govCredit: 2", {2, 6}, {Event, Gains, Present, GovernmentCredit}},
        {"", {2, 5}, {Gains}},
        {"", {3, 6}, {Gains}},
    };
    for (const Case& entry : cases)
        EXPECT_EQ(resultPages(parse<proto::WorkingResponseData>(entry.result), 2, entry.run), entry.expected)
            << entry.result;
}

TEST(WorkRules, PresentsComeSoonerForHarderWork) {
    const int expected[] = {0, 0, 7, 6, 5, 4, 0};
    for (int status = 0; status <= 6; ++status) EXPECT_EQ(daysForPresent(status), expected[status]);
}

}  // namespace
