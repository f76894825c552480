#pragma once

#include <string>
#include <vector>

#include "core/data/QVJson.h"
#include "core/model/CArmorEntity.h"
#include "core/model/CCharacter.h"
#include "core/model/CRewardInfo.h"

class CNpc;

namespace proto {
class Player;
class RewardInfoSMData;
}  // namespace proto

struct CreditLevelInfo {
    int level = 0;
    int credit = 0;  // below which the level ends
};

struct RelationshipInfo {
    int level = 0;
    std::string type;
    int heat = 0;
    int socialMax = 0;  // the heat up to which the level reaches
};

struct ChatLine {
    std::string from, to;  // player ids
    std::string text;
    std::string time;  // as it is shown; empty for a line that has just come in
};

// The character that the player has selected. Fields are named as the server names them.
class CPlayer : public CCharacter {
  public:
    explicit CPlayer(const proto::Player& message);

    // A rise of the level or of the armour's level is announced to the screens.
    void updateAttr(const std::string& name, const std::string& value) override;

    // The session's token, which lives on the account.
    std::string getToken() const;
    void setToken(const std::string& token);

    // Types 1 to 6: awareness, logic, health, personality, glamour, communicate; any other gives 0.
    int getAttrValue(int type) const;
    int getSkillValue(int type) const;
    bool isFullState() const;
    bool hasEnterprise() const;
    bool hasWork() const;
    bool hasRobotUpEvent() const;

    static CreditLevelInfo getCreditLevelInfo(int credit);
    RelationshipInfo getRelationship(const CNpc& npc) const;
    // The same with the table of levels at hand, for lists of NPCs.
    RelationshipInfo getRelationship(const CNpc& npc, const QVJson& levels) const;
    // The row of the skill table for the player's present skill of a type, or a null one.
    QVJson getSKillConfig(const QVJson& table, int type) const;
    // The same for anybody's skill, from the rows in the table's order.
    static std::vector<QVJson> skillRows(const QVJson& table);
    static QVJson findSkillRow(const std::vector<QVJson>& rows, int type, int value);

    // Pointers and references to reward records are valid until one is added or deleted.
    CRewardInfo& addRewardInfo(const proto::RewardInfoSMData& message);
    CRewardInfo* getRewardInfo(const proto::RewardInfoSMData& message);
    void deleteRewardInfo(int type, int id);

    // Keeps the latest 20 lines from one player to another.
    void addMsgInfo(const ChatLine& line);

    std::vector<ChatLine> messages;
    std::vector<CRewardInfo> rewardInfos;
    CArmorEntity armorInfo;

    std::string id, name, avatar;
    int level = 0, credit = 0, talent = 0, gender = 0;
    int diamond = 0, gold = 0, coin = 0, deposit = 0, loan = 0, donation = 0, prizeCode = 0;
    int vip = 0, vipMoney = 0;

    int awareness_attr = 0, logic_attr = 0, health_attr = 0;
    int personality_attr = 0, glamour_attr = 0, communicate_attr = 0;
    int awareness_attr_max = 0, logic_attr_max = 0, health_attr_max = 0;
    int personality_attr_max = 0, glamour_attr_max = 0, communicate_attr_max = 0;
    std::string awareness, logic, health, personality, glamour, communicate;  // skills, as decimal text

    int area = 0, houses = 0, bag = 0, consignment = 0, assn = 0;
    std::string work, enterprise;
    std::string isMarrayNPC, isMarrayMis, isVM;

    // What is left of the day's activities.
    int socialCount = 0, consumeCount = 0, golfCount = 0, fightCount = 0, exploreCount = 0;
    int convoyCount = 0, avengeCount = 0, completeDifferenceCount = 0, idiomCount = 0;
    int backRoomCount = 0, fishCount = 0, rescueSum = 0;
    int chMedal = 0, assnFightGold = 0, assnFightWinCount = 0, newDayId = 0, taskId = 0;

    int guideId = 0;        // the tutorial step that the server knows of
    int clientGuildId = 0;  // the one that is shown
    bool isGuilding = false;

    std::string udpAddress;
    int udpPort = 0;

    bool friendListAnswered = true;  // false while the patrol waits for the friend list
};
