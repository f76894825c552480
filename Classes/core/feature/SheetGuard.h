#pragma once

#include <initializer_list>
#include <string>
#include <vector>

#include "engine/services/SpriteFrames.h"

namespace feature {

// Keeps sprite sheets loaded while it lives; a member of the mediator whose screens show them.
class SheetGuard {
  public:
    SheetGuard(std::initializer_list<std::string> sheets) : sheets_(sheets) {
        for (const std::string& sheet : sheets_) engine::SpriteFrames::instance().add(sheet);
    }
    ~SheetGuard() {
        for (const std::string& sheet : sheets_) engine::SpriteFrames::instance().remove(sheet);
    }
    SheetGuard(const SheetGuard&) = delete;
    SheetGuard& operator=(const SheetGuard&) = delete;

  private:
    std::vector<std::string> sheets_;
};

}  // namespace feature
