#pragma once

// What the player has done, as the daily tasks number it ("r_type" in task.json).
enum class TaskEvent {
    WentOut = 1,
    VisitedTheHeroes = 2,
    FoughtInTheArena = 4,
    BoughtFurniture = 5,
    Synthesised = 7,
    StrengthenedAWeapon = 8,
    TookALesson = 9,
    WorkedInTheCity = 10,
    UsedAnItem = 12,
    BoughtOnSale = 14,
    Donated = 16,
    WentFishing = 17,
    PlayedTheIdiomQuiz = 18,
    WentOnPatrol = 19,
    ExploredTheDesert = 20,
    PlayedTheEscapeGame = 21,
    WentToARescue = 22,
    WroteToTheCity = 23,
    PlayedSpotTheDifference = 25,
    FoughtForTheLeague = 26,
    ExploredTheLostAge = 28,
    RaidedACompany = 33,
};
