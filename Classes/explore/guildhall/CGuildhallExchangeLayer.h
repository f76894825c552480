#pragma once

#include <optional>

#include "core/feature/Screen.h"
#include "explore/guildhall/Medals.h"

// Exchanges medals of one kind for what the page offers.
class CGuildhallExchangeLayer : public feature::Screen {
  public:
    CGuildhallExchangeLayer(std::weak_ptr<feature::ScreenMediator> mediator, int kind, int page)
        : Screen(std::move(mediator)),
          kind_(kind),
          medal_(*findMedal(kind)),
          page_(page),
          offer_(medal_.pages[page - 1]) {}
    bool init() override;

    void showPlayerCountNum(const int& count);
    void showExChangeResult();

  private:
    void bindTabs();
    void onCickConfirmExchange();

    int kind_;
    const Medal& medal_;
    int page_;
    const ExchangePage& offer_;
    std::optional<int> count_;  // the player's medals, as soon as the server has told them
};
