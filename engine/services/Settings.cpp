#include "engine/services/Settings.h"

#include <charconv>
#include <cstdio>

#include "engine/base/Log.h"
#include "engine/services/Files.h"

namespace engine {

Settings& Settings::instance() {
    static Settings settings;
    return settings;
}

std::string Settings::open() {
    const Files& files = Files::instance();
    path_ = files.writablePath() + "settings.json";
    values_.clear();
    if (files.exists(path_)) {
        const std::string content = files.read(path_).value_or("");
        if (std::optional<TextMap> values = parseTextMap(content)) {
            values_ = *std::move(values);
            return path_;
        }
        const std::string aside = path_ + ".damaged";
        log("the settings are damaged, they are kept in %s", aside.c_str());
        std::rename(path_.c_str(), aside.c_str());
    }
    flush();
    return path_;
}

std::optional<std::string> Settings::find(const std::string& key) const {
    const auto found = values_.find(key);
    return found == values_.end() ? std::nullopt : std::optional(found->second);
}

bool Settings::getBool(const std::string& key, bool fallback) const {
    const std::optional<std::string> text = find(key);
    if (text == "true") return true;
    return text == "false" ? false : fallback;
}

float Settings::getFloat(const std::string& key, float fallback) const {
    const std::optional<std::string> text = find(key);
    float value = 0;
    const bool isNumber =
        text && std::from_chars(text->data(), text->data() + text->size(), value).ec == std::errc();
    return isNumber ? value : fallback;
}

std::string Settings::getString(const std::string& key, const std::string& fallback) const {
    return find(key).value_or(fallback);
}

void Settings::set(const std::string& key, bool value) {
    values_[key] = value ? "true" : "false";
}
void Settings::set(const std::string& key, float value) {
    char text[64];
    values_[key] = std::string(text, std::to_chars(text, text + sizeof text, value).ptr);
}
void Settings::set(const std::string& key, const std::string& value) {
    values_[key] = value;
}
void Settings::erase(const std::string& key) {
    values_.erase(key);
}

// The account's name among them is nobody else's business.
bool Settings::flush() {
    return !path_.empty() && Files::write(path_, printTextMap(values_), 0600);
}

}  // namespace engine
