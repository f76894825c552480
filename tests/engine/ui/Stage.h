#pragma once

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <memory>
#include <stdexcept>
#include <string>
#include <vector>

#include "engine/base/Log.h"
#include "engine/scene/Director.h"
#include "engine/services/Files.h"
#include "engine/services/SpriteFrames.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Lists.h"
#include "engine/ui/UILayer.h"
#include "engine/ui/Widgets.h"
#include "tests/support/TempFolder.h"

// A running scene with one screen on it, a folder for its layout files, and a finger.
class Stage : public testing::Test {
  protected:
    void SetUp() override {
        std::filesystem::create_directories(folder + "ui");
        engine::Files::instance().setSearchPaths({folder});
        engine::SpriteFrames::instance().reset();
        engine::Director::instance().reset();
        auto scene = std::make_shared<engine::Node>();
        engine::Director::instance().runScene(scene);
        screen = engine::create<engine::UILayer>();
        scene->addChild(screen);
        engine::takeLog();
    }
    void TearDown() override {
        screen.reset();
        engine::Director::instance().reset();
        engine::Files::instance().setSearchPaths({});
    }

    void write(const std::string& file, const std::string& text) { std::ofstream(folder + file) << text; }
    // Loads a layout from its text and puts it on the screen.
    std::shared_ptr<engine::Widget> show(const std::string& text) {
        write("ui/Test.json", text);
        auto root = engine::loadLayout("Test.json");
        if (root) screen->addChild(root);
        return root;
    }
    template <class T = engine::Widget>
    std::shared_ptr<T> find(const std::string& name) {
        auto found = screen->find<T>(name);
        if (!found) throw std::runtime_error("no " + name);
        return found;
    }
    // Notes each event of the widget as "name event".
    void listen(const std::string& name) {
        find(name)->onTouch([this, name](engine::Widget&, engine::TouchEvent event) {
            static const char* const kNames[] = {"began", "moved", "ended", "cancelled"};
            events.push_back(name + " " + kNames[static_cast<int>(event)]);
        });
    }
    std::shared_ptr<engine::Widget> tap(const std::string& name) {
        const auto point = find(name)->touchPoint();
        auto taker = engine::TouchDispatcher::instance().begin(point);
        engine::TouchDispatcher::instance().end(point);
        return taker;
    }
    void drag(engine::Point from, engine::Point by) {
        auto& finger = engine::TouchDispatcher::instance();
        finger.begin(from);
        finger.move(from + by);
        finger.end(from + by);
    }

    using Events = std::vector<std::string>;
    const TempFolder temporary;
    const std::string folder = temporary / "";
    std::shared_ptr<engine::UILayer> screen;
    Events events;
};
