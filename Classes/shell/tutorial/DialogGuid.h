#pragma once

#include "core/data/QVJson.h"
#include "shell/tutorial/BaseGuild.h"

// A talk between a character of the city and the player, whose lines are in a table. A touch anywhere goes
// on, unless the sub-step points at something.
class DialogGuid : public BaseGuild {
  public:
    using BaseGuild::BaseGuild;
    bool init() override;

  protected:
    void setStepVisible() override;
    bool onTouchOutside(engine::Point point) override;
    void updatePointer() override;

  private:
    QVJson lineOf(int speaker) const;

    QVJson lines_;
};
