#pragma once

#include <string>

#include "engine/ui/UILayer.h"

// Tells the player what is missing and offers to go where it can be had. It is added to the screen that asks;
// a touch beside the button closes it.
class ConsumeTipUI : public engine::UILayer {
  public:
    struct Way {
        int moduleToRemove = 0;
        int moduleToStart = 0;
        int startType = 0;
    };
    // The way is usually from the screen's own module to ModuleId::CBD, whose start types 1 to 6 are the
    // attributes that can be refilled there.
    static std::shared_ptr<ConsumeTipUI> createUI(const std::string& title, const std::string& info,
                                                  int moduleToRemove, int moduleToStart, int startType = 0);

    ConsumeTipUI(std::string title, std::string info, Way way)
        : title_(std::move(title)), info_(std::move(info)), way_(way) {}
    bool init() override;

  private:
    void go();

    std::string title_, info_;
    Way way_;
};
