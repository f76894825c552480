#include "engine/ui/Arrange.h"

#include <algorithm>
#include <cmath>

#include "engine/ui/Widgets.h"

namespace engine {
namespace {

constexpr float Gap = 10;
constexpr float Margin = 20;
constexpr float RowWidth = 600;
constexpr float LabelWidth = 150;  // labels are often filled later
constexpr float Lowest = 100'000;  // no screen is that tall: below, an absurd layout isn't worth a search

// Goes through a page from the top left, row by row; y grows downwards.
class Rows {
  public:
    Rows(float width, std::vector<Rect> taken) : width_(width), taken_(std::move(taken)) {}

    Point place(Size size) {
        for (;;) {
            if (cursor_.x > 0 && cursor_.x + size.width > width_) startRow();
            const Rect wanted{cursor_, size};
            const auto obstacle = std::find_if(taken_.begin(), taken_.end(),
                                               [&](const Rect& rect) { return rect.intersects(wanted); });
            if (obstacle == taken_.end() || cursor_.y > Lowest) break;
            cursor_.x = obstacle->origin.x + obstacle->size.width + Gap;
        }
        const Point corner = cursor_;
        cursor_.x += size.width + Gap;
        rowHeight_ = std::max(rowHeight_, size.height);
        end_ = {std::max(end_.x, corner.x + size.width), std::max(end_.y, corner.y + size.height)};
        return corner;
    }
    Point end() const { return end_; }

  private:
    void startRow() {
        cursor_ = {0, cursor_.y + rowHeight_ + Gap};
        rowHeight_ = 0;
    }

    float width_;
    std::vector<Rect> taken_;
    Point cursor_, end_;
    float rowHeight_ = 0;
};

Size roomFor(const Widget& widget) {
    Size size = scaledSize(widget);
    if (dynamic_cast<const Label*>(&widget)) size.width = std::max(size.width, LabelWidth);
    return size;
}

}  // namespace

Size scaledSize(const Widget& widget) {
    return {widget.size().width * std::abs(widget.scaleX), widget.size().height * std::abs(widget.scaleY)};
}

Rect boundsInParent(const Widget& widget) {
    const Size size = scaledSize(widget);
    return {widget.position() - Point{widget.anchor().x * size.width, widget.anchor().y * size.height}, size};
}

void placeCorner(Widget& widget, Point lowerLeft) {
    const Size size = scaledSize(widget);
    widget.setPosition(lowerLeft + Point{widget.anchor().x * size.width, widget.anchor().y * size.height});
}

Size arrange(const std::vector<std::shared_ptr<Widget>>& placed,
             const std::vector<std::shared_ptr<Widget>>& loose, Size size, bool fixed) {
    std::vector<Rect> taken;  // only a fixed size makes the rows share their room with the placed widgets
    Point placedEnd;
    for (const auto& widget : placed) {
        const Rect bounds = boundsInParent(*widget);
        const Point end = bounds.origin + Point{bounds.size.width, bounds.size.height};
        placedEnd = {std::max(placedEnd.x, end.x), std::max(placedEnd.y, end.y)};
        if (fixed) taken.push_back({{bounds.origin.x - Margin, size.height - Margin - end.y}, bounds.size});
    }

    Rows rows(fixed ? size.width - 2 * Margin : RowWidth, std::move(taken));
    std::vector<Point> corners;
    for (const auto& widget : loose) corners.push_back(rows.place(roomFor(*widget)));

    if (!fixed) {
        const float rowsHeight = loose.empty() ? 0 : rows.end().y + Margin;
        size.width = std::max({size.width, placedEnd.x + Margin, rows.end().x + 2 * Margin});
        size.height = std::max(size.height, placedEnd.y + Margin + rowsHeight);
    }
    for (std::size_t i = 0; i < loose.size(); ++i) {
        const float bottom = size.height - Margin - corners[i].y - scaledSize(*loose[i]).height;
        placeCorner(*loose[i], {Margin + corners[i].x, bottom});
    }
    return size;
}

}  // namespace engine
