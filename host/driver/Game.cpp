#include "host/driver/Game.h"

#include <algorithm>
#include <cerrno>
#include <charconv>
#include <chrono>
#include <cmath>
#include <filesystem>
#include <optional>
#include <system_error>
#include <thread>

#include "app/Launch.h"
#include "core/constants/Deployment.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeManager.h"
#include "core/net/CNetManager.h"
#include "engine/scene/Director.h"
#include "engine/scene/Layer.h"
#include "engine/scene/Touch.h"
#include "engine/sdk/CVXGameSdk.h"
#include "engine/services/Files.h"
#include "engine/services/HttpClient.h"
#include "engine/services/NotificationCenter.h"
#include "engine/services/Recorder.h"
#include "engine/services/Updater.h"
#include "engine/ui/Lists.h"
#include "engine/ui/Widgets.h"
#include "host/driver/Describe.h"
#include "shell/tutorial/BaseGuild.h"

namespace host {
namespace {

using engine::Director;
using engine::Node;
using engine::Point;
using engine::TouchDispatcher;
using engine::Widget;

constexpr float FrameSeconds = 1.0F / 60;
constexpr int QuietFrames = 30;

std::string freshFolder() {
    std::string folder = (std::filesystem::temp_directory_path() / "citylife-XXXXXX").string();
    if (!mkdtemp(folder.data())) throw std::system_error(errno, std::generic_category(), folder);
    return folder;
}

bool isBelow(const Node& node, const Node& ancestor) {
    const Node* next = &node;
    while (next && next != &ancestor) next = next->parent();
    return next != nullptr;
}

std::string nameOf(const Node& node) {
    const auto scene = Director::instance().scene();
    // The touch may have taken it off the screen.
    const std::string path = scene && isBelow(node, *scene) ? pathTo(*scene, node) : node.name;
    return path.empty() ? node.kind() : path;
}

Point touchPointOf(const Node& node) {
    if (const auto* widget = dynamic_cast<const Widget*>(&node)) return widget->touchPoint();
    return node.toWorld({node.size().width / 2, node.size().height / 2});
}

bool isOnScreen(Point point) {
    return engine::Rect{{}, Director::instance().designSize()}.contains(point);
}

std::string whyUntouchable(const Node& node) {
    if (Director::instance().touchesBlocked()) return "touches are blocked";
    const auto* widget = dynamic_cast<const Widget*>(&node);
    if (widget && !widget->touchable()) return "it takes no touches";
    if (widget && !widget->acceptsTouches()) return "it is not enabled";
    return "nothing there takes touches";
}

// What the tutorial shows, which changes with a touch that it waited for.
std::string tutorial() {
    const auto scene = Director::instance().scene();
    const auto* guide = scene ? findGuide(*scene) : nullptr;
    return guide ? describeAsText(*guide) : "";
}

std::optional<Point> parsePoint(const std::string& text) {
    Point point;
    const char* end = text.data() + text.size();
    const auto x = std::from_chars(text.data(), end, point.x);
    if (x.ec != std::errc() || x.ptr == end || *x.ptr != ',') return {};
    const auto y = std::from_chars(x.ptr + 1, end, point.y);
    const bool valid =
        y.ec == std::errc() && y.ptr == end && std::isfinite(point.x) && std::isfinite(point.y);
    return valid ? std::optional(point) : std::nullopt;
}

}  // namespace

Game::Game(Options options) : options_(std::move(options)), dataFolder_(options_.dataFolder) {
    ownsDataFolder_ = dataFolder_.empty();
    if (ownsDataFolder_) dataFolder_ = freshFolder();
    deployment().serverUrl = options_.serverUrl;
    engine::Files::instance().setWritablePath(dataFolder_);
    engine::Files::instance().setSearchPaths({options_.resources});
    vxgamesdk::CVXGameSdk::Script::reset();
    engine::takeCalls();
    launch::rendererInit(static_cast<int>(options_.frame.width), static_cast<int>(options_.frame.height));
}

Game::~Game() {
    launch::shutdown();
    Director::instance().reset();
    std::error_code ignored;
    if (ownsDataFolder_) std::filesystem::remove_all(dataFolder_, ignored);
}

bool Game::hasEnded() const {
    return Director::instance().hasEnded();
}

void Game::tick(float seconds) {
    const auto frames = std::max(1L, std::lround(seconds / FrameSeconds));
    for (long i = 0; i < frames && !hasEnded(); i++) Director::instance().tick(FrameSeconds);
}

bool Game::busy() const {
    return engine::HttpClient::instance().pending() > 0 || engine::Updater::pending() > 0 ||
           CNetManager::getInstance().busy() || (options_.serverBusy && options_.serverBusy());
}

Outcome Game::settle(float seconds) {
    constexpr int LongestPause = 16;  // milliseconds: a frame
    int quiet = 0, waited = 0;
    for (float passed = 0; passed < seconds && !hasEnded(); passed += FrameSeconds) {
        if (busy()) {
            quiet = 0;
            // Most answers are here at once; those that aren't shall not keep the processor busy.
            std::this_thread::sleep_for(std::chrono::milliseconds(std::min(++waited, LongestPause)));
        } else if (++quiet > QuietFrames) {
            return {true, {}};
        }
        tick(FrameSeconds);
    }
    return {hasEnded() || !busy(), busy() ? "still waiting for the server" : ""};
}

Found Game::find(const std::string& path) const {
    return host::find(Director::instance().scene(), path);
}

std::string Game::text(const std::string& path) const {
    const auto node = find(path).node;
    return node ? shownText(*node) : std::string();
}

Outcome Game::down(const std::string& path) {
    const auto [node, error] = find(path);
    if (!node) return {false, error};
    // A person scrolls to a row first, unless the screen takes no touches.
    auto* target = dynamic_cast<engine::Widget*>(node.get());
    if (target && !Director::instance().touchesBlocked()) engine::reveal(*target);
    const Point place = touchPointOf(*node);
    // Within the screen the page itself takes the touch.
    if (!isOnScreen(place) && !withinReach(*Director::instance().scene()).contains(node.get()))
        return {false, "\"" + path + "\" lies behind the page that is shown"};
    finger_ = place;
    const std::string why = whyUntouchable(*node);
    const std::string tutorialBefore = tutorial();
    auto& touches = TouchDispatcher::instance();
    const auto widget = touches.begin(finger_);
    fingerDown_ = true;
    const auto layer = touches.layer();
    if (!widget && !layer && !node->isRunning()) return {true, nameOf(*node)};  // gone at the first touch
    if (!widget && !layer) return {false, "Nothing took the touch on \"" + path + "\": " + why};
    const Node& taker = widget ? static_cast<const Node&>(*widget) : *layer;
    // A row is touched on its label, and a button on its picture.
    if (isBelow(*node, taker) || isBelow(taker, *node)) return {true, nameOf(taker)};
    if (dynamic_cast<const BaseGuild*>(&taker)) {
        if (tutorial() == tutorialBefore)
            return {false, "The guide waits for something else; \"tap bg_say\" goes on"};
        return {true, nameOf(taker)};
    }
    return {false, "\"" + path + "\" is covered by " + nameOf(taker) + ", which took the touch"};
}

Outcome Game::up() {
    if (!fingerDown_) return {false, "No finger is down"};
    fingerDown_ = false;
    const auto widget = TouchDispatcher::instance().end(finger_);
    return {true, widget ? nameOf(*widget) : ""};
}

Outcome Game::tap(const std::string& path) {
    const Outcome outcome = down(path);
    if (fingerDown_) up();
    return outcome;
}

Outcome Game::drag(const std::string& path, const std::string& to) {
    auto target = parsePoint(to);
    if (!target) {
        const auto [node, error] = find(to);
        if (!node) return {false, error};
        target = touchPointOf(*node);
    }
    const Outcome outcome = down(path);
    if (fingerDown_) {
        moveFinger(*target);
        up();
    }
    return outcome;
}

// In steps, as a finger moves.
void Game::moveFinger(Point target) {
    constexpr int Steps = 8;
    const Point start = finger_;
    for (int i = 1; i <= Steps; i++) {
        const float share = static_cast<float>(i) / Steps;
        finger_ = {start.x + (target.x - start.x) * share, start.y + (target.y - start.y) * share};
        TouchDispatcher::instance().move(finger_);
    }
}

Outcome Game::type(const std::string& path, const std::string& words) {
    const auto [node, error] = find(path);
    if (!node) return {false, error};
    const auto field = std::dynamic_pointer_cast<engine::TextField>(node);
    if (!field) return {false, "\"" + path + "\" is a " + node->kind() + ", not a field"};
    const Outcome outcome = tap(path);
    if (outcome.ok) field->type(words);
    return outcome;
}

Outcome Game::slide(const std::string& path, int percent) {
    const auto [node, error] = find(path);
    if (!node) return {false, error};
    const auto slider = std::dynamic_pointer_cast<engine::Slider>(node);
    if (!slider) return {false, "\"" + path + "\" is a " + node->kind() + ", not a slider"};
    if (percent < 0 || percent > 100) return {false, "A slider goes from 0 to 100"};
    const Outcome outcome = down(path);
    if (!fingerDown_) return outcome;
    const auto size = slider->size();
    constexpr float JustInside = 0.999F;
    moveFinger(slider->toWorld({size.width * std::min(percent / 100.0F, JustInside), size.height / 2}));
    up();
    return outcome;
}

void Game::start(int module, int type) {
    PipeManager::getInstance().startUpModule(module, type);
}

void Game::pipe(int id, int type) {
    PipeManager::getInstance().sendMessage(id, type);
}

void Game::post(const std::string& name) {
    engine::NotificationCenter::instance().post(name);
}

std::vector<int> Game::modules() const {
    return PipeManager::getInstance().runningModules();
}

std::vector<std::string> Game::cores() const {
    std::vector<std::string> alive;
    for (const auto name : moduleFacadeNames)
        if (!name.empty() && CoreMVC::Facade::hasCore(name)) alive.emplace_back(name);
    return alive;
}

}  // namespace host
