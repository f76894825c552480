/*
 * Keeps a character's list of buffs. A buff is identified by its own id together with that of the
 * item that brought it, and lookup and removal share one search for that pair.
 */
#include "core/model/CCharacter.h"

#include <algorithm>

#include "Common.pb.h"

namespace {

// Taking the list as auto& lets getBuff search a const list and delBuff get an iterator that it
// can erase.
auto find(auto& buffs, const std::string& buffId, const std::string& itemId) {
    return std::ranges::find_if(
        buffs, [&](const CBuff& buff) { return buff.buffid == buffId && buff.itemId == itemId; });
}

}  // namespace

CBuff::CBuff(const proto::Buff& message)
    : castid(message.casterid()), buffid(message.spellid()), time(message.time()), itemId(message.itemid()) {}

const CBuff* CCharacter::getBuff(const std::string& buffId, const std::string& itemId) const {
    const auto found = find(buffs, buffId, itemId);
    return found == buffs.end() ? nullptr : &*found;
}

bool CCharacter::hasBuff(const std::string& buffId, const std::string& itemId) const {
    return getBuff(buffId, itemId) != nullptr;
}

bool CCharacter::hasBuff(const std::string& buffId) const {
    return std::ranges::find(buffs, buffId, &CBuff::buffid) != buffs.end();
}

bool CCharacter::hasBuff(const Effect& effect) const {
    // An effect that names no item is matched by its buff from any item.
    return effect.item ? hasBuff(effect.buff, effect.item) : hasBuff(effect.buff);
}

void CCharacter::delBuff(const std::string& buffId, const std::string& itemId) {
    // Removes the first match only; addBuff doesn't stop duplicates.
    if (const auto found = find(buffs, buffId, itemId); found != buffs.end()) buffs.erase(found);
}
