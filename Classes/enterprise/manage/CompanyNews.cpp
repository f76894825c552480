/*
 * Turns the server's news into rows of a list. The key of an entry picks one of the model rows in
 * the list; the model is cloned and its labels are filled from the entry's lines by their
 * position. A raid report goes on to setRAIDItem, which makes the row taller for its events. The
 * new rows are gathered first and replace the old ones in one go at the end.
 */
#include "enterprise/manage/CompanyNews.h"

#include "Company.pb.h"
#include "core/feature/Widgets.h"
#include "engine/ui/Lists.h"

using feature::setText;

namespace {

constexpr int RaidReport = 5;
constexpr int RaidReportLines = 4;  // title, one event, loss, compensation

// News come from the server: a line that is missing is empty.
std::string line(const proto::TipMsg& news, int index) {
    return index < news.msg_size() ? news.msg(index) : std::string();
}

const char* modelOf(const proto::TipMsg& news) {
    switch (news.key()) {
        case 1:
        case 2:
        case 3:
            return "item_1";
        case 4:
            return "item_3";
        // A raid report that is too short falls back to the plain row, so setRAIDItem can index
        // the lines without checking them.
        case RaidReport:
            return news.msg_size() >= RaidReportLines ? "item_4" : "item_2";
        default:
            return "item_2";
    }
}

void setAmount(const engine::Widget& item, const char* label, const std::string& amount) {
    setText(&item, label, amount);
    // Compares the text, so only a bare "0" hides the label.
    if (amount == "0") feature::setShown(item.find<engine::Widget>(label), false);
}

// One line for each event of the raid; the item grows with them. What it cost is told below.
void setRAIDItem(engine::Widget& item, const proto::TipMsg& report) {
    const int count = report.msg_size();
    setAmount(item, "lab_red", report.msg(count - 2));
    setAmount(item, "lab_buchang", report.msg(count - 1));

    const auto first = item.find<engine::Label>("lab_desModel");
    if (!first) return;
    first->setText("1." + report.msg(1));
    // A report of 6 lines has 6 - 4 = 2 more events. The row grows by two label heights, and the
    // title and the first event move up as far, since y counts upwards.
    const int more = count - RaidReportLines;
    const float height = first->size().height;
    item.setSize({item.size().width, item.size().height + more * height});
    for (const char* name : {"lab_title", "lab_desModel"})
        if (const auto label = item.find(name))
            label->setPosition(label->position() + engine::Point{0, more * height});
    for (int i = 1; i <= more; ++i) {
        const auto next = std::make_shared<engine::Label>(std::to_string(i + 1) + "." + report.msg(i + 1));
        next->setFixedWidth(item.size().width);
        next->setAnchor({0, 1});
        next->setPosition({0, first->position().y - i * height});
        item.addChild(next);
    }
}

}  // namespace

void fillCompanyNews(const engine::Node& screen, const proto::GetTipMsgResponseData& news) {
    const auto list = screen.find<engine::ListView>("newList");
    if (!list) return;
    std::vector<std::shared_ptr<engine::Widget>> items;
    for (const proto::TipMsg& entry : news.tip()) {
        const auto model = list->find<engine::Widget>(modelOf(entry));
        if (!model) continue;
        const auto item = items.emplace_back(model->clone());
        setText(item.get(), "lab_title", line(entry, 0));
        if (item->name == "item_4") {
            setRAIDItem(*item, entry);
            continue;
        }
        setText(item.get(), "lab_description", line(entry, 1));
        if (item->name != "item_2") setText(item.get(), "lab_pro", line(entry, 2));
    }
    // The models are looked up in the list itself, so it is emptied only after the clones are
    // made.
    list->removeAllItems();
    for (const auto& item : items) list->pushBackCustomItem(item);
}
