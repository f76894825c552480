#include "explore/fame/CFameMediator.h"

#include "explore/fame/CFameDoorLayer.h"
#include "explore/fame/CFameMeritInfoLayer.h"
#include "explore/fame/CFameMeritLayer.h"
#include "explore/fame/CFameModuleFacade.h"

CFameMediator::CFameMediator() : ScreenMediator(NAME) {
    opens<CFameDoorLayer>(FameNote::ShowDoor, feature::ViewSlot::Main);
    opens<CFameMeritInfoLayer, std::string>(FameNote::ShowHero);
    opens<CFameMeritLayer, proto::GetHeroResponseData>(FameNote::ShowHall);
    tells(FameNote::Refused, &CFameMeritInfoLayer::awardRefused);
}
