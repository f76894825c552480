#pragma once

#include <string>

// All sound goes through here, so that the player's settings hold everywhere.
class MusicManager {
  public:
    static constexpr const char* MainMusic = "sound/main_background_music.mp3";

    static MusicManager& getInstance();

    // Music that plays already goes on, unless it is to restart.
    void playBackgroundMusic(const std::string& file, bool loop, bool restart);
    void stopBackgroundMusic(bool releaseData);
    void preLoadBackGroundMusicWithFileName(const std::string& file);
    bool isBackgroundMusicPlayingSatue() const;
    void pauseBackgroundMusic();
    void resumeBackgroundMusic();

    int playEffect(const std::string& file, bool loop);  // the effect's number, or that of the one before
    // Button handlers pass on the touch event: only its beginning (0) sounds.
    void playButtonMusic(int touchEvent);
    // The chime of a prompt, which also brings the main music back.
    void playPromoptMusic(int touchEvent);
    void stopEffect(int id);
    void pauseEffect(int id);
    void resumeEffect(int id);
    void stopAllEffects();
    void pauseAllEffects();
    void resumeAllEffects();
    void unloadEffect(const std::string& file);
    int getEffectNum() const { return effect_; }

    void setMyBackgroundMusicVolume(float volume);
    void setMyEffectMusicVolume(float volume);
    void upMyBackgroundMusicVolume(float step);
    void downBackgrounMusicVolum(float step);
    void upEffectMusicVolume(float step);
    void downEffectMusicVolume(float step);
    void endMyMusic();

  private:
    std::string currentMusic_;
    int effect_ = 0;
};
