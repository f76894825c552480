#include "Finance.pb.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeCode.h"
#include "engine/ui/Widgets.h"
#include "tests/support/GameTest.h"

namespace {

class BankTest : public GameTest {
  protected:
    void open(const std::string& player) {
        signIn("level: 10 " + player);
        start(ModuleId::Financial);
        tick(0.2f);
    }
    void openSavings(const std::string& player) {
        open(player);
        tap("btn_save_god");
    }
    int sliderAt() { return find<engine::Slider>("Slider_god")->percent(); }
};

TEST_F(BankTest, DepositsTheChosenHundreds) {
    openSavings("gold: 12345 deposit: 50");
    tap("btn_saveGod");
    EXPECT_EQ(text("lab_max"), "12300");
    EXPECT_EQ(text("input_price"), "1");

    slide("Slider_god", 100);
    EXPECT_EQ(text("input_price"), "123");
    slide("Slider_god", 0);
    EXPECT_EQ(text("input_price"), "1");
    type("input_price", "61");
    EXPECT_EQ(sliderAt(), 49);
    type("input_price", "500");
    EXPECT_EQ(text("input_price"), "123");
    EXPECT_EQ(sliderAt(), 100);

    server().disturb("SaveMoneyRequest", host::Fault::Repeat);
    tap("btn_confirm");
    settle();
    EXPECT_EQ(sent<proto::SaveMoneyRequestData>("SaveMoneyRequest").gold(), 12300);
    EXPECT_FALSE(exists("FinacialPromptUI"));
    EXPECT_EQ(text("lab_myGod"), "45 gold");
    EXPECT_EQ(text("lab_saveGod"), "12350 gold");
    EXPECT_EQ(text("description"), "Done: deposit 12300 gold.");
}

TEST_F(BankTest, WithdrawsFromTheSavings) {
    openSavings("gold: 10 deposit: 250");
    tap("btn_getGod");
    type("input_price", "3");
    EXPECT_EQ(text("input_price"), "2");
    tap("btn_confirm");
    settle();
    const auto sent = server().requests("DrawMoneyRequest");
    ASSERT_EQ(sent.size(), 1u);
    EXPECT_EQ(sent[0].as<proto::DrawMoneyRequestData>().gold(), "200");
    EXPECT_EQ(text("lab_myGod"), "210 gold");
    EXPECT_EQ(text("lab_saveGod"), "50 gold");
}

TEST_F(BankTest, ARefusedDepositMovesNothing) {
    openSavings("gold: 500");
    refuse("SaveMoneyRequest", 1019);
    tap("btn_saveGod");
    tap("btn_confirm");
    settle();
    EXPECT_EQ(text("lab_myGod"), "500 gold");
    EXPECT_EQ(text("description"), "You don't have enough of it.");
}

TEST_F(BankTest, WhatIsntThereCantBeMoved) {
    openSavings("gold: 80");
    tap("btn_getGod");
    EXPECT_FALSE(exists("FinacialPromptUI"));
    tap("btn_saveGod");
    tap("btn_confirm");  // 100 gold is more than there is
    settle();
    EXPECT_TRUE(exists("FinacialPromptUI"));
    EXPECT_EQ(asked("SaveMoneyRequest"), 0u);
    tap("bg_img");
    EXPECT_TRUE(exists("FinacialPromptUI"));
    tap("FinacialPromptUI");
    EXPECT_FALSE(exists("FinacialPromptUI"));
}

TEST_F(BankTest, AFrozenAccountIsExplained) {
    openSavings("gold: 500");
    player().addBuff(effect("29", "41"));
    tap("btn_saveGod");
    tap("btn_confirm");
    settle();
    EXPECT_EQ(text("label_main_title"), "Your account is frozen");
    EXPECT_FALSE(exists("FinacialPromptUI"));
    EXPECT_EQ(asked("SaveMoneyRequest"), 0u);
}

TEST_F(BankTest, TellsOfTheLoan) {
    open("");
    tap("btn_credit");
    settle();
    EXPECT_EQ(asked("GetLoanExpireRequest"), 0u);
    EXPECT_EQ(text("description"), "You have no loan.");
    tick(3.5f);

    player().loan = 100;
    for (const auto& [expire, shown] : std::vector<std::pair<std::string, std::string>>{
             {"3", "Days left to repay your loan: 3"}, {"0", "Your loan is overdue."}}) {
        server().answer("GetLoanExpireRequest", "GetLoanExpireResponse", R"({"expire": )" + expire + "}");
        for (int times = 0; times < 2; ++times) {  // the second while the first still speaks
            tap("btn_credit");
            settle();
            EXPECT_EQ(text("description"), shown);
        }
        tick(3.5f);
    }
}

TEST_F(BankTest, AnAnswerAfterTheScreenWasLeftDoesNothing) {
    openSavings("gold: 500");
    tap("btn_back");
    pipe(PipeCode::P_DRAW_SAVE_MONEY_RES);
    EXPECT_TRUE(exists("btn_save_god"));
    tick(0.2f);
    tap("btn_doorLayer_back");
    EXPECT_TRUE(modules().empty());
}

TEST_F(BankTest, SavingsAndLoansOpenWithTheLevel) {
    signIn("level: 1 gold: 500");
    start(ModuleId::Financial);
    tick(0.2f);
    EXPECT_EQ(text("img_leve_1/level"), "L4");
    tap("btn_save_god");
    EXPECT_FALSE(exists("lab_myGod"));
    EXPECT_TRUE(exists("description"));
}

}  // namespace
