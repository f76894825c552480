#include "residence/domicile/HomeScreen.h"

#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/mvc/Facade.h"
#include "residence/domicile/DomicileMediators.h"

bool HomeScreen::init(const std::string& layout) {
    const auto linked = mediator();
    const auto room = linked ? linked->getFacade().mediator<CDomicileRoomMediator>() : nullptr;
    const auto player = DataSource::getInstance().getPlayer();
    if (!room || !player || !Screen::init() || !load(layout)) return false;
    home_ = room->home;
    showHousePicture(find<engine::ImageView>("backGround"), player->houses);
    if (findOptional("return_home_btn")) bindHome(ModuleId::Domicile);
    return true;
}
