#include "shopping/club/CClubCocktailPartyLayer.h"

#include <algorithm>
#include <utility>

#include "core/data/Clamped.h"
#include "core/feature/Texts.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/ui/TipUI.h"
#include "shopping/club/CClubModuleFacade.h"
#include "shopping/shared/Goods.h"

using feature::languageText;

namespace {

constexpr int Price = 40000;
constexpr int MostGain = 100;  // of each attribute

}  // namespace

bool CClubCocktailPartyLayer::init() {
    constexpr auto Sound = feature::Sound::ButtonAtEnd;
    if (!ShopScreen::init(ModuleId::Club, "ClubCocktailPartyUI.json", Sound)) return false;
    onTap(
        "btn_confirm_join", [this] { join(); }, Sound);
    return true;
}

void CClubCocktailPartyLayer::join() {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    if (player->gold < Price) {
        const auto tip = TipUI::createWithJson("Tip5UI.json");
        if (!tip) return;
        tip->setTitle(languageText("CCLUB_COCKTIAL_PARTY_NOMONEY_TITLE"));
        tip->setMainTitle(languageText("CCLUB_COCKTIAL_PARTY_NOMONEY_BODY"));
        tip->setBody(languageText("CCLUB_COCKTIAL_PARTY_NOMONEY_MAIN_TITLE"));
        addChild(tip);
    } else if (player->isFullState()) {
        feature::showPrompt("FULL_ATTR_JOIN_FAIELD");
    } else {
        Gains& before = before_.emplace();
        for (int i = 0; i < AttributeCount; ++i) before[i] = (*player).*Attributes[i].value;
        notify(ClubNote::JoinParty);
    }
}

void CClubCocktailPartyLayer::onJoinBackFun(const proto::WinePartyResponseData&) {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player || !before_) return;
    const Gains before = *std::exchange(before_, std::nullopt);
    const auto result = openPopup("ClubCocktailFinessUI.json");
    for (int i = 0; i < AttributeCount; ++i) {
        const int gain =
            std::clamp(clamped(std::int64_t{(*player).*Attributes[i].most} - before[i]), 0, MostGain);
        result.text(Attributes[i].gainLabel,
                    languageText(Attributes[i].raisedText, before[i] + gain, before[i], gain));
    }
    result.text("lab_god", amountText(Price, Currency::Gold))
        .text("lab_my_cash_god", amountText(player->gold, Currency::Gold));
}
