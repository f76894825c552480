#pragma once

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/scene/Action.h"

namespace engine {

// Makes an object of the scene and initialises it; null when its init() refuses.
template <class T, class... Arguments>
std::shared_ptr<T> create(Arguments&&... arguments) {
    auto object = std::make_shared<T>(std::forward<Arguments>(arguments)...);
    return object->init() ? object : nullptr;
}

// One node of the scene's tree. A parent owns its children. Whatever a node's own handler, timer, action,
// onEnter or onExit does, the node and its ancestors live until the call returns, also when it removes
// itself.
class Node : public std::enable_shared_from_this<Node> {
  public:
    Node();
    virtual ~Node();
    Node(const Node&) = delete;
    Node& operator=(const Node&) = delete;

    virtual bool init() { return true; }
    // Called synchronously when the node joins and leaves the running scene; a parent enters before its
    // children and exits after them. Overrides call the base's.
    virtual void onEnter() {}
    virtual void onExit() {}
    // What kind of node this is, in words, for the person at the host program.
    virtual std::string kind() const { return "node"; }

    // --- tree ---
    // A child of another node moves here. Taking a child out for good ends its and its descendants' timers
    // and actions.
    void addChild(const std::shared_ptr<Node>& child);  // keeps the child's own z-order and tag
    void addChild(const std::shared_ptr<Node>& child, int z);
    void addChild(const std::shared_ptr<Node>& child, int z, int tag);
    void removeChild(Node* child);
    void removeChildByTag(int tag);
    void removeAllChildren();
    void removeFromParent();
    Node* parent() const { return parent_; }
    // In drawing order: by z-order, then by time of adding or of the last change of z-order.
    const std::vector<std::shared_ptr<Node>>& children() const { return children_; }
    std::shared_ptr<Node> childByTag(int tag) const;
    bool isRunning() const { return running_; }

    // The first node of that name below this one, in tree order, if it is a T; otherwise null and a log line.
    template <class T = Node>
    std::shared_ptr<T> find(std::string_view name) const {
        auto found = findOptional<T>(name);
        if (!found) reportMissing(name);
        return found;
    }
    // The same without the log line, for what a layout may lack.
    template <class T = Node>
    std::shared_ptr<T> findOptional(std::string_view name) const {
        return std::dynamic_pointer_cast<T>(findNode(name));
    }
    // The first node with that tag below this one, at any depth.
    std::shared_ptr<Node> findByTag(int tag) const;

    // --- looks ---
    std::string name;
    int tag = -1;
    bool visible = true;
    int opacity = 255;
    float rotation = 0;
    float scaleX = 1, scaleY = 1;
    Color color;
    void setScale(float scale) { scaleX = scaleY = scale; }
    Point position() const { return position_; }
    void setPosition(Point position) { position_ = position; }
    Point anchor() const { return anchor_; }
    void setAnchor(Point anchor) { anchor_ = anchor; }
    Size size() const { return size_; }
    virtual void setSize(Size size) { size_ = size; }
    int zOrder() const { return z_; }
    void setZOrder(int z);
    // The node's place on the screen and back, through all ancestors' positions, anchors and scales.
    Point toWorld(Point local) const;
    Point toLocal(Point world) const;
    Rect worldBounds() const;

    // --- time; both kinds of timer run only while the node is on the running scene ---
    // Calls `function` every `seconds`, at most once a tick. The same key again replaces the timer.
    void every(const std::string& key, float seconds, std::function<void()> function);
    void once(const std::string& key, float seconds, std::function<void()> function);
    void cancelTimer(const std::string& key);
    void cancelAllTimers();
    bool hasTimer(const std::string& key) const;

    void run(ActionPtr action);
    void run(ActionPtr action, int tag);
    void stopActions();
    void stopAction(int tag);
    bool hasAction(int tag) const;
    bool isActing() const;
    // Holds this node's timers and actions.
    void pause() { paused_ = true; }
    void resume() { paused_ = false; }

  protected:
    // How far this node's children are moved, beyond their own positions: scrolled areas have such an offset.
    virtual Point childrenOffset() const { return {}; }

  private:
    friend class Director;
    struct Activity;  // timers and actions; most nodes have none

    std::shared_ptr<Node> findNode(std::string_view name) const;
    void reportMissing(std::string_view name) const;
    void enter();
    void exit();
    std::shared_ptr<Node> detach(Node* child);
    void insert(std::shared_ptr<Node> child);
    Activity& activity();
    void schedule(const std::string& key, float seconds, std::function<void()> function, bool repeats);
    void endActivities();
    void stepTimers(float seconds);
    void stepActions(float seconds);

    Node* parent_ = nullptr;
    std::vector<std::shared_ptr<Node>> children_;
    std::unique_ptr<Activity> activity_;
    Point position_;
    Point anchor_{0.5f, 0.5f};
    Size size_;
    int z_ = 0;
    bool running_ = false;
    bool paused_ = false;
};

}  // namespace engine
