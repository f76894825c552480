#pragma once

#include <string>
#include <vector>

#include "core/data/QVJson.h"
#include "core/model/Bonuses.h"

namespace proto {
class Goods;
}

// A line for each bonus of a crystal. The table maps bonuses to texts.
std::vector<std::string> crystalBonusLines(const Bonuses& crystal, const QVJson& table);

// An item that the player owns. The item table describes its type; the screens fill in what they need of it.
struct CItem : Bonuses {
    CItem() = default;
    explicit CItem(const proto::Goods& message);

    // The text of one bonus, empty when there is none to tell about. The table maps bonuses to texts.
    static std::string getSubDetailDescript(const QVJson& table, const char* bonus, int value);
    // One line for each bonus of a crystal, or the line that says it has none.
    std::string getCrystalAdditionDescription(const QVJson& table) const;

    std::string id;
    int itemId = 0;
    std::string name;
    int type = 0;
    int count = 0;
    std::string description;
    int stack = 0;
    int sellGold = 0;
    int sellDiamond = 0;
    int buyGold = 0;
    int buyDiamond = 0;
    std::string effectAttr;
    std::string effectValue;
    int intensifyCount = 0;
    int hole = 0;
    int slot = 0;
};
