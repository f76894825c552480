#pragma once

#include <string>

enum ExploreArea { Desert = 0, LostAge = 1 };

// What the server lets the player meet, as the table of events describes it.
struct ExploreEvent {
    int area = Desert;
    std::string id;
    std::string title, text, background;  // of a piece of news
    int figure = 0;                       // the card that announces the event; 0: none
    std::string figureTip;
};

// An event that the table doesn't know has no texts.
ExploreEvent findEvent(int area, const std::string& id);

enum class Encounter { None, Storyteller, News, Craftsman, BlackDragon, DwarfNinja, TreasureBox };
Encounter encounterOf(const ExploreEvent& event);

// Asks for what an event brings.
struct EventClaim {
    std::string eventId;
    int area = Desert;
};
