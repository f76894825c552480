#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "core/feature/Widgets.h"

// Tabs of which one is lit, a member of their screen. Touching another one lights it and tells the screen.
class Tabs {
  public:
    using Light = void (*)(engine::Widget& tab, bool lit);
    static void byOpacity(engine::Widget& tab, bool lit);

    // Tabs are numbered from 0, in the order of their names.
    void bind(const engine::Node& screen, const std::vector<const char*>& names, int lit,
              std::function<void(int tab)> choose, Light light = byOpacity,
              feature::Sound sound = feature::Sound::None);
    int lit() const { return lit_; }

  private:
    void touched(int tab);

    std::vector<std::shared_ptr<engine::Widget>> tabs_;
    std::function<void(int)> choose_;
    Light light_ = byOpacity;
    int lit_ = 0;
};
