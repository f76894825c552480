/*
 * Keeps the state of one background music and records what it is asked, without making a sound.
 * Playing, pausing and stopping set flags that tick reads to let a music without loop run out.
 * Effects have no state besides the last id given out and their volume, so stopping or pausing one
 * is a record and nothing more.
 */
#include "engine/services/Audio.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "engine/services/Recorder.h"

namespace engine {
namespace {

constexpr float MusicSeconds = 10;

template <class... Arguments>
void note(const char* format, Arguments&&... arguments) {
    record("audio", formatText(format, arguments...));
}

const char* word(bool value) {
    return value ? "true" : "false";
}

}  // namespace

Audio& Audio::instance() {
    static Audio audio;
    return audio;
}

void Audio::preloadBackground(const std::string& file) {
    note("preload %s", file);
}

// Starts from the beginning even when a music is already playing, and takes back an earlier pause.
void Audio::playBackground(const std::string& file, bool loop) {
    playing_ = true;
    paused_ = false;
    loops_ = loop;
    played_ = 0;
    note("play %s loop=%s", file, word(loop));
}

void Audio::stopBackground(bool release) {
    playing_ = paused_ = false;
    note("stop release=%s", word(release));
}

// playing_ is left alone, so a paused music still counts as playing, and resuming goes on from the
// seconds already played.
void Audio::pauseBackground() {
    paused_ = true;
    note("pause");
}

void Audio::resumeBackground() {
    paused_ = false;
    note("resume");
}

// A value outside 0 to 1 moves to the nearer end, and the record shows the result: 1.5 is noted as
// "volume 1.00".
void Audio::setBackgroundVolume(float volume) {
    backgroundVolume_ = std::clamp(volume, 0.0f, 1.0f);
    note("volume %.2f", backgroundVolume_);
}

int Audio::playEffect(const std::string& file, bool loop) {
    note("effect %s loop=%s", file, word(loop));
    return ++lastEffect_;
}

void Audio::stopEffect(int id) {
    note("stop effect %d", id);
}
void Audio::pauseEffect(int id) {
    note("pause effect %d", id);
}
void Audio::resumeEffect(int id) {
    note("resume effect %d", id);
}
void Audio::stopAllEffects() {
    note("stop all effects");
}
void Audio::pauseAllEffects() {
    note("pause all effects");
}
void Audio::resumeAllEffects() {
    note("resume all effects");
}
void Audio::unloadEffect(const std::string& file) {
    note("unload effect %s", file);
}

void Audio::setEffectsVolume(float volume) {
    effectsVolume_ = std::clamp(volume, 0.0f, 1.0f);
    note("effects volume %.2f", effectsVolume_);
}

// Everything returns to its initial value: both volumes to 1, and the next effect gets the id 1
// again.
void Audio::end() {
    *this = Audio();
    note("end");
}

void Audio::tick(float seconds) {
    if (!playing_ || paused_ || loops_) return;
    played_ += seconds;
    // Ticks of 4 seconds add up to 4, 8 and 12, so the music ends at the third.
    if (played_ >= MusicSeconds) playing_ = false;
}

}  // namespace engine
