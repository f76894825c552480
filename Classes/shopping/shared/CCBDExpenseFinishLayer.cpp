#include "shopping/shared/CCBDExpenseFinishLayer.h"

#include "core/feature/Texts.h"
#include "core/model/DataSource.h"
#include "core/platform/MusicManager.h"
#include "shopping/shared/Goods.h"

using feature::languageText;

bool CCBDExpenseFinishLayer::init() {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player || !Screen::init()) return false;
    const auto dialog = openPopup("CBDBuySuccessUI.json", [this] {
        MusicManager::getInstance().playPromoptMusic(0);
        result_.metCharacter.empty() ? close() : showMeeting();
    });
    if (!dialog) return false;
    showGains(dialog.get(), *player, result_.gains);
    dialog.text("lab_itemPrice", amountText(result_.gold, Currency::Gold))
        .text("lab_myCashGod", amountText(player->gold, Currency::Gold))
        .text("lab_xinyu_add_1", languageText("CREDIT_UP", result_.credit));
    return true;
}

void CCBDExpenseFinishLayer::showMeeting() {
    const auto dialog = openPopup("CBDMeetUI.json", [this] {
        MusicManager::getInstance().playPromoptMusic(0);
        close();
    });
    dialog.text("lab_info", languageText("CBD_MEET_NPC_DESCROPTOON", result_.metCharacter));
}

void CCBDExpenseFinishLayer::close() {
    removeFromParent();
    notify(atEnd_);
}
