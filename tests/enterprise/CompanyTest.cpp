#include "Company.pb.h"
#include "Houses.pb.h"
#include "core/feature/Requests.h"
#include "core/feature/Views.h"
#include "core/modules/ModuleId.h"
#include "engine/ui/Widgets.h"
#include "tests/support/GameTest.h"

namespace {

using Modules = std::vector<int>;

class CompanyTest : public GameTest {
  protected:
    void open(const std::string& player) {
        signIn(player);
        start(ModuleId::Company);
        settle();
    }
    void openDistrict(int area) {
        open("level: 10 gold: 2000000 enterprise: '0' name: 'Ann'");
        tap("btn_create");
        tap("img_" + std::to_string(area));
        settle();
    }
    void openNameStep() {
        openDistrict(2);
        tap("btn_confirm");
        tap("btn_next");
    }
};

TEST_F(CompanyTest, FoundingNeedsLevelMoneyAndTime) {
    struct Case {
        const char* player;
        const char* label;
        const char* told;
    };
    const Case cases[] = {
        {"level: 9", "description", nullptr},
        {"level: 10 gold: 1999999", "tip5_ui/label_body", "To found a company you need 2000000 gold."},
        {"level: 10 gold: 2000000 enterprise: '-1'", "description",
         "Your last company has only just closed. Come back tomorrow."},
        {"level: 10 gold: 2000000 enterprise: '0' work: '3'", "description",
         "First resign from your job: a boss has no time for two."},
    };
    for (const Case& entry : cases) {
        SCOPED_TRACE(entry.player);
        open(entry.player);
        EXPECT_FALSE(shown("btn_del"));
        tap("btn_create");
        EXPECT_TRUE(exists(entry.label));
        if (entry.told) {
            EXPECT_EQ(text(entry.label), entry.told);
        }
        EXPECT_FALSE(exists("company_area"));
        relaunch();
    }
}

TEST_F(CompanyTest, ADistrictIsChosenByItsDetails) {
    openDistrict(2);
    EXPECT_EQ(sent<proto::GetAreaInfoRequestData>("GetAreaInfoRequest").area(), "2");
    EXPECT_EQ(text("label_area_title"), "West district");
    EXPECT_EQ(text("label_people_value"), "4210");
    EXPECT_EQ(picture("img_area"), "select_area3.png");

    tap("panel_mask");
    EXPECT_FALSE(shown("panel_mask"));
    tap("img_4");
    settle();
    EXPECT_EQ(picture("img_area"), "select_area2.png");
    tap("btn_confirm");
    EXPECT_EQ(text("lab_city_1"), "South district");
    EXPECT_EQ(text("label_area_5"), "Talent here: 70");

    tap("type_3");
    EXPECT_EQ(picture("border_1"), "select_company_type_n.png");
    EXPECT_EQ(picture("border_3"), "select_company_type_s.png");
    tap("btn_back");
    EXPECT_FALSE(shown("panel_mask"));
    tap("btn_back");
    EXPECT_TRUE(exists("company_entrance"));
}

// The player's home asks for districts too.
TEST_F(CompanyTest, AnswersForOtherScreensChangeNothing) {
    const auto anotherAsks = [&] {
        feature::sendRequest<proto::GetAreaInfoRequestData>([](auto& request) { request.set_area("1"); });
        settle();
    };
    open("level: 10 gold: 2000000 enterprise: '0'");
    anotherAsks();
    tap("btn_create");
    anotherAsks();
    EXPECT_FALSE(shown("panel_mask"));
}

TEST_F(CompanyTest, NameAndPriceAreCheckedBeforeFounding) {
    openNameStep();
    tap("btn_ok");  // no name
    type("name_input", "Dreamers");
    EXPECT_EQ(find<engine::TextField>("name_input")->text(), "Dreamer");
    EXPECT_EQ(picture("ok_img"), "input_ok.png");
    for (const char* price : {"2499", "3001", "cheap"}) {
        type("price_input", price);
        tap("btn_ok");
    }
    EXPECT_EQ(asked("SetupCompanyRequest"), 0u);

    const std::pair<int, const char*> slides[] = {{100, "3000"}, {2, "2510"}, {1, "2500"}, {0, "2500"}};
    for (const auto& [percent, price] : slides) {
        slide("slider_price", percent);
        EXPECT_EQ(find<engine::TextField>("price_input")->text(), price);
    }
    type("name_input", "");
    EXPECT_EQ(picture("ok_img"), "input_no.png");
}

TEST_F(CompanyTest, AFoundedCompanyIsEntered) {
    openNameStep();
    tap("btn_back");
    tap("type_4");
    tap("btn_next");
    type("name_input", "Dreams");
    refuse("SetupCompanyRequest", 1026, "ErrorResponse");
    tap("btn_ok");
    settle();
    EXPECT_TRUE(exists("create_company"));

    server().answer("SetupCompanyRequest", "SetupCompanyResponse",
                    R"({"enterpriseid": "p1:1", "npc": {"name": "Lucy"}})");
    type("price_input", "2700");
    tap("btn_ok");
    settle();
    const auto order = lastSent<proto::SetupCompanyRequestData>("SetupCompanyRequest");
    EXPECT_EQ(order.area(), 2);
    EXPECT_EQ(order.type(), 4);
    EXPECT_EQ(order.name(), "Dreams");
    EXPECT_EQ(order.price(), 2700);

    EXPECT_EQ(text("label_success"), "West district: your company Dreams opens its doors!");
    EXPECT_FALSE(shown("panel_npc"));
    tick(5);
    EXPECT_TRUE(shown("panel_npc"));
    EXPECT_EQ(text("label_npc"), "My name is Lucy. Welcome, boss!");
    tap("btn_enter");
    EXPECT_EQ(modules(), Modules{ModuleId::Manage});
    EXPECT_TRUE(exists("own_company_door"));
}

TEST_F(CompanyTest, ClosingIsConfirmedByTheServer) {
    open("enterprise: 'p1:1'");
    EXPECT_FALSE(shown("btn_create"));
    refuse("CloseCompanyRequest", 1043);
    tap("btn_del");
    tap("close_confirm/btn_close");
    settle();
    EXPECT_NE(text("description"), "Your company is closed.");
    EXPECT_TRUE(exists("close_confirm"));

    tick(4);
    accept("CloseCompanyRequest");
    tap("close_confirm/btn_close");
    settle();
    EXPECT_EQ(text("description"), "Your company is closed.");
    EXPECT_FALSE(exists("close_confirm"));
}

}  // namespace
