/*
 * Keeps the server's records in maps by id and hands out shared pointers to them, or null for an
 * unknown key. The selected player is held only as a key into objects_, so getPlayer() gives
 * whatever addObject() last stored under that id. DataSync reaches the records through
 * getCharacter() and getPlayer() and changes them in place.
 */
#include "core/model/DataSource.h"

#include "core/model/CNpc.h"
#include "core/model/CPlayer.h"
#include "core/model/CUser.h"

namespace {

constexpr std::size_t MostTrends = 21;

template <class Object>
std::shared_ptr<Object> find(const std::map<std::string, std::shared_ptr<Object>>& objects,
                             const std::string& key) {
    const auto found = objects.find(key);
    return found == objects.end() ? nullptr : found->second;
}

}  // namespace

DataSource& DataSource::getInstance() {
    static DataSource instance;
    return instance;
}

void DataSource::setUser(std::shared_ptr<CUser> user) {
    user_ = std::move(user);
    playerKey_.clear();
    objects_.clear();
}

std::string DataSource::token() const {
    return user_ ? user_->getToken() : std::string();
}

void DataSource::setToken(const std::string& token) {
    if (user_) user_->setToken(token);
}

std::shared_ptr<CPlayer> DataSource::getPlayer() const {
    return find(objects_, playerKey_);
}

void DataSource::selectPlayer(const std::shared_ptr<CPlayer>& player) {
    if (!player) return;
    playerKey_ = player->id;
    addObject(playerKey_, player);
}

void DataSource::addObject(const std::string& key, std::shared_ptr<CPlayer> player) {
    objects_[key] = std::move(player);
}

// "Npc:" counts anywhere in the key, not just at its start, and objects_ is not tried when npcs_
// has no such id.
std::shared_ptr<CCharacter> DataSource::getCharacter(const std::string& key) const {
    if (key.find("Npc:") != std::string::npos) return getNpc(key);
    return find(objects_, key);
}

std::shared_ptr<CNpc> DataSource::getNpc(const std::string& id) const {
    return find(npcs_, id);
}

void DataSource::addNpc(const std::shared_ptr<CNpc>& npc) {
    if (!npc) return;
    npcKeys_.push_back(npc->id);
    npcs_[npc->id] = npc;
}

void DataSource::removeAllNpc() {
    npcs_.clear();
    npcKeys_.clear();
}

std::shared_ptr<CCorporate> DataSource::getCorporate(const std::string& key) const {
    return find(corporates_, key);
}

void DataSource::addCorporate(std::shared_ptr<CCorporate> corporate, const std::string& key) {
    if (corporate) corporates_[key] = std::move(corporate);
}

void DataSource::addTodayTrend(const CTodayTrend& trend) {
    // With 21 items held, the oldest goes first, so the new one brings the count back to 21.
    if (todayTrends_.size() >= MostTrends) todayTrends_.erase(todayTrends_.begin());
    todayTrends_.push_back(trend);
}

void DataSource::reset() {
    shutdown();
    sync_.emplace();
}

void DataSource::shutdown() {
    // The observers end before the records do, so no push is written into a store that is being
    // emptied.
    sync_.reset();
    setUser(nullptr);
    removeAllNpc();
    removeAllCorporate();
    todayTrends_.clear();
}
