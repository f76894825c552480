#pragma once

#include <initializer_list>
#include <map>
#include <string>
#include <vector>

#include "engine/scene/Action.h"

namespace engine {

// Series of pictures, by name. Those of "effect/ani_ball.plist" are described by "effect/ani_ball.frames":
// one line "name seconds frame frame ..." for each, with the time that a frame shows. An animation that no
// file has takes no time.
class Animations {
  public:
    Animations(std::initializer_list<std::string> files);

    // Plays it once; the first picture is shown again at the end.
    ActionPtr play(const std::string& name) const;
    ActionPtr playBackwards(const std::string& name) const;
    float duration(const std::string& name) const;

  private:
    struct Animation {
        float secondsPerFrame = 0;
        std::vector<std::string> frames;
    };
    void load(const std::string& file);
    Animation find(const std::string& name) const;

    std::map<std::string, Animation> animations_;
};

}  // namespace engine
