#pragma once

#include <string>

#include "core/data/LanguageManager.h"
#include "engine/base/Format.h"

namespace feature {

// A text of the language file, its placeholders filled with the values, if any are given:
//
//   languageText("WORK_JOIN_CONFIRM", offer.name, offer.post)
template <class... Arguments>
std::string languageText(const std::string& key, Arguments&&... arguments) {
    const std::string text = LanguageManager::getInstance().getValue(key);
    if constexpr (sizeof...(arguments) == 0)
        return text;
    else
        return engine::formatText(text, std::forward<Arguments>(arguments)...);
}

}  // namespace feature
