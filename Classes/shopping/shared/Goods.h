#pragma once

#include <functional>
#include <string>
#include <vector>

#include "core/data/QVJson.h"

enum class Currency { Gold, Diamonds };

// Something that a shop sells: a row of the item table.
struct Goods {
    int id = 0;
    std::string name, description, icon;
    int price = 0;
    int level = 0;
};

// What the player has of it.
int fundsIn(Currency currency);
// "500 gold"
std::string amountText(int amount, Currency currency);

Goods readGoods(const QVJson& row, Currency currency);
// The rows of a table that a shop sells, in the order of the table.
std::vector<Goods> loadGoods(const char* table, Currency currency,
                             const std::function<bool(const QVJson& row)>& isSold);
std::vector<Goods> loadGoods(const char* table, Currency currency, int type, int subType);
