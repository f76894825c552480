#include "social/social/CSocialActivityLayer.h"

#include "SocialIntercourse.pb.h"
#include "core/constants/NetCode.h"
#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Views.h"
#include "core/model/CNpc.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/ui/LevelOpenUtil.h"
#include "core/ui/ResourceUtil.h"
#include "social/social/CNpcInfoPanel.h"
#include "social/social/CSocialDeterminationService.h"
#include "social/social/RefusedDatePanel.h"
#include "social/social/SocialMediators.h"
#include "social/social/SocialRules.h"
#include "social/social/SocialWidgets.h"

using Rules = CSocialDeterminationService;

CSocialActivityLayer::CSocialActivityLayer(std::weak_ptr<feature::ScreenMediator> mediator,
                                           const std::string& npcId, NpcView view)
    : Screen(std::move(mediator)), npc_(DataSource::getInstance().getNpc(npcId)), firstView_(view) {}

bool CSocialActivityLayer::init() {
    if (!Screen::init() || !npc_) return false;
    onEvent(NetCode::S_CHARACTER_UPDATE_ATTR, [this] {
        if (findOptional("count_value_label")) showMeans();
    });
    showView(firstView_);
    return true;
}

void CSocialActivityLayer::showView(NpcView view) {
    switch (view) {
        case NpcView::Activities:
            return showActivityView();
        case NpcView::CardExchange:
            return showExchangeView();
        case NpcView::Invitation:
            return showAskDatingView();
    }
}

std::shared_ptr<engine::Widget> CSocialActivityLayer::openView(const std::string& layout) {
    if (const auto old = view_.lock()) old->removeFromParent();
    const auto view = load(layout);
    if (!view) return nullptr;
    view->setZOrder(-1);  // beneath open dialogs
    view_ = view;
    onTap("return_home_btn", [] { social::leave(); });
    onTap("btn_back", [this] { notify(SocialNote::ShowNpcs); });
    return view;
}

void CSocialActivityLayer::showNpcCard(bool canSocialise, bool canExchange, bool canMarry) {
    const auto place = find("npc_panel");
    if (!place) return;
    CNpcInfoPanel::Actions actions;
    if (canSocialise) actions.socialise = [this] { showView(NpcView::Activities); };
    if (canExchange) actions.exchange = [this] { showView(NpcView::CardExchange); };
    if (canMarry)
        actions.useMarriageCard = [this] {
            if (const auto home = mediator<CSocialHomeMediator>()) home->chooseMarriageCard(npc_->id);
        };
    place->addChild(CNpcInfoPanel().create(*npc_, actions));
}

// --- activities ---

void CSocialActivityLayer::showActivityView() {
    if (!openView("SocialActiveUI.json")) return;
    showNpcCard(false, true, true);
    showMeans();
    feature::fillText(this, "consume_value_label", Rules::TalkRequired);
    onTap("btn_addcount", [this] { notify(SocialNote::GetSocialCountOffer); });
    onTap("btn_gift", [this] {
        if (maySocialise() && mayTalk()) notify(SocialNote::GetGifts, &npc_->id);
    });
    onTap("btn_love", [this] {
        if (maySocialise() && mayTalk()) visitLoveValley();
    });
    onTap("btn_rollsheet", [this] {
        if (maySocialise() && maySpendNight()) spendNight();
    });
}

void CSocialActivityLayer::showMeans() {
    social::showSocialCount(*this);
    if (const auto player = DataSource::getInstance().getPlayer())
        feature::fillText(this, "surplus_value_label", player->communicate_attr);
}

bool CSocialActivityLayer::maySocialise() {
    if (!Rules::socialSameEventJudge(npc_->id, "4", "0")) {
        feature::showPrompt("SOCIAL_REFUSE_INFO");
        return false;
    }
    if (Rules::socialCountJudge()) return true;
    notify(SocialNote::GetSocialCountOffer);
    return false;
}

bool CSocialActivityLayer::mayTalk() {
    if (Rules::socialCommunicateEnoughJudge()) return true;
    social::showWay(*this, social::ToWords);
    return false;
}

bool CSocialActivityLayer::maySpendNight() {
    if (!Rules::socialSameEventJudge(npc_->id, "1", "13")) {
        feature::showPrompt("ERROR_1023");
        return false;
    }
    if (!Rules::socialCohabitationJudge(npc_->id)) {
        feature::showPrompt("SOCIAL_ACTIVITEIS_ITEM3");
        return false;
    }
    // A small flat is a reason for advice, not for a refusal.
    if (!Rules::socialHouseJudge()) social::showWay(*this, social::ToLargerHome);
    return true;
}

void CSocialActivityLayer::showRefuseSocialView(const proto::NoSocialIntercourseResponseData& reply) {
    addChild(engine::create<RefusedDatePanel>(mediator(), npc_, reply));
}

void CSocialActivityLayer::dotHaveGift() {
    social::showWay(*this, social::ToGifts);
}

void CSocialActivityLayer::visitLoveValley() {
    constexpr int MarriedFrom = 36450;
    const auto player = DataSource::getInstance().getPlayer();
    if (player && player->getRelationship(*npc_).heat > MarriedFrom)
        feature::showPrompt("ERROR_1175");
    else
        notify(SocialNote::OpenValley, &npc_->id);
}

void CSocialActivityLayer::spendNight() {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    for (int type = 1; type <= 6; ++type) attributesBefore_[type - 1] = player->getAttrValue(type);
    notify(SocialNote::SpendNight, &npc_->id);
}

void CSocialActivityLayer::showRollSheetView(const proto::RollSheetResponseData& result) {
    const auto player = DataSource::getInstance().getPlayer();
    showView(NpcView::Activities);  // with what is left now
    const auto dialog = openPopup("SocialRollSheetDialogUI.json");
    if (!player || !dialog) return;
    social::showOutcome(*dialog,
                        {"npc_name_label", "rollsheet_info_label", "love_title_label", "love_value_label",
                         "current_love_label"},
                        *npc_, social::pleasedLine(result.textid()), result.heat());
    social::showSocialCount(*dialog, "surplus_count_label");
    const char* attributes[] = {"awareness_label",   "logic_label",   "health_label",
                                "personality_label", "glamour_label", "communicate_label"};
    for (int type = 1; type <= 6; ++type) {
        const int now = player->getAttrValue(type), before = attributesBefore_[type - 1];
        feature::setText(dialog.get(), attributes[type - 1],
                         engine::formatText("%d(%d+%d)", now, before, std::int64_t{now} - before));
    }
    LevelOpenUtil::isSocialUpgrade(result.heat(), *npc_, *this);
}

// --- the exchange of cards ---

void CSocialActivityLayer::showExchangeView() {
    const auto home = mediator<CSocialHomeMediator>();
    if (!home || !openView("SocialExchangeCardUI.json")) return;
    showNpcCard(true, false, true);
    feature::fillText(this, "surplus_value_label", home->exchangesLeft());
    onTap("btn_confirm", [this] { exchangeCard(); });
    const QVJson items = ConfigManager::getInstance().getConfig(Res::DATA_ITEM_JSON);
    const int cards[] = {npc_->card1, npc_->card2};
    for (int slot = 1; slot <= 2; ++slot) {
        const int card = cards[slot - 1];
        const std::string icon = "card" + std::to_string(slot) + "_icon";
        if (!social::isExchangeable(card)) continue;
        ResourceUtil::loadImg(find<engine::ImageView>(icon),
                              items.getSubDictionary(card).getItemStringValue("ico"));
        onTap(icon, [this, slot, card] { chooseCard(slot, card); });
    }
    chooseCard(0, 0);
}

void CSocialActivityLayer::chooseCard(int slot, int card) {
    selectedCard_ = card;
    feature::setShown(find<engine::Widget>("card1_selected"), slot == 1);
    feature::setShown(find<engine::Widget>("card2_selected"), slot == 2);
}

void CSocialActivityLayer::exchangeCard() {
    constexpr int Acquaintance = 2;
    const auto player = DataSource::getInstance().getPlayer();
    const auto home = mediator<CSocialHomeMediator>();
    if (!player || !home) return;
    const QVJson levels = ConfigManager::getInstance().getConfig(Res::DATA_SOCIAL_LEVEL_JSON);
    if (levels && player->getRelationship(*npc_).socialMax <=
                      levels.getSubDictionary(Acquaintance).getItemIntValue("social_max")) {
        feature::showPrompt("SOCIAL_LEVEL_EXCHANGE_INFO");
        return;
    }
    if (home->exchangesLeft() <= 0) {
        feature::showPrompt("EXCHANGE_FAILE_CONTEXT");
        return;
    }
    if (selectedCard_ == 0) return;
    const NpcItem request{npc_->id, selectedCard_};
    notify(SocialNote::ExchangeCard, &request);
}

void CSocialActivityLayer::updateCard() {
    feature::showPrompt("SOCIAL_EXCHANGE_CARD_INFO", social::itemName(selectedCard_));
    if (const auto home = mediator<CSocialHomeMediator>()) home->useExchange();
    showExchangeView();
}

// --- the answer to an invitation ---

void CSocialActivityLayer::showAskDatingView() {
    if (!openView("SocialDateUI.json")) return;
    showNpcCard(false, false, false);
    const std::string line = social::otherLine(social::Line::Invitation, "-1");
    feature::setText(this, "date_info_label", line);
    feature::setShown(find<engine::Widget>("date_info_bg"), !line.empty());
    onTap("btn_accept", [this] {
        if (maySocialise() && mayTalk()) notify(SocialNote::OpenValley, &npc_->id);
    });
    const auto refuse = [this] { notify(SocialNote::RefuseDate, &npc_->id); };
    onTap("btn_refuse", refuse);
    onTap("btn_back", refuse);
}
