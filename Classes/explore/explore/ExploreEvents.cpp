#include "explore/explore/ExploreEvents.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/data/StringUtil.h"

ExploreEvent findEvent(int area, const std::string& id) {
    const QVJson row = ConfigManager::getInstance()
                           .getConfig(Res::DATA_EXPLORE_EVENT_JSON)
                           .getSubDictionary(area)
                           .getSubDictionary(id);
    return {.area = area,
            .id = id,
            .title = row.getItemStringValue("titleImg"),
            .text = row.getItemStringValue("text"),
            .background = row.getItemStringValue("bgImg"),
            .figure = row.getItemIntValue("iconId"),
            .figureTip = row.getItemStringValue("doc3")};
}

Encounter encounterOf(const ExploreEvent& event) {
    const int number = StringUtil::getIntValue(event.id);
    if (event.area == Desert) {
        if (number == 1) return Encounter::Storyteller;
        return number == 2 ? Encounter::None : Encounter::News;
    }
    switch (number) {
        case 1:
            return Encounter::Craftsman;
        case 2:
            return Encounter::BlackDragon;
        case 3:
            return Encounter::DwarfNinja;
        case 5:
            return Encounter::TreasureBox;
        default:
            return Encounter::None;
    }
}
