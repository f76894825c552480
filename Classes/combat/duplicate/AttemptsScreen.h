#pragma once

#include "core/feature/Screen.h"
#include "core/ui/TipDiamondNotEnoughUtil.h"

// A screen that spends one of the day's attempts, of which the player may buy a few more.
class AttemptsScreen : public feature::Screen {
  public:
    // What differs between the kinds of attempts.
    struct Kind {
        int mostBought;
        const char* soldOutText;  // of the language file, as leftText
        const char* leftText;
        const char* leftLabel;
        const char* offerTitle;  // labels of the offer
        const char* offerText;
        DiamondNotEnoughFeatures feature;
        const char* analyticsName;
        int buyNote;
    };
    AttemptsScreen(std::weak_ptr<feature::ScreenMediator> mediator, const Kind& kind, int bought)
        : Screen(std::move(mediator)), kind_(kind), bought_(bought) {}

    // The server has sold one.
    void addRevengeCount();

  protected:
    void showLeft(int left);
    int left() const { return left_; }
    int bought() const { return bought_; }
    virtual int price() const = 0;  // diamonds

    // Offers one more, in other words if wanted.
    void offerAttempt() { offerAttempt(kind_.offerText); }
    void offerAttempt(std::string_view text);

  private:
    void buy();

    const Kind& kind_;
    int bought_ = 0;
    int left_ = 0;
};
