#pragma once

#include "core/feature/Screen.h"

// Tells the player that the job is gone, and leads to the employment agency.
class CWorkCloseDownOrFireLayer : public feature::Screen {
  public:
    CWorkCloseDownOrFireLayer(std::weak_ptr<feature::ScreenMediator> mediator, std::string enterprise,
                              bool dismissed)
        : Screen(std::move(mediator)), enterprise_(std::move(enterprise)), dismissed_(dismissed) {}
    bool init() override;

  private:
    void goToAgency();
    void addText(const std::string& name, const std::string& text, float fontSize, engine::Point position,
                 engine::Color color = {255, 255, 255});

    std::string enterprise_;
    bool dismissed_;
};
