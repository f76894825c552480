#include "money/casino/CasinoScreen.h"

#include "core/platform/MusicManager.h"

void CasinoScreen::onExit() {
    stopMusic();
    Screen::onExit();
}

void CasinoScreen::bindPanel(std::string_view panel, std::function<void()> closed) {
    showPanel(panel, false);
    onTap(
        panel,
        [closed = std::move(closed)](engine::Widget& touched) {
            touched.visible = touched.enabled = false;
            if (closed) closed();
        },
        feature::Sound::None);
}

void CasinoScreen::showPanel(std::string_view panel, bool shown) {
    feature::setShown(find<engine::Widget>(panel), shown);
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
