#include "tests/engine/scene/SceneTest.h"

namespace engine {
namespace {

using Names = std::vector<std::string>;

class Reporter : public Node {
  public:
    Reporter(std::string label, Names& events) : events_(events) { name = std::move(label); }
    void onEnter() override {
        events_.push_back("+" + name);
        if (whenEntering) whenEntering();
    }
    void onExit() override {
        events_.push_back("-" + name);
        if (whenLeaving) whenLeaving();
    }
    std::function<void()> whenEntering, whenLeaving;

  private:
    Names& events_;
};

class NodeTest : public SceneTest {
  protected:
    std::shared_ptr<Reporter> reporter(const std::string& name) { return create<Reporter>(name, events); }
    Names events;
};

TEST_F(NodeTest, SubtreesEnterAndLeaveTheSceneAtOnce) {
    const auto parent = reporter("parent"), child = reporter("child");
    parent->addChild(child);
    EXPECT_TRUE(events.empty());
    scene->addChild(parent);
    EXPECT_TRUE(child->isRunning());
    parent->removeFromParent();
    EXPECT_FALSE(child->isRunning());
    EXPECT_EQ(events, (Names{"+parent", "+child", "-child", "-parent"}));
}

TEST_F(NodeTest, ANodeMayReplaceItselfWhileEntering) {
    auto first = reporter("first");
    const auto second = reporter("second");
    first->addChild(reporter("below first"));
    first->whenEntering = [&, node = first.get()] {
        node->removeFromParent();
        scene->addChild(second);
        node->name += " still alive";
    };
    const std::weak_ptr<Node> watched = first;
    scene->addChild(std::move(first));
    EXPECT_EQ(events, (Names{"+first", "-first", "+second"}));
    EXPECT_EQ(scene->children().size(), 1u);
    first.reset();
    EXPECT_TRUE(watched.expired());
}

TEST_F(NodeTest, LeavingNodesMayRemoveThemselvesAndTheirNeighbours) {
    const auto a = reporter("a"), b = reporter("b");
    scene->addChild(a);
    scene->addChild(b);
    a->whenLeaving = [&] {
        scene->removeAllChildren();
        a->removeFromParent();
    };
    a->removeFromParent();
    EXPECT_EQ(events, (Names{"+a", "+b", "-a", "-b"}));
    EXPECT_TRUE(scene->children().empty());
}

TEST_F(NodeTest, AnotherSceneReplacesTheRunningOne) {
    scene->addChild(reporter("old"));
    const auto next = reporter("next");
    Director::instance().runScene(next);
    EXPECT_EQ(events, (Names{"+old", "-old", "+next"}));
    EXPECT_EQ(Director::instance().scene(), next);
}

TEST_F(NodeTest, ChildrenStandInDrawingOrder) {
    const auto names = [&] {
        std::string all;
        for (const auto& child : scene->children()) all += child->name;
        return all;
    };
    for (const auto& [name, z] : {std::pair("a", 0), {"b", 5}, {"c", 0}, {"d", -1}})
        scene->addChild(reporter(name), z);
    EXPECT_EQ(names(), "dacb");
    scene->find("a")->setZOrder(7);
    EXPECT_EQ(names(), "dcba");
}

TEST_F(NodeTest, AChildOfAnotherNodeMovesWithItsTimers) {
    const auto from = addTo(*scene), to = addTo(*scene), child = addTo(*from);
    int beats = 0;
    child->every("beat", 1, [&] { ++beats; });
    to->addChild(child);
    tick(1);
    EXPECT_EQ(beats, 1);
    EXPECT_TRUE(from->children().empty());
    EXPECT_EQ(child->parent(), to.get());
    child->addChild(to);
    EXPECT_EQ(to->parent(), scene.get()) << "a node was put below itself";
}

TEST_F(NodeTest, ChildrenOutliveADestroyedParent) {
    const auto child = create<Node>();
    create<Node>()->addChild(child);
    EXPECT_EQ(child->parent(), nullptr);
    child->removeFromParent();
}

TEST_F(NodeTest, LookUpsGoDeepAndReportWhatIsMissing) {
    const auto panel = reporter("panel"), button = reporter("button");
    panel->addChild(button, 0, 42);
    scene->addChild(panel);
    takeLog();
    EXPECT_EQ(scene->find<Reporter>("button"), button);
    EXPECT_EQ(scene->findByTag(42), button);
    EXPECT_EQ(scene->findOptional("absent"), nullptr);
    EXPECT_TRUE(takeLog().empty());
    EXPECT_EQ(scene->find("absent"), nullptr);
    scene->addChild(create<Node>());
    scene->children().back()->name = "plain";
    EXPECT_EQ(scene->find<Reporter>("plain"), nullptr) << "of another type";
    EXPECT_EQ(takeLog().size(), 2u);
}

TEST_F(NodeTest, PlacesOnTheScreenFollowAllAncestors) {
    const auto parent = addTo(*scene), child = addTo(*parent);
    parent->setSize({200, 100});
    parent->setPosition({300, 300});  // its centre: the corner is at 200, 250
    parent->setScale(0.5f);           // now at 250, 275
    child->setSize({20, 20});
    child->setAnchor({0, 0});
    child->setPosition({40, 10});
    child->scaleX = -1;
    EXPECT_EQ(child->toWorld({0, 0}), (Point{270, 280}));
    EXPECT_EQ(child->toLocal({270, 280}), (Point{0, 0}));
    EXPECT_EQ(child->worldBounds().origin, (Point{260, 280}));
    EXPECT_EQ(child->worldBounds().size, (Size{10, 10}));
}

}  // namespace
}  // namespace engine
