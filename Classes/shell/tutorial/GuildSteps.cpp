#include "shell/tutorial/GuildSteps.h"

#include "core/constants/NetCode.h"
#include "core/feature/Texts.h"
#include "core/feature/Views.h"
#include "core/model/CPlayer.h"
#include "core/ui/LevelUpCommonLayer.h"
#include "engine/services/NotificationCenter.h"
#include "shell/tutorial/DialogGuid.h"
#include "shell/tutorial/FightGuild.h"

namespace {

template <class Step>
std::shared_ptr<BaseGuild> make(int index) {
    return engine::create<Step>(index);
}

bool hasNoHouse(const CPlayer& player) {
    return player.houses == 0;
}
bool hasNoTask(const CPlayer& player) {
    return player.taskId < 1;
}
bool hasTask(const CPlayer& player) {
    return player.taskId != 0;
}

void placeFrame(BaseGuild& step, engine::AnyRef object) {
    if (const auto* packed = object.as<const int>()) step.setTempPoint(*packed);
}
// The board's tasks have gone round: the player stops them, which the tutorial does for the first time.
void stopTasks(BaseGuild& step, engine::AnyRef object) {
    step.guildContinue();
    engine::NotificationCenter::instance().post(NetCode::G_STOPRUNTASK, object);
}
void placePanel(BaseGuild& step, engine::AnyRef object) {
    const auto panel = step.findOptional("Panel_position");
    const auto* y = object.as<const int>();
    if (panel && y) panel->setPosition({panel->position().x, static_cast<float>(*y)});
}

void congratulate() {
    constexpr int TipKey = 3007;
    const auto tip = LevelUpCommonLayer::createAndClear(true);
    if (!tip) return;
    tip->setBody(feature::languageText("ACHIEVMENT_DREAM"));
    feature::showTip(tip, TipKey);
}

constexpr const char* SignPlace = "TEMPPOINT";

}  // namespace

const std::array<GuildStep, 16> GuildTable{{
    {"Guild_Dialog_0_UI.json", make<DialogGuid>},
    {"Guild_0_0_UI.json", make<BaseGuild>},
    {"Guild_0_1_UI.json", make<BaseGuild>},
    {"Guild_1_UI.json", make<BaseGuild>},
    {"Guild_2_UI.json", make<BaseGuild>},
    {"Guild_3_UI.json", make<BaseGuild>, hasNoHouse, SignPlace, placeFrame},
    {"Guild_Dialog_4_UI.json", make<DialogGuid>},
    {"Guild_4_UI.json", make<BaseGuild>, hasNoTask, NetCode::G_TASKAROUND, stopTasks},
    {"Guild_5_UI.json", make<BaseGuild>, nullptr, SignPlace, placeFrame},
    {"Guild_5_1_UI.json", make<FightGuild2>},
    {"Guild_5_2_UI.json", make<FightGuild3>, nullptr, SignPlace, placePanel},
    {"Guild_Dialog_1_UI.json", make<DialogGuid>},
    {"Guild_6_UI.json", make<BaseGuild>},
    {"Guild_7_UI.json", make<BaseGuild>, hasTask},
    {"Guild_8_UI.json", make<BaseGuild>, nullptr, nullptr, nullptr, congratulate},
    {"Guild_9_UI.json", make<BaseGuild>},
}};
