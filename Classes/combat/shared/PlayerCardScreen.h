#pragma once

#include "core/feature/Screen.h"
#include "core/model/RankInfo.h"

// A screen with other players, whose cards open over it.
class PlayerCardScreen : public feature::Screen {
  public:
    using Screen::Screen;

  protected:
    // Asks the server how a player is equipped now; showCard() gets the answer.
    void askForCard(const std::string& name);
    virtual void showCard(const RankInfo&) {}
    std::shared_ptr<engine::Widget> openCard(const std::string& layout, const RankInfo& player);

    static void showPicture(const engine::Node& root, std::string_view image, const std::string& avatar);
};

// The text of a robot's level.
std::string robotLevelText(int level);
