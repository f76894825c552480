#include "social/social/SocialMediators.h"

#include <algorithm>
#include <utility>

#include "SocialIntercourse.pb.h"
#include "core/feature/Questions.h"
#include "core/model/CItem.h"
#include "core/model/CNpc.h"
#include "core/model/DataSource.h"
#include "core/modules/PipeManager.h"
#include "engine/sdk/AnalyticsSdk.h"
#include "social/social/CAddSocialCountPanel.h"
#include "social/social/CLoveValleyActivitiesLayer.h"
#include "social/social/CLoveValleyLayer.h"
#include "social/social/CSocialActivityLayer.h"
#include "social/social/CSocialGiftLayer.h"
#include "social/social/CSocialHomeLayer.h"
#include "social/social/CSocialJinLuanCardListLayer.h"
#include "social/social/CSocialModuleFacade.h"
#include "social/social/RefusedDatePanel.h"
#include "social/social/SocialRules.h"
#include "social/social/SocialWidgets.h"

using feature::ViewSlot;

std::vector<int> SocialMediator::listNotificationInterests() const {
    return {SocialNote::SocialCountOffer, PipeCode::P_ADD_SOCIAL_INTERCOURSE_RES};
}

void SocialMediator::handleNotification(const CoreMVC::Notification& notification) {
    const auto shown = screen<engine::Node>();
    if (const auto* offer = notification.body<const proto::GetAddSocialCountResponseData>(); offer && shown)
        CAddSocialCountPanel::offer(*shown, self(), offer->addsocialcount());
    if (notification.getName() == PipeCode::P_ADD_SOCIAL_INTERCOURSE_RES) socialCountBought(notification);
}

void SocialMediator::onRemove() {
    if (const auto shown = screen<engine::Node>()) shown->removeFromParent();
}

void SocialMediator::buySocialCount(int price) {
    pendingPrice_ = price;
    sendNotification(SocialNote::BuySocialCount);
}

void SocialMediator::socialCountBought(const CoreMVC::Notification& answer) {
    // Every mediator hears the answer. It is for the one whose screen is open; another may still hold the
    // price of a purchase that was refused.
    const int price = std::exchange(pendingPrice_, 0);
    const auto shown = screen<engine::Node>();
    if (!shown || price == 0 || !feature::succeeded(answer)) return;
    AnalyticsSdk::buy("CommunicationCount", 1, price);
    social::showSocialCount(*shown,
                            screen<CSocialHomeLayer>() ? "social_count_value_label" : "count_value_label");
}

void SocialMediator::showRefusedDate(engine::Node& screen, const std::shared_ptr<CNpc>& npc,
                                     const CoreMVC::Notification& notification) {
    const auto* reply = notification.body<const proto::NoSocialIntercourseResponseData>();
    if (!reply) return;
    social::endInvitation();
    if (const auto panel = engine::create<RefusedDatePanel>(self(), npc, *reply)) screen.addChild(panel);
}

std::vector<int> CSocialHomeMediator::listNotificationInterests() const {
    auto interests = SocialMediator::listNotificationInterests();
    interests.insert(interests.end(), {SocialNote::ShowNpcs, SocialNote::OpenNpc, SocialNote::MarriageCards,
                                       SocialNote::NightSpent, SocialNote::DateRefused, SocialNote::NoGifts,
                                       PipeCode::P_USE_ITEM_RES, PipeCode::P_EXCHANGE_RES});
    return interests;
}

void CSocialHomeMediator::handleNotification(const CoreMVC::Notification& notification) {
    const auto activity = screen<CSocialActivityLayer>();
    const auto cards = screen<CSocialJinLuanCardListLayer>();
    switch (notification.getName()) {
        case SocialNote::ShowNpcs:
            if (const int* exchanges = notification.body<const int>()) exchangesLeft_ = *exchanges;
            showNpcs();
            break;
        case SocialNote::OpenNpc:
            if (const auto* npcId = notification.body<const std::string>())
                show<CSocialActivityLayer>(ViewSlot::Second, *npcId,
                                           static_cast<NpcView>(notification.getType()));
            break;
        case SocialNote::MarriageCards:
            showMarriageCards(notification);
            break;
        case SocialNote::NightSpent:
            if (const auto* result = notification.body<const proto::RollSheetResponseData>();
                result && activity)
                activity->showRollSheetView(*result);
            break;
        case SocialNote::DateRefused:
            if (activity) showRefusedDate(*activity, activity->npc(), notification);
            break;
        case SocialNote::NoGifts:
            if (activity) activity->dotHaveGift();
            break;
        case PipeCode::P_USE_ITEM_RES:
            if (cards && feature::succeeded(notification)) cards->cardUsed();
            break;
        case PipeCode::P_EXCHANGE_RES:
            if (activity && feature::succeeded(notification)) activity->cardExchanged();
            break;
        default:
            SocialMediator::handleNotification(notification);
    }
}

void CSocialHomeMediator::onRemove() {
    SocialMediator::onRemove();
    DataSource::getInstance().removeAllNpc();
}

void CSocialHomeMediator::useExchange() {
    exchangesLeft_ = std::max(0, exchangesLeft_ - 1);
}

void CSocialHomeMediator::chooseMarriageCard(const std::string& npcId) {
    cardTarget_ = npcId;
    const ItemListQuery everything;
    PipeManager::getInstance().sendMessage(PipeCode::P_GET_ITEM_LIST, &everything);
}

// An NPC who waits for an answer to an invitation comes first.
void CSocialHomeMediator::showNpcs() {
    const std::string inviting = social::invitingNpc();
    if (DataSource::getInstance().getNpc(inviting))
        sendNotification(SocialNote::OpenNpc, &inviting, static_cast<int>(NpcView::Invitation));
    else
        show<CSocialHomeLayer>(ViewSlot::Second);
}

// Other modules ask for the player's items too; their lists mean nothing here.
void CSocialHomeMediator::showMarriageCards(const CoreMVC::Notification& notification) {
    const std::string npcId = std::exchange(cardTarget_, {});
    const auto* cards = notification.body<const std::vector<CItem>>();
    if (cards && !npcId.empty()) show<CSocialJinLuanCardListLayer>(ViewSlot::Second, npcId, *cards);
}

std::vector<int> CLoveValleyMediator::listNotificationInterests() const {
    auto interests = SocialMediator::listNotificationInterests();
    interests.insert(interests.end(), {SocialNote::OpenValley, SocialNote::OpenPlace, SocialNote::WentOut,
                                       SocialNote::DateRefused});
    return interests;
}

void CLoveValleyMediator::handleNotification(const CoreMVC::Notification& notification) {
    switch (notification.getName()) {
        case SocialNote::OpenValley:
            if (const auto* npcId = notification.body<const std::string>())
                show<CLoveValleyLayer>(ViewSlot::Second, *npcId);
            break;
        case SocialNote::OpenPlace:
            if (const auto* choice = notification.body<const ValleyChoice>())
                show<CLoveValleyActivitiesLayer>(ViewSlot::Second, *choice);
            break;
        case SocialNote::WentOut:
            if (const auto* result = notification.body<const proto::SocialIntercourseResponseData>())
                if (const auto place = screen<CLoveValleyActivitiesLayer>())
                    place->displayProcessing(*result);
            break;
        case SocialNote::DateRefused:
            if (const auto map = screen<CLoveValleyLayer>()) showRefusedDate(*map, map->npc(), notification);
            break;
        default:
            SocialMediator::handleNotification(notification);
    }
}

std::vector<int> CSocialGiftMediator::listNotificationInterests() const {
    return {SocialNote::GetGifts, SocialNote::Gifts, SocialNote::GiftGiven};
}

void CSocialGiftMediator::handleNotification(const CoreMVC::Notification& notification) {
    if (const auto* npcId = notification.body<const std::string>()) npcId_ = *npcId;
    if (const auto* gifts = notification.body<const std::vector<CItem>>())
        show<CSocialGiftLayer>(ViewSlot::Second, npcId_, *gifts);
    const auto* given = notification.body<const proto::SendGiftResponseData>();
    if (const auto list = screen<CSocialGiftLayer>(); list && given) list->showSendGiftView(*given);
}
