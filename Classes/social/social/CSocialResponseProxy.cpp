#include "social/social/CSocialResponseProxy.h"

#include <algorithm>

#include "SocialIntercourse.pb.h"
#include "core/constants/NetCode.h"
#include "core/data/StringUtil.h"
#include "core/model/CItem.h"
#include "core/model/CNpc.h"
#include "social/social/CSocialModuleFacade.h"
#include "social/social/SocialRules.h"

CSocialResponseProxy::CSocialResponseProxy() : ResponseProxy(NAME) {
    on(&CSocialResponseProxy::onGetNpcRes);
    on(&CSocialResponseProxy::onGetGiftListRes);
    relay<proto::SendGiftResponseData>(SocialNote::GiftGiven);
    relay<proto::SocialIntercourseResponseData>(SocialNote::WentOut);
    relay<proto::RollSheetResponseData>(SocialNote::NightSpent);
    relay<proto::NoSocialIntercourseResponseData>(SocialNote::DateRefused);
    relay<proto::GetAddSocialCountResponseData>(SocialNote::SocialCountOffer);
    observe(NetCode::G_ITEM_LIST, [this](engine::AnyRef object) {
        if (const auto* items = object.as<const std::vector<CItem>>()) onGetJinLuanCardRes(*items);
    });
}

void CSocialResponseProxy::onGetNpcRes(const proto::GetNPCResponseData& reply) {
    DataSource& store = DataSource::getInstance();
    store.removeAllNpc();
    for (const proto::Npc& npc : reply.npc()) store.addNpc(std::make_shared<CNpc>(npc));
    const int exchanges = reply.trancard();
    sendNotification(SocialNote::ShowNpcs, &exchanges);
}

void CSocialResponseProxy::onGetGiftListRes(const proto::GetSocialGiftResponseData& reply) {
    std::vector<CItem> gifts;
    for (const proto::Property& gift : reply.gift()) {
        CItem& item = gifts.emplace_back();
        item.id = gift.name();
        item.itemId = StringUtil::getIntValue(gift.value());
    }
    if (gifts.empty())
        sendNotification(SocialNote::NoGifts);
    else
        sendNotification(SocialNote::Gifts, &gifts);
}

void CSocialResponseProxy::onGetJinLuanCardRes(const std::vector<CItem>& items) {
    std::vector<CItem> cards;
    std::ranges::copy_if(items, std::back_inserter(cards),
                         [](const CItem& item) { return social::isMarriageCard(item.itemId); });
    sendNotification(SocialNote::MarriageCards, &cards);
}
