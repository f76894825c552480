/*
 * Opens the home screen in the running game and checks its paths: the arrival of a new player, the
 * districts and their buildings, today's news and the guide pages before the login. Most tests
 * call arriveHome with the fields of a player, then tap and let the game settle before they look.
 * Answers of the server are set before the arrival, since the news are asked for on the way.
 * Started modules and counted requests show what a tap has caused.
 */
#include "core/modules/ModuleId.h"
#include "core/modules/PipeCode.h"
#include "core/mvc/Facade.h"
#include "core/ui/GameScene.h"
#include "engine/services/NotificationCenter.h"
#include "engine/services/Settings.h"
#include "engine/ui/Lists.h"
#include "engine/ui/Widgets.h"
#include "shell/home/CMainLayer.h"
#include "shell/login/CLoginModuleFacade.h"
#include "tests/support/GameTest.h"

namespace {

class HomeTest : public GameTest {
  protected:
    // Null unless exactly one screen is there, so a second screen left beside the first is noticed
    // as well.
    std::shared_ptr<engine::Node> mainView() {
        const auto& shown = find("main_view")->children();
        return shown.size() == 1 ? shown[0] : nullptr;
    }
};

TEST_F(HomeTest, ANewPlayerSeesTheArrivalFirst) {
    signIn();
    // Set between signing in and starting the module, which then plays the arrival.
    engine::Settings::instance().set("isPlayedAnimation", false);
    start(ModuleId::Main);
    EXPECT_TRUE(exists("system_messages") && !find("system_messages")->children().empty());
    // The panel has to be there after 16.4 seconds and gone after 16.6, so the end of the arrival
    // is fixed to within 0.2 seconds.
    tick(16.4f);
    EXPECT_TRUE(exists("info_panel"));
    tick(0.2f);
    EXPECT_FALSE(exists("info_panel"));
    EXPECT_TRUE(exists("btn_house"));
}

TEST_F(HomeTest, GoingHomeAtHomeShowsTheSameScreen) {
    arriveHome();
    const auto home = mainView();
    ASSERT_TRUE(std::dynamic_pointer_cast<CMainLayer>(home));
    for (int i = 0; i < 3; i++) {
        pipe(PipeCode::P_BACK_HOME);
        // Going home again must neither build a new screen nor stop this one, nor put another
        // child into the navigator.
        EXPECT_EQ(mainView(), home);
        EXPECT_TRUE(home->isRunning());
        EXPECT_EQ(find("navigator")->children().size(), 1u);
    }
    // Gives a delayed change of screen the time to show itself.
    tick(5);
    EXPECT_EQ(mainView(), home);
}

TEST_F(HomeTest, ADistrictOpensAndIsRememberedByTheNextScreen) {
    arriveHome("guideId: 9");
    tap("closeBtn");
    EXPECT_EQ(asked("GetTipMsgRequest"), 1u);
    EXPECT_FALSE(shown("sv_land"));

    tap("btn_career");
    settle();
    EXPECT_TRUE(shown("sv_land"));
    EXPECT_TRUE(shown("btn_school_1"));
    EXPECT_FALSE(shown("btn_mall_1"));
    EXPECT_TRUE(shown("social_tip_bg"));
    tap("close_social_tip_btn");
    EXPECT_FALSE(shown("social_tip_bg"));

    // Opening another district hides the buildings of the first. Its tip isn't asked for a second
    // time, which the count below checks.
    tap("btn_consume");
    EXPECT_FALSE(shown("btn_school_1"));
    EXPECT_TRUE(shown("btn_mall_1"));
    settle();
    EXPECT_EQ(asked("GetSocialTipMsgRequest"), 1u);

    // Holding the old screen keeps its address in use, so the new one can't happen to get the same
    // and the comparison stays meaningful.
    const auto before = mainView();
    pipe(PipeCode::P_REMOVE_VIEWS);
    pipe(PipeCode::P_BACK_HOME);
    settle();
    EXPECT_NE(mainView(), before);
    EXPECT_TRUE(shown("btn_mall_1"));
    // Still one request: the new screen remembers that the news were shown, just as it remembers
    // the district.
    EXPECT_EQ(asked("GetTipMsgRequest"), 1u);
}

TEST_F(HomeTest, EveryBuildingCanBeEntered) {
    // A player for whom all signs in the table are there: a house for btn_home_1, work for
    // btn_work_1, and no company, which would take btn_careerAgent_1 away.
    arriveHome("houses: 1 work: '3' enterprise: '0'");
    struct {
        const char* district;
        const char* sign;
        int module;
    } const places[] = {
        {"btn_house", "btn_home_1", ModuleId::Domicile},
        {"btn_house", "btn_house_agency_1", ModuleId::House},
        {"btn_career", "btn_work_1", ModuleId::Jobs},
        {"btn_career", "btn_careerAgent_1", ModuleId::Work},
        {"btn_career", "btn_commerce_1", ModuleId::Company},
        {"btn_consume", "btn_stock_1", ModuleId::Stock},
        {"btn_ent", "btn_casino_1", ModuleId::EscapeGame},
        {"btn_battle", "btn_explore_1", ModuleId::Explore},
        {"btn_assn", "btn_fame_1", ModuleId::Fame},
    };
    for (const auto& [district, sign, module] : places) {
        tap(district);
        settle();
        tap(sign);
        // Ends the test when nothing was started, because back() on an empty list is undefined.
        ASSERT_FALSE(modules().empty()) << sign;
        EXPECT_EQ(modules().back(), module) << sign;
        pipe(PipeCode::P_REMOVE_VIEWS);  // the entrance to the wilderness lies over the city
        pipe(PipeCode::P_BACK_HOME);
        settle();
    }
    // The cinema has no module behind it, so the list of modules has to stay as it was.
    const auto running = modules();
    tap("btn_cinema_1");
    EXPECT_EQ(modules(), running);
}

TEST_F(HomeTest, BuildingsDependOnThePlayersLife) {
    // Houses decide on the home and work on the workplace. An enterprise of '12' brings the
    // company and removes the agency, '0' and '' mean none, and '-1' also takes the trade office
    // away.
    struct {
        const char* player;
        bool home, work, company, agency, tradeOffice;
    } const cases[] = {
        {"enterprise: '0' work: '0'", false, false, false, true, true},
        {"enterprise: '' work: '7' houses: 2", true, true, false, true, true},
        {"enterprise: '12' work: '0'", false, true, true, false, true},
        {"enterprise: '-1' work: '0'", false, false, false, true, false},
    };
    for (const auto& [player, home, work, company, agency, tradeOffice] : cases) {
        arriveHome(player);
        tap("btn_house");
        settle();
        EXPECT_EQ(shown("btn_home_1"), home) << player;
        tap("btn_career");
        EXPECT_EQ(shown("btn_work_1"), work) << player;
        EXPECT_EQ(shown("btn_inc"), company) << player;
        EXPECT_EQ(shown("btn_careerAgent"), agency) << player;
        EXPECT_EQ(shown("btn_commerce"), tradeOffice) << player;
    }
}

TEST_F(HomeTest, TheTutorialLearnsWhereItsBuildingIs) {
    arriveHome();
    player().isGuilding = true;
    // The step at which the tutorial leads to the house district; the home then posts where the
    // sign of the agency lies.
    player().clientGuildId = 5;
    int pointedAt = 0;
    const auto owner = std::make_shared<int>();
    engine::NotificationCenter::instance().add(owner, "TEMPPOINT", [&](engine::AnyRef point) {
        if (const auto* packed = point.as<const int>()) pointedAt = *packed;
    });
    mainView()->find<engine::Widget>("btn_house")->touched(engine::TouchEvent::Ended, {});
    tick(0.2f);
    const auto bounds = find("btn_house_agency_1")->worldBounds();
    // Takes the packed point apart: 1230456 would be x = 123 and y = 456.
    const int x = pointedAt / 10000, y = pointedAt % 10000;
    const engine::Point point{static_cast<float>(x), static_cast<float>(y)};
    EXPECT_TRUE(bounds.contains(point));
    // Being inside the sign isn't enough: the point also has to lie in the visible part of the
    // scrolling land, or the player couldn't touch it.
    EXPECT_TRUE(find<engine::Widget>("sv_land")->covers(point));
}

TEST_F(HomeTest, TodaysNewsAreListedByTheirKind) {
    // Six entries make four rows. The second is dropped because key 1 needs two texts, the last
    // because key 9 is unknown. Key 2 gets a row but not the text that was sent.
    server().answer("GetTipMsgRequest", "GetTipMsgResponse", R"({"flag": 1, "tip": [
        {"key": 1, "msg": ["a", "b"]}, {"key": 1, "msg": ["too short"]}, {"key": 2, "msg": ["ignored"]},
        {"key": 4, "msg": ["a", "b", "c"]}, {"key": 5, "msg": ["a", "b", "c", "d"]}, {"key": 9, "msg": ["?"]}]})");
    // The percent sign in the name must come out as typed and not be read as a format.
    arriveHome("guideId: 9 name: 'Ann %s'");
    EXPECT_EQ(text("player_name"), "Ann %s, here is today's news");
    ASSERT_EQ(rows("listView"), 4);
    EXPECT_EQ(text("listView/[0]/label_1"), "b");
    EXPECT_NE(text("listView/[1]/label_0"), "ignored");
    EXPECT_EQ(text("listView/[2]/label_2"), "c");
    EXPECT_EQ(picture("listView/[3]/event_icon"), "today_new_icon_5.png");

    const auto tall = find<engine::Widget>("listView/[3]");
    const auto second = tall->find<engine::Label>("label_1");
    // The row of key 5 is built from model_4 and grows by two label heights: with labels 20 high
    // it is 40 higher than the model.
    EXPECT_FLOAT_EQ(tall->size().height, find("rootNews/model_4")->size().height + 2 * second->size().height);
    const auto last = std::dynamic_pointer_cast<engine::Label>(tall->children().back());
    ASSERT_TRUE(last);
    EXPECT_EQ(last->text(), "d");
    // The fourth text is a label added at the end, two heights below label_1.
    EXPECT_FLOAT_EQ(last->position().y, second->position().y - 2 * second->size().height);
    tap("closeBtn");
    EXPECT_FALSE(exists("listView"));
}

TEST_F(HomeTest, NewsThatTheServerKeepsBackEndTheWait) {
    server().answer("GetTipMsgRequest", "GetTipMsgResponse", R"({"flag": 0, "tip": []})");
    arriveHome("guideId: 9");
    EXPECT_FALSE(exists("closeBtn"));
    // An answer without news has to take the waiting layer away too, or it would stay over the
    // city.
    EXPECT_FALSE(GameScene::getInstance()->childByTag(GameScene::WaitLayer));
}

TEST_F(HomeTest, TheGuidePagesTurnByThemselvesOrAtATouch) {
    tap("company_logo");
    settle();
    const auto showPages = [] {
        CoreMVC::Facade::getInstance("CLoginModuleFacade")->sendNotification(LoginNote::ShowGuidePages);
    };
    showPages();
    const auto page = [this] { return find<engine::PageView>("guide_pageview")->currentPage(); };
    // Just past 8 seconds, when the first page has turned without a touch.
    tick(8.1f);
    EXPECT_EQ(page(), 1);
    // Four touches lead from page 1 to page 5, the last one.
    for (int touches = 0; touches < 4; touches++) tap("guide_pageview");
    EXPECT_EQ(page(), 5);
    const auto login = std::string("CLoginModuleFacade");
    tap("guide_pageview");
    // The touch on the last page ends the login about a second later: its core is there after 0.9
    // seconds and gone after 1.1.
    tick(0.9f);
    EXPECT_TRUE(CoreMVC::Facade::hasCore(login));
    tick(0.2f);
    EXPECT_FALSE(CoreMVC::Facade::hasCore(login));  // the login goes on into the city
}

}  // namespace
