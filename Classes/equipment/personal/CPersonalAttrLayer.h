#pragma once

#include "equipment/personal/CPersonalModuleFacade.h"
#include "equipment/personal/PersonalScreen.h"

// The player's head and cards, above one of three pages: the funds, the credit level, or the attributes.
class CPersonalAttrLayer : public PersonalScreen {
  public:
    CPersonalAttrLayer(std::weak_ptr<feature::ScreenMediator> mediator, PersonalStart::Page page)
        : PersonalScreen(std::move(mediator)), page_(page) {}
    bool init() override;

  private:
    void turnPage(int steps);
    void showHead();
    void showCards();
    void openCard(const CBuff& card);

    void showFund();
    void openCoinShop(int type);
    void showCredit();
    void showFunctions(bool ofNextLevel);
    void showStatus();

    PersonalStart::Page page_;
};
