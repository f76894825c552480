#pragma once

#include <functional>
#include <memory>
#include <string>
#include <utility>

#include "core/feature/Dialog.h"
#include "core/feature/Questions.h"
#include "core/feature/Views.h"
#include "core/feature/Widgets.h"
#include "engine/base/AnyRef.h"
#include "engine/ui/UILayer.h"

namespace feature {

class ScreenMediator;

// A screen of a module: a layout and what its widgets do.
//
//   bool CSystemSettingLayer::init() {
//       if (!Screen::init() || !load("SystemSettingUI.json")) return false;
//       onTap("btn_left", [this] { notify(SettingNote::ShowFeedback); });
//       return true;
//   }
class Screen : public engine::UILayer {
  public:
    explicit Screen(std::weak_ptr<ScreenMediator> mediator = {})
        : mediator_(std::move(mediator)), hadModule_(!mediator_.expired()) {}

    // Leaving ends the mediator's link to this screen.
    void onExit() override;

  protected:
    // Adds a layout to the screen and returns its root, or null.
    std::shared_ptr<engine::Widget> load(const std::string& layout);

    void onTap(std::string_view widget, TapAction action, Sound sound = Sound::Button);
    void onQuietTap(std::string_view widget, TapAction action);
    // The button that leads home and ends the module.
    void bindHome(int moduleId, std::string_view button = "return_home_btn");

    // A panel of the layout that is there only when it is needed.
    std::shared_ptr<engine::Widget> showPanel(std::string_view panel, bool shown = true);
    // Hides one that a touch hides again once it is shown; then `closed` runs.
    void bindPanel(std::string_view panel, std::function<void()> closed = {});

    // A layout over the screen that goes when it is touched anywhere; then `closed` runs. One is open at a
    // time: a new one takes the place of the one before.
    Dialog openPopup(const std::string& layout, std::function<void()> closed = {});
    // The same, but only its buttons close it.
    Dialog openPrompt(const std::string& layout);
    void closePopup();

    // Asks the server one of the questions that any module may ask. Once the screen has left, it takes no
    // answer.
    template <class Query, class Answer, class Take>
    void ask(const QuestionKind<Query, Answer>& kind, const Query& query, Take take) {
        feature::ask<Query, Answer>(weak_from_this(), kind, query,
                                    [this, take = std::move(take)](const Answer& answer) {
                                        if (isRunning()) take(answer);
                                    });
    }
    // Runs `show` when the whole answer that the player waits for was heard: what it changes for the player
    // may come behind its result.
    void onceAnswered(std::function<void()> show);
    // Acts on each event of that name while the screen exists.
    void onEvent(const std::string& event, std::function<void()> act);
    // Shows something of the player's, now and whenever the server tells a change.
    void followPlayer(std::function<void()> show);

    // Sends a notification in the module's core. Once that has ended, it leads home.
    void notify(int id, engine::AnyRef body = {}, int type = 0);
    template <class Mediator = ScreenMediator>
    std::shared_ptr<Mediator> mediator() const {
        return std::dynamic_pointer_cast<Mediator>(mediator_.lock());
    }

  private:
    std::weak_ptr<ScreenMediator> mediator_;
    const bool hadModule_;
    std::weak_ptr<engine::Widget> popup_;
};

}  // namespace feature
