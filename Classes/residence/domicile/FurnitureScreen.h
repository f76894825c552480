#pragma once

#include "core/feature/Lists.h"
#include "residence/domicile/HomeScreen.h"

// A list of furniture, with a button for each piece, and how many pieces stand in the house.
class FurnitureScreen : public HomeScreen {
  public:
    using HomeScreen::HomeScreen;

  protected:
    // Each piece has an id and names its row of the item table.
    struct Piece {
        std::string id;
        int itemId = 0;
    };
    void fillFurniture(const std::string& rowLayout, const std::string& button,
                       const std::vector<Piece>& pieces,
                       const std::function<void(const std::string& id)>& action);
};
