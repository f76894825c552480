#pragma once

#include <string>

// The account of the last login on this device. The name lies in the settings, the password among the
// credentials.
struct SavedAccount {
    std::string name, password;

    static SavedAccount load();
    void save() const;
    bool isComplete() const { return !name.empty() && !password.empty(); }
};
