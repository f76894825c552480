/*
 * Puts a WeaponUI card on a screen and turns its buttons into notes for the module. Once the card
 * stands, it alone knows which weapon is on view, so the refresh and the buttons ask the card
 * instead of weapon().
 */
#include "equipment/personal/CPersonalEquipmentInfoLayer.h"

#include "core/ui/WeaponUI.h"
#include "equipment/personal/CPersonalModuleFacade.h"

bool CPersonalEquipmentInfoLayer::init() {
    if (!WeaponScreen::init()) return false;
    card_ = engine::create<WeaponUI>(weapon(), true);
    if (!card_) return false;
    addChild(card_);
    card_->setBackButtonCallback([this] { notify(PersonalNote::ShowRobot); });
    bind(card_->getEmbButton(), PersonalNote::ShowCrystals, true);
    bind(card_->getQhButton(), PersonalNote::ShowStrengthening, false);
    bind(card_->getChangeButton(), PersonalNote::ShowChange, true);
    onRobotChange([this] {
        if (const WeaponModule* module = findWeaponModule(card_->getEntiy().partType))
            card_->showWeapon(robot().*module->weapon);
    });
    return true;
}

void CPersonalEquipmentInfoLayer::bind(const std::shared_ptr<engine::Button>& button, int note,
                                       bool isGuided) {
    feature::onTap(button, [this, note, isGuided] {
        // Read at the tap, not at binding. The note's body points to this local copy, which ends
        // with the handler, so a receiver that needs the weapon longer must copy it.
        const CArmorChildEntity shown = card_->getEntiy();
        notify(note, &shown);
        if (isGuided) feature::continueGuide();
    });
}
