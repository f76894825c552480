#include "money/casino/CasinoMediators.h"

#include <map>

#include "Common.pb.h"
#include "core/modules/PipeManager.h"
#include "money/casino/CCasinoDoorLayer.h"
#include "money/casino/CEscapeGameModuleFacade.h"
#include "money/casino/bullrace/CCowRunGameLayer.h"
#include "money/casino/bullrace/CCowShowResultLayer.h"
#include "money/casino/escape/CEscapeGameMainLayer.h"
#include "money/casino/escape/CEscapeGameProccessLayer.h"
#include "money/casino/fishing/CFishingGameMainlayer.h"
#include "money/casino/fishing/CFishingProcessLayer.h"

using feature::ViewSlot;

std::vector<int> CCasinoDoorMediator::listNotificationInterests() const {
    return {CasinoNote::ShowEntrance, CasinoNote::BuyCoins, CasinoNote::ExchangePrizes};
}

void CCasinoDoorMediator::handleNotification(const CoreMVC::Notification& notification) {
    if (notification.getName() == CasinoNote::ShowEntrance) {
        show<CCasinoDoorLayer>(ViewSlot::Main);
        return;
    }
    const std::map<std::string, int> wayBack{{"type", ModuleId::EscapeGame},
                                             {"subType", notification.getType()}};
    const int startType = notification.getName();
    PipeManager::getInstance().removeModule(ModuleId::EscapeGame);
    PipeManager::getInstance().startUpModule(ModuleId::Recharge, &wayBack, startType);
}

std::vector<int> CCowRunGameMediator::listNotificationInterests() const {
    return {CasinoNote::ShowBullRace, CasinoNote::BullRaceReward, CasinoNote::BullRaceResult};
}

void CCowRunGameMediator::handleNotification(const CoreMVC::Notification& notification) {
    switch (notification.getName()) {
        case CasinoNote::ShowBullRace:
            show<CCowRunGameLayer>(ViewSlot::MainWithoutNavigator, notification.getType());
            break;
        case CasinoNote::BullRaceReward:
            if (const auto race = screen<CCowRunGameLayer>())
                race->showResult(notification.body<const proto::RewardInfo>());
            break;
        case CasinoNote::BullRaceResult:
            if (const auto* result = notification.body<const BullRaceResult>())
                show<CCowShowResultLayer>(ViewSlot::Tip, *result);
            break;
    }
}

std::vector<int> CFishingMediator::listNotificationInterests() const {
    return {CasinoNote::ShowFishingEntry, CasinoNote::PlayFishing, PipeCode::P_GAME_START_RES,
            CasinoNote::FishingReward};
}

void CFishingMediator::handleNotification(const CoreMVC::Notification& notification) {
    switch (notification.getName()) {
        case CasinoNote::ShowFishingEntry:
            show<CFishingGameMainlayer>(ViewSlot::MainWithoutNavigator);
            break;
        case CasinoNote::PlayFishing:
            show<CFishingProcessLayer>(ViewSlot::MainWithoutNavigator);
            break;
        case PipeCode::P_GAME_START_RES:
            gameStarted(notification);
            break;
        case CasinoNote::FishingReward:
            if (const auto pond = screen<CFishingProcessLayer>())
                pond->showFishResultInfo(notification.body<const proto::RewardInfo>());
            break;
    }
}

// Who is at the pond already has paid for another round.
void CFishingMediator::gameStarted(const CoreMVC::Notification& notification) {
    const auto pond = screen<CFishingProcessLayer>();
    const auto entry = screen<CFishingGameMainlayer>();
    if ((!pond && !entry) || !feature::succeeded(notification)) return;
    if (pond)
        pond->throwPole();
    else
        sendNotification(CasinoNote::PlayFishing);
}

std::vector<int> CEscapeGameMainMediator::listNotificationInterests() const {
    return {CasinoNote::ShowEscapeEntry, PipeCode::P_GAME_START_RES};
}

void CEscapeGameMainMediator::handleNotification(const CoreMVC::Notification& notification) {
    if (notification.getName() == CasinoNote::ShowEscapeEntry)
        show<CEscapeGameMainLayer>(ViewSlot::MainWithoutNavigator);
    else if (screen<CEscapeGameMainLayer>() && feature::succeeded(notification))
        sendNotification(CasinoNote::PlayEscape);
}

std::vector<int> CEscapeGameMediator::listNotificationInterests() const {
    return {CasinoNote::PlayEscape, CasinoNote::EscapeReward};
}

void CEscapeGameMediator::handleNotification(const CoreMVC::Notification& notification) {
    if (notification.getName() == CasinoNote::PlayEscape)
        show<CEscapeGameProccessLayer>(ViewSlot::MainWithoutNavigator);
    else if (const auto game = screen<CEscapeGameProccessLayer>())
        game->showEscapeResultInfo(notification.body<const proto::RewardInfo>());
}
