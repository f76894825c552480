#pragma once

#include <map>
#include <optional>
#include <string>

#include "engine/base/Geometry.h"

namespace engine {

// The frames of the sprite sheets in use. A sheet "ui/sheet_main.plist" is described by
// "ui/sheet_main.frames": one line "name width height" for each frame. Sheets count their users: a sheet
// added twice stays until it is removed twice. Sheets and frames that don't exist are harmless.
class SpriteFrames {
  public:
    static SpriteFrames& instance();
    void add(const std::string& sheet);
    void remove(const std::string& sheet);
    bool has(const std::string& frame) const;
    Size sizeOf(const std::string& frame) const;  // 100 x 100 for a frame that is not loaded
    void reset();

  private:
    struct Sheet {
        int users = 0;
        std::map<std::string, Size> frames;
    };
    std::map<std::string, Sheet> sheets_;
};

// The file that describes a sheet or its animations: "ui/sheet_main.frames".
std::string framesFile(const std::string& plist);

}  // namespace engine
