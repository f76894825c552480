#include "explore/fame/CFameMediator.h"

#include "explore/fame/CFameDoorLayer.h"
#include "explore/fame/CFameMeritInfoLayer.h"
#include "explore/fame/CFameMeritLayer.h"
#include "explore/fame/CFameModuleFacade.h"

using feature::ViewSlot;

std::vector<int> CFameMediator::listNotificationInterests() const {
    return {FameNote::ShowDoor, FameNote::ShowHero, FameNote::ShowHall};
}

void CFameMediator::handleNotification(const CoreMVC::Notification& notification) {
    switch (notification.getName()) {
        case FameNote::ShowDoor:
            show<CFameDoorLayer>(ViewSlot::Main);
            break;
        case FameNote::ShowHero:
            if (const auto* heroId = notification.body<const std::string>())
                show<CFameMeritInfoLayer>(ViewSlot::MainWithoutNavigator, *heroId);
            break;
        case FameNote::ShowHall:
            if (const auto* heroes = notification.body<const proto::GetHeroResponseData>())
                show<CFameMeritLayer>(ViewSlot::MainWithoutNavigator, *heroes);
            break;
    }
}
