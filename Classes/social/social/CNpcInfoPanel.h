#pragma once

#include <functional>
#include <memory>

#include "core/data/QVJson.h"
#include "engine/ui/Widget.h"

class CNpc;

// Makes the NPCs' cards: portrait, relationship, the two cards to exchange, marriage, and up to three
// buttons. One serves for all of a list.
class CNpcInfoPanel {
  public:
    // A button without an action can't be used.
    struct Actions {
        std::function<void()> socialise;
        std::function<void()> exchange;
        std::function<void()> useMarriageCard;  // offered for an NPC who is not married
    };
    CNpcInfoPanel();
    std::shared_ptr<engine::Widget> create(const CNpc& npc, const Actions& actions) const;

  private:
    void showCards(const engine::Node& card, const CNpc& npc) const;

    const std::shared_ptr<engine::Widget> pattern_;
    const QVJson items_, levels_;
};
