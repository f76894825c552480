#pragma once

#include <string>

// What this device remembers: the prompts that the player doesn't want to see again, the day of the last
// spouse wage, and free texts.
class ConfigData {
  public:
    static ConfigData& getInstance();

    void savePromptStatus(const std::string& key);      // don't show this prompt again
    int getPromptStatus(const std::string& key) const;  // 1 to show the prompt, 0 to leave it out
    void setNotAllTips();                               // show no prompt any more
    void setAllTips();                                  // show every prompt again

    void setSpouseWageState();               // the wage was collected today
    int whetherReceivingSpouseWage() const;  // 1 when it was

    void setConfigBuffer(const std::string& key, const std::string& text);
    std::string getConfigBuffer(const std::string& key) const;
};
