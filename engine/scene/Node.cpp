/*
 * Keeps the tree of nodes, their running state and the mapping between local and world points.
 * Children are owned through shared pointers and point back with a plain parent_, so insert() and
 * detach() go together with a change of parent_. Adding detaches from the old parent, inserts by
 * z-order and enters; removing exits, unlinks and then ends timers and actions.
 */
#include "engine/scene/Node.h"

#include <algorithm>
#include <cmath>

#include "engine/base/HandlerScope.h"
#include "engine/base/Log.h"
#include "engine/scene/Activity.h"
#include "engine/scene/Director.h"

namespace engine {

Node::Node() = default;

Node::~Node() {
    // Children may have other owners and outlive this node, so their plain pointer to it is
    // cleared.
    for (const auto& child : children_) child->parent_ = nullptr;
}

void Node::enter() {
    // Set before onEnter(), so that timers and actions started there are listed at once, and
    // children added there enter straight away.
    running_ = true;
    if (activity_ && !activity_->isEmpty()) Director::instance().activate(*this);
    onEnter();
    // Any of them may remove or add others, or this node.
    for (const auto& child : std::vector(children_)) {
        if (!running_) return;
        // Skips a child that was moved away meanwhile or has already entered through addChild().
        if (child->parent_ == this && !child->running_) child->enter();
    }
}

void Node::exit() {
    running_ = false;
    // Only the listing ends here. The timers and actions stay, so a node that moves to another
    // parent goes on with them.
    if (activity_) Director::instance().deactivate(*this);
    for (const auto& child : std::vector(children_))
        if (child->parent_ == this && child->running_) child->exit();
    onExit();
}

void Node::addChild(const std::shared_ptr<Node>& child) {
    if (child) addChild(child, child->z_, child->tag);
}

void Node::addChild(const std::shared_ptr<Node>& child, int z) {
    if (child) addChild(child, z, child->tag);
}

void Node::addChild(const std::shared_ptr<Node>& given, int z, int tag) {
    if (!given) return;
    // The walk starts at this node itself, so adding a node to itself is refused too.
    for (const Node* node = this; node; node = node->parent_)
        if (node == given.get()) return assertion("a node can't be added below itself");

    const HandlerScope scope;
    // The caller's pointer may be the old parent's own.
    const auto child = given;  // NOLINT(performance-unnecessary-copy-initialization)
    // Adding a child again to the same parent also passes here and puts it behind its siblings of
    // equal z-order.
    if (child->parent_) child->parent_->detach(child.get());
    child->z_ = z;
    child->tag = tag;
    child->parent_ = this;
    insert(child);
    if (running_) child->enter();
}

void Node::insert(std::shared_ptr<Node> child) {
    // Needs children_ sorted by z-order. A child with 1 going into 0, 1, 1, 2 lands before the 2,
    // after its equals.
    const auto place = std::upper_bound(children_.begin(), children_.end(), child->z_,
                                        [](int z, const auto& other) { return z < other->z_; });
    children_.insert(place, std::move(child));
}

// Takes the child out; null when it is none of this node's, or was taken out meanwhile by its own onExit.
std::shared_ptr<Node> Node::detach(Node* child) {
    const auto isChild = [&](const auto& other) { return other.get() == child; };
    if (std::none_of(children_.begin(), children_.end(), isChild)) return nullptr;
    if (child->running_) child->exit();
    // Looked up again, because exit() runs handlers that may change children_. The child is still
    // linked during exit(), so its onExit() can use parent().
    const auto place = std::find_if(children_.begin(), children_.end(), isChild);
    if (place == children_.end()) return nullptr;
    auto detached = std::move(*place);
    children_.erase(place);
    detached->parent_ = nullptr;
    return detached;
}

void Node::removeChild(Node* child) {
    const HandlerScope scope;
    if (auto removed = detach(child)) {
        removed->endActivities();
        // The child may be the very node whose handler is running, so the scope takes over the
        // reference.
        HandlerScope::keep(std::move(removed));
    }
}

void Node::removeChildByTag(int tag) {
    removeChild(childByTag(tag).get());
}

void Node::removeAllChildren() {
    const HandlerScope scope;
    // Goes over a copy; a child that some onExit() adds meanwhile stays.
    for (const auto& child : std::vector(children_)) removeChild(child.get());
}

void Node::removeFromParent() {
    if (parent_) parent_->removeChild(this);
}

std::shared_ptr<Node> Node::childByTag(int tag) const {
    const auto found = std::find_if(children_.begin(), children_.end(),
                                    [&](const auto& child) { return child->tag == tag; });
    return found == children_.end() ? nullptr : *found;
}

namespace {

// Depth first: a child is tested, then all below it, then its next sibling. The starting node
// itself isn't tested.
template <class Predicate>
std::shared_ptr<Node> firstBelow(const Node& node, const Predicate& matches) {
    for (const auto& child : node.children()) {
        if (matches(*child)) return child;
        if (auto found = firstBelow(*child, matches)) return found;
    }
    return nullptr;
}

}  // namespace

std::shared_ptr<Node> Node::findNode(std::string_view name) const {
    return firstBelow(*this, [&](const Node& node) { return node.name == name; });
}

std::shared_ptr<Node> Node::findByTag(int tag) const {
    return firstBelow(*this, [&](const Node& node) { return node.tag == tag; });
}

void Node::reportMissing(std::string_view missing) const {
    // A string_view needn't end in a null character, hence the explicit length.
    log("No fitting \"%.*s\" in %s \"%s\"", static_cast<int>(missing.size()), missing.data(), kind().c_str(),
        name.c_str());
}

void Node::setZOrder(int z) {
    if (z == z_) return;
    z_ = z;
    if (!parent_) return;
    // Holds the node while the parent's reference is erased. It must leave the vector before
    // insert(), which searches by z-order.
    auto self = shared_from_this();
    std::erase(parent_->children_, self);
    parent_->insert(std::move(self));
}

Point Node::toWorld(Point local) const {
    // With position 200, width 100, anchor 0.5 and scaleX 2, local x 0 gives 200 + (0 - 50) * 2 =
    // 100.
    const Point placed{position_.x + (local.x - anchor_.x * size_.width) * scaleX,
                       position_.y + (local.y - anchor_.y * size_.height) * scaleY};
    return parent_ ? parent_->toWorld(placed + parent_->childrenOffset()) : placed;
}

Point Node::toLocal(Point world) const {
    // Undoes toWorld() from the outermost ancestor inwards. The scales on the way must not be 0.
    const Point inParent = parent_ ? parent_->toLocal(world) - parent_->childrenOffset() : world;
    const Point placed = inParent - position_;
    return {placed.x / scaleX + anchor_.x * size_.width, placed.y / scaleY + anchor_.y * size_.height};
}

Rect Node::worldBounds() const {
    // A negative scale swaps the corners: position 200, width 100, anchor 0.5 and scaleX -1 give
    // 250 and 150, hence the minimum and the absolute width.
    const Point a = toWorld({}), b = toWorld({size_.width, size_.height});
    return {{std::min(a.x, b.x), std::min(a.y, b.y)}, {std::abs(a.x - b.x), std::abs(a.y - b.y)}};
}

}  // namespace engine
