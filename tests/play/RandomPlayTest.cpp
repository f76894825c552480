/*
 * Plays the game with random touches and fails when nothing can be touched for too long or a way
 * out does nothing. Each visit seeds the player's dice, enters the city and then repeats step(),
 * which may disturb the server, touches one widget and lets some time pass. How badly the server
 * behaves follows from the seed. Its refusals are made on the server's own thread, while
 * everything else runs on the test's thread. The latest steps are kept aside, so that a failure or
 * a sanitizer report can tell what led to it.
 */
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <deque>
#include <map>
#include <mutex>

#if defined(__SANITIZE_ADDRESS__)
#include <sanitizer/common_interface_defs.h>

// Undefined behaviour ends the program as a crash does: with the stack and the last steps.
extern "C" const char* __ubsan_default_options() {
    return "abort_on_error=1:print_stacktrace=1";
}
// Lets the address sanitizer handle SIGABRT as well, so that a call of abort() also ends with its
// report.
extern "C" const char* __asan_default_options() {
    return "handle_abort=1";
}
#endif

#include "Protocol.pb.h"
#include "core/data/GameClock.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeCode.h"
#include "engine/scene/Director.h"
#include "engine/scene/Touch.h"
#include "engine/sdk/CVXGameSdk.h"
#include "engine/ui/Lists.h"
#include "engine/ui/Widgets.h"
#include "host/driver/Lookup.h"
#include "tests/play/Nonsense.h"
#include "tests/support/GameTest.h"

// A player with random fingers visits the city, again and again:
//
//   ./test -R play                                   a few visits
//   MINUTES=30 FIRST=1000 build/test/tests_play      half an hour of them, from the thousandth on
//   SEED=17 build/test/tests_play                    one of them again
namespace {

// Taken from seed % 3, so seed 17 gives Mad. Obliging leaves the server alone, Sour adds faults,
// pushes and refusals, and Mad also sends nonsense. The order must match the texts in
// Steps::begin().
enum class Mood { Obliging, Sour, Mad };

// Text that is no number counts as 0, because atoi() returns that.
int setting(const char* name, int fallback) {
    const char* text = std::getenv(name);
    return text ? std::atoi(text) : fallback;
}

// What led to a fault, also when the program ends in the middle.
struct Steps {
    void begin(int seed, Mood mood) {
        static constexpr const char* Moods[] = {"obliging", "sour", "mad"};
        title = "SEED=" + std::to_string(seed) + ", " + Moods[static_cast<int>(mood)] + " server";
        last.clear();
    }
    void add(std::string step) {
        last.push_back(std::move(step));
        // Only the latest 40 steps stay, so a long visit neither fills the memory nor floods the
        // report.
        if (last.size() > 40) last.pop_front();
    }
    std::string tell() const {
        std::string text = "\n" + title + "; the last steps:\n";
        for (const std::string& step : last) text += "  " + step + "\n";
        return text;
    }
    std::string title;
    std::deque<std::string> last;
};

Steps& steps() {
    // Never deleted on purpose: a report during the program's exit can still read the steps, when
    // static objects may already be destroyed.
    static Steps& steps = *new Steps;
    return steps;
}

// Joins up to three of the nearest names, outermost first, and passes over nodes without one:
// "btn" in an unnamed box in "row" in "list" gives "list/row/btn". Without any name the node's
// kind must do. Widgets with equal results share one count in touched_.
std::string nameOf(const engine::Node& node) {
    std::string name;
    int named = 0;
    for (const engine::Node* next = &node; next && named < 3; next = next->parent()) {
        if (next->name.empty()) continue;
        name = next->name + (name.empty() ? "" : "/") + name;
        ++named;
    }
    return name.empty() ? node.kind() : name;
}

using Widgets = std::vector<std::shared_ptr<engine::Widget>>;

// Also what can't be seen: the finger doesn't look.
void collect(const engine::Node& node, const std::unordered_set<const engine::Node*>& reached,
             Widgets& touchable) {
    for (const auto& child : node.children()) {
        if (const auto widget = std::dynamic_pointer_cast<engine::Widget>(child);
            widget && widget->acceptsTouches() && reached.contains(widget.get()))
            touchable.push_back(widget);
        // Goes on below a widget that was left out too, since its children may still be touchable.
        collect(*child, reached, touchable);
    }
}

// What is on the screen, without what moves by itself.
std::string sketch(const engine::Node& node) {
    // Holds names and visibility in depth-first order: a visible "a" with a hidden child "b" gives
    // "a+b-". Changed texts or positions don't show up, so leaveBy() doesn't take them for an
    // effect.
    std::string all = node.name + (node.visible ? "+" : "-");
    for (const auto& child : node.children()) all += sketch(*child);
    return all;
}

class RandomPlayTest : public GameTest {
  protected:
    // The steps are begun before the city is entered, so that trouble on the way in is reported
    // under the right seed. The server is disturbed only once the player is inside, and is put
    // right again at the end, before a next visit relaunches the game.
    void visit(int seed) {
        dice_.seed(static_cast<unsigned>(seed));
        mood_ = static_cast<Mood>(seed % 3);
        steps().begin(seed, mood_);
        enterTheCity();
        letServerInterfere(true);
        for (int touches = setting("TOUCHES", 600); touches > 0 && !HasFailure(); --touches) step();
        letServerInterfere(false);
        calmServer();
        std::fprintf(stderr, "Visit %d: %zu different things touched so far\n", seed, touched_.size());
    }

  private:
    void enterTheCity() {
        tick(1);
        tap("company_logo");
        waitForServer();
        tap("btn_enter");
        vxgamesdk::CVXGameSdk::Script::login(0, "resident");
        waitForServer();
        constexpr double Day = 24 * 60 * 60;
        // Moves the clock on by a random part of a day in steps of 86.4 seconds: a draw of 250
        // adds 21600 seconds, or six hours.
        GameClock::getInstance().set(GameClock::getInstance().seconds() + draw(dice_, 1000) * Day / 1000);
        const int first = draw(dice_, 4);
        // One visit in four starts in the city itself. The others try to open a random module
        // first, except for those ruled out below.
        if (first == 0) return;
        const int module = draw(dice_, ModuleId::End), type = draw(dice_, 7);
        if (module <= ModuleId::Load || module == ModuleId::Scene) return;
        steps().add("start " + std::to_string(module) + " " + std::to_string(type));
        start(module, type);
        waitForServer();
    }

    // However busy the machine is.
    void waitForServer() {
        // Held answers must be released before the wait, as the loop below has no limit of its
        // own.
        calmServer();
        while (!game().settle().ok) continue;
    }

    // It sends what it held back, and the next answers as they should be.
    void calmServer() {
        if (!isDisturbed_) return;
        // A count of 0 replaces the 1 that trouble() set for each request. This comes before
        // release(), so that no fault is left for what follows.
        for (const std::string& request : requestNames()) server().disturb(request, host::Fault::Drop, 0);
        server().release();
        isDisturbed_ = false;
    }

    // One round of the player. A step counts as fruitless when touches are blocked, nothing is
    // within reach or nobody takes the touch. Each of these calms the server and gives the game
    // another second, and the 61st in a row is a failure. A single taken touch starts the count
    // afresh.
    void step() {
        if (vxgamesdk::CVXGameSdk::Script::loginPageOpen())
            vxgamesdk::CVXGameSdk::Script::login(0, "resident");
        if (mood_ != Mood::Obliging) trouble();
        if (touchSomething()) {
            nothingTouchable_ = 0;
        } else {
            calmServer();  // it may be slow, but not for ever
            game().settle(1);
            tick(1);
            if (++nothingTouchable_ > 60)
                ADD_FAILURE() << "Nothing can be touched for a minute" << steps().tell();
        }
        pass();
    }

    // What was touched least comes first.
    bool touchSomething() {
        if (engine::Director::instance().touchesBlocked()) return false;
        const auto scene = engine::Director::instance().scene();
        Widgets touchable;
        collect(*scene, host::withinReach(*scene), touchable);
        if (touchable.empty()) return false;
        std::shared_ptr<engine::Widget> chosen;
        std::string name;
        // Draws four times and keeps the least touched; on a tie the earlier one stays. With
        // counts of 5, 2, 2 and 9 the second is chosen. This leads the finger to rare places, yet
        // leaves enough chance to repeat common ones.
        for (int tries = 4; tries > 0; --tries) {
            const auto& other =
                touchable[static_cast<std::size_t>(draw(dice_, static_cast<int>(touchable.size())))];
            const std::string otherName = nameOf(*other);
            if (chosen && touched_[name] <= touched_[otherName]) continue;
            chosen = other;
            name = otherName;
        }
        ++touched_[name];
        if (isWayOut(*chosen) && happens(dice_, 30)) {
            // A refusal could rightly keep the player where he is, so the server must behave while
            // a way out is being judged.
            letServerInterfere(false);
            const bool taken = leaveBy(*chosen, name);
            letServerInterfere(true);
            return taken;
        }
        return touch(*chosen, name);
    }

    static bool isWayOut(const engine::Widget& widget) {
        if (widget.name == "btn_left_back") return false;  // only slides a panel out, once
        return widget.visible && dynamic_cast<const engine::Button*>(&widget) &&
               (widget.name.find("back") != std::string::npos ||
                widget.name.find("return_home") != std::string::npos);
    }

    // Unless the server refuses, a button that leads back must do something.
    bool leaveBy(engine::Widget& button, const std::string& name) {
        // Keeps the button alive, as its own press may take it off the scene, and serves to
        // compare it with whoever takes the touch.
        const auto held = button.shared_from_this();
        const auto scene = engine::Director::instance().scene();
        for (int times = 3; times > 0; --times) {
            waitForServer();
            // A button that is gone or no longer takes touches has nothing left to prove.
            if (!button.isRunning() || !button.acceptsTouches()) return true;
            const std::string before = sketch(*scene);
            engine::reveal(button);
            auto& fingers = engine::TouchDispatcher::instance();
            const engine::Point point = button.touchPoint();
            const auto taker = fingers.begin(point);
            fingers.end(point);
            steps().add("out by " + name);
            // Something else lay on top and took the finger, so this press says nothing about the
            // button.
            if (taker != held) return taker || fingers.layer();
            waitForServer();
            // Either sign is enough: other nodes or visibility in the old scene, or a new scene.
            // Only three presses without any of them are a failure.
            if (sketch(*scene) != before || scene != engine::Director::instance().scene()) return true;
        }
        ADD_FAILURE() << name << " does nothing" << steps().tell();
        return true;
    }

    bool touch(engine::Widget& widget, const std::string& name) {
        engine::reveal(widget);
        const engine::Point point = widget.touchPoint();
        auto& fingers = engine::TouchDispatcher::instance();
        // Found out before the touch, and the cast further down relies on it.
        const bool isField = dynamic_cast<engine::TextField*>(&widget);
        const int times = happens(dice_, 15) ? 2 : 1;  // an impatient finger
        steps().add((times > 1 ? "twice " : "") + name);
        bool taken = false;
        for (int i = 0; i < times; ++i) {
            const auto taker = fingers.begin(point);
            taken = taken || taker || fingers.layer();
            // One press in ten is dragged to a random point within 640 by 360 before the finger is
            // lifted at the place where it began.
            if (happens(dice_, 10))
                fingers.move({static_cast<float>(draw(dice_, 640)), static_cast<float>(draw(dice_, 360))});
            fingers.end(point);
        }
        // The touch may have closed the field's page, and then there is nothing to type into.
        if (isField && widget.isRunning()) {
            static constexpr const char* Texts[] = {"1", "100", "Ann", "-5", "", "99999999999", "a@b.org"};
            static_cast<engine::TextField&>(widget).type(Texts[draw(dice_, std::size(Texts))]);
        }
        return taken;
    }

    // Half the time the game may settle, otherwise it gets from 0 to 9 sixtieths, so that the next
    // touch can also come in the middle of something. A long pause is added in 3 of 100 cases.
    void pass() {
        if (happens(dice_, 50))
            game().settle(0.5f);
        else
            tick(static_cast<float>(draw(dice_, 10)) / 60);
        if (happens(dice_, 3)) tick(static_cast<float>(draw(dice_, 40)));
    }

    // An empty function takes the handler away. An obliging server gets none, even when asked to.
    // The handler holds this, so it must be gone before the test object is.
    void letServerInterfere(bool may) {
        if (may && mood_ != Mood::Obliging)
            server().interfere([this](const host::Request& request) { return interfere(request); });
        else
            server().interfere({});
    }

    // Refusals and nonsense. Runs on the server's thread.
    std::optional<host::Answer> interfere(const host::Request& request) {
        // Of 1000 requests that don't come by udp, about 300 get past this check. Some 90 of them
        // end as ErrorResponse and 63 as ServerResponse; the remaining 147 are left for nonsense,
        // which needs the Mad mood.
        const std::lock_guard lock(serverMutex_);
        if (request.udp || !happens(serverDice_, 30)) return {};
        const std::string code = std::to_string(happens(serverDice_, 50) ? 1 : 1000 + draw(serverDice_, 100));
        if (happens(serverDice_, 30)) return host::Reply("ErrorResponse", R"({"code": )" + code + "}");
        if (happens(serverDice_, 30))
            return host::Reply("ServerResponse",
                               R"({"proto": )" + std::to_string(request.id) + R"(, "code": )" + code + "}");
        if (mood_ != Mood::Mad || !request.name.ends_with("Request")) return {};
        // Cuts off the 7 letters of "Request": "UseItemRequest" becomes "UseItemResponse". Where
        // no such message type exists, nonsense() returns null and the request is not interfered
        // with.
        const std::string reply = request.name.substr(0, request.name.size() - 7) + "Response";
        if (const auto message = nonsense(reply, serverDice_)) return *message;
        return {};
    }

    // Lost, repeated, slow and damaged answers, and pushes that nobody awaits.
    void trouble() {
        using host::Fault;
        // One step in ten sets a fault for one answer to every request, whichever is sent next. Of
        // the other steps 40 in 100 calm the server, so faults last for a few steps and can pile
        // up with new requests.
        if (happens(dice_, 10)) {
            constexpr Fault Faults[] = {Fault::Drop, Fault::Hold, Fault::Cut, Fault::Repeat, Fault::Error};
            const Fault fault = Faults[draw(dice_, std::size(Faults))];
            for (const std::string& request : requestNames()) server().disturb(request, fault, 1);
            steps().add("answers go wrong: " + std::to_string(static_cast<int>(fault)));
            isDisturbed_ = true;
        } else if (happens(dice_, 40)) {
            calmServer();
        }
        if (happens(dice_, 5)) push();
    }

    void push() {
        const auto& names = pushNames();
        const std::string& name =
            names[static_cast<std::size_t>(draw(dice_, static_cast<int>(names.size())))];
        steps().add("push " + name);
        // Null outside the Mad mood and for names without a message type; the push then goes out
        // by its name alone.
        const auto message = mood_ == Mood::Mad ? nonsense(name, dice_) : nullptr;
        if (message)
            server().push(host::Reply(*message));
        else
            server().push(name);
    }

    // Reads the names from the generated enum, so new messages join in without a change here. The
    // two callers keep their lists, as the enum can't change while the program runs.
    static std::vector<std::string> messageNames(const std::string& ending) {
        std::vector<std::string> names;
        const auto* ids = proto::MessageHandler_descriptor();
        for (int i = 0; i < ids->value_count(); ++i)
            if (const std::string& name = ids->value(i)->name(); name.ends_with(ending))
                names.push_back(name);
        return names;
    }
    static const std::vector<std::string>& requestNames() {
        static const auto names = messageNames("Request");
        return names;
    }
    static const std::vector<std::string>& pushNames() {
        static const auto names = messageNames("SM");
        return names;
    }

    // Two sets of dice because interfere() runs on another thread: dice_ belongs to the test's
    // thread alone, and serverDice_ is used under serverMutex_.
    Dice dice_, serverDice_;
    std::mutex serverMutex_;
    Mood mood_ = Mood::Obliging;
    bool isDisturbed_ = false;
    int nothingTouchable_ = 0;
    // Shared by all visits, so that later ones turn to what earlier ones have neglected.
    inline static std::map<std::string, int> touched_;
};

TEST_F(RandomPlayTest, NoOrderOfTouchesFreezesTheGame) {
#if defined(__SANITIZE_ADDRESS__)
    // The callback takes no data along, which is why the steps are reached through a free
    // function.
    __sanitizer_set_death_callback([] { std::fputs(steps().tell().c_str(), stderr); });
#endif
    // SEED=0 is the same as no seed and leads on to the series below.
    if (const int seed = setting("SEED", 0)) return visit(seed);
    const int minutes = setting("MINUTES", 0), first = setting("FIRST", 1);
    const auto end = std::chrono::steady_clock::now() + std::chrono::minutes(minutes);
    constexpr int Few = 3;
    for (int seed = first; !HasFailure(); ++seed) {
        // The time is checked only between visits, so the last one may run past the end. Without
        // MINUTES there are three visits: seeds 1, 2 and 3 bring the moods Sour, Mad and Obliging,
        // one each.
        if (minutes > 0 ? std::chrono::steady_clock::now() > end : seed >= first + Few) break;
        // The first visit uses the game that is already running.
        if (seed != first) relaunch();
        visit(seed);
    }
}

}  // namespace
