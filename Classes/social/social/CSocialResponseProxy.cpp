#include "social/social/CSocialResponseProxy.h"

#include "SocialIntercourse.pb.h"
#include "core/data/StringUtil.h"
#include "core/model/CItem.h"
#include "core/model/CNpc.h"
#include "social/social/CSocialModuleFacade.h"

CSocialResponseProxy::CSocialResponseProxy() : ResponseProxy(NAME) {
    on(&CSocialResponseProxy::onGetNpcRes);
    on(&CSocialResponseProxy::onGetGiftListRes);
    relay<proto::SendGiftResponseData>(SocialNote::GiftGiven);
    relay<proto::SocialIntercourseResponseData>(SocialNote::WentOut);
    relay<proto::RollSheetResponseData>(SocialNote::NightSpent);
    relay<proto::NoSocialIntercourseResponseData>(SocialNote::DateRefused);
    relay<proto::GetAddSocialCountResponseData>(SocialNote::SocialCountOffer);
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
