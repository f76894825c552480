#include "social/social/SocialMediators.h"

#include <algorithm>
#include <utility>

#include "SocialIntercourse.pb.h"
#include "core/feature/Questions.h"
#include "core/model/CItem.h"
#include "core/model/CNpc.h"
#include "core/model/DataSource.h"
#include "engine/sdk/AnalyticsSdk.h"
#include "social/social/CAddSocialCountPanel.h"
#include "social/social/CLoveValleyActivitiesLayer.h"
#include "social/social/CLoveValleyLayer.h"
#include "social/social/CSocialActivityLayer.h"
#include "social/social/CSocialGiftLayer.h"
#include "social/social/CSocialHomeLayer.h"
#include "social/social/CSocialJinLuanCardListLayer.h"
#include "social/social/CSocialModuleFacade.h"
#include "social/social/SocialRules.h"
#include "social/social/SocialWidgets.h"

using feature::ViewSlot;

SocialCountMediator::SocialCountMediator(const std::string& name) : SocialMediator(name) {
    tells(SocialNote::SocialCountOffer, &SocialCountMediator::offerSocialCount);
    confirms(PipeCode::P_ADD_SOCIAL_INTERCOURSE_RES, &SocialCountMediator::socialCountBought);
}

void SocialCountMediator::offerSocialCount(const proto::GetAddSocialCountResponseData& offer) {
    if (const auto shown = screen<engine::Node>())
        CAddSocialCountPanel::offer(*shown, self(), offer.addsocialcount());
}

void SocialCountMediator::buySocialCount(int price) {
    pendingPrice_ = price;
    sendNotification(SocialNote::BuySocialCount);
}

// Every mediator hears the answer. It is for the one whose screen is open; another may still hold the price
// of a purchase that was refused.
void SocialCountMediator::socialCountBought() {
    const int price = std::exchange(pendingPrice_, 0);
    if (!screen<engine::Node>() || price == 0) return;
    AnalyticsSdk::buy("CommunicationCount", 1, price);
}

CSocialHomeMediator::CSocialHomeMediator() : SocialCountMediator(NAME) {
    tells(SocialNote::ShowNpcs, &CSocialHomeMediator::showNpcs);
    tells(SocialNote::OpenNpc, &CSocialHomeMediator::openNpc);
    tellsOnceAnswered(SocialNote::NightSpent, &CSocialActivityLayer::showRollSheetView);
    tells(SocialNote::DateRefused, &CSocialActivityLayer::showRefuseSocialView);
    tells(SocialNote::RefuseDate, &CSocialHomeMediator::awaitRefusal);
    tells(SocialNote::NoGifts, &CSocialActivityLayer::dotHaveGift);
    confirms(PipeCode::P_EXCHANGE_RES, &CSocialActivityLayer::updateCard);
    confirms(PipeCode::P_USE_ITEM_RES, &CSocialJinLuanCardListLayer::useCardRes);
}

void CSocialHomeMediator::onRemove() {
    SocialCountMediator::onRemove();
    DataSource::getInstance().removeAllNpc();
}

void CSocialHomeMediator::useExchange() {
    exchangesLeft_ = std::max(0, exchangesLeft_ - 1);
}

void CSocialHomeMediator::chooseMarriageCard(const std::string& npcId) {
    feature::ask<ItemListQuery, std::vector<CItem>>(
        screen<engine::Node>(), Question::Items, {}, [this, npcId](const std::vector<CItem>& items) {
            show<CSocialJinLuanCardListLayer>(ViewSlot::Second, npcId, social::marriageCards(items));
        });
}

// An NPC who waits for an answer to an invitation comes first.
void CSocialHomeMediator::showNpcs(const CoreMVC::Notification& notification) {
    if (const int* exchanges = notification.body<const int>()) exchangesLeft_ = *exchanges;
    const std::string inviting = social::invitingNpc();
    if (DataSource::getInstance().getNpc(inviting))
        sendNotification(SocialNote::OpenNpc, &inviting, static_cast<int>(NpcView::Invitation));
    else
        show<CSocialHomeLayer>(ViewSlot::Second);
}

// An invitation that can't be turned down must not keep the player from everybody else.
void CSocialHomeMediator::awaitRefusal(const std::string& npcId) {
    onceAnswered([this, npcId] {
        if (social::invitingNpc() != npcId) return;
        social::endInvitation();
        sendNotification(SocialNote::GetNpcs);
    });
}

void CSocialHomeMediator::openNpc(const CoreMVC::Notification& notification) {
    if (const auto* npcId = notification.body<const std::string>())
        show<CSocialActivityLayer>(ViewSlot::Second, *npcId, static_cast<NpcView>(notification.getType()));
}

CLoveValleyMediator::CLoveValleyMediator() : SocialCountMediator(NAME) {
    opens<CLoveValleyLayer, std::string>(SocialNote::OpenValley, ViewSlot::Second);
    opens<CLoveValleyActivitiesLayer, ValleyChoice>(SocialNote::OpenPlace, ViewSlot::Second);
    tellsOnceAnswered(SocialNote::WentOut, &CLoveValleyActivitiesLayer::displayProcessing);
    tells(SocialNote::DateRefused, &CLoveValleyLayer::showRefuseSocialView);
}

CSocialGiftMediator::CSocialGiftMediator() : SocialMediator(NAME) {
    tells(SocialNote::GetGifts, &CSocialGiftMediator::chooseNpc);
    tells(SocialNote::Gifts, &CSocialGiftMediator::showGifts);
    tellsOnceAnswered(SocialNote::GiftGiven, &CSocialGiftLayer::showSendGiftView);
}

void CSocialGiftMediator::showGifts(const std::vector<CItem>& gifts) {
    show<CSocialGiftLayer>(ViewSlot::Second, npcId_, gifts);
}
