#pragma once

#include <string>

namespace engine {

// The phone's audio: one background music and any number of effects. Silent here; every call is recorded. A
// music that doesn't loop ends by itself after ten seconds of ticks.
class Audio {
  public:
    static Audio& instance();

    void preloadBackground(const std::string& file);
    void playBackground(const std::string& file, bool loop);
    void stopBackground(bool release);
    void pauseBackground();
    void resumeBackground();
    bool isBackgroundPlaying() const { return playing_; }
    float backgroundVolume() const { return backgroundVolume_; }
    void setBackgroundVolume(float volume);

    int playEffect(const std::string& file, bool loop);  // the effect's id, from 1
    void stopEffect(int id);
    void pauseEffect(int id);
    void resumeEffect(int id);
    void stopAllEffects();
    void pauseAllEffects();
    void resumeAllEffects();
    void unloadEffect(const std::string& file);
    float effectsVolume() const { return effectsVolume_; }
    void setEffectsVolume(float volume);
    void end();

    void tick(float seconds);  // the director calls it

  private:
    bool playing_ = false, paused_ = false, loops_ = false;
    float played_ = 0;
    float backgroundVolume_ = 1, effectsVolume_ = 1;
    int lastEffect_ = 0;
};

}  // namespace engine
