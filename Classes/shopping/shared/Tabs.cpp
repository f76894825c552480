#include "shopping/shared/Tabs.h"

void Tabs::byOpacity(engine::Widget& tab, bool lit) {
    tab.opacity = lit ? 255 : 0;
}

void Tabs::bind(const engine::Node& screen, const std::vector<const char*>& names, int lit,
                std::function<void(int)> choose, Light light, feature::Sound sound) {
    choose_ = std::move(choose);
    light_ = light;
    lit_ = lit;
    for (const char* name : names) {
        const int number = static_cast<int>(tabs_.size());
        const auto tab = screen.find<engine::Widget>(name);
        feature::onTap(
            tab, [this, number] { touched(number); }, sound);
        if (tab) light_(*tab, number == lit);
        tabs_.push_back(tab);
    }
}

void Tabs::touched(int tab) {
    if (tab == lit_) return;
    if (const auto& before = tabs_[lit_]) light_(*before, false);
    light_(*tabs_[tab], true);
    lit_ = tab;
    choose_(tab);
}
