/*
 * Turns server messages into the module's own notifications, which CMainMediator takes up. The
 * constructor registers the handlers; those for protobuf replies copy the fields into plain
 * structs first. The bodies are sent as pointers to locals, so a receiver that needs one after the
 * call must copy it.
 */
#include "shell/home/CMainResponseProxy.h"

#include "Company.pb.h"
#include "Reward.pb.h"
#include "SocialIntercourse.pb.h"
#include "core/constants/NetCode.h"
#include "core/feature/Views.h"
#include "core/model/CTodayTrend.h"
#include "shell/home/CMainModuleFacade.h"
#include "shell/home/CompanyTipNewsMsg.h"
#include "shell/home/reward/MainRewardInfo.h"

namespace {

// Leaves id and type unset: onGetRewardRes adds them from its reply, while a gift bag's reward
// goes out without.
GrantedReward granted(const proto::RewardInfo& reward) {
    GrantedReward info;
    info.gold = reward.gold();
    info.diamond = reward.diamond();
    info.coin = reward.coin();
    info.credit = reward.credit();
    for (const auto& item : reward.items()) info.items.push_back({.id = item.id(), .count = item.number()});
    return info;
}

}  // namespace

CMainResponseProxy::CMainResponseProxy() : ResponseProxy(NAME) {
    on(&CMainResponseProxy::onGetRewardRes);
    // The trend is observed by its code and arrives untyped, so onGetTrendsSM has to ask for the
    // type itself.
    observe(NetCode::S_SEND_TREND_INFO, [this](engine::AnyRef trend) { onGetTrendsSM(trend); });
    on(&CMainResponseProxy::onGetTipMsgRequestRes);
    on(&CMainResponseProxy::onGetGiftBagRes);
    on(&CMainResponseProxy::onGetSocialTipMsgRequestRes);
}

void CMainResponseProxy::onGetRewardRes(const proto::GetRewardResponseData& reply) {
    GrantedReward reward = granted(reply.reward());
    reward.id = reply.id();
    reward.type = reply.type();
    sendNotification(MainNote::RewardGranted, &reward);
}

void CMainResponseProxy::onGetGiftBagRes(const proto::GetGiftBagResponseData& reply) {
    const GrantedReward reward = granted(reply.reward());
    sendNotification(MainNote::GiftBagGranted, &reward);
}

void CMainResponseProxy::onGetTipMsgRequestRes(const proto::GetTipMsgResponseData& reply) {
    std::vector<CompanyTipNewsMsg> news;
    for (const auto& tip : reply.tip()) news.push_back({tip.key(), {tip.msg().begin(), tip.msg().end()}});
    // The flag travels as the notification's type, and showTodayNews opens the pop-up only for 1.
    // An empty list is sent as well, because the news layer has a layout for it.
    sendNotification(MainNote::TodayNews, &news, reply.flag());
}

void CMainResponseProxy::onGetSocialTipMsgRequestRes(const proto::GetSocialTipMsgResponseData& reply) {
    std::vector<std::string> texts;
    for (const auto& tip : reply.msg()) texts.push_back(tip.value());
    // Nothing is sent for an empty reply, so a tip that is showing stays.
    if (!texts.empty()) sendNotification(MainNote::SocialTips, &texts);
}

void CMainResponseProxy::onGetTrendsSM(engine::AnyRef trend) {
    if (const auto* news = trend.as<const CTodayTrend>()) sendNotification(MainNote::Trend, news);
}
