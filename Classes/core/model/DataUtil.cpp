/*
 * Turns the server's fight message into the record that the replay shows, with the current player
 * on our side. parseFightResultData() decides once whether the sides have to be exchanged, and
 * copySides() and makeBout() both follow that decision. Winner, status and spells are taken over
 * as sent, since they name no side.
 */
#include "core/model/DataUtil.h"

#include "Common.pb.h"
#include "core/data/StringUtil.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/model/FightResultData.h"
#include "engine/base/Log.h"

namespace {

// Adds to the list without clearing it, as appendProperties() does, so filling the same record
// twice would double its entries.
void appendSpells(std::vector<CastSpell>& to, const auto& messages) {
    for (const auto& message : messages)
        to.push_back({message.name(), {message.spellid().begin(), message.spellid().end()}});
}

void appendProperties(std::vector<Property>& to, const auto& messages) {
    for (const auto& message : messages) to.push_back({message.name(), message.value()});
}

void copyReward(const proto::Reward& reward, FightResultData& result) {
    result.gold = reward.gold();
    result.diamond = reward.diamond();
    result.exp = reward.exp();
    result.credit = reward.credit();
    result.attack = reward.attack();
    result.defend = reward.defend();
    result.defendValue = reward.defendvalue();
    appendProperties(result.items, reward.items());
}

void copySides(const proto::FightInfo& our, const proto::FightInfo& enemy, FightResultData& result) {
    result.enemyName = enemy.name();
    result.enemyAttackPower = enemy.attackpower();
    result.enemyDefendPower = enemy.defendpower();
    result.enemyMoralePower = enemy.moralepower();
    result.ourName = our.name();
    result.ourAttackPower = our.attackpower();
    result.ourDefendPower = our.defendpower();
    result.ourMoralePower = our.moralepower();
}

// In these properties the name carries the attack and the value the defence, both as text. With
// "12" and "5" in ourattack, ourAttack becomes 12 and ourDefense 5; when swapped, the same pair
// ends up in enemyAttack and enemyDefense. The log line shows the pair as the server sent it,
// before any exchange.
BoutProcess makeBout(const proto::BoutProcess& message, bool swapped) {
    engine::log("the name(%s), value(%s)", message.ourattack().name().c_str(),
                message.ourattack().value().c_str());
    const proto::Property& our = swapped ? message.enemyattack() : message.ourattack();
    const proto::Property& enemy = swapped ? message.ourattack() : message.enemyattack();
    BoutProcess bout;
    bout.type = message.type();
    bout.status = message.status();
    bout.winner = message.winner();
    appendSpells(bout.spells, message.spells());
    bout.ourAttack = StringUtil::getIntValue(our.name());
    bout.ourDefense = StringUtil::getIntValue(our.value());
    bout.enemyAttack = StringUtil::getIntValue(enemy.name());
    bout.enemyDefense = StringUtil::getIntValue(enemy.value());
    return bout;
}

}  // namespace

// Neither pointer may be null.
void DataUtil::parseFightResultData(FightResultData* result, const proto::FightResultSMData* message) {
    result->fightDocKey = 1;
    result->enemyRankedBelow = 0;
    result->status = message->status();
    result->winner = message->winner();
    copyReward(message->reward(), *result);
    result->abrasion = message->wastage().abrasion();
    result->robGold = message->wastage().robgold();
    appendProperties(result->attr, message->wastage().attr());

    // Both players get the same message, so the sides may be the other way round.
    const auto player = DataSource::getInstance().getPlayer();
    // The player is recognised by name: if the message's enemy bears it, the sides are exchanged.
    // Without a selected player they stay as sent.
    const bool swapped = player && message->enemyinfo().name() == player->name;
    if (swapped) {
        copySides(message->enemyinfo(), message->ourinfo(), *result);
    } else {
        copySides(message->ourinfo(), message->enemyinfo(), *result);
    }
    for (const auto& stage : message->process()) {
        // The reference holds only until the next emplace_back(), so it must not be kept beyond
        // this round of the loop.
        FightProcess& process = result->processes.emplace_back();
        appendSpells(process.spells, stage.spells());
        for (const auto& bout : stage.bout()) process.bouts.push_back(makeBout(bout, swapped));
    }
}
