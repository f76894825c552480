#include "residence/domicile/CDomicileRoomLayer.h"

#include "core/data/LanguageManager.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "residence/domicile/CDomicileModuleFacade.h"

bool CDomicileRoomLayer::init() {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player || !DoorLayer::init(ModuleId::Domicile, "DomicileDoor.json")) return false;
    const LanguageManager& language = LanguageManager::getInstance();
    const House& house = home_.house;
    showHousePicture(find<engine::ImageView>("backGround"), player->houses);
    feature::setText(this, "nameLabel", house.name);
    feature::setText(this, "textBoxLable1", house.rentText());
    feature::setText(this, "textBoxLable2",
                     engine::formatText(language.getValue("HOUSE_HOME_DECORATION_COUNT"), home_.furniture,
                                        house.furniturePlaces));
    feature::setText(
        this, "textBoxLable3",
        engine::formatText(language.getValue("HOUSE_DEPOSIT_PLAID_NUMBER"), home_.bag, house.bagPlaces));

    const auto bind = [this](const char* button, int note) {
        onQuietTap(button, [this, note] { notify(note); });
    };
    bind("moreHouseButton", DomicileNote::ShowAllHouses);
    bind("DecorationButton", DomicileNote::GetFurniture);
    bind("DepositButton", DomicileNote::ShowWarehouse);
    bind("EnhancedSynthesiButton", DomicileNote::ShowSynthesis);
    return true;
}
