#pragma once

#include <functional>
#include <map>
#include <vector>

#include "core/feature/Screen.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeCode.h"
#include "core/mvc/Mediator.h"

namespace feature {

// Who introduces a place on the first visit; 0: nobody.
struct Introduction {
    const char* prompt = "";
    int id = 0;
};

// The generic answer to a request comes with any result code. True for success; otherwise shows the text of
// the error, and the caller changes nothing.
bool succeeded(const CoreMVC::Notification& notification);

// A mediator that shows screens and speaks to the one it showed last. Its constructor says what it does on
// which notification:
//
//   CArenaQualifyingMediator::CArenaQualifyingMediator() : ScreenMediator(NAME) {
//       opens<CArenaQualifyingLayer, RankingBattleInfo>(ArenaNote::ShowLadder);
//       tells(ArenaNote::ChallengeResult, &CArenaQualifyingLayer::showFightResultView);
//       confirms(PipeCode::P_CLEAR_CD_TIME_RES, &CArenaQualifyingLayer::updateClearChallengeCDTime);
//   }
//
// Neither mediator nor screen keeps the other alive. A new screen is linked before the old one leaves, so a
// leaving screen only ends a link that still means it.
class ScreenMediator : public CoreMVC::Mediator {
  public:
    using Mediator::Mediator;
    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;

    // The linked screen, if it is still there and is a T.
    template <class T>
    std::shared_ptr<T> screen() const {
        return std::dynamic_pointer_cast<T>(screen_.lock());
    }
    void link(const std::shared_ptr<engine::Node>& screen) { screen_ = screen; }
    void unlink(const engine::Node* screen) {
        if (screen_.lock().get() == screen) screen_.reset();
    }

  protected:
    void on(int notification, std::function<void(const CoreMVC::Notification&)> handler) {
        handlers_[notification] = std::move(handler);
    }
    // Shows a new screen.
    template <class Shown>
    void opens(int notification, ViewSlot slot, Introduction introduction = {}) {
        on(notification, [this, slot, introduction](const auto&) { open<Shown>(slot, introduction); });
    }
    template <class Shown>
    void opens(int notification, Introduction introduction = {}) {
        opens<Shown>(notification, ViewSlot::MainWithoutNavigator, introduction);
    }
    // Shows a new screen of what the notification brings.
    template <class Shown, class Body>
    void opens(int notification, ViewSlot slot, Introduction introduction = {}) {
        on(notification, [this, slot, introduction](const CoreMVC::Notification& note) {
            if (const auto* body = note.body<const Body>()) open<Shown>(slot, introduction, *body);
        });
    }
    template <class Shown, class Body>
    void opens(int notification, Introduction introduction = {}) {
        opens<Shown, Body>(notification, ViewSlot::MainWithoutNavigator, introduction);
    }
    // Calls a method of the screen, if that is open, or of this mediator. The method takes nothing, what the
    // notification brings, or the notification.
    template <class Receiver, class... Body>
    void tells(int notification, void (Receiver::*method)(Body...)) {
        on(notification, [this, method](const CoreMVC::Notification& note) { tell(method, note); });
    }
    // The same once the server has done what was asked for; a refusal is shown to the player.
    template <class Receiver, class... Body>
    void confirms(int notification, void (Receiver::*method)(Body...)) {
        on(notification, [this, method](const CoreMVC::Notification& note) {
            if (receiver<Receiver>() && succeeded(note)) tell(method, note);
        });
    }
    // Like `tells`, when the whole answer was heard: for results beside amounts that its rest may change.
    template <class Receiver, class Body>
    void tellsOnceAnswered(int notification, void (Receiver::*method)(const Body&)) {
        on(notification, [this, method](const CoreMVC::Notification& note) {
            const auto* body = note.body<const Body>();
            if (!body) return;
            onceAnswered([this, method, result = *body] {
                if (const auto told = receiver<Receiver>()) (told.get()->*method)(result);
            });
        });
    }

    // Makes a screen for this mediator, links it and puts it on the game scene.
    template <class T, class... Arguments>
    std::shared_ptr<T> show(ViewSlot slot, Arguments&&... arguments) {
        auto made = engine::create<T>(self(), std::forward<Arguments>(arguments)...);
        if (!made) return nullptr;
        link(made);
        showView(made, slot);
        return made;
    }
    // Like Screen::onceAnswered, as long as the module runs.
    void onceAnswered(std::function<void()> show);
    // For the end of a module whose screens can't do without it.
    void closeScreen() {
        if (const auto shown = screen_.lock()) shown->removeFromParent();
    }
    std::weak_ptr<ScreenMediator> self() {
        return std::static_pointer_cast<ScreenMediator>(CoreMVC::Mediator::shared_from_this());
    }

  private:
    template <class Shown, class... Arguments>
    void open(ViewSlot slot, Introduction introduction, const Arguments&... arguments) {
        show<Shown>(slot, arguments...);
        if (introduction.id) showIntro(introduction.prompt, introduction.id);
    }

    template <class Receiver>
    std::shared_ptr<Receiver> receiver() {
        if constexpr (std::is_base_of_v<ScreenMediator, Receiver>)
            return std::static_pointer_cast<Receiver>(CoreMVC::Mediator::shared_from_this());
        else
            return screen<Receiver>();
    }
    template <class Receiver>
    void tell(void (Receiver::*method)(), const CoreMVC::Notification&) {
        if (const auto told = receiver<Receiver>()) (told.get()->*method)();
    }
    template <class Receiver>
    void tell(void (Receiver::*method)(const CoreMVC::Notification&), const CoreMVC::Notification& note) {
        if (const auto told = receiver<Receiver>()) (told.get()->*method)(note);
    }
    template <class Receiver, class Body>
    void tell(void (Receiver::*method)(const Body&), const CoreMVC::Notification& note) {
        const auto told = receiver<Receiver>();
        const auto* body = note.body<const Body>();
        if (told && body) (told.get()->*method)(*body);
    }

    std::weak_ptr<engine::Node> screen_;
    std::map<int, std::function<void(const CoreMVC::Notification&)>> handlers_;
};

}  // namespace feature
