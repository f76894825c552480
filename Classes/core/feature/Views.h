#pragma once

#include <memory>
#include <string>

#include "core/feature/Texts.h"
#include "core/feature/TipPromoptUI.h"
#include "core/model/TaskEvent.h"
#include "engine/scene/Node.h"

// What every screen asks of the game scene; each is one message on the pipe.
namespace feature {

enum class ViewSlot { Main = 0, Second = 1, Tip = 2, MainWithoutNavigator = 3 };

void showView(const std::shared_ptr<engine::Node>& view, ViewSlot slot);
void showTip(const std::shared_ptr<engine::Node>& tip, int key = 0);
// Floats a text of the language file over the game for a moment, with the values in its placeholders.
template <class... Values>
void showPrompt(const std::string& languageKey, Values&&... values) {
    TipPromoptUI::showTipWithInfoAndParent(languageText(languageKey, std::forward<Values>(values)...));
}
void showIntro(const std::string& promptKey, int introductionId);
// Shows the home screen and ends the module whose screen this was (0: none).
void goHome(int moduleId);
// Tells the daily task what the player has done.
void reportTask(TaskEvent event);
// Tells the tutorial that the player used what a step points at.
void continueGuide();

}  // namespace feature
