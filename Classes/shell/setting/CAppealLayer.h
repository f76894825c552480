#pragma once

#include "core/feature/Screen.h"

// The feedback form.
class CAppealLayer : public feature::Screen {
  public:
    using Screen::Screen;
    bool init() override;

    // The server took the feedback: empties the form for the next.
    void resAppealInfo();

  private:
    void send();
    std::shared_ptr<engine::TextField> field(const char* name) const { return find<engine::TextField>(name); }
    std::string typed(const char* name) const;
};
