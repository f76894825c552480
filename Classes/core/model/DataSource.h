#pragma once

#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "core/model/CCorporate.h"
#include "core/model/CTodayTrend.h"
#include "core/model/DataSync.h"

class CCharacter;
class CNpc;
class CPlayer;
class CUser;

// What the server has told about the session: the account, its player, the inhabitants met and the day's
// news. Main thread only.
class DataSource {
  public:
    static DataSource& getInstance();

    const std::shared_ptr<CUser>& getUser() const { return user_; }
    // Another account leaves nothing of the players of the one before.
    void setUser(std::shared_ptr<CUser> user);

    // The session's token; empty before the first login. An empty one is never stored.
    std::string token() const;
    void setToken(const std::string& token);

    // The selected player, or null.
    std::shared_ptr<CPlayer> getPlayer() const;
    void selectPlayer(const std::shared_ptr<CPlayer>& player);
    void addObject(const std::string& key, std::shared_ptr<CPlayer> player);

    // A player or, when the id is that of an inhabitant, an NPC; null when there is none.
    std::shared_ptr<CCharacter> getCharacter(const std::string& key) const;
    std::shared_ptr<CNpc> getNpc(const std::string& id) const;
    // The ids of the NPCs in the order in which they were added.
    const std::vector<std::string>& npcKeys() const { return npcKeys_; }
    void addNpc(const std::shared_ptr<CNpc>& npc);
    void removeAllNpc();

    std::shared_ptr<CCorporate> getCorporate(const std::string& key) const;
    void addCorporate(std::shared_ptr<CCorporate> corporate, const std::string& key);
    void removeAllCorporate() { corporates_.clear(); }

    // The latest 21 items, oldest first.
    const std::vector<CTodayTrend>& todayTrends() const { return todayTrends_; }
    void addTodayTrend(const CTodayTrend& trend);

    // Forgets everything and follows the server anew.
    void reset();
    // Forgets everything for good, while all that the records use is still there.
    void shutdown();

  private:
    DataSource() = default;

    std::map<std::string, std::shared_ptr<CPlayer>> objects_;
    std::map<std::string, std::shared_ptr<CNpc>> npcs_;
    std::vector<std::string> npcKeys_;
    std::string playerKey_;
    std::map<std::string, std::shared_ptr<CCorporate>> corporates_;
    std::vector<CTodayTrend> todayTrends_;
    std::optional<DataSync> sync_{std::in_place};
    std::shared_ptr<CUser> user_;
};
