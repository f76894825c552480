#pragma once

#include <functional>
#include <memory>

#include "engine/ui/Widget.h"

class CNpc;

// An NPC's card: portrait, relationship, the two cards to exchange, marriage, and up to three buttons.
struct CNpcInfoPanel {
    // A button without an action can't be used.
    struct Actions {
        std::function<void()> socialise;
        std::function<void()> exchange;
        std::function<void()> useMarriageCard;  // offered for an NPC who is not married
    };
    static std::shared_ptr<engine::Widget> create(const CNpc& npc, const Actions& actions);
};
