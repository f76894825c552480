#include "tests/enterprise/ManageTest.h"

#include "Company.pb.h"
#include "SocialIntercourse.pb.h"
#include "engine/ui/Widgets.h"

namespace {

using Modules = std::vector<int>;

TEST_F(ManageTest, TheNewsAreShownOncePerVisit) {
    start(ModuleId::Manage);
    enter();
    EXPECT_EQ(text("lab_welcome"), "Welcome back, Ann! All was quiet in the company.");
    EXPECT_EQ(text("lab_company_name"), "Dreams");
    EXPECT_EQ(text("lab_main_attr"), "We sell Logic.");
    tap("btn_close");

    tap("btn_back");
    enter();
    EXPECT_FALSE(exists("no_company_news"));
    tap("btn_back");  // touches work: nothing waits
    EXPECT_TRUE(exists("own_company_door"));
    EXPECT_EQ(asked("GetTipMsgRequest"), 1u);
}

TEST_F(ManageTest, EachKindOfNewsHasItsForm) {
    answerNews(R"({"key": 1, "msg": ["Good day", "64 customers", "Income: 9"]},
                  {"key": 5, "msg": ["Raid!", "They came.", "They took.", "They left.", "2000 lost", "0"]},
                  {"key": 5, "msg": ["Raid!"]},
                  {"key": 99, "msg": []})");
    start(ModuleId::Manage);
    enter();
    ASSERT_EQ(rows("newList"), 4);
    EXPECT_EQ(text("newList/[0]/lab_pro"), "Income: 9");
    EXPECT_EQ(text("newList/[1]/lab_title"), "Raid!");
    EXPECT_EQ(text("newList/[1]/lab_desModel"), "1.They came.");
    EXPECT_EQ(text("newList/[1]/lab_red"), "2000 lost");
    EXPECT_FALSE(shown("newList/[1]/lab_buchang"));
    const auto raid = find("newList/[1]");
    std::vector<std::string> more;
    for (const auto& child : raid->children())
        if (const auto label = std::dynamic_pointer_cast<engine::Label>(child); label && label->name.empty())
            more.push_back(label->text());
    EXPECT_EQ(more, (std::vector<std::string>{"2.They took.", "3.They left."}));
    const float line = find("newList/[1]/lab_desModel")->size().height;
    EXPECT_FLOAT_EQ(raid->size().height, 80 + 2 * line);
    EXPECT_EQ(text("newList/[2]/lab_title"), "Raid!");
}

TEST_F(ManageTest, ACompanyMayGoPublicBeforeItsNews) {
    answerCompany(R"(, "idUpd": 0)");
    server().answer("CompaniesListedSendRequest", "CompaniesListedSendResponse", R"({"result": 1})");
    server().disturb("CompaniesListedSendRequest", host::Fault::Repeat);
    start(ModuleId::Manage);
    enter();
    EXPECT_EQ(asked("GetTipMsgRequest"), 0u);
    tap("go_public_dialog/btn_confrimStock");
    settle();
    EXPECT_EQ(asked("CompaniesListedRequest"), 1u);
    EXPECT_FALSE(exists("go_public_dialog"));

    tap("btn_back");
    enter();
    tap("go_public_dialog/btn_close");
    settle();
    EXPECT_TRUE(exists("no_company_news"));

    server().answer("CompaniesListedSendRequest", "CompaniesListedSendResponse", R"({"result": 0})");
    tap("no_company_news/btn_close");
    tap("btn_back");
    enter();
    EXPECT_FALSE(exists("go_public_dialog"));
    tap("btn_back");
    EXPECT_TRUE(exists("own_company_door"));
}

TEST_F(ManageTest, YesterdaysBusiness) {
    openCompany();
    refuse("GetEnterpriseBusinessInfoRequest", 1026, "ErrorResponse");
    tap("main_img_button_1");
    settle();
    EXPECT_FALSE(exists("business_panel"));
    server().answer("GetEnterpriseBusinessInfoRequest", "GetEnterpriseBusinessInfoResponse",
                    R"({"income": 900, "tactics": 3, "salary": 70, "visit": 64, "tax": 9})");
    tap("main_img_button_1");  // once more
    settle();
    EXPECT_EQ(text("business_panel/lab_1"), "900 gold");
    EXPECT_EQ(text("lab_strateggy"), "Evening courses");
    EXPECT_EQ(text("lab_capacity"), "64 of 1000000 in the city");
    EXPECT_EQ(text("lab_land_rent"), "500 gold");
    EXPECT_EQ(picture("main_img_button_1"), "btn_main_1_s.png");

    tap("btn_left_back");
    settle();
    EXPECT_EQ(find("business_panel")->position().x, 640);
    tap("main_img_button_1");
    settle();
    EXPECT_EQ(find("business_panel")->position().x, 0);
    EXPECT_EQ(asked("GetEnterpriseBusinessInfoRequest"), 2u);
}

TEST_F(ManageTest, TheStateOfTheCompany) {
    struct Case {
        const char* company;
        const char* capacity;
        bool waits;
    };
    const Case cases[] = {
        {R"(, "people": 0)", "30 customers", false},
        {R"(, "people": 4, "upgradeLastDay": 1, "changePriceLastDay": 1)", "120 customers", true},
        {R"(, "people": 2000000000)", "60000000000 customers", false},
        {R"(, "level": 77, "people": 4)", "0 customers", false},
    };
    openCompany();
    for (const Case& entry : cases) {
        SCOPED_TRACE(entry.company);
        answerCompany(entry.company);
        tap("btn_back");
        enter();
        tap("main_img_button_2");
        settle();
        EXPECT_EQ(text("lab_capicty"), entry.capacity);
        EXPECT_EQ(shown("lab_up_count"), entry.waits);
        EXPECT_EQ(shown("lab_changePriceDay"), entry.waits);
    }
    EXPECT_EQ(text("lab_my_god"), "5000 gold");
    EXPECT_EQ(find("state_panel/lab_2")->color, (engine::Color{255, 255, 0}));
}

TEST_F(ManageTest, EquipmentAndCampaigns) {
    openCompany();
    server().answer(
        "GetItemListRequest", "GetItemListResponse",
        R"({"items": [{"itemid": 50012, "effectValue": "5"}, {"itemid": 50024, "effectValue": "20"},
                                  {"itemid": 50011, "effectValue": "9"},
                                  {"itemid": 50041, "effectAttr": "1", "effectValue": "3"},
                                  {"itemid": 50043, "effectAttr": "2", "effectValue": "4"},
                                  {"itemid": 50042, "effectAttr": "3", "effectValue": "5"}]})");
    tap("main_img_button_3");
    settle();
    EXPECT_EQ(text("item_name_2"), "Solid server");
    EXPECT_EQ(text("item_buy_1"), "Bought");
    EXPECT_EQ(text("item_buy_2"), "Not bought");
    EXPECT_EQ(text("item_description_3"), "Logic +20");
    EXPECT_EQ(text("lab_add_2"), "Logic +25");
    EXPECT_EQ(text("item_name_5"), "Opening party");
    EXPECT_EQ(text("item_description_6"), "Logic +4");
    EXPECT_FALSE(shown("lab_add_1"));

    post("GetItemList");  // not for this screen, and without a list
    tap("btn_buyEq");
    settle();
    EXPECT_EQ(modules(), (Modules{ModuleId::Manage, ModuleId::Mall}));
    EXPECT_TRUE(exists("CMallCompanBuyEquipMentUI"));
    tap("btn_back");
    EXPECT_EQ(modules(), Modules{ModuleId::Manage});
    EXPECT_TRUE(exists("own_company_door"));
}

TEST_F(ManageTest, TheOtherManagementScreensAreAskedFor) {
    openCompany();
    tap("main_img_button_4");
    settle();
    tap("subButton1");
    settle();
    const auto staff = sent<proto::GetEmployeeListRequestData>("GetEmployeeListRequest");
    EXPECT_EQ(staff.command(), 1);
    EXPECT_EQ(staff.commandtype(), 1);
}

TEST_F(ManageTest, CoffeeWithTheAssistant) {
    openCompany();
    server().answer("SocialIntercourseRequest", "SocialIntercourseResponse",
                    R"({"npcid": "n31", "heat": 3, "textid": "2", "npcScocialVlaue": 50, "upgrade": 2})");
    tap("img_frilt");
    settle();
    const auto request = sent<proto::SocialIntercourseRequestData>("SocialIntercourseRequest");
    EXPECT_EQ(request.npcid(), "n31");
    EXPECT_EQ(request.eventid(), "14");
    EXPECT_EQ(text("hiringinfo_lable"), "I haven't laughed so much for weeks.");
    EXPECT_EQ(text("lab_addValue"), "Your assistant likes you more: 3");
    EXPECT_EQ(text("lab_level"), "Acquaintance");
    EXPECT_EQ(text("lab_levelValue"), "50 of 120");
    EXPECT_EQ(text("attr_value_2"), "Logic 40 (10 + 30)");
    EXPECT_TRUE(exists("social_level_up"));
}

TEST_F(ManageTest, PlansHaveBadges) {
    struct Plan {
        const char* buff;
        const char* item;
        int time;
    };
    struct Case {
        std::vector<Plan> plans;
        const char* first;
        const char* second;
    };
    const char* Over = "The support has ended";
    const Case cases[] = {
        {{}, nullptr, nullptr},
        {{{"28", "3", 9}}, Over, nullptr},
        {{{"25", "0", 2 * 86400 - 1}, {"28", "2", 2 * 86400}},
         "Days of support left: 1",
         "Days of support left: 2"},
        {{{"25", "1", 9}, {"28", "3", 9}}, Over, Over},
    };
    openCompany();
    for (const Case& entry : cases) {
        player().buffs.clear();
        for (const Plan& plan : entry.plans) player().addBuff(effect(plan.buff, plan.item, plan.time));
        tap("btn_back");
        enter();
        EXPECT_EQ(shown("lab_lastCount_1"), entry.first != nullptr);
        EXPECT_EQ(shown("img_plan_2"), entry.second != nullptr);
        if (entry.first) {
            EXPECT_EQ(text("lab_lastCount_1"), entry.first);
        }
        if (entry.second) {
            EXPECT_EQ(text("lab_lastCount_2"), entry.second);
        }
    }
    EXPECT_EQ(picture("img_plan_1"), "badge_miaopu.png");
    EXPECT_EQ(picture("img_plan_2"), "badge_359.png");
}

}  // namespace
