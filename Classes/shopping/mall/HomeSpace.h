#pragma once

#include "Houses.pb.h"
#include "core/feature/Texts.h"
#include "core/feature/Widgets.h"

// Tells how much furniture the player's home holds, and could hold.
inline void showHomeSpace(const engine::Node& screen,
                          const proto::GetFurnitureAndBagInfoResponseData& space) {
    const std::string text = feature::languageText("HAS_PLACED_THE_NUMBER_OF_HOME");
    feature::setText(&screen, "lab_haveOwner", engine::formatText(text, space.fu(), space.allfu()));
}
