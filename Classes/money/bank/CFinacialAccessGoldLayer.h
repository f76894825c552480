#pragma once

#include "core/feature/Screen.h"

// The player's cash and savings. Gold moves between them in hundreds.
class CFinacialAccessGoldLayer : public feature::Screen {
  public:
    using Screen::Screen;
    bool init() override;

    // The bank has done what was asked for.
    void operatorSuccess();

  private:
    struct Operation;
    static const Operation Deposit, Withdrawal;

    void showBalances();

    // The dialog where the amount is chosen.
    void openSetValueDialog(const Operation& operation);
    void valueChanged(int percent);
    void editBoxEditingDidEnd(int hundreds);
    void onClickConfirmButton();
    void setInput(int hundreds);

    int& source() { return operation_ == &Deposit ? gold_ : deposit_; }
    int& target() { return operation_ == &Deposit ? deposit_ : gold_; }

    int gold_ = 0, deposit_ = 0;  // as this screen counts them
    const Operation* operation_ = &Deposit;
    int amount_ = 0;  // of gold, asked for
};
