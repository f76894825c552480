#include "social/social/CLoveValleyActivitiesLayer.h"

#include "SocialIntercourse.pb.h"
#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Texts.h"
#include "core/model/CNpc.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "social/social/CSocialDeterminationService.h"
#include "social/social/CSocialResultPanel.h"
#include "social/social/SocialMediators.h"
#include "social/social/SocialRules.h"
#include "social/social/SocialWidgets.h"

using Rules = CSocialDeterminationService;

namespace {

const char* const Pause = "between two activities";

}  // namespace

CLoveValleyActivitiesLayer::CLoveValleyActivitiesLayer(std::weak_ptr<feature::ScreenMediator> mediator,
                                                       const ValleyChoice& choice)
    : DoorLayer(std::move(mediator)),
      npc_(DataSource::getInstance().getNpc(choice.npcId)),
      place_(choice.place) {}

bool CLoveValleyActivitiesLayer::init() {
    if (!npc_ || !DoorLayer::init(ModuleId::Social, "SocialValleyActiveUI.json")) return false;
    showPlace();
    followPlayer([this] { showNpc(); });
    onTap("btn_valleyback", [this] { onClickLeftButton(); });
    onTap("return_home_btn", [] { social::leave(); });
    onTap("btn_addcount", [this] { notify(SocialNote::GetSocialCountOffer); });
    return true;
}

void CLoveValleyActivitiesLayer::showPlace() {
    const std::string number = std::to_string(place_);
    feature::setText(this, "title_label", feature::languageText("LOVE_VALLEY_ACTIVITIES_TITLE" + number));
    feature::setText(this, "active_info_label",
                     feature::languageText("LOVE_VALLEY_ACTIVITIES_SUBTITLE" + number));

    const char* buttons[] = {"btn_first", "btn_second"};
    for (int i = 0; i < 2; ++i) {
        const std::string image = "button_love_valley_actities" + std::to_string(i + 1);
        if (const auto button = find<engine::Button>(buttons[i]))
            button->setImages(image + "_n" + number + ".png", image + "_s" + number + ".png");
        onTap(buttons[i], [this, event = place_ + i] { intercourseRequest(event); });
    }
    // The second activity tells the price of both.
    const QVJson event =
        ConfigManager::getInstance().getConfig(Res::DATA_SOCIAL_ACTIVITY_JSON).getSubDictionary(place_ + 1);
    if (event) feature::fillText(this, "consume_value_label", event.getItemIntValue("money"));
}

void CLoveValleyActivitiesLayer::showNpc() {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    social::showSocialCount(*this);
    feature::fillText(this, "surplus_value_label", player->communicate_attr);
    feature::fillText(this, "relation_title_label", npc_->name);
    social::showRelationship(*this, "relation_value_label", *npc_);
}

void CLoveValleyActivitiesLayer::onClickLeftButton() {
    notify(SocialNote::OpenValley, &npc_->id);
}

void CLoveValleyActivitiesLayer::intercourseRequest(int event) {
    constexpr float PauseSeconds = 2;
    if (hasTimer(Pause) || !selectActiveJudge(event)) return;
    once(Pause, PauseSeconds, [] {});
    const Outing outing{npc_->id, event};
    notify(SocialNote::GoOut, &outing);
}

bool CLoveValleyActivitiesLayer::selectActiveJudge(int event) {
    if (!Rules::socialCountJudge()) {
        notify(SocialNote::GetSocialCountOffer);
        return false;
    }
    if (!Rules::socialCommunicateEnoughJudge()) {
        social::showWay(*this, social::ToWords);
        return false;
    }
    if (!Rules::socialSameEventJudge(npc_->id, "1", std::to_string(event))) {
        feature::showPrompt("ERROR_1023");
        return false;
    }
    return true;
}

void CLoveValleyActivitiesLayer::displayProcessing(const proto::SocialIntercourseResponseData& result) {
    constexpr int AboveAll = 1000, ResultTag = 500;
    if (social::invitingNpc() == npc_->id) social::endInvitation();  // the date was kept
    if (const auto panel = engine::create<CSocialResultPanel>(mediator(), npc_, result))
        addChild(panel, AboveAll, ResultTag);
    feature::reportTask(TaskEvent::WentOut);
}
