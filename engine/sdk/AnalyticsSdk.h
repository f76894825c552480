/*
 * A wholly static interface without state of its own, so no order between the calls is checked.
 */
#pragma once

#include <map>
#include <string>

// The analytics SDK. What it is told is recorded, nothing is sent.
class AnalyticsSdk {
  public:
    static void initJni(void* javaVm, const std::string& classPath);
    static void startWithAppkey(const std::string& key, const std::string& channel);
    static void applicationDidEnterBackground();
    static void applicationWillEnterForeground();
    static void end();
    // Without attributes the record holds just the word "event" and the name.
    static void event(const std::string& name, const std::map<std::string, std::string>& attributes = {});
    static void beginScene(const std::string& name);
    static void endScene(const std::string& name);
    static void buy(const std::string& item, int amount, double price);
};
