#include <gtest/gtest.h>

#include "engine/services/NotificationCenter.h"

namespace engine {
namespace {

class NotificationCenterTest : public ::testing::Test {
  protected:
    ~NotificationCenterTest() override { center.reset(); }

    std::function<void(AnyRef)> note(const std::string& text) {
        return [this, text](AnyRef) { notes += text; };
    }

    NotificationCenter& center = NotificationCenter::instance();
    std::shared_ptr<int> a = std::make_shared<int>(), b = std::make_shared<int>(),
                         c = std::make_shared<int>();
    std::string notes;
};

TEST_F(NotificationCenterTest, DeliversInOrderAndOnlyTheName) {
    int sent = 7;
    center.add(a, "news", [&](AnyRef object) { notes += std::to_string(*object.as<int>()); });
    center.add(b, "news", note("b"));
    center.add(c, "other", note("!"));
    center.post("news", &sent);
    center.post("nobody listens");
    EXPECT_EQ(notes, "7b");
}

TEST_F(NotificationCenterTest, TheSameOwnerAndNameAreOneObservation) {
    center.add(a, "news", note("old"));
    center.add(b, "news", note("b"));
    center.add(a, "news", note("new "));
    center.post("news");
    EXPECT_EQ(notes, "new b");
}

TEST_F(NotificationCenterTest, ObserversComeAndGoDuringAPost) {
    center.add(a, "news", [&, text = std::string("a")](AnyRef) {
        center.remove(a.get(), "news");
        center.remove(b.get(), "news");
        for (int i = 0; i < 100; ++i) center.add(c, "news", note("c"));
        notes += text;
    });
    center.add(b, "news", note("b"));
    center.post("news");
    EXPECT_EQ(notes, "a");
    center.post("news");
    EXPECT_EQ(notes, "ac");
}

TEST_F(NotificationCenterTest, PostsNest) {
    int depth = 0;
    center.add(a, "news", [&](AnyRef) {
        notes += "a";
        if (++depth < 3) center.post("news");
        center.removeAll(a.get());
    });
    center.add(b, "news", note("b"));
    center.post("news");
    EXPECT_EQ(notes, "aaabbb");
    EXPECT_TRUE(center.hasObserver("news"));
}

TEST_F(NotificationCenterTest, AnOwnerLivesUntilItsHandlerReturnsAndIsThenDropped) {
    const std::weak_ptr<int> watched = a;
    center.add(a, "news", [&](AnyRef) {
        a.reset();
        notes += watched.expired() ? "dead" : "alive";
    });
    center.post("news");
    center.post("news");
    EXPECT_EQ(notes, "alive");
    EXPECT_FALSE(center.hasObserver("news"));
}

}  // namespace
}  // namespace engine
