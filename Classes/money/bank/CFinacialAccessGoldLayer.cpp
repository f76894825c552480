/*
 * Moves gold between the player's cash and savings. Each direction is an Operation, and operation_
 * decides which of gold_ and deposit_ source() and target() refer to. A tap opens the dialog for
 * one direction, where the slider and the text field set each other in units of a hundred, and
 * confirming notes the amount and sends the request. The balances shown on the screen change in
 * operatorSuccess, once the bank has answered.
 */
#include "money/bank/CFinacialAccessGoldLayer.h"

#include <algorithm>
#include <utility>

#include "core/data/Clamped.h"
#include "core/data/StringUtil.h"
#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/platform/MusicManager.h"
#include "money/bank/CFinancialModuleFacade.h"
#include "money/shared/Amounts.h"
#include "money/shared/Notice.h"

using feature::languageText;

namespace {
constexpr int Hundred = 100;
constexpr const char* Input = "input_price";
}  // namespace

// What differs between depositing and withdrawing: the text keys, the button's image, the
// notification that asks for it, and the player's field that the gold comes from.
struct CFinacialAccessGoldLayer::Operation {
    const char *title, *description, *button, *name;
    int request;
    int CPlayer::*source;
};

const CFinacialAccessGoldLayer::Operation CFinacialAccessGoldLayer::Deposit{
    "CFINACIAL_BACK_DEPOSIT_AMOUNT",
    "CFINACIAL_BACK_CHOOSE_COINS_DEPOSITED",
    "btn_confrim_save .png",  // the frame's name has that blank
    "COMMON_SAVE_GOD",
    BankNote::SaveMoney,
    &CPlayer::gold};
const CFinacialAccessGoldLayer::Operation CFinacialAccessGoldLayer::Withdrawal{
    "CFINACIAL_BACK_WITHDRAWAL_AMOUNT",
    "CFINACIAL_BACK_SELECT_REMOVE_COINS",
    "btn_confrim_draw.png",
    "COMMON_DRAW_GOD",
    BankNote::DrawMoney,
    &CPlayer::deposit};

bool CFinacialAccessGoldLayer::init() {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player || !Screen::init() || !load("FinacialAccessMoneyUI.json")) return false;
    gold_ = player->gold;
    deposit_ = player->deposit;
    showBalances();
    onTap("btn_back", [this] { notify(BankNote::ShowEntrance); });
    bindHome(ModuleId::Financial);
    onTap("btn_saveGod", [this] { openSetValueDialog(Deposit); });
    onTap("btn_getGod", [this] { openSetValueDialog(Withdrawal); });
    return true;
}

void CFinacialAccessGoldLayer::showBalances() {
    feature::setText(this, "lab_myGod", languageText("COMMON_GOLD", gold_));
    feature::setText(this, "lab_saveGod", languageText("COMMON_GOLD", deposit_));
}

void CFinacialAccessGoldLayer::openSetValueDialog(const Operation& operation) {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    // Has to come before source(), which picks its field by operation_.
    operation_ = &operation;
    // Takes the player's present balance, so that the dialog's limits start from the current
    // figure. A balance of 0 opens no dialog, as editBoxEditingDidEnd divides by it.
    source() = player.get()->*operation.source;
    if (source() <= 0) return;

    const auto dialog =
        openPopup("FinacialPromptUI.json", [] { MusicManager::getInstance().playPromoptMusic(0); });
    if (!dialog) return;
    // The maximum is rounded down to full hundreds: 1234 gold is shown as 1200.
    dialog.text("lab_title", languageText(operation.title))
        .text("lab_discription", languageText(operation.description))
        .text("lab_max", source() / Hundred * Hundred)
        .onTap("btn_confirm", [this] { onClickConfirmButton(); })
        .onQuietTap("bg_img", nullptr);  // a touch beside the controls is none beside the dialog
    if (const auto confirm = dialog->find<engine::Button>("btn_confirm"))
        confirm->setImages(operation.button);
    if (const auto slider = dialog->find<engine::Slider>("Slider_god"))
        slider->onPercentChanged([this](engine::Slider& moved) { valueChanged(moved.percent()); });

    if (const auto input = feature::addInput(dialog.get(), "label_input_price", Input)) {
        input->numeric = true;
        input->maxLength = 9;  // fits a number
        // Acts when editing ends and not at each key, so a half-typed number isn't corrected.
        input->onEdit([this](engine::TextField& field, engine::TextField::Event event) {
            if (event == engine::TextField::Event::Ended)
                editBoxEditingDidEnd(StringUtil::getIntValue(field.text()));
        });
    }
    // Runs after the field was added, because setInput looks it up by name.
    setInput(1);
}

void CFinacialAccessGoldLayer::setInput(int hundreds) {
    if (const auto input = find<engine::TextField>(Input)) input->setText(std::to_string(hundreds));
}

void CFinacialAccessGoldLayer::valueChanged(int percent) {
    // The field shows at least 1 wherever the slider stands. With less than 100 gold that 1 is
    // then turned away by the check on confirming.
    setInput(std::max(1, money::unitsAt(percent, source() / Hundred * Hundred, Hundred)));
}

void CFinacialAccessGoldLayer::editBoxEditingDidEnd(int hundreds) {
    const int most = source() / Hundred;
    setInput(std::min(hundreds, most));
    // 5 hundreds of 1234 gold give 50000 / 1234, so 40 percent. The 100LL makes the product 64
    // bits wide, since 10000 times the hundreds can exceed an int when the balance is large.
    const auto percent = hundreds > most ? 100 : 100LL * Hundred * hundreds / source();
    if (const auto slider = find<engine::Slider>("Slider_god")) slider->setPercent(static_cast<int>(percent));
}

void CFinacialAccessGoldLayer::onClickConfirmButton() {
    const auto player = DataSource::getInstance().getPlayer();
    const auto input = find<engine::TextField>(Input);
    const int hundreds = input ? StringUtil::getIntValue(input->text()) : 0;
    // With 1234 gold, 12 passes and 13 returns here with the dialog still open.
    if (!player || hundreds > source() / Hundred) return;

    closePopup();
    // The freeze stops withdrawals as well as deposits; the notice names the one that was chosen.
    if (player->hasBuff(Effects::SavingsAreFrozen)) {
        money::showNotice(*this, "CFINACIAL_CAN_NOT_SACE_MONEY", "CFINACIAL_PROMOPT_TITLE_2",
                          languageText("CFINACIAL_PROMOPT_INFO_1", languageText(operation_->name)));
        return;
    }
    // The player may have become poorer since the dialog opened.
    amount_ = std::min(hundreds * Hundred, player.get()->*operation_->source);
    // The body points to a member, so the amount outlives this call and is still there when
    // operatorSuccess needs it.
    notify(operation_->request, &amount_);
}

void CFinacialAccessGoldLayer::operatorSuccess() {
    // Clearing the amount makes a repeated answer, or one that nothing here asked for, change
    // nothing.
    const int moved = std::exchange(amount_, 0);
    if (moved == 0) return;
    source() -= moved;
    // The sum is formed in 64 bits before it is clamped, so a very large balance doesn't overflow
    // in the addition.
    target() = clamped(std::int64_t{target()} + moved);
    showBalances();
    feature::showPrompt("CFINACIAL_PROMOPT_INFO_2", languageText(operation_->name), moved);
}
