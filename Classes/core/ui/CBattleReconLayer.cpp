#include "core/ui/CBattleReconLayer.h"

#include <cstdlib>
#include <ctime>
#include <utility>

#include "core/constants/NetCode.h"
#include "core/data/StringUtil.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/PipeCode.h"
#include "core/modules/PipeManager.h"
#include "engine/sdk/AnalyticsSdk.h"
#include "engine/ui/Layout.h"

namespace {

constexpr int Price = 10000;  // gold

int gold() {
    const auto player = DataSource::getInstance().getPlayer();
    return player ? player->gold : 0;
}

// Two different numbers from 1 to 3.
std::pair<int, int> drawTwo() {
    const int first = static_cast<int>(lrand48() % 3);
    const int second = (first + 1 + static_cast<int>(lrand48() % 2)) % 3;
    return {first + 1, second + 1};
}

}  // namespace

bool CBattleReconLayer::init() {
    constexpr const char* Layout = "ReconUI.json";
    if (!Screen::init() || !load(Layout)) return false;
    srand48(std::time(nullptr));
    onTap("btn_confrim_recon", [this] { onCickReconButton(); });
    onTap("btn_battle_set", [] {
        PipeManager::getInstance().sendMessage(PipeCode::P_SHOW_SET_BATTLE, -1);
        feature::continueGuide();
    });
    for (const char* animation : {"ReconAnimation1", "ReconAnimationCricle", "ReconUnKonwAnimation1",
                                  "ReconUnKonwAnimation2", "ReconUnKonwAnimation3"})
        engine::playLayoutAnimation(Layout, animation);
    followPlayer([this] { reloadMyDiaomd(); });
    return true;
}

void CBattleReconLayer::reloadMyDiaomd() {
    const auto format = find<engine::Label>("my_diamond_strinfo");
    if (format)
        feature::setText(this, "my_diamond",
                         engine::formatText(format->format(), StringUtil::convertToStringW(gold())));
}

void CBattleReconLayer::onCickReconButton() {
    if (gold() < Price) {
        feature::showPrompt("RECON_NO_MONEY_INFO_DESCRIPTION");
        return;
    }
    PipeManager::getInstance().sendMessage(PipeCode::P_CONSUME_MONEY, &Price);
    feature::takeAnswer(weak_from_this(), NetCode::G_CONSUMEMONEY_SUCCESS,
                        [this](engine::AnyRef) { reconReqBack(); });
}

// Where a value shows does not tell which weapon it belongs to.
void CBattleReconLayer::reconReqBack() {
    AnalyticsSdk::buy("BattleRecon", 1, 10);

    const int attacks[] = {enemy_.attack_1, enemy_.attack_2, enemy_.attack_3};
    const auto places = drawTwo(), weapons = drawTwo();
    reveal(places.first, attacks[weapons.first - 1]);
    reveal(places.second, attacks[weapons.second - 1]);
    reloadMyDiaomd();
    feature::setUsable(find<engine::Widget>("btn_confrim_recon"), false);
}

void CBattleReconLayer::reveal(int place, int attack) {
    if (const auto label = find<engine::Label>(engine::formatText("power_%d", place))) {
        label->setText(std::to_string(attack));
        label->visible = true;
    }
    if (const auto mark = find(engine::formatText("unkonw_%d", place))) {
        mark->stopActions();
        mark->visible = false;
    }
}
