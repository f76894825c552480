#include "Consume.pb.h"
#include "core/modules/ModuleId.h"
#include "engine/ui/Lists.h"
#include "engine/ui/Widgets.h"
#include "tests/support/GameTest.h"

namespace {

class CbdTest : public GameTest {
  protected:
    void open(int startType, const std::string& player = "level: 10 gold: 5000") {
        signIn(player);
        start(ModuleId::CBD, startType);
        settle();
    }
    // Companies with these fields besides their names "A", "B", ...
    void listCompanies(const std::vector<std::string>& companies) {
        std::string list;
        for (std::size_t i = 0; i < companies.size(); ++i)
            list += (i ? "," : "") + std::string(R"({"name": ")") + static_cast<char>('A' + i) +
                    R"(", "tactics": 1, )" + companies[i] + "}";
        server().answer("GetEnterpriseListRequest", "GetEnterpriseListResponse",
                        R"({"enterprise": [)" + list + "]}");
    }
    std::vector<std::string> prices() {
        std::vector<std::string> paid;
        for (const auto& request :
             allSent<proto::ConsumePrivateEnterpriseRequestData>("ConsumePrivateEnterpriseRequest"))
            paid.push_back(request.price());
        return paid;
    }
    std::string box(const std::string& name) { return picture("ListView_company/[0]/" + name); }
};

TEST_F(CbdTest, TheEntranceOpensAtItsLevel) {
    open(0, "level: 3");
    tick(1);
    EXPECT_EQ(text("btn_enterConsum/level_open"), "L4");
    tap("btn_enterConsum");
    settle();
    EXPECT_EQ(asked("GetEnterpriseListRequest"), 0u);

    open(0);
    tick(1);
    EXPECT_FALSE(shown("iv_levelOpenbg"));
    tap("btn_enterConsum");
    settle();
    EXPECT_TRUE(exists("CBDExpenseUI"));
    tap("btn_back");
    tick(1);
    tap("btn_doorLayer_back");
    EXPECT_TRUE(modules().empty());
}

// A page over the entrance may lead to the same place once more.
TEST_F(CbdTest, AnEntranceWhoseModuleWasRefusedLeadsHome) {
    arriveHome("level: 10");
    start(ModuleId::CBD);
    tick(1);
    refuse("GetEnterpriseListRequest", 1043, "ErrorResponse");
    start(ModuleId::CBD, 3);
    settle();
    ASSERT_TRUE(exists("btn_enterConsum"));
    tap("btn_enterConsum");
    settle();
    EXPECT_FALSE(exists("btn_enterConsum"));
    tap("btn_house");
}

TEST_F(CbdTest, TheStartTypeIsTheAttributeOnShow) {
    const std::string player = "health_attr: 30 health_attr_max: 120 awareness_attr: 1 awareness_attr_max: 0";
    open(3, player);
    EXPECT_EQ(text("nowPlayerProperty"), "Your health");
    EXPECT_EQ(text("lab_maxArrtr"), "30/120");
    EXPECT_EQ(find<engine::LoadingBar>("bar_loading")->percent, 25);
    for (const int unknown : {9, -1}) {
        open(unknown, player);
        EXPECT_EQ(text("lab_maxArrtr"), "1/0");
    }
}

TEST_F(CbdTest, ATabShowsSixOfItsCompanies) {
    std::vector<std::string> companies(8, R"("skillType": 1, "awareness": -5, "logic": -5, "health": 2)");
    companies[0] = R"("skillType": 2)";
    listCompanies(companies);
    open(1);
    EXPECT_EQ(rows("ListView_company"), 6);
    EXPECT_EQ(text("ListView_company/[0]/company_name"), "B");
    EXPECT_EQ(text("ListView_company/[5]/company_name"), "G");
    EXPECT_EQ(text("ListView_company/[0]/Label_arrtr_logic"), "-5");
    EXPECT_EQ(box("img_attr_1_bg"), "cbd_item_attr_s.png");
    EXPECT_EQ(box("img_attr_2_bg"), "");
    EXPECT_EQ(box("img_attr_5_bg"), "cbd_item_attr_s.png");
    tap("bg_analyze");
    EXPECT_EQ(rows("ListView_company"), 1);
    tap("bg_Communicate");
    EXPECT_EQ(rows("ListView_company"), 0);
    EXPECT_EQ(text("nowPlayerProperty"), "Your communication");
}

TEST_F(CbdTest, AVisitTellsItsResultAndWhomThePlayerMet) {
    listCompanies({R"("skillType": 5, "price": 200)"});
    const host::Reply result("ConsumePrivateEnterpriseResponse",
                             R"({"gold": 200, "credit": 4, "event": {"npc": {"name": "Mia"}}, "effectAttr": [
                        {"name": "1", "value": "3"}, {"name": "5", "value": "2"}, {"name": "7", "value": "9"},
                        {"name": "3", "value": "-2147483648"},
                        {"name": "x", "value": "9"}]})");
    const host::Reply change("UpdateAttrResponse", R"({"id": "p1", "attr": [
        {"name": "awareness_attr", "value": "43"}, {"name": "gold", "value": "800"}]})");
    server().answer("ConsumePrivateEnterpriseRequest", std::vector{result, change});
    open(1, "awareness_attr: 40 glamour_attr: 20 gold: 1000");
    tap("bg_comprehend");
    tap("ListView_company/[0]/btn_confimBuy");
    settle();
    EXPECT_EQ(prices(), std::vector<std::string>{"200"});
    EXPECT_EQ(text("root/Label_arrtr_awarensss"), "Awareness 43 (40 + 3)");
    EXPECT_EQ(text("root/Label__arrt_glamour"), "Glamour 20 (18 + 2)");
    EXPECT_EQ(text("root/label_arrt_health"), "Health 0");
    EXPECT_EQ(text("lab_itemPrice"), "200 gold");
    EXPECT_EQ(text("lab_myCashGod"), "800 gold");
    EXPECT_EQ(text("lab_xinyu_add_1"), "Credit +4");
    tap("root");
    EXPECT_EQ(text("lab_info"), "You have met Mia there.");
    EXPECT_EQ(asked("GetEnterpriseListRequest"), 1u);
    tap("cbd_meeting");
    settle();
    EXPECT_EQ(asked("GetEnterpriseListRequest"), 2u);
    EXPECT_FALSE(exists("cbd_meeting"));
    EXPECT_EQ(text("nowPlayerProperty"), "Your glamour");
}

TEST_F(CbdTest, WithoutAMeetingOneTouchEndsTheResult) {
    server().answer("ConsumePrivateEnterpriseRequest", "ConsumePrivateEnterpriseResponse",
                    R"({"event": {"npc": {"name": ""}}})");
    open(1);
    tap("ListView_company/[0]/btn_confimBuy");
    settle();
    tap("root");
    settle();
    EXPECT_FALSE(exists("root"));
    EXPECT_EQ(asked("GetEnterpriseListRequest"), 2u);
}

TEST_F(CbdTest, ARefusedOrImpossibleVisitChangesNothing) {
    listCompanies({R"("skillType": 1, "lastCount": 0)", R"("skillType": 1, "lastCount": 1)"});
    refuse("ConsumePrivateEnterpriseRequest", 1026, "ErrorResponse");
    open(1);
    tap("ListView_company/[0]/btn_confimBuy");
    EXPECT_EQ(text("description"), "This company can't serve you again today.");
    EXPECT_TRUE(prices().empty());
    tap("ListView_company/[1]/btn_confimBuy");
    settle();
    EXPECT_FALSE(exists("root"));
    tap("btn_back");
    EXPECT_TRUE(exists("cbd_entrance"));
}

TEST_F(CbdTest, ThePlayerChoosesThePriceOfAPromotion) {
    listCompanies({R"("skillType": 1, "price": 350, "tactics": 2)", R"("skillType": 1)"});
    open(1);
    EXPECT_TRUE(shown("ListView_company/[0]/lab_cuxiaoInfo"));
    EXPECT_FALSE(shown("ListView_company/[1]/lab_cuxiaoInfo"));
    const std::string buy = "ListView_company/[0]/btn_confimBuy";
    tap(buy);
    tap("price_img_3");
    tap("price_img_2");
    EXPECT_EQ(picture("price_img_2"), "cbd_cuxiao_1_s.png");
    EXPECT_EQ(picture("price_img_3"), "cbd_love_n.png");
    tap("CBDSalePromotionUI");
    EXPECT_FALSE(exists("CBDSalePromotionUI"));
    settle();
    EXPECT_TRUE(prices().empty());

    for (const char* choice : {"", "price_img_1", "price_img_2", "price_img_3"}) {
        tap(buy);
        if (*choice) tap(choice);
        tap("btn_confrim_buy");
        settle();
        tap("root");
        if (exists("cbd_meeting")) tap("cbd_meeting");
        settle();
    }
    EXPECT_EQ(prices(), (std::vector<std::string>{"350", "0", "1000", "1500"}));
}

}  // namespace
