/*
 * Shows the day's news as a list, or another layout when there is none. Each event is matched to
 * one of the layout's model rows by its key and number of lines; the row is cloned, filled and
 * added to the list.
 */
#include "shell/home/CMainTodayNewsShowLayer.h"

#include <algorithm>

#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "engine/base/Log.h"
#include "engine/ui/Lists.h"
#include "engine/ui/Widgets.h"

namespace {

// Which of the layout's rows an event takes; 0: it has none.
int modelOf(const CompanyTipNewsMsg& event) {
    const std::size_t lines = event.msg.size();
    switch (event.key) {
        case 1:
        case 3:
        case 4:
            // These keys share two rows: two lines take model_1, three take model_2, and with
            // another number the event is left out.
            return lines == 2 ? 1 : lines == 3 ? 2 : 0;
        case 2:
            return 3;
        case 5:
            return 4;
        default:
            return 0;
    }
}

// The lines one below the other from the row's top; the row grows with them.
void fillTall(engine::Widget& row, const std::vector<std::string>& lines) {
    const auto first = row.find<engine::Label>("label_0");
    const auto second = row.find<engine::Label>("label_1");
    if (!first || !second) return;
    const auto [width, height] = second->size();
    const float x = second->position().x;
    const int count = static_cast<int>(lines.size());
    // The row already has room for two lines, so only those beyond are added: 5 lines of height 30
    // make it 90 taller. The top is read afterwards, as it must be that of the grown row.
    row.setSize({row.size().width, row.size().height + std::max(count - 2, 0) * height});
    const float top = row.size().height;
    for (int i = 0; i < count; i++) {
        // The first two lines use the row's own labels; further ones get new labels with the
        // second one's width.
        auto label = i == 0 ? first : i == 1 ? second : std::make_shared<engine::Label>("", 24);
        if (i > 1) {
            label->setFixedWidth(width);
            row.addChild(label);
        }
        label->setText(lines[i]);
        label->setAnchor({0, 1});
        // Positions count from the bottom: in a row 160 high with lines of 30, the upper edges lie
        // at 160, 130 and 100.
        label->setPosition({x, top - i * height});
    }
}

void fill(engine::Widget& row, const CompanyTipNewsMsg& event) {
    // Key 2 takes its row as the layout has it; its lines aren't used.
    if (event.key == 2) return;
    if (event.key == 5) return fillTall(row, event.msg);
    for (std::size_t i = 0; i < event.msg.size(); i++)
        feature::setText(&row, "label_" + std::to_string(i), event.msg[i]);
}

}  // namespace

bool CMainTodayNewsShowLayer::init() {
    if (!Screen::init() || !load(news_.empty() ? "TodyNoNewsUI.json" : "TodyNewsUI.json")) return false;
    onQuietTap("closeBtn", [this] { removeFromParent(); });
    if (const auto player = DataSource::getInstance().getPlayer())
        feature::fillText(this, "player_name", player->name);
    if (news_.empty())
        engine::log(" no today news");
    else
        setListViewShow();
    return true;
}

void CMainTodayNewsShowLayer::setListViewShow() {
    const auto list = find<engine::ListView>("listView");
    const auto models = find<engine::Widget>("rootNews");
    if (!list || !models) return;
    list->removeAllItems();
    for (const auto& event : news_) {
        const int model = modelOf(event);
        const auto original =
            model ? models->find<engine::Widget>("model_" + std::to_string(model)) : nullptr;
        // An event without a model, or whose model the layout lacks, is passed over, so the list
        // can be shorter than the news.
        if (!original) continue;
        // A copy, since several events may need the same model and the original must stay unfilled
        // for the next.
        const auto row = original->clone();
        row->visible = true;
        fill(*row, event);
        if (const auto icon = row->findOptional<engine::ImageView>("event_icon"))
            icon->loadFrame("today_new_icon_" + std::to_string(event.key) + ".png");
        list->pushBackCustomItem(row);
    }
}
