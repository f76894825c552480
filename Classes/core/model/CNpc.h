#pragma once

#include "core/model/CCharacter.h"

namespace proto {
class Npc;
}

// How close one player is to an inhabitant of the city.
struct FriendHeat {
    std::string playerId;
    int value = 0;
};

class CNpc : public CCharacter {
  public:
    explicit CNpc(const proto::Npc& message);

    void updateAttr(const std::string& name, const std::string& value) override;
    // Players without an entry stay without one.
    void updataHeatValue(const std::string& playerId, int value);

    std::vector<FriendHeat> friendHeats;
    std::string id;
    std::string icon;
    std::string name;
    int card1 = 0;
    int card2 = 0;
    int level = 0;
    int reality = 0;
    int trend = 0;
    int taste = 0;
    int outdoor = 0;
    int ambition = 0;
    int study = 0;
    int yearn = 0;
    std::string info;
};
