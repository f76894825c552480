/*
 * Holds the selected player's state and answers questions about it. One table maps the server's
 * attribute names to members; the constructor uses it to read the login message by reflection, and
 * updateAttr uses it to apply later changes. The lookups for credit, relationship and skill walk
 * rows of data tables and take the first one that fits, so they depend on the order of those rows.
 * Reward records and chat lines are kept in plain lists that are searched from the front.
 */
#include "core/model/CPlayer.h"

#include <algorithm>
#include <string_view>
#include <unordered_map>
#include <variant>

#include "Common.pb.h"
#include "Reward.pb.h"
#include "core/constants/NetCode.h"
#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/data/StringUtil.h"
#include "core/model/CNpc.h"
#include "core/model/DataSource.h"
#include "engine/base/Log.h"
#include "engine/services/NotificationCenter.h"

namespace {

constexpr int HighestArmorLevel = 100;
constexpr int MostChatLines = 20;
constexpr int RelationshipLevels = 10;

using Field = std::variant<int CPlayer::*, std::string CPlayer::*>;

// What the server may change, by the names it uses.
const std::unordered_map<std::string_view, Field>& fields() {
// The member's name is also the key, so renaming a member breaks its link with the server's
// attribute. Gender is entered by hand because its key differs from the member's name.
#define FIELD(name) \
    { #name, &CPlayer::name }
    // Built on the first call and shared by all players. The keys only view string literals, which
    // live as long as the program.
    static const std::unordered_map<std::string_view, Field> table = {
        FIELD(name),
        FIELD(avatar),
        FIELD(level),
        FIELD(credit),
        FIELD(talent),
        {"m_gender", &CPlayer::gender},
        FIELD(diamond),
        FIELD(gold),
        FIELD(coin),
        FIELD(deposit),
        FIELD(loan),
        FIELD(donation),
        FIELD(prizeCode),
        FIELD(awareness_attr),
        FIELD(logic_attr),
        FIELD(health_attr),
        FIELD(personality_attr),
        FIELD(glamour_attr),
        FIELD(communicate_attr),
        FIELD(awareness_attr_max),
        FIELD(logic_attr_max),
        FIELD(health_attr_max),
        FIELD(personality_attr_max),
        FIELD(glamour_attr_max),
        FIELD(communicate_attr_max),
        FIELD(awareness),
        FIELD(logic),
        FIELD(health),
        FIELD(personality),
        FIELD(glamour),
        FIELD(communicate),
        FIELD(area),
        FIELD(houses),
        FIELD(bag),
        FIELD(consignment),
        FIELD(assn),
        FIELD(work),
        FIELD(enterprise),
        FIELD(isMarrayNPC),
        FIELD(isMarrayMis),
        FIELD(isVM),
        FIELD(socialCount),
        FIELD(consumeCount),
        FIELD(golfCount),
        FIELD(fightCount),
        FIELD(exploreCount),
        FIELD(convoyCount),
        FIELD(avengeCount),
        FIELD(completeDifferenceCount),
        FIELD(idiomCount),
        FIELD(backRoomCount),
        FIELD(fishCount),
        FIELD(rescueSum),
        FIELD(chMedal),
        FIELD(assnFightGold),
        FIELD(assnFightWinCount),
        FIELD(newDayId),
        FIELD(taskId),
    };
#undef FIELD
    return table;
}

int wireNumber(const proto::Player& message, const google::protobuf::FieldDescriptor* field) {
    const auto* reflection = message.GetReflection();
    // Protobuf's reflection demands the getter that fits the field's type, and GetInt32 on an enum
    // field is a fatal error. Whatever the table maps to an int must therefore be an int32 or an
    // enum in the message.
    return field->cpp_type() == field->CPPTYPE_ENUM ? reflection->GetEnumValue(message, field)
                                                    : reflection->GetInt32(message, field);
}

bool isSet(const std::string& id) {
    // Both an empty text and "0" stand for no id.
    return !id.empty() && id != "0";
}

}  // namespace

CPlayer::CPlayer(const proto::Player& message) {
    for (const auto& [name, member] : fields()) {
        const auto* field = message.GetDescriptor()->FindFieldByName(std::string(name));
        // A name that the message doesn't have is skipped, and its member keeps its default.
        if (!field) continue;
        if (const auto* number = std::get_if<int CPlayer::*>(&member)) {
            // The variant holds a pointer to a member, and number points to that variant's
            // content, hence the two stars.
            this->** number = wireNumber(message, field);
        } else {
            this->*std::get<std::string CPlayer::*>(member) =
                message.GetReflection()->GetString(message, field);
        }
    }
    // These are read directly because the table has no entry under their message names. Apart from
    // gender, which updateAttr reaches as "m_gender", they can't be changed by updateAttr.
    id = message.id();
    gender = message.gender();
    guideId = message.guideid();
    vip = message.vip();
    vipMoney = message.vipmoney();
    // The league's fights are counted from the login on.
    assnFightGold = assnFightWinCount = 0;
}

void CPlayer::updateAttr(const std::string& name, const std::string& value) {
    engine::log("name:%s", name.c_str());
    auto& notifications = engine::NotificationCenter::instance();
    // This name has no entry in the table, so the notice must be posted before the lookup below
    // returns.
    if (name == "IsArmorLevel") notifications.post(NetCode::G_ARMOR_LEVEL_UP);

    const auto found = fields().find(name);
    if (found == fields().end()) return;
    if (const auto* number = std::get_if<int CPlayer::*>(&found->second)) {
        this->** number = StringUtil::getIntValue(value);
    } else {
        this->*std::get<std::string CPlayer::*>(found->second) = value;
    }
    // Posted after the new level is stored, so that whoever reacts to it reads the new value.
    if (name == "level") notifications.post(NetCode::G_NET_LEVEL_UP);
}

std::string CPlayer::getToken() const {
    return DataSource::getInstance().token();
}

void CPlayer::setToken(const std::string& token) {
    DataSource::getInstance().setToken(token);
}

int CPlayer::getAttrValue(int type) const {
    const int values[] = {awareness_attr,   logic_attr,   health_attr,
                          personality_attr, glamour_attr, communicate_attr};
    // Types count from 1 and the array from 0: type 3 reads values[2], the health.
    return type >= 1 && type <= 6 ? values[type - 1] : 0;
}

int CPlayer::getSkillValue(int type) const {
    // Pointers spare copying six texts to convert one of them.
    const std::string* values[] = {&awareness, &logic, &health, &personality, &glamour, &communicate};
    return type >= 1 && type <= 6 ? StringUtil::getIntValue(*values[type - 1]) : 0;
}

bool CPlayer::isFullState() const {
    return awareness_attr == awareness_attr_max && logic_attr == logic_attr_max &&
           health_attr == health_attr_max && personality_attr == personality_attr_max &&
           glamour_attr == glamour_attr_max && communicate_attr == communicate_attr_max;
}

bool CPlayer::hasEnterprise() const {
    // For an enterprise "-1" means none as well, unlike for work.
    return isSet(enterprise) && enterprise != "-1";
}

bool CPlayer::hasWork() const {
    return isSet(work);
}

bool CPlayer::hasRobotUpEvent() const {
    // The highest level is ruled out first, so at level 100 the upgrade table isn't read at all.
    // Below it, experience equal to the sum is already enough.
    return armorInfo.level < HighestArmorLevel &&
           armorInfo.exp >= CArmorEntity::experienceToRise(armorInfo.level);
}

CreditLevelInfo CPlayer::getCreditLevelInfo(int credit) {
    const QVJson table = ConfigManager::getInstance().getConfig(Res::DATA_CREDIT_LEVEL_JSON);
    const int count = table.getItemCount();
    for (int i = 1; i <= count; ++i) {
        const QVJson row = table.getSubDictionary(i);
        if (!row) continue;
        const int threshold = row.getItemIntValue("credit", -1);
        // A level ends below its threshold, and the last row takes all that is left. With
        // thresholds 100, 300 and 600, a credit of 99 gives row 1, 100 gives row 2 and 900 gives
        // row 3. The thresholds must rise from row to row, as the first fit is returned.
        if (credit < threshold || i == count) return {row.getItemIntValue("level", -1), threshold};
    }
    return {};
}

RelationshipInfo CPlayer::getRelationship(const CNpc& npc) const {
    // Fetches the table on each call, which is why lists use the other overload.
    return getRelationship(npc, ConfigManager::getInstance().getConfig(Res::DATA_SOCIAL_LEVEL_JSON));
}

RelationshipInfo CPlayer::getRelationship(const CNpc& npc, const QVJson& levels) const {
    const auto own = std::ranges::find(npc.friendHeats, id, &FriendHeat::playerId);
    // An inhabitant without an entry for this player gives level 0 and heat 0.
    if (own == npc.friendHeats.end()) return {};
    for (int i = 1; i <= RelationshipLevels; ++i) {
        const QVJson row = levels.getSubDictionary(i);
        if (!row) continue;
        const int socialMax = row.getItemIntValue("social_max");
        // Here the upper bound belongs to the level, unlike with credit: with maxima of 50 and
        // 100, a heat of 50 gives row 1 and 51 gives row 2. Row 10 takes any heat above its
        // maximum.
        if (socialMax >= own->value || i == RelationshipLevels)
            return {row.getItemIntValue("id", -1), row.getItemStringValue("type"), own->value, socialMax};
    }
    // Reached when no row fitted, for instance with an empty table; the heat is still reported.
    return {0, {}, own->value, 0};
}

QVJson CPlayer::getSKillConfig(const QVJson& table, int type) const {
    return findSkillRow(skillRows(table), type, getSkillValue(type));
}

std::vector<QVJson> CPlayer::skillRows(const QVJson& table) {
    std::vector<std::string> keys = table.getAllMemberNames();
    // The order set here decides which row findSkillRow meets first, so its callers should pass
    // the rows as they come from here.
    std::ranges::stable_sort(keys, StringUtil::less_string);
    std::vector<QVJson> rows;
    for (const std::string& key : keys) rows.push_back(table.getSubDictionary(key));
    return rows;
}

QVJson CPlayer::findSkillRow(const std::vector<QVJson>& rows, int type, int value) {
    for (const QVJson& row : rows) {
        const int scoreMax = row.getItemIntValue("score_max");  // 0: open-ended
        // The maximum itself belongs to the next row. If a type's rows have the maxima 100, 200
        // and 0, a value of 99 gives the first, 100 the second and 500 the third. An open-ended
        // row must come last among its type, or it would hide those after it.
        if (row.getItemIntValue("type") == type && (scoreMax == 0 || scoreMax > value)) return row;
    }
    return {};
}

CRewardInfo& CPlayer::addRewardInfo(const proto::RewardInfoSMData& message) {
    // No check for an existing record is made: after a second one with the same type and id,
    // getRewardInfo still finds the older.
    return rewardInfos.emplace_back(
        CRewardInfo{message.type(), message.id(), message.ok(), message.condition()});
}

CRewardInfo* CPlayer::getRewardInfo(const proto::RewardInfoSMData& message) {
    // An id is unique only within its type, so both must match.
    const auto found = std::ranges::find_if(rewardInfos, [&](const CRewardInfo& info) {
        return info.type == message.type() && info.id == message.id();
    });
    return found == rewardInfos.end() ? nullptr : &*found;
}

void CPlayer::deleteRewardInfo(int type, int id) {
    const auto found = std::ranges::find_if(
        rewardInfos, [&](const CRewardInfo& info) { return info.type == type && info.id == id; });
    if (found != rewardInfos.end()) rewardInfos.erase(found);
}

void CPlayer::addMsgInfo(const ChatLine& line) {
    // The ids are copied because line may itself be an element of messages, and push_back can move
    // the elements and leave the reference dangling.
    const auto sameWay = [from = line.from, to = line.to](const ChatLine& other) {
        return other.from == from && other.to == to;
    };
    messages.push_back(line);
    // Each direction is counted apart: the 21st line from A to B removes the oldest from A to B
    // and leaves those from B to A alone. One removal is enough, since each call adds one line.
    if (std::ranges::count_if(messages, sameWay) > MostChatLines)
        messages.erase(std::ranges::find_if(messages, sameWay));
}
