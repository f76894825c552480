#include "core/platform/MusicManager.h"

#include "engine/services/Audio.h"
#include "engine/services/Settings.h"

using engine::Audio;
using engine::Settings;

MusicManager& MusicManager::getInstance() {
    static MusicManager manager;
    return manager;
}

void MusicManager::playBackgroundMusic(const std::string& file, bool loop, bool restart) {
    Audio& audio = Audio::instance();
    if (audio.isBackgroundPlaying()) {
        if (currentMusic_ == file && !restart) return;
        audio.stopBackground(true);
    }
    currentMusic_ = file;
    if (!Settings::instance().getBool("music", true)) return;
    audio.setBackgroundVolume(Settings::instance().getFloat("musicVolume", 1));
    audio.playBackground(file, loop);
}

void MusicManager::stopBackgroundMusic(bool releaseData) {
    if (isBackgroundMusicPlayingSatue()) Audio::instance().stopBackground(releaseData);
}

int MusicManager::playEffect(const std::string& file, bool loop) {
    if (Settings::instance().getBool("effect", true)) {
        Audio::instance().setEffectsVolume(Settings::instance().getFloat("effectVolume", 1));
        effect_ = Audio::instance().playEffect(file, loop);
    }
    return effect_;
}

void MusicManager::playButtonMusic(int touchEvent) {
    if (touchEvent == 0) playEffect("sound/btn_music.mp3", false);
}

void MusicManager::playPromoptMusic(int touchEvent) {
    if (touchEvent == 0) playEffect("sound/promopt_music.mp3", false);
    playBackgroundMusic(MainMusic, true, false);
}

void MusicManager::preLoadBackGroundMusicWithFileName(const std::string& file) {
    Audio::instance().preloadBackground(file);
}
bool MusicManager::isBackgroundMusicPlayingSatue() const {
    return Audio::instance().isBackgroundPlaying();
}
void MusicManager::pauseBackgroundMusic() {
    Audio::instance().pauseBackground();
}
void MusicManager::resumeBackgroundMusic() {
    Audio::instance().resumeBackground();
}

void MusicManager::stopEffect(int id) {
    Audio::instance().stopEffect(id);
}
void MusicManager::pauseEffect(int id) {
    Audio::instance().pauseEffect(id);
}
void MusicManager::resumeEffect(int id) {
    Audio::instance().resumeEffect(id);
}
void MusicManager::stopAllEffects() {
    Audio::instance().stopAllEffects();
}
void MusicManager::pauseAllEffects() {
    Audio::instance().pauseAllEffects();
}
void MusicManager::resumeAllEffects() {
    Audio::instance().resumeAllEffects();
}
void MusicManager::unloadEffect(const std::string& file) {
    Audio::instance().unloadEffect(file);
}

void MusicManager::setMyBackgroundMusicVolume(float volume) {
    Audio::instance().setBackgroundVolume(volume);
}
void MusicManager::setMyEffectMusicVolume(float volume) {
    Audio::instance().setEffectsVolume(volume);
}
void MusicManager::upMyBackgroundMusicVolume(float step) {
    setMyBackgroundMusicVolume(Audio::instance().backgroundVolume() + step);
}
void MusicManager::downBackgrounMusicVolum(float step) {
    upMyBackgroundMusicVolume(-step);
}
void MusicManager::upEffectMusicVolume(float step) {
    setMyEffectMusicVolume(Audio::instance().effectsVolume() + step);
}
void MusicManager::downEffectMusicVolume(float step) {
    upEffectMusicVolume(-step);
}
void MusicManager::endMyMusic() {
    Audio::instance().end();
}
