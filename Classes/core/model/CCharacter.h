#pragma once

#include <string>
#include <vector>

#include "core/model/Effects.h"

namespace proto {
class Buff;
}

// An effect on a character, brought by an item.
struct CBuff {
    CBuff() = default;
    explicit CBuff(const proto::Buff& message);

    std::string castid;
    std::string buffid;
    int time = 0;
    std::string itemId;
};

// What the player and the city's inhabitants have in common.
class CCharacter {
  public:
    virtual ~CCharacter() = default;
    // Takes over one attribute that the server has changed; unknown names change nothing.
    virtual void updateAttr(const std::string& name, const std::string& value) = 0;

    void addBuff(const CBuff& buff) { buffs.push_back(buff); }
    // The first buff with both ids, or null. It is valid until the buffs change.
    const CBuff* getBuff(const std::string& buffId, const std::string& itemId) const;
    bool hasBuff(const std::string& buffId, const std::string& itemId) const;
    bool hasBuff(const std::string& buffId) const;  // from any item
    bool hasBuff(const Effect& effect) const;
    void delBuff(const std::string& buffId, const std::string& itemId);

    std::vector<CBuff> buffs;
};
