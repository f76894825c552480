#include "explore/explore/CExploreMediator.h"

#include "core/model/FightResultData.h"
#include "core/platform/MusicManager.h"
#include "explore/explore/CExploreAnimationLayer.h"
#include "explore/explore/CExploreConfirmDrilLayer.h"
#include "explore/explore/CExploreDoorLayer.h"
#include "explore/explore/CExploreDwarfNinjaLayer.h"
#include "explore/explore/CExploreFinishExporeLayer.h"
#include "explore/explore/CExploreJunQingLayer.h"
#include "explore/explore/CExploreMetTamrelLayer.h"
#include "explore/explore/CExploreModuleFacade.h"
#include "explore/explore/CExploreMyWeaponLayer.h"
#include "explore/explore/StoryScreens.h"

namespace {

constexpr auto Slot = feature::ViewSlot::Second;

}  // namespace

void CExploreMediator::onRegister() {
    for (const char* music : {ExploreScreen::Music, CExploreDwarfNinjaLayer::Music})
        MusicManager::getInstance().preLoadBackGroundMusicWithFileName(music);
}

// The city is still there below the expedition, and so is its music.
void CExploreMediator::onRemove() {
    MusicManager::getInstance().playBackgroundMusic(MusicManager::MainMusic, true, false);
}

std::vector<int> CExploreMediator::listNotificationInterests() const {
    return {ExploreNote::ShowEntrance,  ExploreNote::ShowArea,      ExploreNote::MeetStoryteller,
            ExploreNote::MeetCraftsman, ExploreNote::ShowWeapons,   ExploreNote::ShowDrilling,
            ExploreNote::MeetEnemy,     PipeCode::P_ITEM_PUNCH_RES, ExploreNote::FightResult,
            ExploreNote::ShowWalk,      ExploreNote::ShowNews,      PipeCode::P_ADD_EXPLORE_COUNT_RES,
            ExploreNote::Reward,        ExploreNote::ShowStory};
}

void CExploreMediator::handleNotification(const CoreMVC::Notification& notification) {
    showScreen(notification);
    tellScreen(notification);
}

void CExploreMediator::showScreen(const CoreMVC::Notification& notification) {
    const int type = notification.getType();
    const auto* event = notification.body<const ExploreEvent>();
    switch (notification.getName()) {
        case ExploreNote::ShowEntrance:
            show<CExploreDoorLayer>(Slot);
            break;
        case ExploreNote::ShowArea:
            show<CExploreFinishExporeLayer>(Slot, type);
            break;
        case ExploreNote::ShowWalk:
            if (event) show<CExploreAnimationLayer>(Slot, *event);
            break;
        case ExploreNote::ShowNews:
            if (event) show<CExploreJunQingLayer>(Slot, *event);
            break;
        case ExploreNote::MeetStoryteller:
            show<CExploreMetDragonLayer>(Slot);
            break;
        case ExploreNote::ShowStory:
            if (const auto* chapter = notification.body<const StoryChapter>())
                show<CExploreHeroStory>(Slot, *chapter);
            break;
        case ExploreNote::MeetCraftsman:
            show<CExploreMetTamrelLayer>(Slot);
            break;
        case ExploreNote::ShowWeapons:
            show<CExploreMyWeaponLayer>(Slot);
            break;
        case ExploreNote::ShowDrilling:
            if (const auto* weaponId = notification.body<const std::string>())
                show<CExploreConfirmDrilLayer>(Slot, *weaponId);
            break;
        case ExploreNote::MeetEnemy:
            show<CExploreDwarfNinjaLayer>(Slot, type);
            break;
    }
}

void CExploreMediator::tellScreen(const CoreMVC::Notification& notification) {
    const int name = notification.getName();
    if (const auto* fight = notification.body<const FightResultData>()) {
        if (const auto enemy = screen<CExploreDwarfNinjaLayer>()) enemy->receiveBattleData(*fight);
    } else if (const auto* reward = notification.body<const proto::ExploreResultResponseData>()) {
        if (const auto rewarded = screen<RewardScreen>()) rewarded->receiveReward(*reward);
    } else if (name == PipeCode::P_ITEM_PUNCH_RES && feature::succeeded(notification)) {
        if (const auto drilling = screen<CExploreConfirmDrilLayer>()) drilling->drilSuccessCallback();
    } else if (name == PipeCode::P_ADD_EXPLORE_COUNT_RES && feature::succeeded(notification)) {
        if (const auto entrance = screen<CExploreDoorLayer>()) entrance->addExploreCountRes();
    }
}
