/*
 * Declares the screen that edits an EnergySplit through three panels. Index i means the same
 * module in split_, modules_ and the drag places, so the three must keep one order.
 */
#pragma once

#include <array>

#include "combat/battle/EnergySplit.h"
#include "core/constants/Res.h"
#include "core/feature/DragScreen.h"
#include "core/feature/SheetGuard.h"

struct CArmorEntity;

// Where the player splits the robot's energy among its three weapons and moves weapons between the modules.
class SetBattleAttackLayer : public feature::DragScreen {
  public:
    SetBattleAttackLayer(std::weak_ptr<feature::ScreenMediator> mediator, int type)
        : DragScreen(std::move(mediator)), type_(type) {}
    bool init() override;
    void onEnter() override;

    void setBattleParamsSuccess();

  private:
    // The part of a module that moves when icons are dragged; the widgets and the energy stay
    // behind.
    struct Weapon {
        std::string id, name, icon;
        int defence = 0;
        int intensify = 0;  // percent
    };
    // Any of the widgets may be null if its layout or child wasn't found.
    struct Module {
        std::shared_ptr<engine::Widget> panel;
        std::shared_ptr<engine::ImageView> icon;
        std::shared_ptr<engine::Slider> slider;
        Weapon weapon;
    };
    enum class Rounding { Down, Up };

    void addModule(int index, const CArmorEntity& armour);
    void bindStep(int index, const char* button, int direction);
    void hold(int index, int direction);
    void slide(int index, int percent);

    // Takes percentages of the total; the third module gets the remainder.
    void spread(int firstPercent, int secondPercent);

    void showSlider(int index, int percent);
    void showWeapon(const Module& module);
    void showEnergies(Rounding rounding = Rounding::Up);
    void showSurplus();

    // Weapons are dragged from module to module by their icons.
    bool canDrag(int) const override { return info_.expired(); }
    void dropped(int source, int target) override;

    void confirm();
    void showBattleInfo();

    int type_;
    // Holds nothing until init() reads the player's armour.
    EnergySplit split_{0, {}};
    std::array<Module, EnergySplit::Modules> modules_;
    feature::SheetGuard sheets_{Res::UI_SHEET_BATTLE_PLIST};
    // Percentage points for the next tick of a held button, set back to 1 at each touch.
    int holdStep_ = 1;
    // Weak, so that it expires with the prompt and dragging works again.
    std::weak_ptr<engine::Widget> info_;
};
