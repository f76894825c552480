#include "league/association/Associations.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"

namespace {

Association read(const QVJson& row) {
    if (!row) return {};
    return {.id = std::to_string(row.getItemIntValue("id")),
            .name = row.getItemStringValue("name"),
            .description = row.getItemStringValue("description"),
            .icon = row.getItemStringValue("icon"),
            .normal = row.getItemStringValue("normal"),
            .cool = row.getItemStringValue("cool")};
}

}  // namespace

std::vector<Association> allAssociations() {
    const QVJson table = ConfigManager::getInstance().getConfig(Res::DATA_ASSN_JSON);
    std::vector<Association> all;
    for (const std::string& id : table.getAllMemberNames())
        if (const QVJson row = table.getSubDictionary(id)) all.push_back(read(row));
    return all;
}

Association readAssociation(const std::string& id) {
    return read(ConfigManager::getInstance().getConfig(Res::DATA_ASSN_JSON).getSubDictionary(id));
}

std::string ownAssociationId() {
    const auto player = DataSource::getInstance().getPlayer();
    return std::to_string(player ? player->assn : 0);
}
