#pragma once

#include "engine/ui/Widget.h"

namespace engine {

// An area that shows a part of its larger inside. The children live in the inside's units. What is scrolled
// out of the area can't be touched: see reveal().
class ScrollView : public Widget {
  public:
    std::string kind() const override { return "scroll"; }
    void setInnerSize(Size size);
    Size innerSize() const;  // at least the area's own
    // How far the inside is scrolled on each axis: 0 (left, top) to 100 (right, bottom). By code: no event.
    void jumpTo(float percentX, float percentY);
    Point scrolled() const { return scrolled_; }
    void onScroll(std::function<void(ScrollView&)> handler) { scrollHandler_ = std::move(handler); }
    // A drag over the area scrolls it, also when it began on a child.
    void touched(TouchEvent event, const Touch& touch) override;
    bool takesDrag(Point) const override { return touchable(); }
    bool showsChild(const Node&, Point world) const override { return covers(world); }
    // Scrolls as a person would, until the widget's centre shows.
    void scrollTo(const Widget& descendant);
    // Whether any of the node lies in the inside, so that one can scroll to it.
    bool holds(const Node& descendant) const;

  protected:
    bool touchableByNature() const override { return true; }
    std::shared_ptr<Widget> newInstance() const override { return std::make_shared<ScrollView>(); }
    void copyFrom(const Widget& other) override;
    Point childrenOffset() const override;
    bool wasDragged() const { return dragged_; }

    Size innerSize_;  // as it was set

  private:
    Size hiddenSize() const;
    Point scrollOffset() const;
    void scrollByPerson(Point percent);

    Point scrolled_;
    Point scrolledAtStart_;
    bool dragged_ = false;
    std::function<void(ScrollView&)> scrollHandler_;
};

// Rows one below the other: its child widgets.
class ListView : public ScrollView {
  public:
    std::string kind() const override { return "list"; }
    // The widget that pushBackDefaultItem() copies; taken out of the tree if it is in it.
    void setItemModel(const std::shared_ptr<Widget>& model);
    std::shared_ptr<Widget> pushBackDefaultItem();
    void pushBackCustomItem(const std::shared_ptr<Widget>& item);
    std::shared_ptr<Widget> item(int index) const;  // null outside the list
    int itemCount() const { return static_cast<int>(items().size()); }
    int indexOf(const Widget& item) const;  // -1 when it isn't in the list
    void removeItem(int index);
    void removeAllItems();
    // Puts all rows in their places again, after some of them changed their size.
    void layOut();
    // The row that a person touched last, and a call when such a touch ends on it.
    int selectedIndex() const { return selected_; }
    void onSelect(std::function<void(ListView&)> handler) { selectHandler_ = std::move(handler); }
    void touched(TouchEvent event, const Touch& touch) override;
    void touchedBelow(TouchEvent event, const Touch& touch, Widget& touched) override;
    bool takesDrag(Point offset) const override;

  protected:
    std::shared_ptr<Widget> newInstance() const override { return std::make_shared<ListView>(); }
    void copyFrom(const Widget& other) override;
    // Rows are placed from the inside's upper edge down, so that a new one moves none of the others.
    Point childrenOffset() const override;

  private:
    std::vector<std::shared_ptr<Widget>> items() const;
    void placeBelowOthers(Widget& row);
    void select(TouchEvent event, int index);

    std::shared_ptr<Widget> model_;
    int selected_ = -1;
    std::function<void(ListView&)> selectHandler_;
};

// Pages, its child widgets, of which one is shown and can be touched.
class PageView : public Widget {
  public:
    std::string kind() const override { return "pages"; }
    void addPage(const std::shared_ptr<Widget>& page);
    int pageCount() const { return static_cast<int>(pages().size()); }
    std::shared_ptr<Widget> page(int index) const;
    int indexOf(const Node& page) const;  // -1 when it is none
    int currentPage() const { return current_; }
    void scrollToPage(int index);  // calls the handler when the page changes
    void onPageTurned(std::function<void(PageView&)> handler) { turned_ = std::move(handler); }
    // A swipe to the left shows the next page, one to the right the one before.
    void touched(TouchEvent event, const Touch& touch) override;
    bool takesDrag(Point offset) const override;
    bool showsChild(const Node& child, Point world) const override;

  protected:
    bool touchableByNature() const override { return true; }
    std::shared_ptr<Widget> newInstance() const override { return std::make_shared<PageView>(); }
    void copyFrom(const Widget& other) override;

  private:
    std::vector<std::shared_ptr<Widget>> pages() const;
    int current_ = 0;
    std::function<void(PageView&)> turned_;
};

// What a person does before touching a widget: scrolls the areas and turns the pages that it is in until it
// shows.
void reveal(Widget& widget);

}  // namespace engine
