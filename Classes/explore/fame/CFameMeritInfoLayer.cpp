#include "explore/fame/CFameMeritInfoLayer.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/platform/MusicManager.h"
#include "explore/fame/CFameMeritLayer.h"
#include "explore/fame/CFameModuleFacade.h"

bool CFameMeritInfoLayer::init() {
    if (!Screen::init() || !load("FameHallInforLayer.json")) return false;
    onTap("panel", [this] { close(); });
    showStory();
    // The server marks who has had the award.
    const auto player = DataSource::getInstance().getPlayer();
    awardIsDue_ = player && !player->hasBuff(Effects::TookHeroAward);
    if (awardIsDue_) notify(FameNote::LookAtHero);
    return true;
}

void CFameMeritInfoLayer::showStory() {
    const QVJson hero =
        ConfigManager::getInstance().getConfig(Res::DATA_CELEBRITY_JSON).getSubDictionary(heroId_);
    showPortrait(*this, "heroImg", hero.getItemStringValue("icon"), "defualt_hero_img.png");
    feature::setText(this, "heroName", hero.getItemStringValue("name"));
    feature::setText(this, "dynastyLabel", hero.getItemStringValue("dynasty"));
    feature::setText(this, "heroYear", hero.getItemStringValue("year"));
    feature::setText(this, "heroStory", hero.getItemStringValue("content"));
}

void CFameMeritInfoLayer::close() {
    const auto leave = [this] { notify(FameNote::ShowDoor); };
    const auto takeAward = [leave] {
        MusicManager::getInstance().playPromoptMusic(0);
        leave();
    };
    if (!awardIsDue_ || !openPopup("FameHeroStoryAwardUI.json", takeAward)) leave();
}
