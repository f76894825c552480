#include "core/feature/StatusList.h"

#include "core/feature/Lists.h"
#include "core/feature/Texts.h"
#include "core/feature/Widgets.h"

namespace feature {

void StatusList::fill(const engine::Node& screen, const std::string& rowLayout, const std::vector<Row>& rows,
                      int playerLevel, std::function<void(int id)> onQuick) {
    selected_ = 0;
    backgrounds_.clear();
    const std::string points = feature::languageText("COMMON_POINT");
    fillList(screen, "list_item", rowLayout, rows, [&](engine::Widget& widget, const Row& row) {
        widget.tag = row.id;
        setText(&widget, "label_title", row.name);
        setText(&widget, "label_point_value", engine::formatText(points, row.points));
        setText(&widget, "label_up", row.gain);
        setText(&widget, "label_level", row.level);

        const auto quick = widget.find<engine::Button>("btn_quick");
        if (playerLevel < row.level) {
            onTap(quick, [onQuick, id = row.id] { onQuick(id); });
            return;
        }
        setShown(quick, false);
        if (const auto background = widget.find<engine::ImageView>("listBackImg")) {
            background->tag = row.id;
            backgrounds_.push_back(background);
            onQuietTap(background, [this, id = row.id] { choose(id); });
        }
    });
    choose(0);
}

void StatusList::choose(int id) {
    selected_ = id;
    for (const auto& held : backgrounds_)
        if (const auto background = held.lock())
            background->loadFrame(id != 0 && background->tag == id ? "skill_state_item_bg_n.png"
                                                                   : "skill_state_item_bg_s.png");
}

}  // namespace feature
