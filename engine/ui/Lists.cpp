#include "engine/ui/Lists.h"

#include <algorithm>
#include <cmath>

#include "engine/base/HandlerScope.h"
#include "engine/base/Log.h"
#include "engine/ui/Arrange.h"

namespace engine {
namespace {

std::vector<std::shared_ptr<Widget>> childWidgets(const Node& node) {
    std::vector<std::shared_ptr<Widget>> widgets;
    for (const auto& child : node.children()) {
        if (auto widget = std::dynamic_pointer_cast<Widget>(child)) widgets.push_back(std::move(widget));
    }
    return widgets;
}

std::shared_ptr<Widget> at(const std::vector<std::shared_ptr<Widget>>& widgets, int index) {
    return index >= 0 && index < static_cast<int>(widgets.size()) ? widgets[index] : nullptr;
}

int positionOf(const std::vector<std::shared_ptr<Widget>>& widgets, const Node& wanted) {
    const auto found = std::find_if(widgets.begin(), widgets.end(),
                                    [&](const auto& widget) { return widget.get() == &wanted; });
    return found == widgets.end() ? -1 : static_cast<int>(found - widgets.begin());
}

}  // namespace

// --- ScrollView ---

void ScrollView::setInnerSize(Size size) {
    innerSize_ = size;
}

Size ScrollView::innerSize() const {
    return {std::max(innerSize_.width, size().width), std::max(innerSize_.height, size().height)};
}

Size ScrollView::hiddenSize() const {
    const Size inner = innerSize();
    return {inner.width - size().width, inner.height - size().height};
}

void ScrollView::jumpTo(float percentX, float percentY) {
    scrolled_ = {std::clamp(percentX, 0.f, 100.f), std::clamp(percentY, 0.f, 100.f)};
}

void ScrollView::scrollByPerson(Point percent) {
    const Point before = scrolled_;
    jumpTo(percent.x, percent.y);
    if (scrolled_ == before) return;
    if (const auto handler = scrollHandler_) handler(*this);
}

Point ScrollView::childrenOffset() const {
    return scrollOffset();
}

Point ScrollView::scrollOffset() const {
    const Size hidden = hiddenSize();
    return {-hidden.width * scrolled_.x / 100, -hidden.height * (1 - scrolled_.y / 100)};
}

void ScrollView::touched(TouchEvent event, const Touch& touch) {
    if (event == TouchEvent::Began) {
        scrolledAtStart_ = scrolled_;
        dragged_ = false;
    }
    dragged_ = dragged_ || isDrag(touch);
    if (dragged_ && event != TouchEvent::Cancelled) {
        const Point way = toLocal(touch.position) - toLocal(touch.start);
        const Size hidden = hiddenSize();
        scrollByPerson({hidden.width > 0 ? scrolledAtStart_.x - way.x / hidden.width * 100 : scrolled_.x,
                        hidden.height > 0 ? scrolledAtStart_.y + way.y / hidden.height * 100 : scrolled_.y});
    }
    Widget::touched(event, touch);
}

void ScrollView::scrollTo(const Widget& descendant) {
    const Point centre = descendant.toWorld({descendant.size().width / 2, descendant.size().height / 2});
    if (covers(centre)) return;
    const Point corner = toLocal(centre) - scrollOffset() - Point{size().width / 2, size().height / 2};
    const Size hidden = hiddenSize();
    scrollByPerson({hidden.width > 0 ? corner.x / hidden.width * 100 : scrolled_.x,
                    hidden.height > 0 ? 100 - corner.y / hidden.height * 100 : scrolled_.y});
}

bool ScrollView::holds(const Node& descendant) const {
    const auto [origin, size] = descendant.worldBounds();
    const Point corner = toLocal(origin) - scrollOffset();
    const Point opposite = toLocal(origin + Point{size.width, size.height}) - scrollOffset();
    return Rect{{}, innerSize()}.intersects({corner, {opposite.x - corner.x, opposite.y - corner.y}});
}

void ScrollView::copyFrom(const Widget& other) {
    Widget::copyFrom(other);
    const auto& area = static_cast<const ScrollView&>(other);
    innerSize_ = area.innerSize_;
    scrolled_ = area.scrolled_;
}

// --- ListView ---

std::vector<std::shared_ptr<Widget>> ListView::items() const {
    return childWidgets(*this);
}

void ListView::setItemModel(const std::shared_ptr<Widget>& model) {
    if (!model) return;
    model_ = model;
    const bool wasRow = model->parent() == this;
    model->removeFromParent();
    if (wasRow) layOut();
}

std::shared_ptr<Widget> ListView::pushBackDefaultItem() {
    if (!model_) {
        log("List %s has no item model", name.c_str());
        return nullptr;
    }
    const auto item = model_->clone();
    pushBackCustomItem(item);
    return item;
}

void ListView::pushBackCustomItem(const std::shared_ptr<Widget>& item) {
    if (!item) return;
    addChild(item);
    placeBelowOthers(*item);
}

std::shared_ptr<Widget> ListView::item(int index) const {
    return at(items(), index);
}

int ListView::indexOf(const Widget& item) const {
    return positionOf(items(), item);
}

void ListView::removeItem(int index) {
    const auto row = item(index);
    if (!row) return;
    removeChild(row.get());
    if (selected_ == index) selected_ = -1;
    if (selected_ > index) --selected_;
    layOut();
}

void ListView::removeAllItems() {
    for (const auto& row : items()) removeChild(row.get());
    selected_ = -1;
    jumpTo(0, 0);
    layOut();
}

void ListView::layOut() {
    innerSize_ = {};
    for (const auto& row : items()) placeBelowOthers(*row);
}

void ListView::placeBelowOthers(Widget& row) {
    const Size size = scaledSize(row);
    innerSize_ = {std::max(innerSize_.width, size.width), innerSize_.height + size.height};
    placeCorner(row, {0, -innerSize_.height});
}

Point ListView::childrenOffset() const {
    return ScrollView::childrenOffset() + Point{0, innerSize().height};
}

bool ListView::takesDrag(Point offset) const {
    return touchable() && std::abs(offset.y) >= std::abs(offset.x);
}

void ListView::touched(TouchEvent event, const Touch& touch) {
    ScrollView::touched(event, touch);
    if (wasDragged()) return;
    const auto rows = items();
    for (std::size_t i = 0; i < rows.size(); ++i) {
        if (rows[i]->covers(touch.start)) return select(event, static_cast<int>(i));
    }
}

void ListView::touchedBelow(TouchEvent event, const Touch&, Widget& touched) {
    if (!touchable()) return;
    const Node* row = &touched;
    while (row && row->parent() != this) row = row->parent();
    if (row) select(event, positionOf(items(), *row));
}

void ListView::select(TouchEvent event, int index) {
    if (event == TouchEvent::Began) selected_ = index;
    if (event != TouchEvent::Ended) return;
    selected_ = index;
    if (const auto handler = selectHandler_) handler(*this);
}

void ListView::copyFrom(const Widget& other) {
    ScrollView::copyFrom(other);
    model_ = static_cast<const ListView&>(other).model_;
}

// --- PageView ---

std::vector<std::shared_ptr<Widget>> PageView::pages() const {
    return childWidgets(*this);
}

void PageView::addPage(const std::shared_ptr<Widget>& page) {
    if (!page) return;
    placeCorner(*page, {});
    page->visible = pageCount() == current_;
    addChild(page);
}

std::shared_ptr<Widget> PageView::page(int index) const {
    return at(pages(), index);
}

int PageView::indexOf(const Node& page) const {
    return positionOf(pages(), page);
}

void PageView::scrollToPage(int index) {
    const auto all = pages();
    if (index == current_ || !at(all, index)) return;
    current_ = index;
    for (const auto& page : all) page->visible = page == all[index];
    if (const auto handler = turned_) handler(*this);
}

bool PageView::takesDrag(Point offset) const {
    return touchable() && std::abs(offset.x) > std::abs(offset.y);
}

bool PageView::showsChild(const Node& child, Point) const {
    const int index = indexOf(child);
    return index == -1 || index == current_;
}

void PageView::touched(TouchEvent event, const Touch& touch) {
    Widget::touched(event, touch);
    const bool over = event == TouchEvent::Ended || event == TouchEvent::Cancelled;
    const Point way = touch.position - touch.start;
    if (over && isDrag(touch) && takesDrag(way)) scrollToPage(current_ + (way.x < 0 ? 1 : -1));
}

void PageView::copyFrom(const Widget& other) {
    Widget::copyFrom(other);
    current_ = static_cast<const PageView&>(other).current_;
}

// ---

void reveal(Widget& widget) {
    const HandlerScope scope;
    Node* child = &widget;
    for (Node* node = widget.parent(); node; child = node, node = node->parent()) {
        if (auto* area = dynamic_cast<ScrollView*>(node)) area->scrollTo(widget);
        if (auto* pages = dynamic_cast<PageView*>(node)) pages->scrollToPage(pages->indexOf(*child));
    }
}

}  // namespace engine
