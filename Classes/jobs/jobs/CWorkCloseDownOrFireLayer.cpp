#include "jobs/jobs/CWorkCloseDownOrFireLayer.h"

#include <algorithm>

#include "core/constants/Constants.h"
#include "core/feature/Handover.h"
#include "core/feature/Texts.h"
#include "core/modules/ModuleId.h"
#include "core/platform/ResolutionAdapter.h"
#include "core/ui/UiCreateFunction.h"

namespace {

struct Looks {
    const char* title;
    const char* picture;
    const char* text;
};
constexpr Looks Dismissed{"WORK_FIRE_TITLE", "work_fire_bg.png", "you were fire................"};
constexpr Looks ClosedDown{"WORK_CLOSE_DOWN_TITLE", "work_close_down_bg.png",
                           "this company is close down............"};

// How far up a place is that lies so far below the top. On a low screen it keeps its distance to the bottom
// of a full one instead.
float below(float distance) {
    constexpr float Lowest = 800;
    return std::max(ResolutionAdapter::getInstance().topY, Lowest) - distance;
}

}  // namespace

bool CWorkCloseDownOrFireLayer::init() {
    if (!Screen::init()) return false;
    const Looks& looks = dismissed_ ? Dismissed : ClosedDown;
    const float left = ResolutionAdapter::getInstance().leftX;
    const float top = ResolutionAdapter::getInstance().topY;

    const auto picture = std::make_shared<engine::ImageView>(looks.picture);
    picture->name = "picture";
    picture->setAnchor({0, 0});
    picture->setPosition({0, below(600)});
    addChild(picture);

    addText("title", feature::languageText(looks.title, enterprise_), Constants::TitleFontSize,
            {left + 20, top - 100});
    addText("text", looks.text, 30, {20, below(700)});
    addText("advice", feature::languageText("WORK_JOB_BOTTOM_INFO"), 30, {left + 20, below(800)},
            {0, 255, 0});

    const auto agency = UiCreateFunction::createUIMenuItem("work_jobs_up_btn.png", "work_jobs_down_btn.png",
                                                           [this] { goToAgency(); }, {200, 60}, {});
    agency->name = "btn_agency";
    agency->setAnchor({0, 0});
    agency->setPosition({left + 400, below(800)});
    addChild(agency);
    return true;
}

void CWorkCloseDownOrFireLayer::goToAgency() {
    feature::leaveFor(shared_from_this(), ModuleId::Jobs, ModuleId::Work);
}

void CWorkCloseDownOrFireLayer::addText(const std::string& name, const std::string& text, float fontSize,
                                        engine::Point position, engine::Color color) {
    const auto label = std::make_shared<engine::Label>(text, fontSize);
    label->name = name;
    label->fontName = Constants::FontType;
    label->color = color;
    label->setAnchor({0, 0});
    label->setPosition(position);
    addChild(label);
}
