#include "shell/tutorial/Controls.h"

#include "core/data/StringUtil.h"
#include "engine/scene/Director.h"

using engine::Widget;

namespace {

std::shared_ptr<Widget> findTopmost(const engine::Node& below, const std::string& name) {
    for (auto child = below.children().rbegin(); child != below.children().rend(); ++child) {
        if (auto found = findTopmost(**child, name)) return found;
        if ((*child)->name != name) continue;
        if (auto widget = std::dynamic_pointer_cast<Widget>(*child); widget && widget->acceptsTouches())
            return widget;
    }
    return nullptr;
}

}  // namespace

std::shared_ptr<Widget> findControl(const std::string& names) {
    const auto scene = engine::Director::instance().scene();
    if (!scene) return nullptr;
    for (const auto& name : StringUtil::splitStr(names, ","))
        if (auto found = findTopmost(*scene, name)) return found;
    return nullptr;
}

void surround(Widget& mark, const Widget& control) {
    const auto [origin, size] = control.worldBounds();
    mark.setSize(size);
    mark.setPosition(mark.parent()->toLocal({origin.x + size.width / 2, origin.y + size.height / 2}));
}
