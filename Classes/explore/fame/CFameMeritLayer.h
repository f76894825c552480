#pragma once

#include "Hall.pb.h"
#include "core/feature/Screen.h"

// The hall with the five heroes that the server has chosen. The first of them tells a story.
class CFameMeritLayer : public feature::Screen {
  public:
    CFameMeritLayer(std::weak_ptr<feature::ScreenMediator> mediator, proto::GetHeroResponseData heroes)
        : Screen(std::move(mediator)), heroes_(std::move(heroes)) {}
    bool init() override;

  private:
    void showHeroes();

    proto::GetHeroResponseData heroes_;
};

// Shows a portrait, or the other picture when no loaded sheet has it.
void showPortrait(const engine::Node& screen, std::string_view image, const std::string& frame,
                  const char* otherwise);
