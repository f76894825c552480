#include <google/protobuf/text_format.h>
#include <gtest/gtest.h>

#include "Common.pb.h"
#include "Work.pb.h"
#include "core/model/CPlayer.h"
#include "jobs/jobs/WorkRules.h"

namespace {

template <class Message>
Message parse(const std::string& text) {
    Message message;
    google::protobuf::TextFormat::Parser parser;
    parser.AllowPartialMessage(true);
    EXPECT_TRUE(parser.ParseFromString(text, &message)) << text;
    return message;
}

CPlayer player(const std::string& fields) {
    return CPlayer(parse<proto::Player>(fields));
}

const std::string Fit =
    "awareness_attr: 50 logic_attr: 50 health_attr: 50 personality_attr: 50 "
    "glamour_attr: 50 communicate_attr: 50 ";

TEST(WorkRules, TheWeakestAttributeIsTheFirstOfEqualOnes) {
    const CPlayer tired = player(Fit + "health_attr: 9 glamour_attr: 9");
    EXPECT_EQ(weakestAttribute(tired).type, 3);
    EXPECT_EQ(weakestAttribute(tired).value, 9);
    EXPECT_EQ(weakestAttribute(player(Fit)).type, 1);
}

TEST(WorkRules, TheFirstObstacleCounts) {
    const std::string worked = "buffs { castid: '' buffid: '5' time: 1 itemId: '0' } ";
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
        {worked + "work: '3' logic_attr: 4", 1, true, BeforeWork::WorkedToday},
        {Fit + "work: 'p2:1'", 1, false, BeforeWork::Nothing},
        {Fit + "work: 'p2:1' glamour_attr: 49", 1, true, BeforeWork::TooWeak},
    };
    for (const Case& entry : cases)
        EXPECT_EQ(beforeWork(player(entry.player), {.id = entry.status, .points = 5}, entry.buy),
                  entry.expected)
            << entry.player << " " << entry.status << entry.buy;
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
