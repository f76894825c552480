#pragma once

#include "core/modules/ModuleId.h"
#include "tests/support/GameTest.h"

// Ann owns a company, "Dreams".
class ManageTest : public GameTest {
  protected:
    void SetUp() override {
        GameTest::SetUp();
        signIn("name: 'Ann' gold: 5000 enterprise: 'p1:1' logic_attr: 40 socialCount: 2");
        answerCompany("");
        answerNews("");
    }
    // The more there is to say than that the company is public already.
    void answerCompany(const std::string& more) {
        server().answer("GetEnterpriseInfoBossRequest", "GetEnterpriseInfoBossResponse",
                        R"({"name": "Dreams", "skillType": 2, "level": 1, "npcid": "n31", "tactics": 3,
                            "upgradeLastDay": 0, "idUpd": 1)" +
                            more + "}");
    }
    void answerNews(const std::string& tips) {
        server().answer("GetTipMsgRequest", "GetTipMsgResponse", R"({"tip": [)" + tips + "]}");
    }
    void enter() {
        tap("btn_enterCompany");
        settle();
    }
    // With the news read.
    void openCompany() {
        start(ModuleId::Manage);
        enter();
        tap("no_company_news/btn_close");
    }
    // From there to one of the screens behind it: 1 staff, 2 daily business, 3 strategy.
    void openManagement(int screen) {
        openCompany();
        tap("main_img_button_4");
        settle();
        tap("subButton" + std::to_string(screen));
        settle();
    }
};
