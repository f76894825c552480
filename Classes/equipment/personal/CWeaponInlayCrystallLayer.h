#pragma once

#include "core/model/CItem.h"
#include "equipment/personal/CPersonalModuleFacade.h"
#include "equipment/personal/PersonalScreen.h"

// The crystals of a weapon: the player sets those from the bag into free slots, and melts others out. The
// pages follow each other; each change, and the way back, lead to the main page.
class CWeaponInlayCrystallLayer : public WeaponScreen {
  public:
    using WeaponScreen::WeaponScreen;
    bool init() override;
    void meltAndInlayResult() { showMainPage(); }

  private:
    bool openPage(const std::string& layout);  // in the place of the one before
    void showMainPage();
    void showBag(const std::vector<CItem>& crystals);
    void addBagRow(engine::Widget& row, const CItem& crystal, const std::vector<std::string>& bonuses);
    void showConfirmPage(const CItem& crystal);
    void showMeltPage();

    void showSlots();
    std::vector<CWeaponItem> mountedCrystals() const;
    int freeSlots() const;
    QVJson itemRow(int id) const { return tables_.item.getSubDictionary(id); }
    void openDescription(const CWeaponItem& crystal);
    void select(int place);
    void melt();

    const WeaponTables tables_ = WeaponTables::load();
    std::vector<CWeaponItem> crystals_;  // on the confirm page also the one to be set
    int selected_ = 0;                   // on the melt page
    // No late message may take the page away. Once the order is sent, the robot's message may be all that
    // comes of it.
    bool isChoosing_ = false;
};
