/*
 * Fills an inhabitant from the server's message and applies later changes to single attributes.
 * Closeness to players is kept as a list of player ids with values, which updateAttr reaches
 * through names that carry an id.
 */
#include "core/model/CNpc.h"

#include <algorithm>
#include <string_view>

#include "Common.pb.h"
#include "core/data/StringUtil.h"

namespace {

// An attribute of this name is the closeness to the player whose id follows.
constexpr std::string_view HeatPrefix = ":Player:";

}  // namespace

CNpc::CNpc(const proto::Npc& message)
    : id(message.id()),
      icon(message.icon()),
      name(message.name()),
      card1(message.card1()),
      card2(message.card2()),
      level(message.level()),
      reality(message.reality()),
      trend(message.trend()),
      taste(message.taste()),
      outdoor(message.outdoor()),
      ambition(message.ambition()),
      study(message.study()),
      yearn(message.yearn()),
      info(message.info()) {
    for (const auto& buff : message.buff()) addBuff(CBuff(buff));
    for (const auto& player : message.friends())
        friendHeats.push_back({player.name(), StringUtil::getIntValue(player.value())});
}

void CNpc::updateAttr(const std::string& name, const std::string& value) {
    // Each attribute handled here is a number, so the text is converted once for all branches.
    const int number = StringUtil::getIntValue(value);
    if (name == "card1") {
        card1 = number;
    } else if (name == "card2") {
        card2 = number;
    } else if (name.find(HeatPrefix) != std::string::npos) {
        // The name ":Player:42" with the value "15" loses its first 8 characters, and the entry of
        // player 42 gets the heat 15.
        updataHeatValue(name.substr(HeatPrefix.size()), number);
    }
}

void CNpc::updataHeatValue(const std::string& playerId, int value) {
    const auto heat = std::ranges::find(friendHeats, playerId, &FriendHeat::playerId);
    if (heat != friendHeats.end()) heat->value = value;
}
