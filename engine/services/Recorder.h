#pragma once

#include <string>
#include <vector>

namespace engine {

// What was asked of the phone's services that nobody here can hear or see: audio, analytics, the channel SDK,
// the Java side, message boxes, layout animations. Tests and the host program read it.
struct Call {
    std::string service;  // "audio", "analytics", "sdk", "java", "message", "animation", "gl"
    std::string text;     // "play sound/btn_music.mp3 loop=false"
};

void record(std::string service, std::string text);
std::vector<Call> takeCalls();

}  // namespace engine
