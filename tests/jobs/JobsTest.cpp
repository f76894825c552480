/*
 * Follows a working player through the Jobs module: its entrances, resigning, the choice of how to
 * spend the day, the pages after it and the two kinds of workplace. The helpers bring the game to
 * a starting page, script the server's answers and collect the days that were requested. Nearly
 * all steps go through taps, so a test also fails if a page leaves touches blocked or a dialog
 * open. Answers must be scripted before the step that sends the request, and settle() must follow
 * it before the result is read.
 */
#include "Work.pb.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "tests/support/GameTest.h"

namespace {

using Modules = std::vector<int>;

class JobsTest : public GameTest {
  protected:
    void open(const std::string& player) {
        signIn(player);
        start(ModuleId::Jobs);
        settle();
    }
    // For players with a city job. The last settle() waits for the information about the run of
    // days, which is requested when work begins.
    void openCityStatuses(const std::string& player) {
        open(player);
        tap("enterCompanyButton");
        tap("beginWorkBut");
        settle();
    }
    // Chooses a row of the status list and says so.
    void choose(int row) {
        // Rows count from 0 but the server's ids from 1: choose(1) leads to a request with "2".
        tap("list_item/[" + std::to_string(row) + "]/listBackImg");
        tap("btn_ok");
    }
    // The chosen ids in the order they were sent. Empty means that no day's work was requested.
    std::vector<std::string> worked() {
        std::vector<std::string> statuses;
        for (const auto& request : allSent<proto::WorkingRequestData>("WorkingRequest"))
            statuses.push_back(request.worktypeid());
        return statuses;
    }
    void answerWork(const std::string& json) { server().answer("WorkingRequest", "WorkingResponse", json); }
    // Takes the server's id and not the row: answerDays(2, 6) describes six days of the status in
    // row 1.
    void answerDays(int status, int days) {
        server().answer(
            "GetWorkConInfoRequest", "GetWorkConInfoResponse",
            R"({"type": ")" + std::to_string(status) + R"(", "day": )" + std::to_string(days) + "}");
    }
};

// --- the way in ---

TEST_F(JobsTest, TheJobDecidesWhichEntranceIsShown) {
    struct Case {
        const char* work;
        const char* shown;
        Modules modules;
    };
    // Both "" and "0" mean no job and lead to the Work module, so no entrance is expected. "-1"
    // still shows the city's door, though the job behind it has ended.
    const Case cases[] = {
        {"", nullptr, {ModuleId::Work}},
        {"0", nullptr, {ModuleId::Work}},
        {"3", "city_company_door", {ModuleId::Jobs}},
        {"-1", "city_company_door", {ModuleId::Jobs}},
        {"p9:1", "private_company_door", {ModuleId::Jobs}},
    };
    for (const Case& entry : cases) {
        SCOPED_TRACE(entry.work);
        open("work: '" + std::string(entry.work) + "'");
        EXPECT_EQ(modules(), entry.modules);
        EXPECT_TRUE(!entry.shown || exists(entry.shown));
        // A fresh game for the next case, without the module this one opened.
        relaunch();
    }
}

TEST_F(JobsTest, AJobThatHasEndedCantBeEntered) {
    open("work: '-1'");
    tap("enterCompanyButton");
    EXPECT_TRUE(exists("description"));
    EXPECT_FALSE(exists("city_workplace"));
}

TEST_F(JobsTest, ResigningLeadsHome) {
    open("work: '3'");
    tap("resignationButton");
    // This part of the dialog appears for a private job only, as the next test shows.
    EXPECT_FALSE(shown("content2"));
    tap("RechargeButton");
    settle();
    EXPECT_EQ(asked("ResignRequest"), 1u);
    tap("resigned_dialog");
    EXPECT_TRUE(modules().empty());
}

TEST_F(JobsTest, ARefusedResignationChangesNothing) {
    open("work: 'p9:1'");
    refuse("ResignRequest", 1043);
    tap("resignationButton");
    EXPECT_TRUE(shown("content2"));
    tap("RechargeButton");
    settle();
    EXPECT_FALSE(exists("resigned_dialog"));
    EXPECT_EQ(text("description"), "You don't have a job yet.");
    // Opening the dialog again shows that the refusal gave touches back and left the job in place.
    tap("resignationButton");
    EXPECT_TRUE(exists("resign_dialog"));
}

TEST_F(JobsTest, TheServerMayEndTheJob) {
    // Answers the resignation with a verdict instead of the usual reply. Type "0" changes nothing
    // and the entrance stays, "2" is a dismissal and "1" the end of the company.
    const auto judge = [&](const char* type) {
        server().answer("ResignRequest", "JudgeWorkingResponse",
                        R"({"enterpriseName": "Ada & Sons", "type": ")" + std::string(type) + R"("})");
        tap("resignationButton");
        tap("RechargeButton");
        settle();
    };
    open("work: 'p9:1'");
    judge("0");
    EXPECT_TRUE(exists("private_company_door"));
    judge("2");
    EXPECT_EQ(text("title"), "Ada & Sons has dismissed you");
    EXPECT_EQ(picture("picture"), "work_fire_bg.png");

    start(ModuleId::Jobs);
    judge("1");
    EXPECT_EQ(text("title"), "Ada & Sons has closed down");
    // Only the origin of these low widgets is checked, not their whole extent.
    const engine::Rect frame{{0, 0}, {640, 360}};
    for (const char* low : {"btn_agency", "advice", "text"})
        EXPECT_TRUE(frame.contains(find(low)->worldBounds().origin)) << low;
    tap("btn_agency");
    EXPECT_EQ(modules(), Modules{ModuleId::Work});
}

// --- the day's work ---

TEST_F(JobsTest, ADaysWorkLeadsThroughItsPagesHome) {
    // Five points of logic are just enough for the first status at level 1; the next test has
    // four.
    open("work: '3' logic_attr: 5 level: 1");
    tap("enterCompanyButton");
    // Holds the answer back until release(), so the row below is certainly tapped while it is
    // outstanding. waitFor() makes sure that the request has already reached the server.
    server().disturb("GetWorkConInfoRequest", host::Fault::Hold);
    tap("beginWorkBut");
    ASSERT_TRUE(server().waitFor("GetWorkConInfoRequest"));
    tap("list_item/[0]/listBackImg");  // works before that answer has come
    server().release();
    settle();

    server().answerBytes("WorkingRequest",
                         bytes({0, 0x5F, 0, 0, 0, 0x0A, 0x0A, 1, 'u', 0x10, 3, 0x20, 1, 0x28, 0xF0, 1}));
    // Even with the answer repeated there must be one request, one task event and one set of
    // pages.
    server().disturb("WorkingRequest", host::Fault::Repeat);
    DataSource::getInstance().setToken("t");
    tap("btn_ok");
    settle();
    ASSERT_EQ(asked("WorkingRequest"), 1u);
    EXPECT_EQ(server().requests("WorkingRequest")[0].bytes,
              bytes({0, 0x5E, 0, 0x0A, 0x0A, 1, 't', 0x12, 2, 'p', '1', 0x1A, 1, '1'}));

    EXPECT_EQ(taskEvents(), std::vector{TaskEvent::WorkedInTheCity});
    EXPECT_EQ(text("work_done_page/title_name"), "Your day: An ordinary day");
    tap("work_done_page");
    EXPECT_EQ(text("fenxi_value"), "3");
    EXPECT_EQ(text("xinyong_value"), "1");
    EXPECT_EQ(text("gongzhi_value"), "240");
    EXPECT_EQ(text("fengxi_down"), "-5");
    tap("work_gains_page");
    EXPECT_TRUE(modules().empty());
    // The answer carries a new token, which has replaced the "t" that was sent.
    EXPECT_EQ(DataSource::getInstance().token(), "u");
}

TEST_F(JobsTest, TooLittleLogicSendsThePlayerToTheDistrict) {
    // One point below the five that the first status needs.
    openCityStatuses("work: '3' logic_attr: 4 level: 1");
    choose(0);
    EXPECT_EQ(text("contentValue"), "5");
    // Closing the dialog also drops the choice, so the button below has nothing to act on.
    tap("changeButton");
    EXPECT_FALSE(exists("logic_dialog"));
    tap("btn_ok");  // nothing is chosen any more
    EXPECT_FALSE(exists("logic_dialog"));

    choose(0);
    tap("ConsumptionButton");
    settle();
    // The player is taken to the district instead of to work, and no day is used up.
    EXPECT_EQ(modules(), Modules{ModuleId::CBD});
    EXPECT_TRUE(worked().empty());
}

TEST_F(JobsTest, TheRunOfDaysIsShownAndBringsAPresent) {
    // Six days in a row of status 2, which is row 1. Row 2 therefore shows 0 and row 1 shows 6.
    // Level 6 is high enough that both rows can be chosen.
    answerDays(2, 6);
    answerWork(R"({"item": {"name": "1", "value": "0"}, "event": {"eventid": "2", "good_or_bad": 0}})");
    openCityStatuses("work: '3' logic_attr: 50 level: 6");
    choose(2);
    EXPECT_EQ(text("workedDaysValue"), "0");  // the run is another status's
    tap("days_dialog");
    EXPECT_FALSE(exists("days_dialog"));

    choose(1);
    EXPECT_EQ(text("workedDaysValue"), "6");
    tap("days_dialog/confirmButton");
    settle();
    EXPECT_EQ(worked(), std::vector<std::string>{"2"});

    // The pages come one after another, and a tap leads to the next: the day, its event, the
    // gains, the present. Only the last tap leaves the module.
    tap("work_done_page");
    EXPECT_EQ(text("work_event_page/contentValue"), "Health -5");
    tap("work_event_page");
    tap("work_gains_page");
    EXPECT_TRUE(shown("lable_ware_house"));
    EXPECT_FALSE(shown("lable_ware_email"));
    tap("work_present_page");
    EXPECT_TRUE(modules().empty());
}

TEST_F(JobsTest, DiamondsOpenALockedStatus) {
    // At level 2 the later rows are still locked. Ten diamonds are exactly the price of row 1 and
    // too few for row 2.
    openCityStatuses("work: '3' logic_attr: 50 level: 2 diamond: 10");
    tap("list_item/[2]/btn_quick");
    EXPECT_EQ(text("description"), "You don't have enough diamonds.");
    // The offer to pay doesn't choose the row, so confirming does nothing.
    tap("btn_ok");  // it isn't chosen
    EXPECT_FALSE(exists("days_dialog"));
    tap("list_item/[1]/btn_quick");
    EXPECT_EQ(text("buy_dialog/content"), "For 10 diamonds you can work like this today: With care.");
    tap("buy_dialog/confirmButton");
    settle();
    EXPECT_EQ(worked(), std::vector<std::string>{"2"});
}

TEST_F(JobsTest, WhoHasWorkedTodayMayNotBeginAgain) {
    open("work: '3'");
    // Added after signing in and before entering: with this effect on the player, work is refused
    // before the list of statuses opens.
    player().addBuff(effect("5"));
    tap("enterCompanyButton");
    tap("beginWorkBut");
    EXPECT_EQ(text("description"), "You have already worked today.");
    EXPECT_FALSE(exists("work_statuses"));
}

TEST_F(JobsTest, ARefusedDayCanBeChosenAgain) {
    openCityStatuses("work: '3' logic_attr: 5 level: 1");
    // The refusal arrives as a message of another type than the usual reply and must still free
    // the page, so that the second choice sends a second request.
    refuse("WorkingRequest", 1138, "ErrorResponse");
    choose(0);
    settle();
    choose(0);
    settle();
    EXPECT_EQ(worked().size(), 2u);
    EXPECT_EQ(modules(), Modules{ModuleId::Jobs});
    tap("work_statuses/return_home_btn");
    EXPECT_FALSE(exists("work_statuses"));
    EXPECT_TRUE(modules().empty());
}

// --- the workplaces ---

TEST_F(JobsTest, TheCityWorkplaceShowsPostAndProspects) {
    // The 12 points to spend come from health_attr, while the post follows from health at 60. Its
    // salary of 500 is also that of row 1 in the prospects.
    open("work: '3' health_attr: 12 health: '60'");
    tap("enterCompanyButton");
    EXPECT_EQ(text("titleLabel"), "City sports park");
    EXPECT_EQ(text("PostValueLable"), "Gym helper (12 points to spend, skill up to 120)");
    EXPECT_EQ(text("goldValueLable"), "Salary: 500 gold");

    tap("leanerLable");
    // Hidden when the prospects are opened from the city workplace, but shown from a private one.
    EXPECT_FALSE(shown("work_prospects/return_home_btn"));
    tap("work_prospects/img_3");
    EXPECT_EQ(text("postValueLable"), "Gym helper");
    EXPECT_EQ(rows("list_job"), 11);
    EXPECT_EQ(text("list_job/[1]/label_salary"), "500");
    EXPECT_FALSE(canTouch("img_3"));
    tap("work_prospects/btn_back");
    tap("backButton");
    EXPECT_TRUE(exists("city_company_door"));
}

TEST_F(JobsTest, APrivateCompanyPaysTwiceButLessToTheWeak) {
    // Glamour is the only attribute below 50, by a single point, so the warning must name it
    // alone.
    open(
        "work: 'p9:1' level: 20 logic: '60' "
        "awareness_attr: 50 logic_attr: 50 health_attr: 50 personality_attr: 50 glamour_attr: 49 "
        "communicate_attr: 50");
    tap("enterCompanyButton");
    settle();
    EXPECT_EQ(text("titleLabel"), "Ada & Sons");
    EXPECT_EQ(text("companyMember"), "8 employees");
    EXPECT_EQ(text("stackValueLable"), "Not listed on the stock market");
    EXPECT_EQ(text("postValueLable"), "Tester");
    EXPECT_EQ(text("salarayValueLable"), "Salary: 1000 gold");

    tap("leanerLable");
    EXPECT_EQ(text("list_job/[0]/label_salary"), "400");
    EXPECT_TRUE(shown("work_prospects/return_home_btn"));
    tap("work_prospects/btn_back");

    tap("beginWorkBut");
    settle();
    choose(0);
    EXPECT_EQ(text("weak_dialog/content"), "Glamour is only 49: you will earn 2% less.");
    tap("weak_dialog");

    // Who pays for it hears the price all the same.
    player().level = 2;
    player().diamond = 10;
    // Level and diamonds were changed directly on the player, so the page is left and opened again
    // to be built from the new values.
    tap("work_statuses/btn_back");
    tap("beginWorkBut");
    settle();
    tap("list_item/[1]/btn_quick");
    tap("weak_dialog/confirmButton");
    // Two questions stand before the request: first the lower pay, then the price. Nothing is sent
    // until the second is accepted.
    EXPECT_TRUE(worked().empty());
    EXPECT_EQ(text("buy_dialog/content"), "For 10 diamonds you can work like this today: With care.");
    tap("buy_dialog/confirmButton");
    settle();
    EXPECT_EQ(worked(), std::vector<std::string>{"2"});
}

TEST_F(JobsTest, APrivateCompanyHasColleagues) {
    open("work: 'p9:1' level: 20");
    tap("enterCompanyButton");
    settle();

    tap("memberListButton");
    settle();
    EXPECT_EQ(text("label_title"), "Colleagues: 2");
    EXPECT_EQ(text("list_job/[1]/label_salary"), "4000 gold");
    // The path names the page because other pages have a button of the same name.
    tap("colleagues/btn_back");
    settle();
    EXPECT_TRUE(exists("private_workplace"));
}

TEST_F(JobsTest, AColleagueIsAskedForFriendship) {
    open("work: 'p9:1' level: 20");
    tap("enterCompanyButton");
    settle();
    tap("memberListButton");
    settle();
    // If the repeated answer opened the panel twice, one would remain after the friend request,
    // and the check below that it is gone would fail.
    server().disturb("GetPlayerInfoRequest", host::Fault::Repeat);
    tap("list_job/[0]/backGround");
    settle();
    EXPECT_EQ(sent<proto::GetPlayerInfoRequestData>("GetPlayerInfoRequest").playerid2(), "p7");
    tap("btn_addFriend");
    settle();
    EXPECT_FALSE(exists("CompantStaffPersonalInfoUI"));
    // The same id that was looked up: the request goes to the colleague tapped and not to the
    // player.
    EXPECT_EQ(sent<proto::AddFriendRequestData>("AddFriendRequest").friendid(), "p7");
    EXPECT_EQ(text("description"), "You asked Ben to be your friend.");
}

}  // namespace
