#include "residence/domicile/HomeScreen.h"

#include "core/constants/NetCode.h"
#include "core/feature/Questions.h"
#include "core/model/CItem.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeManager.h"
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

void HomeScreen::onExit() {
    engine::NotificationCenter::instance().removeAll(this);
    Screen::onExit();
}

void HomeScreen::askForItems(const ItemListQuery& query,
                             std::function<void(const std::vector<CItem>&)> take) {
    takeNext(NetCode::G_ITEM_LIST, std::move(take));
    PipeManager::getInstance().sendMessage(PipeCode::P_GET_ITEM_LIST, &query);
}
