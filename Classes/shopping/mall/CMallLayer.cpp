#include "shopping/mall/CMallLayer.h"

#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/ui/MoveUFOAction.h"
#include "engine/ui/Layout.h"
#include "shopping/mall/CMallModuleFacade.h"

bool CMallLayer::init() {
    constexpr const char* Layout = "MallUI.json";
    if (!DoorLayer::init(ModuleId::Mall, Layout)) return false;
    constexpr std::pair<const char*, int> Shops[] = {
        {"btn_high_commercial", MallNote::OpenBusinesses}, {"btn_business_experience", MallNote::GetStores},
        {"btn_home_hba", MallNote::OpenFurniture},         {"btn_communication_gift", MallNote::OpenGifts},
        {"btn_armor_weapons", MallNote::OpenWeapons},
    };
    for (const auto& [button, note] : Shops) onQuietTap(button, [this, note = note] { notify(note); });
    onQuietTap("btn_business_equipment", [this] { enterEquipmentShop(); });
    engine::playLayoutAnimation(Layout, "Animation0");
    addShips(*this, Ships::Passing, "tree_1");
    return true;
}

void CMallLayer::enterEquipmentShop() {
    const auto player = DataSource::getInstance().getPlayer();
    if (player && player->hasEnterprise())
        notify(MallNote::GetCompany);
    else
        feature::showPrompt("CMALL_DONT_HAVE_COMPANY_PROMTP");
}
