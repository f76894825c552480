#include "jobs/jobs/CWorkCloseDownOrFireLayer.h"

#include "core/constants/Constants.h"
#include "core/data/LanguageManager.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeManager.h"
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

void goToAgency() {
    PipeManager::getInstance().removeModule(ModuleId::Jobs);
    PipeManager::getInstance().startUpModule(ModuleId::Work);
}

}  // namespace

bool CWorkCloseDownOrFireLayer::init() {
    if (!Screen::init()) return false;
    const Looks& looks = dismissed_ ? Dismissed : ClosedDown;
    const LanguageManager& language = LanguageManager::getInstance();
    const float left = ResolutionAdapter::getInstance().leftX;
    const float top = ResolutionAdapter::getInstance().topY;

    const auto picture = std::make_shared<engine::ImageView>(looks.picture);
    picture->name = "picture";
    picture->setAnchor({0, 0});
    picture->setPosition({0, top - 600});
    addChild(picture);

    addText("title", engine::formatText(language.getValue(looks.title), enterprise_),
            Constants::TitleFontSize, {left + 20, top - 100});
    addText("text", looks.text, 30, {20, top - 700});
    addText("advice", language.getValue("WORK_JOB_BOTTOM_INFO"), 30, {left + 20, top - 800}, {0, 255, 0});

    const auto agency = UiCreateFunction::createUIMenuItem("work_jobs_up_btn.png", "work_jobs_down_btn.png",
                                                           goToAgency, {200, 60}, {});
    agency->name = "btn_agency";
    agency->setAnchor({0, 0});
    agency->setPosition({left + 400, top - 800});
    addChild(agency);
    return true;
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
