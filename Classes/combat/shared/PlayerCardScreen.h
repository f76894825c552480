#pragma once

#include "core/feature/Screen.h"
#include "core/model/RankInfo.h"

// A screen with other players, whose cards open over it.
class PlayerCardScreen : public feature::Screen {
  public:
    using Screen::Screen;

  protected:
    feature::Dialog openCard(const std::string& layout, const RankInfo& player);

    static void showPicture(const engine::Node& root, std::string_view image, const std::string& avatar);
};

// The text of a robot's level.
std::string robotLevelText(int level);
