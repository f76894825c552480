#include "money/casino/CasinoScreen.h"

#include "core/platform/MusicManager.h"

void CasinoScreen::onExit() {
    stopMusic();
    Screen::onExit();
}

void CasinoScreen::bindGuide() {
    bindPanel("panel_guide");
    onTap("btn_guide", [this] { showPanel("panel_guide"); });
}

void CasinoScreen::playMusic(const std::string& file) {
    MusicManager::getInstance().playBackgroundMusic(file, true, false);
    playsMusic_ = true;
}

void CasinoScreen::stopMusic() {
    if (playsMusic_) MusicManager::getInstance().stopBackgroundMusic(true);
    playsMusic_ = false;
}
