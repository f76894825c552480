/*
 * Turns each analytics call into one line of text and hands it to the recorder under "analytics";
 * no state is kept between calls.
 */
#include "engine/sdk/AnalyticsSdk.h"

#include "engine/base/Format.h"
#include "engine/services/Recorder.h"

namespace {

void note(const std::string& text) {
    engine::record("analytics", text);
}

}  // namespace

void AnalyticsSdk::initJni(void*, const std::string& classPath) {
    note("init " + classPath);
}

void AnalyticsSdk::startWithAppkey(const std::string& key, const std::string& channel) {
    note("start " + key + " " + channel);
}

void AnalyticsSdk::applicationDidEnterBackground() {
    note("background");
}
void AnalyticsSdk::applicationWillEnterForeground() {
    note("foreground");
}
void AnalyticsSdk::end() {
    note("end");
}

// The map is walked in key order, so the record doesn't depend on the order of insertion: "pay"
// with b=2 and a=1 gives "event pay a=1 b=2".
void AnalyticsSdk::event(const std::string& name, const std::map<std::string, std::string>& attributes) {
    std::string text = "event " + name;
    for (const auto& [key, value] : attributes) text += " " + key + "=" + value;
    note(text);
}

void AnalyticsSdk::beginScene(const std::string& name) {
    note("begin " + name);
}
void AnalyticsSdk::endScene(const std::string& name) {
    note("end " + name);
}

// The price is rounded to two decimals: "gem", 3 and 1.5 give "buy gem 3 1.50".
void AnalyticsSdk::buy(const std::string& item, int amount, double price) {
    note(engine::formatText("buy %s %d %.2f", item, amount, price));
}
