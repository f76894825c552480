#pragma once

#include "shopping/shared/Attributes.h"
#include "shopping/shared/ShopScreen.h"
#include "shopping/shared/Tabs.h"

// Somewhere the player pays to raise attributes.
struct Business {
    std::string id, name;
    int price = 0;
    int attribute = 0;  // whose tab it is on, from 0
    Gains gains{};
};

// Lists businesses on a tab for each attribute, with how far the player has raised it.
class BusinessScreen : public ShopScreen {
  public:
    using ShopScreen::ShopScreen;

  protected:
    bool init(int moduleId, const std::string& layout, std::string_view list, int tab,
              feature::Sound sound = feature::Sound::None);
    // Adds the rows of the tab to the list, which is empty.
    virtual void addRows(int tab) = 0;
    std::shared_ptr<engine::Widget> addRow(const Business& business);
    void showFunds() override;
    int shownTab() const { return tabs_.lit(); }

  private:
    void showTab(int tab);

    Tabs tabs_;
    std::shared_ptr<engine::ListView> list_;
};
