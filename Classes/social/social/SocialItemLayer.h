#pragma once

#include <string>
#include <vector>

#include "core/feature/Screen.h"
#include "core/model/CItem.h"

class CNpc;

// A list of the player's items, of which one can be given to an NPC.
class SocialItemLayer : public feature::Screen {
  public:
    SocialItemLayer(std::weak_ptr<feature::ScreenMediator> mediator, const std::string& npcId,
                    std::vector<CItem> items);

  protected:
    // The names of the layout's widgets.
    struct Widgets {
        const char* list;
        const char* row;
        const char* name;
        const char* description;
    };
    bool init(const std::string& layout, const Widgets& widgets);
    void showItems();

    const CNpc& npc() const { return *npc_; }
    const CItem& chosen() const { return chosen_; }
    std::vector<CItem> items_;

  private:
    virtual void give(const CItem& item) = 0;

    const std::shared_ptr<CNpc> npc_;
    Widgets widgets_{};
    CItem chosen_;
};
