#include "engine/scene/Layer.h"
#include "tests/engine/scene/SceneTest.h"

namespace engine {
namespace {

class TouchTest : public SceneTest {
  protected:
    // Notes every event as its name and b, m, e or c.
    class Listener : public Layer {
      public:
        Listener(char name, int priority, bool swallows, std::string& events) : name_(name), events_(events) {
            touchEnabled = true;
            touchPriority = priority;
            swallowsTouches = swallows;
        }
        bool onTouchBegan(const Touch&) override { return note('b'), claims; }
        void onTouchMoved(const Touch&) override { note('m'); }
        void onTouchEnded(const Touch&) override { note('e'); }
        void onTouchCancelled(const Touch&) override { note('c'); }
        bool claims = true;
        std::function<void(char event)> react = [](char) {};

      private:
        void note(char event) {
            events_ += {name_, event, ' '};
            react(event);
        }
        char name_;
        std::string& events_;
    };

    std::shared_ptr<Listener> add(char name, int z, int priority = 0, bool swallows = true) {
        auto layer = create<Listener>(name, priority, swallows, events);
        scene->addChild(layer, z);
        return layer;
    }
    void tap() {
        touches.begin({10, 10});
        touches.move({11, 11});
        touches.end({11, 11});
    }

    TouchDispatcher& touches = TouchDispatcher::instance();
    std::string events;
};

TEST_F(TouchTest, PriorityThenTheTopmostThenClaims) {
    add('a', 1);
    add('b', 9)->claims = false;
    add('c', 5, 0, false);
    add('d', 0, -130)->claims = false;
    add('e', 0, -200)->touchEnabled = false;
    add('f', 0);
    tap();
    EXPECT_EQ(events, "db bb cb ab cm am ce ae ");
}

TEST_F(TouchTest, ABlockIsSharedAndCancelsTheTouchUnderWay) {
    add('a', 0);
    touches.begin({1, 1});
    auto one = Director::instance().blockTouches();
    auto two = Director::instance().blockTouches();
    touches.end({1, 1});
    one.reset();
    tap();
    EXPECT_EQ(events, "ab ac ");
    two.reset();
    tap();
    EXPECT_EQ(events, "ab ac ab am ae ");
}

TEST_F(TouchTest, HandlersMayBlockTouches) {
    const struct {
        char when;
        const char* events;
    } cases[] = {{'b', "ab ac "}, {'m', "ab am ac "}, {'e', "ab am ae "}};
    const auto layer = add('a', 0);
    for (const auto& [when, expected] : cases) {
        std::shared_ptr<void> block;
        layer->react = [&, when = when](char event) {
            if (event == when) block = Director::instance().blockTouches();
        };
        events.clear();
        tap();
        EXPECT_EQ(events, expected);
    }
}

TEST_F(TouchTest, ATouchEndsQuietlyWithItsLayer) {
    auto closing = add('a', 1);
    add('b', 0);
    closing->react = [&, self = closing.get()](char event) {
        if (event != 'm') return;
        scene->removeChild(self);
        EXPECT_FALSE(self->isRunning());
    };
    const std::weak_ptr<Node> watched = closing;
    closing.reset();
    tap();
    EXPECT_EQ(events, "ab am ");
    EXPECT_TRUE(watched.expired());
}

TEST_F(TouchTest, AForgottenFingerIsCancelledByTheNextTouch) {
    add('a', 0);
    touches.begin({1, 1});
    tap();
    EXPECT_EQ(events, "ab ac ab am ae ");
}

}  // namespace
}  // namespace engine
