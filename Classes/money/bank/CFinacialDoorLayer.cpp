/*
 * Shows the bank's entrance and sends the player on to savings or credit, each behind its own
 * level gate. Savings are also bound to opening hours, while credit is not. A button that passes
 * its checks just sends a notification, on which the module's mediator and commands act.
 */
#include "money/bank/CFinacialDoorLayer.h"

#include "core/data/DateUtil.h"
#include "core/feature/Texts.h"
#include "core/modules/ModuleId.h"
#include "core/ui/LevelOpenUtil.h"
#include "core/ui/MoveUFOAction.h"
#include "engine/ui/Layout.h"
#include "money/bank/CFinancialModuleFacade.h"
#include "money/shared/Notice.h"

namespace {
// Used for loading the layout and again for playing its animation, so both name the same file.
constexpr const char* LayoutFile = "FinacialDoorUI.json";
constexpr int BankHours = 2;
}  // namespace

bool CFinacialDoorLayer::init() {
    if (!DoorLayer::init(ModuleId::Financial, LayoutFile)) return false;
    LevelOpenUtil::setLevelTipVisible(find<engine::Widget>("btn_save_god"), ELevelOpen::BankSavings,
                                      "img_leve_1");
    onTap("btn_save_god", [this] { onClickAccessButton(); });
    onTap("btn_credit", [this] { onClickCreditButton(); });
    engine::playLayoutAnimation(LayoutFile, "Animation0");
    addShips(*this, Ships::Passing, "tree_1");
    return true;
}

void CFinacialDoorLayer::onClickAccessButton() {
    // The level is tested before the hours, so a player below it isn't shown the notice about
    // opening times.
    if (LevelOpenUtil::isShowLevelTip(ELevelOpen::BankSavings)) return;
    if (DateUtil::isOnTime(BankHours))
        notify(BankNote::ShowSavings);
    else
        money::showNotice(*this, "CFINACIAL_NO_DO_BUSINESS_TITLE", "CFINACIAL_BUSINESS_MAIN_TITLE",
                          feature::languageText("CFINACIAL_BUSINESS_TIME"));
}

void CFinacialDoorLayer::onClickCreditButton() {
    if (!LevelOpenUtil::isShowLevelTip(ELevelOpen::BankCredit)) notify(BankNote::EnterCredit);
}
