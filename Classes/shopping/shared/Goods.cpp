#include "shopping/shared/Goods.h"

#include "core/data/ConfigManager.h"
#include "core/data/LanguageManager.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "engine/base/Format.h"

int fundsIn(Currency currency) {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return 0;
    return currency == Currency::Gold ? player->gold : player->diamond;
}

std::string amountText(int amount, Currency currency) {
    const LanguageManager& language = LanguageManager::getInstance();
    if (currency == Currency::Gold) return engine::formatText(language.getValue("COMMON_GOLD"), amount);
    return std::to_string(amount) + language.getValue("DIAMOND_TITLE");
}

Goods readGoods(const QVJson& row, Currency currency) {
    return {.id = row.getItemIntValue("id"),
            .name = row.getItemStringValue("name"),
            .description = row.getItemStringValue("description"),
            .icon = row.getItemStringValue("ico"),
            .price = row.getItemIntValue(currency == Currency::Gold ? "buy_gold" : "buy_diamond"),
            .level = row.getItemIntValue("level")};
}

std::vector<Goods> loadGoods(const char* table, Currency currency,
                             const std::function<bool(const QVJson& row)>& isSold) {
    const QVJson rows = ConfigManager::getInstance().getConfig(table);
    std::vector<Goods> goods;
    for (const std::string& id : rows.getAllMemberNames()) {
        const QVJson row = rows.getSubDictionary(id);
        if (row && isSold(row)) goods.push_back(readGoods(row, currency));
    }
    return goods;
}

std::vector<Goods> loadGoods(const char* table, Currency currency, int type, int subType) {
    return loadGoods(table, currency, [=](const QVJson& row) {
        return row.getItemIntValue("type", -1) == type && row.getItemIntValue("sub_type", -1) == subType;
    });
}
