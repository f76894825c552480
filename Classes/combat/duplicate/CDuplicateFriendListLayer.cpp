/*
 * Lists the friends who can be invited and sends back the chosen row. What is sent is a position
 * and not a friend, so friends_ must have the same order as the list the invitation looks it up
 * in. A touch on a picture asks for that player's data and shows the robot in a popup.
 */
#include "combat/duplicate/CDuplicateFriendListLayer.h"

#include "combat/duplicate/DuplicateModuleFacde.h"
#include "core/feature/Lists.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/ui/RobotCard.h"

using feature::setText;

bool CDuplicateFriendListLayer::init() {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player || !Screen::init() || !load("DuplicateFrendsListLayer.json")) return false;
    onTap("btn_back", [this] { removeFromParent(); });
    bindHome(ModuleId::Duplicate);
    int index = 0;
    feature::fillList(*this, "list", "DuplicateFrendsListItem.json", friends_,
                      [&](engine::Widget& row, const SquadMember& member) {
                          fillRow(row, member, index++, player->armorInfo.level);
                      });
    return true;
}

void CDuplicateFriendListLayer::fillRow(engine::Widget& row, const SquadMember& member, int index,
                                        int robotLevel) {
    // With a robot of level 20, a friend's robot of level 34 can be chosen and one of 35 cannot.
    // The difference is taken in 64 bits, so extreme levels cannot overflow.
    constexpr int MostLevelsAbove = 14;
    setText(&row, "playerNameLable", member.name);
    feature::fillText(&row, "playerLeavelLable", member.level);
    setText(&row, "playerBattleLeavel", member.armorLevel);
    showPicture(row, "userImg", member.avatar);
    // The name is copied, as the callback runs long after the row was filled.
    feature::onTap(row.find<engine::Widget>("userImg"), [this, name = member.name] { askForCard(name); });
    const auto button = row.find<engine::Button>("configmButton");
    feature::onTap(button, [this, index] { choose(index); });
    feature::setUsable(button, std::int64_t{member.armorLevel} - robotLevel <= MostLevelsAbove);
}

void CDuplicateFriendListLayer::choose(int index) {
    // The note carries the address of a local, so the index must be read before notify() returns.
    notify(DuplicateNote::InviteFriend, &index);
    removeFromParent();
}

void CDuplicateFriendListLayer::askForCard(const std::string& name) {
    ask(Question::Enemy, name, [this](const RankInfo& player) {
        if (const auto card = openPopup("CompanyStaffWeaponInfoUI.json")) fillRobotCard(*card, player);
    });
}
