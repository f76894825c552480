/*
 * Puts a tip panel on a screen, or does nothing if the panel can't be created.
 */
#include "money/shared/Notice.h"

#include "core/feature/Texts.h"
#include "core/ui/TipUI.h"

void money::showNotice(engine::Node& screen, const std::string& title, const std::string& heading,
                       const std::string& text) {
    const auto notice = TipUI::createWithJson("Tip5UI.json");
    if (!notice) return;
    notice->setTitle(feature::languageText(title));
    notice->setMainTitle(feature::languageText(heading));
    // Set as it stands, so the caller passes finished text here, not a key.
    notice->setBody(text);
    screen.addChild(notice);
}
