#include "engine/scene/Sprite.h"
#include "tests/engine/scene/SceneTest.h"

namespace engine {
namespace {

class TimeTest : public SceneTest {
  protected:
    ActionPtr note(const std::string& text) {
        return call([this, text] { notes += text; });
    }
    std::shared_ptr<Node> node = addTo(*scene);
    std::string notes;
};

TEST_F(TimeTest, TimersBeatAtMostOnceATick) {
    int slow = 0, fast = 0;
    node->every("slow", 1, [&] { ++slow; });
    node->every("fast", 0.01f, [&] { ++fast; });
    tick(1 / 60.0f, 60);
    EXPECT_EQ(slow, 1);
    EXPECT_EQ(fast, 60);
    tick(5);
    tick(0.5f);
    EXPECT_EQ(slow, 2) << "missed beats are not made up for";
}

TEST_F(TimeTest, ATimerMayReplaceOrCancelItself) {
    int fired = 0;
    const std::function<void()> again = [&] {
        if (++fired < 3) node->once("chain", 0.1f, again);
    };
    node->once("chain", 0.1f, again);
    node->every("single", 0.1f, [&, captured = std::string("still here")] {
        node->cancelTimer("single");
        notes += captured;
    });
    tick(0.1f, 10);
    EXPECT_EQ(fired, 3);
    EXPECT_EQ(notes, "still here");
    EXPECT_FALSE(node->hasTimer("chain"));
}

TEST_F(TimeTest, TimeStandsStillOffTheSceneAndWhilePaused) {
    const auto later = create<Node>();
    later->once("timer", 1, [&] { notes += "t"; });
    later->run(sequence({delay(1), note("a")}));
    tick(2);
    scene->addChild(later);
    later->pause();
    tick(2);
    EXPECT_EQ(notes, "");
    later->resume();
    tick(1);
    EXPECT_EQ(notes, "ta");
}

TEST_F(TimeTest, LeavingTheSceneEndsTimersAndActionsBelow) {
    const auto child = addTo(*node);
    child->every("timer", 0.1f, [&] { notes += "t"; });
    child->run(repeatForever(sequence({delay(0.1f), note("a")})));
    node->removeFromParent();
    scene->addChild(node);
    tick(1);
    EXPECT_EQ(notes, "");
    EXPECT_FALSE(child->isActing());
}

TEST_F(TimeTest, ATimerMayRemoveItsWholeScreen) {
    const auto screen = addTo(*scene);
    std::weak_ptr<Node> watched;
    {
        const auto button = addTo(*addTo(*screen));
        watched = button;
        button->once("close", 0, [&, self = button.get()] {
            scene->removeAllChildren();
            EXPECT_NE(self->parent(), nullptr) << "ancestors live on while the handler runs";
            notes += "closed";
        });
        button->once("never", 0, [&] { notes += "!"; });
    }
    tick(0.1f);
    EXPECT_EQ(notes, "closed");
    screen->removeAllChildren();
    EXPECT_TRUE(watched.expired());
}

TEST_F(TimeTest, SequencesHandLeftOverTimeOn) {
    node->run(sequence({moveBy(0.5f, {10, 0}), note("a"), moveBy(1, {0, 10}), note("b"), note("c")}));
    tick(1);
    EXPECT_EQ(notes, "a");
    EXPECT_EQ(node->position(), (Point{10, 5}));
    tick(0.5f);
    EXPECT_EQ(notes, "abc");
    EXPECT_EQ(node->position(), (Point{10, 10}));
    EXPECT_FALSE(node->isActing());
}

TEST_F(TimeTest, ComposedActions) {
    struct Case {
        const char* what;
        ActionPtr action;
        std::string afterOneSecond, afterTwoSeconds;
    };
    const Case cases[] = {
        {"spawn waits for the longest", sequence({spawn({delay(1.5f), note("s"), delay(0.1f)}), note("e")}),
         "s", "se"},
        {"repeat", sequence({repeat(sequence({delay(0.4f), note("r")}), 3), note("e")}), "rr", "rrre"},
        {"no repeats", sequence({repeat(note("r"), 0), note("e")}), "e", "e"},
        {"endless without duration", repeatForever(note("f")), "f", "ff"},
        {"endless", repeatForever(sequence({delay(0.25f), note("f")})), "ffff", "ffffffff"},
        {"nothing", sequence({nullptr, sequence({}), spawn({}), note("e")}), "e", "e"},
        {"eased", sequence({eased(Ease::SineIn, delay(1)), note("e")}), "e", "e"},
    };
    for (const auto& [what, action, one, two] : cases) {
        SCOPED_TRACE(what);
        for (const auto& run : {action, action->clone()}) {
            notes.clear();
            node->run(run);
            tick(1);
            EXPECT_EQ(notes, one);
            tick(1);
            EXPECT_EQ(notes, two);
            node->stopActions();
        }
    }
}

TEST_F(TimeTest, WhatACallStopsGoesNoFurther) {
    const auto stopInside = [&](std::function<void()> stop) {
        notes.clear();
        const auto body = sequence({note("a"), call(std::move(stop)), note("!")});
        node->run(repeat(spawn({body, delay(0)}), 2), 100);
        tick(1, 3);
        return notes;
    };
    EXPECT_EQ(stopInside([&] { node->stopAction(100); }), "a");
    EXPECT_EQ(stopInside([&] { node->removeFromParent(); }), "a");
}

TEST_F(TimeTest, AnActionMayStartItselfAgain) {
    ActionPtr action;
    int runs = 0;
    action = sequence({delay(0.1f), call([&] {
                           if (++runs < 3) node->run(action);
                       })});
    node->run(action);
    tick(0.1f, 5);
    EXPECT_EQ(runs, 3);
}

TEST_F(TimeTest, ActionsEndExactlyAtTheirTarget) {
    node->setPosition({0.1f, 0.7f});
    node->run(moveTo(0.3f, {33.3f, 7.7f}));
    node->run(scaleTo(0.3f, 2, 3));
    node->run(rotateBy(0.3f, 90));
    node->run(fadeOut(0.3f));
    tick(0.1f, 3);
    EXPECT_EQ(node->position(), (Point{33.3f, 7.7f}));
    EXPECT_EQ(node->scaleX, 2);
    EXPECT_EQ(node->scaleY, 3);
    EXPECT_EQ(node->rotation, 90);
    EXPECT_EQ(node->opacity, 0);
    EXPECT_FALSE(node->isActing());

    node->run(bezierTo(1, {0, 100}, {100, 100}, {100, 0}));
    node->run(fadeIn(0));
    tick(2);
    EXPECT_EQ(node->position(), (Point{100, 0}));
    EXPECT_EQ(node->opacity, 255);
}

TEST_F(TimeTest, MovesAtTheSameTimeAddUp) {
    node->run(moveBy(1, {10, 0}));
    node->run(eased(Ease::SineInOut, moveBy(1, {0, 20})));
    tick(0.5f);
    EXPECT_FLOAT_EQ(node->position().x, 5);
    EXPECT_FLOAT_EQ(node->position().y, 10);
    tick(0.5f);
    EXPECT_FLOAT_EQ(node->position().x, 10);
    EXPECT_FLOAT_EQ(node->position().y, 20);
}

TEST_F(TimeTest, AnimationsShowTheirFramesInTurn) {
    const auto sprite = addTo<Sprite>(*scene);
    sprite->run(animate({"1.png", "2.png", "3.png"}, 0.2f, true));
    Node& shown = *sprite;
    std::string frames;
    for (int i = 0; i < 6; ++i) {
        tick(0.1f);
        frames += static_cast<Sprite&>(shown).frame()[0];
    }
    EXPECT_EQ(frames, "122331");
}

TEST_F(TimeTest, FrameListenersComeFirstAndGoWithTheirOwner) {
    auto owner = std::make_shared<int>();
    Director::instance().addFrameListener(owner, [&](float) { notes += "l"; });
    node->run(note("a"));
    node->once("timer", 0, [&] { notes += "t"; });
    tick(0.1f);
    EXPECT_EQ(notes, "lta");
    owner.reset();
    tick(0.1f);
    EXPECT_EQ(notes, "lta");
}

TEST_F(TimeTest, AStoppedOrEndedFrameLoopIgnoresTicks) {
    node->every("beat", 0, [&] { notes += "t"; });
    Director::instance().stopFrameLoop();
    tick(1);
    EXPECT_EQ(notes, "");
    Director::instance().startFrameLoop();
    tick(1);
    Director::instance().end();
    tick(1);
    EXPECT_EQ(notes, "t");
}

}  // namespace
}  // namespace engine
