#include "shell/misc/CMiscResponseProxy.h"

#include "Armor.pb.h"
#include "Common.pb.h"
#include "Consume.pb.h"
#include "Item.pb.h"
#include "SystemMsg.pb.h"
#include "core/constants/NetCode.h"
#include "core/data/GameClock.h"
#include "core/feature/Questions.h"
#include "core/feature/Texts.h"
#include "core/feature/TipPromoptUI.h"
#include "core/feature/Views.h"
#include "core/feature/Widgets.h"
#include "core/model/CArmorEntity.h"
#include "core/model/CItem.h"
#include "core/model/RankInfo.h"
#include "core/modules/PipeCode.h"
#include "core/modules/PipeManager.h"
#include "core/modules/ResponsePipe.h"
#include "core/net/Holds.h"
#include "core/ui/GameScene.h"
#include "core/ui/LevelUpCommonLayer.h"
#include "core/ui/TipUI.h"
#include "engine/base/Log.h"
#include "engine/services/NotificationCenter.h"

namespace {

enum TipKey { PlayerLevelUp = 3005, ArmorLevelUp = 3006 };

template <class Record>
void post(const char* name, const Record& record) {
    engine::NotificationCenter::instance().post(name, &record);
}

void showLevelUp() {
    feature::showTip(LevelUpCommonLayer::createAndClear(true), PlayerLevelUp);
}

void showArmorLevelUp() {
    const auto popup = LevelUpCommonLayer::createAndClear(true);
    if (popup) popup->setBody(feature::languageText("MECHA_LEVEL_UP"));
    feature::showTip(popup, ArmorLevelUp);
}

// The server doesn't know the session any more. All that is left to do is to log in again.
void showSessionLost(const std::string& text) {
    const auto logOut = [] { PipeManager::getInstance().sendMessage(PipeCode::P_LOGOUT); };
    const auto dialog = TipUI::createWithJson("Tip2UI.json");
    if (!dialog) return logOut();
    dialog->setBody(text);
    dialog->onConfirm(logOut);
    feature::setShown(dialog->findOptional<engine::Widget>("btn_close"), false);
    feature::showTip(dialog, GameScene::UrgentTip);
}

void tellRefusal(int code) {
    const std::string text = feature::languageText("ERROR_" + std::to_string(code));
    if (code == proto::TOKEN_ERROR)
        showSessionLost(text);
    else
        TipPromoptUI::showTipWithInfoAndParent(text);
}

// A refusal may leave a player without any screen, whichever module had asked.
void leadHome() {
    if (!isWaiting() && DataSource::getInstance().getPlayer() && GameScene::getInstance()->isEmpty())
        PipeManager::getInstance().sendMessage(PipeCode::P_BACK_HOME);
}

}  // namespace

CMiscResponseProxy::CMiscResponseProxy() : ResponseProxy(NAME) {
    on(&CMiscResponseProxy::onServerRes);
    on(&CMiscResponseProxy::onErrorRes);
    on(&CMiscResponseProxy::onSysMsg);
    on(&CMiscResponseProxy::onAuctionIncreases);
    on(&CMiscResponseProxy::onNetTime);
    observe(NetCode::G_NET_WAIT_CLOSE, [](engine::AnyRef) { leadHome(); });
    observe(NetCode::G_NET_LEVEL_UP, [](engine::AnyRef) { showLevelUp(); });
    observe(NetCode::G_ARMOR_LEVEL_UP, [](engine::AnyRef) { showArmorLevelUp(); });
    on(&CMiscResponseProxy::onGetItemListResponse);
    on(&CMiscResponseProxy::onGetWeaponResponse);
    on(&CMiscResponseProxy::onGetTrendsSM);
    on(&CMiscResponseProxy::onGetEnemyInfoRes);
    on(&CMiscResponseProxy::onFightRecceResponse);
}

void CMiscResponseProxy::onServerRes(const proto::ServerResponseData& reply, bool awaited) {
    if (reply.code() == proto::TOKEN_ERROR) return tellRefusal(reply.code());
    PipeManager& pipe = PipeManager::getInstance();
    const auto found = mapResponsePipe.find(reply.proto());
    if (found != mapResponsePipe.end() && pipe.existObserversInterestedIn(found->second)) {
        const ServerResponseInfo result{reply.token(), reply.code()};
        pipe.sendMessage(found->second, &result);
    } else if (reply.code() != 0 && awaited) {  // what the player doesn't wait for was no order
        tellRefusal(reply.code());
    }
}

void CMiscResponseProxy::onErrorRes(const proto::ErrorResponseData& reply) {
    tellRefusal(reply.code());
}

void CMiscResponseProxy::onSysMsg(const proto::StartActivitySMData& push) {
    engine::log("the message is %d : %d", push.type(), push.data1());
}

void CMiscResponseProxy::onAuctionIncreases(const proto::AuctionAddPriceSMData& push) {
    const AuctionBid bid{push.name(), push.price()};
    PipeManager::getInstance().sendMessage(PipeCode::P_AUCTION_INCREASES, &bid);
}

void CMiscResponseProxy::onNetTime(const proto::PlayerLiveSMData& push) {
    const auto seconds = push.time() / 1000;
    GameClock::getInstance().set(static_cast<double>(seconds));
}

void CMiscResponseProxy::onGetItemListResponse(const proto::GetItemListResponseData& reply) {
    post(NetCode::G_ITEM_LIST, std::vector<CItem>(reply.items().begin(), reply.items().end()));
}

void CMiscResponseProxy::onGetWeaponResponse(const proto::GetFightEquipInfoResponseData& reply) {
    post(NetCode::G_ITEM, CArmorChildEntity(reply.info(), WeaponTables::load()));
}

void CMiscResponseProxy::onGetTrendsSM(const proto::CityNewsSMData& push) {
    const CTodayTrend trend{push.name(), {push.info().begin(), push.info().end()}};
    DataSource::getInstance().addTodayTrend(trend);
    post(NetCode::S_SEND_TREND_INFO, trend);
}

void CMiscResponseProxy::onGetEnemyInfoRes(const proto::GetEnemyInfoResponseData& reply) {
    post(NetCode::G_ENEMY_INFO, RankInfo{.playerid = reply.playerid(),
                                         .area = reply.area(),
                                         .name = reply.name(),
                                         .rank = reply.rank(),
                                         .armorLevel = reply.armorlevel(),
                                         .attackPower = reply.attackpower(),
                                         .moralePower = reply.moralepower(),
                                         .defendPower = reply.defendpower(),
                                         .magnetic = reply.magnetic(),
                                         .strength = reply.strength(),
                                         .electric = reply.electric(),
                                         .avatar = reply.avatar()});
}

void CMiscResponseProxy::onFightRecceResponse(const proto::FightRecceResponseData& reply) {
    post(NetCode::G_RECON_REQ,
         FightRecon{reply.allattack(), reply.attack_1(), reply.attack_2(), reply.attack_3()});
}
