#pragma once

#include <memory>
#include <string>
#include <vector>

namespace engine {
class ImageView;
}

// A house of the city: a row of the house table.
struct House {
    int id = 0;  // the better the house, the higher
    std::string name, info;
    int people = 0;           // who can live there
    int rent = 0;             // gold a day
    int furniturePlaces = 0;  // in the rooms
    int bagPlaces = 0;        // of the player's bag

    // A house for one is bought, a shared one is rented.
    bool isForSale() const { return id > 0 && people < 2; }

    std::string rentText() const;
    std::string furnitureText() const;
    std::string bagText() const;
};

std::vector<House> allHouses();
// An empty one when the table has none of that id.
House findHouse(int id);

void showHousePicture(const std::shared_ptr<engine::ImageView>& image, int number);
