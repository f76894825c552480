/*
 * Keeps small pieces of state as texts in the engine's settings. Hidden prompts share one text, in
 * which each key is followed by a bar, while free texts have an entry each under a common prefix.
 * Both reading and writing go through load and store.
 */
#include "core/data/ConfigData.h"

#include "core/data/GameClock.h"
#include "core/data/StringUtil.h"
#include "engine/services/Settings.h"

namespace {

constexpr const char* PromptsKey = "prompt_config_status";
constexpr const char* WageKey = "spouse_wage_config_status";
constexpr const char* BufferKey = "config_buffer_";
// Saved in the same list as an ordinary key, where it hides all prompts.
constexpr const char* EveryPrompt = "not_all_tips";

std::string load(const std::string& key) {
    return engine::Settings::instance().getString(key);
}

void store(const std::string& key, const std::string& text) {
    engine::Settings::instance().set(key, text);
    // Flushed at every change, so that it need not wait for a later save.
    engine::Settings::instance().flush();
}

// The list has no mark before a key, so a key also counts as saved when a saved one ends with it.
bool isSaved(const std::string& prompts, const std::string& key) {
    return prompts.find(key + "|") != std::string::npos;
}

// Taken from GameClock, so the day follows the server's time once that has been set.
std::string today() {
    const auto& clock = GameClock::getInstance();
    std::string date;
    for (const auto field : {GameClock::NT_YEAR, GameClock::NT_MONTH, GameClock::NT_DAY}) {
        date += StringUtil::getStringValue(clock.now(field));
    }
    return date;
}

}  // namespace

ConfigData& ConfigData::getInstance() {
    static ConfigData data;
    return data;
}

void ConfigData::savePromptStatus(const std::string& key) {
    const auto prompts = load(PromptsKey);
    if (!isSaved(prompts, key)) store(PromptsKey, prompts + key + "|");
}

// With "a|" saved, "a" gives 0 and "b" gives 1; after setNotAllTips the list is "a|not_all_tips|"
// and both give 0.
int ConfigData::getPromptStatus(const std::string& key) const {
    const auto prompts = load(PromptsKey);
    return isSaved(prompts, key) || isSaved(prompts, EveryPrompt) ? 0 : 1;
}

void ConfigData::setNotAllTips() {
    savePromptStatus(EveryPrompt);
}

void ConfigData::setAllTips() {
    // Also forgets the prompts that were hidden one by one.
    store(PromptsKey, "");
}

void ConfigData::setSpouseWageState() {
    store(WageKey, today());
}

int ConfigData::whetherReceivingSpouseWage() const {
    return load(WageKey) == today() ? 1 : 0;
}

void ConfigData::setConfigBuffer(const std::string& key, const std::string& text) {
    store(BufferKey + key, text);
}

std::string ConfigData::getConfigBuffer(const std::string& key) const {
    return load(BufferKey + key);
}
