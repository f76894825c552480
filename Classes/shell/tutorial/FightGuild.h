#pragma once

#include "shell/tutorial/BaseGuild.h"

// The first patrol begins with an explanation of how fights go.
class FightGuild2 : public BaseGuild {
  public:
    using BaseGuild::BaseGuild;

  protected:
    bool onTouchOutside(engine::Point point) override;

  private:
    void addGuildDuplication();
    void onTouchExplanation(engine::Point point);
    void setPanel1Visible(bool shown);
    void closeGuildDuplication();

    std::shared_ptr<engine::Widget> explanation_;
    bool panel1Shown_ = false;
    bool patrolBegun_ = false;
};

// The player learns to divide the energy between the three attacks; the tutorial makes the first division.
class FightGuild3 : public BaseGuild {
  public:
    using BaseGuild::BaseGuild;

  protected:
    bool onTouchOutside(engine::Point point) override;
};
