#pragma once

#include "core/feature/Screen.h"

// Sells one more social action for today. Each costs more than the one before.
class CAddSocialCountPanel : public feature::Screen {
  public:
    // Opens the offer over a screen, or tells the player that the diamonds don't reach.
    static void offer(engine::Node& screen, const std::weak_ptr<feature::ScreenMediator>& mediator,
                      int boughtToday);

    struct Offer {
        bool soldOut = true;
        int price = 0;
        int added = 0;
    };
    static Offer nextOffer(int boughtToday);

    CAddSocialCountPanel(std::weak_ptr<feature::ScreenMediator> mediator, Offer offer)
        : Screen(std::move(mediator)), offer_(offer) {}
    bool init() override;

  private:
    void buy();
    const Offer offer_;
};
