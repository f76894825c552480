#include "engine/services/SpriteFrames.h"

#include <sstream>

#include "engine/base/Log.h"
#include "engine/services/Files.h"

namespace engine {

std::string framesFile(const std::string& plist) {
    return plist.substr(0, plist.rfind(".plist")) + ".frames";
}

SpriteFrames& SpriteFrames::instance() {
    static SpriteFrames frames;
    return frames;
}

void SpriteFrames::add(const std::string& name) {
    Sheet& sheet = sheets_[name];
    if (sheet.users++ > 0) return;
    std::istringstream lines(Files::instance().read(framesFile(name)).value_or(""));
    for (std::string line; std::getline(lines, line);) {
        std::istringstream words(line);
        std::string frame;
        Size size;
        if (!(words >> frame)) continue;
        if (words >> size.width >> size.height && size.width > 0 && size.height > 0) {
            sheet.frames[frame] = size;
        } else {
            log("Sprite sheet %s: frame %s has no size", name.c_str(), frame.c_str());
        }
    }
}

void SpriteFrames::remove(const std::string& name) {
    const auto sheet = sheets_.find(name);
    if (sheet != sheets_.end() && --sheet->second.users == 0) sheets_.erase(sheet);
}

bool SpriteFrames::has(const std::string& frame) const {
    for (const auto& [name, sheet] : sheets_) {
        if (sheet.frames.contains(frame)) return true;
    }
    return false;
}

Size SpriteFrames::sizeOf(const std::string& frame) const {
    for (const auto& [name, sheet] : sheets_) {
        if (const auto found = sheet.frames.find(frame); found != sheet.frames.end()) return found->second;
    }
    return {100, 100};
}

void SpriteFrames::reset() {
    sheets_.clear();
}

}  // namespace engine
