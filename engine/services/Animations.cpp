/*
 * Reads descriptions of animations from text files into a map and makes actions of them. The
 * constructor loads its files in order, so a name that comes again replaces the earlier one.
 * Playing and measuring both go through find, whose result for an unknown name has no frames and
 * zero seconds.
 */
#include "engine/services/Animations.h"

#include <iterator>
#include <sstream>

#include "engine/base/Log.h"
#include "engine/services/Files.h"
#include "engine/services/SpriteFrames.h"

namespace engine {

Animations::Animations(std::initializer_list<std::string> files) {
    for (const auto& file : files) load(file);
}

// A file that can't be read counts as empty, and blank lines are skipped.
void Animations::load(const std::string& file) {
    std::istringstream lines(Files::instance().read(framesFile(file)).value_or(""));
    for (std::string line; std::getline(lines, line);) {
        std::istringstream words(line);
        std::string name;
        Animation animation;
        if (!(words >> name)) continue;
        if (words >> animation.secondsPerFrame && animation.secondsPerFrame > 0) {
            // The rest of the line is frame names; with none, the animation is stored all the same
            // and its duration is 0.
            animation.frames.assign(std::istream_iterator<std::string>(words), {});
            animations_[name] = std::move(animation);
        } else {
            log("Animations %s: %s has no time", file.c_str(), name.c_str());
        }
    }
}

Animations::Animation Animations::find(const std::string& name) const {
    const auto found = animations_.find(name);
    return found == animations_.end() ? Animation() : found->second;
}

ActionPtr Animations::play(const std::string& name) const {
    const Animation animation = find(name);
    return animate(animation.frames, animation.secondsPerFrame, true);
}

ActionPtr Animations::playBackwards(const std::string& name) const {
    const Animation animation = find(name);
    return animate({animation.frames.rbegin(), animation.frames.rend()}, animation.secondsPerFrame, true);
}

// The line "walk 0.5 a b c" gives 0.5 * 3 = 1.5 seconds.
float Animations::duration(const std::string& name) const {
    const Animation animation = find(name);
    return animation.secondsPerFrame * static_cast<float>(animation.frames.size());
}

}  // namespace engine
