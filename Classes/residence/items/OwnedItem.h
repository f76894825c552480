#pragma once

#include "core/model/CItem.h"
#include "core/ui/ResourceUtil.h"

// An item of the player with what the item table says of it.
struct OwnedItem : CItem {
    enum Type { Equipment = 3 };  // weapons and crystals
    // Those that the table knows, in their order.
    static std::vector<OwnedItem> read(const std::vector<CItem>& items);

    bool isWeapon() const { return type == Equipment && subType == 1; }
    bool isCrystal() const { return type == Equipment && subType == 0; }
    // A crystal is described by what it does.
    const std::string& about() const { return isCrystal() ? bonuses : description; }

    int subType = -1;
    bool canBeSynthesised = false;
    std::string icon;
    std::string bonuses;  // a line for each
};

// What a synthesis of three equal crystals promises: a line each.
struct SynthesisPreview {
    std::string normal, quantum;
};
SynthesisPreview previewSynthesis(const OwnedItem& first, const OwnedItem& second, const OwnedItem& third);
