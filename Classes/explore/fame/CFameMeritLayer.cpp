#include "explore/fame/CFameMeritLayer.h"

#include "core/feature/TipPromoptUI.h"
#include "core/modules/ModuleId.h"
#include "engine/services/SpriteFrames.h"
#include "explore/fame/CFameModuleFacade.h"

bool CFameMeritLayer::init() {
    if (!Screen::init() || !load("FameeHallMainLayer.json")) return false;
    onQuietTap("backButton", [this] { notify(FameNote::ShowDoor); });
    bindHome(ModuleId::Fame);
    onTap(
        "heroImg1",
        [this] {
            if (heroes_.players_size() > 0) notify(FameNote::ShowHero, &heroes_.players(0).id());
        },
        feature::Sound::Prompt);
    showHeroes();
    return true;
}

void CFameMeritLayer::showHeroes() {
    constexpr int Places = 5;
    if (heroes_.players_size() < Places) {
        TipPromoptUI::showTipWithInfoAndParent("get hero error");
        return;
    }
    for (int place = 1; place <= Places; ++place) {
        const auto& hero = heroes_.players(place - 1);
        const std::string number = std::to_string(place);
        showPortrait(*this, "heroImg" + number, hero.avatar(), "mrt_yx_1.png.png");
        feature::setText(this, "heroNameLable" + number, hero.name());
    }
}

void showPortrait(const engine::Node& screen, std::string_view image, const std::string& frame,
                  const char* otherwise) {
    if (const auto portrait = screen.find<engine::ImageView>(image))
        portrait->loadFrame(engine::SpriteFrames::instance().has(frame) ? frame : otherwise);
}
