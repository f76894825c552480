#pragma once

#include <string>
#include <vector>

// One page of the guild hall: what a number of medals is exchanged for.
struct ExchangePage {
    const char* layout;
    const char* successKey;
    int price;      // medals
    int type;       // how the server knows the exchange
    int house = 0;  // the home that it gives; who lives there can't get it again
};

struct Medal {
    int itemId;
    const char* tooFewKey;
    const char* helpLayout;  // tells where to get the medal
    std::vector<ExchangePage> pages;

    // The button that leads to a page, on each of the others.
    std::string tabTo(int page) const;
};

enum MedalKind { YouthMedal, StoneMedal, CultureMedal };

// Null for a kind that is none.
const Medal* findMedal(int kind);

// What the server is asked to exchange.
struct MedalExchange {
    int itemId = 0;
    int type = 0;
};
