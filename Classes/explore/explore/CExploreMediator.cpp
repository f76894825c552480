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

CExploreMediator::CExploreMediator() : ScreenMediator(NAME) {
    constexpr auto Slot = feature::ViewSlot::Second;
    using CoreMVC::Notification;
    opens<CExploreDoorLayer>(ExploreNote::ShowEntrance, Slot);
    on(ExploreNote::ShowArea,
       [this](const Notification& area) { show<CExploreFinishExporeLayer>(Slot, area.getType()); });
    opens<CExploreAnimationLayer, ExploreEvent>(ExploreNote::ShowWalk, Slot);
    opens<CExploreJunQingLayer, ExploreEvent>(ExploreNote::ShowNews, Slot);
    opens<CExploreMetDragonLayer>(ExploreNote::MeetStoryteller, Slot);
    opens<CExploreHeroStory, StoryChapter>(ExploreNote::ShowStory, Slot);
    opens<CExploreMetTamrelLayer>(ExploreNote::MeetCraftsman, Slot);
    opens<CExploreMyWeaponLayer>(ExploreNote::ShowWeapons, Slot);
    opens<CExploreConfirmDrilLayer, std::string>(ExploreNote::ShowDrilling, Slot);
    on(ExploreNote::MeetEnemy,
       [this](const Notification& enemy) { show<CExploreDwarfNinjaLayer>(Slot, enemy.getType()); });

    tells(ExploreNote::FightAccepted, &CExploreDwarfNinjaLayer::fightAccepted);
    tells(ExploreNote::FightResult, &CExploreDwarfNinjaLayer::receiveBattleData);
    tells(ExploreNote::Reward, &RewardScreen::receiveReward);
    confirms(PipeCode::P_ITEM_PUNCH_RES, &CExploreConfirmDrilLayer::drilSuccessCallback);
    confirms(PipeCode::P_ADD_EXPLORE_COUNT_RES, &CExploreDoorLayer::addExploreCountRes);
}

void CExploreMediator::onRegister() {
    for (const char* music : {ExploreScreen::Music, CExploreDwarfNinjaLayer::Music})
        MusicManager::getInstance().preLoadBackGroundMusicWithFileName(music);
}
