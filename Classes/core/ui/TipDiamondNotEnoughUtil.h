#pragma once

#include "engine/scene/Node.h"

// What costs diamonds; the numbers are those of the rows in tip_msg_noenough_diamond.json.
enum class DiamondNotEnoughFeatures {
    RoutineEscorts = 1,
    RevengeEscorts = 2,
    ArenaChallenges = 3,
    CoinPackage1 = 4,
    CoinPackage2 = 5,
    CoinPackage3 = 6,
    SocialActions = 7,
    NormalSynthesis = 8,
    QuantumSynthesis = 9,
    IdiomRounds = 10,
    IdiomHint = 11,
    ProductionPlan1 = 13,
    ProductionPlan2 = 14,
    ProductionPlan3 = 15,
    ProductionPlan4 = 16,
    ConsignmentMarket = 17,
    StrengthenWeapon = 18,
    UpgradeRobot = 19,
};

struct TipDiamondNotEnoughUtil {
    static constexpr int TablePrice = -1;

    static int priceOf(DiamondNotEnoughFeatures feature);
    // Whether the player can pay the price; what has no price can't be bought. Some features have none in the
    // table: the caller then gives it.
    static bool hasEnoughDiamonds(DiamondNotEnoughFeatures feature, int price = TablePrice);
    // Adds a dialog to the screen that tells what the player lacks diamonds for.
    static void showNotEnoughDiamondTip(engine::Node& screen, DiamondNotEnoughFeatures feature);
};
