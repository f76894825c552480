#include "social/social/CLoveValleyLayer.h"

#include <optional>

#include "core/feature/ScreenMediator.h"
#include "core/model/CNpc.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/ui/LevelOpenUtil.h"
#include "social/social/CSocialModuleFacade.h"
#include "social/social/RefusedDatePanel.h"
#include "social/social/SocialRules.h"
#include "social/social/SocialWidgets.h"

namespace {

struct Place {
    const char* button;
    int firstEvent;
    std::optional<ELevelOpen> level;
};
constexpr Place Places[] = {
    {"btn_shoping", 5, {}},
    {"btn_movie", 1, ELevelOpen::LoveCinema},
    {"btn_restaurant", 3, ELevelOpen::LoveRestaurant},
    {"btn_net", 9, ELevelOpen::LoveInternetCafe},
    {"btn_through", 11, ELevelOpen::LoveAdventurePark},
    {"btn_travel", 7, ELevelOpen::LoveTravel},
};

}  // namespace

CLoveValleyLayer::CLoveValleyLayer(std::weak_ptr<feature::ScreenMediator> mediator, const std::string& npcId)
    : DoorLayer(std::move(mediator)), npc_(DataSource::getInstance().getNpc(npcId)) {}

bool CLoveValleyLayer::init() {
    if (!npc_ || !DoorLayer::init(ModuleId::Social, "SocialLoveValleyUI.json")) return false;
    for (const Place& place : Places) {
        const auto button = find<engine::Button>(place.button);
        if (!button) continue;
        button->tag = place.firstEvent;
        if (place.level) LevelOpenUtil::setLevelTipVisible(button, *place.level);
        onTap(place.button, [this, &place] {
            if (!place.level || !LevelOpenUtil::isShowLevelTip(*place.level)) openPlace(place.firstEvent);
        });
    }
    if (const auto icon = find<engine::ImageView>("npc_icon")) icon->loadFrame(npc_->icon);
    feature::setText(this, "npc_name_label", npc_->name + ":");
    feature::setText(this, "leavelname_label", npc_->name + ":");
    onTap("btn_backvalley", [this] { onClickLeftButton(); });
    onTap("return_home_btn", [] { social::leave(); });
    return true;
}

void CLoveValleyLayer::showRefuseSocialView(const proto::NoSocialIntercourseResponseData& reply) {
    addChild(engine::create<RefusedDatePanel>(mediator(), npc_, reply));
}

void CLoveValleyLayer::openPlace(int place) {
    const ValleyChoice choice{npc_->id, place};
    notify(SocialNote::OpenPlace, &choice);
}

// Who came here on the NPC's invitation and leaves without a date has turned it down.
void CLoveValleyLayer::onClickLeftButton() {
    if (social::invitingNpc() == npc_->id)
        notify(SocialNote::RefuseDate, &npc_->id);
    else
        notify(SocialNote::OpenNpc, &npc_->id, static_cast<int>(NpcView::Activities));
}
