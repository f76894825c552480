#pragma once

#include "engine/ui/Widget.h"

namespace engine {

// An area that shows a part of its larger inside. The children live in the inside's units.
class ScrollView : public Widget {
  public:
    std::string kind() const override { return "scroll"; }
    void setInnerSize(Size size);
    Size innerSize() const { return innerSize_; }
    // How far the inside is scrolled on each axis, 0 to 100.
    void jumpTo(float percentX, float percentY);
    Point scrolled() const { return scrolled_; }
    void onScroll(std::function<void(ScrollView&)> handler) { scrollHandler_ = std::move(handler); }
    // A drag over the area scrolls it, also when it began on a child.
    void touched(TouchEvent event, const Touch& touch) override;

  protected:
    bool touchableByNature() const override { return true; }
    std::shared_ptr<Widget> newInstance() const override { return std::make_shared<ScrollView>(); }
    void copyFrom(const Widget& other) override;

  private:
    Size innerSize_;
    Point scrolled_;
    std::function<void(ScrollView&)> scrollHandler_;
};

// Rows one below the other.
class ListView : public ScrollView {
  public:
    std::string kind() const override { return "list"; }
    // The widget that pushBackDefaultItem() copies; taken out of the tree if it is in it.
    void setItemModel(const std::shared_ptr<Widget>& model);
    std::shared_ptr<Widget> pushBackDefaultItem();
    void pushBackCustomItem(const std::shared_ptr<Widget>& item);
    std::shared_ptr<Widget> item(int index) const;  // null outside the list
    int itemCount() const { return static_cast<int>(items_.size()); }
    int indexOf(const Widget& item) const;  // -1 when it isn't in the list
    void removeItem(int index);
    void removeAllItems();
    // The row that a person touched last, and a call when such a touch ends on it.
    int selectedIndex() const { return selected_; }
    void onSelect(std::function<void(ListView&)> handler) { selectHandler_ = std::move(handler); }

  protected:
    std::shared_ptr<Widget> newInstance() const override { return std::make_shared<ListView>(); }
    void copyFrom(const Widget& other) override;

  private:
    friend class TouchDispatcher;
    void layOut();
    std::shared_ptr<Widget> model_;
    std::vector<std::shared_ptr<Widget>> items_;
    int selected_ = -1;
    std::function<void(ListView&)> selectHandler_;
};

// Pages side by side, one shown.
class PageView : public Widget {
  public:
    std::string kind() const override { return "pages"; }
    void addPage(const std::shared_ptr<Widget>& page);
    int pageCount() const { return static_cast<int>(pages_.size()); }
    std::shared_ptr<Widget> page(int index) const;
    int currentPage() const { return current_; }
    void scrollToPage(int index);  // calls the handler when the page changes
    void onPageTurned(std::function<void(PageView&)> handler) { turned_ = std::move(handler); }
    // A swipe to the left shows the next page, one to the right the one before.
    void touched(TouchEvent event, const Touch& touch) override;

  protected:
    bool touchableByNature() const override { return true; }
    std::shared_ptr<Widget> newInstance() const override { return std::make_shared<PageView>(); }
    void copyFrom(const Widget& other) override;

  private:
    std::vector<std::shared_ptr<Widget>> pages_;
    int current_ = 0;
    std::function<void(PageView&)> turned_;
};

}  // namespace engine
