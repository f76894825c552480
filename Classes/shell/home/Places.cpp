#include "shell/home/Places.h"

#include <algorithm>
#include <iterator>

#include "core/feature/Views.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeManager.h"
#include "core/modules/StartTypes.h"

namespace {

struct Place {
    int tag;
    int module;
    int page = 0;
};

enum { CompanyOrAgency = 9, Unopened1 = 25, Unopened2 = 26 };

constexpr Place Places[] = {
    {1, ModuleId::Domicile, 1},
    {2, ModuleId::House},
    {3, ModuleId::League},
    {4, ModuleId::Guildhall},
    {5, ModuleId::Fame},
    {6, ModuleId::Skill},
    {7, ModuleId::Work},
    {8, ModuleId::Manage},
    {10, ModuleId::Company},
    {11, ModuleId::CBD},
    {12, ModuleId::Mall},
    {13, ModuleId::Financial},
    {14, ModuleId::Stock},
    {15, ModuleId::Club},
    {16, ModuleId::Arena},
    {17, ModuleId::Duplicate},
    {18, ModuleId::TVStation},
    {19, ModuleId::EscapeGame},
    {20, ModuleId::Provocative},
    {21, ModuleId::Task},
    {22, ModuleId::Community},
    {23, ModuleId::Social},
    {24, ModuleId::Explore, ExploreStart::Entrance},
    {27, ModuleId::Mall, MallStart::Weapons},
};

}  // namespace

void openPlace(int tag) {
    PipeManager& pipe = PipeManager::getInstance();
    if (tag == CompanyOrAgency) {
        const auto player = DataSource::getInstance().getPlayer();
        pipe.startUpModule(player && player->hasEnterprise() ? ModuleId::Manage : ModuleId::Jobs);
        return;
    }
    if (tag == Unopened1 || tag == Unopened2) {
        feature::showPrompt("MAIN_TOP_NO_OPEN_DESCRIPTION");
        return;
    }
    const auto place = std::ranges::find(Places, tag, &Place::tag);
    if (place != std::end(Places)) pipe.startUpModule(place->module, place->page);
}
