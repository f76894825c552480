#pragma once

#include <gtest/gtest.h>

#include "engine/base/Log.h"
#include "engine/scene/Director.h"
#include "engine/scene/Node.h"
#include "engine/scene/Touch.h"

namespace engine {

// An empty running scene, and nothing left of it afterwards.
class SceneTest : public ::testing::Test {
  protected:
    SceneTest() { Director::instance().runScene(scene); }
    // Before the test's own members go: leaving nodes may still use them.
    void TearDown() override {
        Director::instance().reset();
        takeLog();
    }

    static void tick(float seconds, int times = 1) {
        for (int i = 0; i < times; ++i) Director::instance().tick(seconds);
    }

    template <class T = Node>
    std::shared_ptr<T> addTo(Node& parent, int z = 0) {
        auto node = create<T>();
        parent.addChild(node, z);
        return node;
    }

    std::shared_ptr<Node> scene = create<Node>();
};

}  // namespace engine
