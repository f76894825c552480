#pragma once

#include "core/feature/ResponseProxy.h"

// How the robot is to rise.
enum UpgradeType { NormalUpgrade = 0, QuantumUpgrade = 1 };

// A weapon from the bag that is to take the place of a module's present one.
struct WeaponChange {
    int module = 0;  // its type
    std::string weapon;
};

// Which weapon each module is to carry.
struct WeaponOrder {
    std::string magnetic, strength, electric;
};

// A crystal, and the weapon that it is or will be set in.
struct CrystalPlace {
    std::string weapon, crystal;
};

// Weapons and crystals are named by their ids as the player's items.
class CPersonalRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CPersonalRequestProxy";
    CPersonalRequestProxy() : Proxy(NAME) {}

    void doArmorUpGradeReq(const int& type);
    void doEquipChangeReq(const WeaponChange& change);
    void doEquipIntensifyReq(const std::string& weapon);
    void doMiracleStoneReq(const std::string& weapon);
    void doCrystalSetReq(const CrystalPlace& place);
    void doCrystalMoveReq(const CrystalPlace& place);
    void doEquipMoveReq(const WeaponOrder& order);
};

class CPersonalResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CPersonalResponseProxy";
    CPersonalResponseProxy();
};
