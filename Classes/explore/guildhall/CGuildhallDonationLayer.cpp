#include "explore/guildhall/CGuildhallDonationLayer.h"

#include "Government.pb.h"
#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/data/StringUtil.h"
#include "core/feature/Texts.h"
#include "core/feature/Views.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/model/TaskEvent.h"
#include "core/modules/ModuleId.h"
#include "core/ui/ResourceUtil.h"
#include "core/ui/TipUI.h"
#include "explore/guildhall/CGuildhallModuleFacade.h"
#include "explore/guildhall/Charity.h"

namespace {

using feature::languageText;
using feature::setText;

std::string buttonOf(int option) {
    return "btn_" + std::to_string(option);
}

}  // namespace

bool CGuildhallDonationLayer::init() {
    if (!Screen::init() || !load("GuildHallDonationUI.json")) return false;
    onTap("btn_back", [this] { notify(GuildhallNote::ShowDoor); });
    bindHome(ModuleId::Guildhall);
    onTap("btn_confrim_donation", [this] { onCickConfrimDonationButton(); });
    for (int option = 1; option <= charity::Options; ++option)
        onTap(buttonOf(option), [this, option] { select(option); });
    followPlayer([this] { showMoney(); });
    select(selected_);

    const auto player = DataSource::getInstance().getPlayer();
    const auto dayInfo = find<engine::Label>("page_info_day");
    if (dayInfo && player && charity::isDonationDay(*player)) {
        dayInfo->setText(languageText("GUILD_DONATION_DAY_TWO_AWARD"));
        dayInfo->color = {255, 255, 0};
    }
    return true;
}

void CGuildhallDonationLayer::select(int option) {
    selected_ = option;
    for (int other = 1; other <= charity::Options; ++other)
        feature::setUsable(find<engine::Button>(buttonOf(other)), other != option);

    const auto player = DataSource::getInstance().getPlayer();
    const auto cause = player ? charity::option(option, *player) : std::nullopt;
    setText(this, "donation_title", cause ? cause->name : "");
    setText(this, "donation_description",
            cause ? languageText("GUILDHALL_DONATION_AWARD_INFO", cause->name, cause->credit) : "");
    setText(this, "label_donation_price", cause ? std::to_string(cause->cost) : "");
}

void CGuildhallDonationLayer::showMoney() {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    setText(this, "label_cash", StringUtil::convertToStringW(player->gold));
    setText(this, "label_save", StringUtil::convertToStringW(player->deposit));
    setText(this, "label_my_all_donation",
            languageText("GUILD_DONATION_PAGE_MY_DONATION_ALL", player->donation));
    if (const auto award = charity::nextAward(player->donation))
        setText(this, "label_award_promoptinfo",
                languageText("DONATION_AWARD_WEAPON_INFO", award->sum, languageText(award->weaponKey)));
}

void CGuildhallDonationLayer::onCickConfrimDonationButton() {
    const auto player = DataSource::getInstance().getPlayer();
    const auto cause = player ? charity::option(selected_, *player) : std::nullopt;
    if (!cause) return;
    if (charity::hasDonatedToday(*player)) {
        feature::showPrompt("GUILDHALL_DONATION_ALREADY_DONATION");
        return;
    }
    if (player->gold > cause->cost) {
        const std::string option = std::to_string(selected_);
        notify(GuildhallNote::Donate, &option);
        return;
    }
    const auto tip = TipUI::createWithJson("Tip5UI.json");
    if (!tip) return;
    tip->setTitle(languageText("GUILDHALL_DONATION_FAILED_TITLE"));
    tip->setMainTitle(languageText("GUILD_DOOR_LEVEL_INFO_ERROR_MAIN_TITLE"));
    tip->setBody(languageText("GUILDHALL_DONATION_MONEY_NOT_ENOUGH"));
    addChild(tip);
}

void CGuildhallDonationLayer::showDonationResult(const proto::CharityDonateResponseData& reply) {
    const auto player = DataSource::getInstance().getPlayer();
    if (const auto cause = player ? charity::option(selected_, *player) : std::nullopt)
        feature::showPrompt("GUILDHALL_DONATION_SUCCED_CONTENT", cause->name, cause->cost, cause->credit);
    feature::reportTask(TaskEvent::Donated);
    if (!reply.itemid().empty()) showAward(reply.itemid(), reply.flag() == 1);
}

void CGuildhallDonationLayer::showAward(const std::string& itemId, bool isMailed) {
    const auto panel = openPopup("GuildHallUIWeapnonAwordUI.json");
    const auto player = DataSource::getInstance().getPlayer();
    if (!panel || !player) return;
    const QVJson item = ConfigManager::getInstance().getConfig(Res::DATA_ITEM_JSON).getSubDictionary(itemId);
    panel.text("weapon_name", item.getItemStringValue("name"))
        .text("weapon_description", item.getItemStringValue("description"));
    ResourceUtil::loadImg(panel->find<engine::ImageView>("weapon_icon"), item.getItemStringValue("ico"));
    if (isMailed) panel.text("is_email", languageText("EXPPLORE_MAIL_REWARD"));
    if (const auto next = charity::nextAward(player->donation))
        panel.fill("Label_wepaon", next->sum).text("wepaon_type", languageText(next->weaponKey));
}
