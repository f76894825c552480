#include "shell/tutorial/CIntroduceLayer.h"

#include <set>

#include "core/constants/Res.h"
#include "core/data/ConfigData.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Widgets.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "engine/scene/Director.h"
#include "engine/services/Settings.h"
#include "engine/ui/Layout.h"
#include "shell/tutorial/TutorialProgress.h"

namespace {

constexpr int AboveAllScreens = -10000;

// The introductions given since the game started, which is as long as its scene lives.
std::set<std::string>& givenInThisRun() {
    static std::weak_ptr<engine::Node> run;
    static std::set<std::string> given;
    const auto scene = engine::Director::instance().scene();
    if (run.lock() != scene) given.clear();
    run = scene;
    return given;
}

}  // namespace

CIntroduceLayer::CIntroduceLayer(std::string promptKey, int introductionId)
    : promptKey_(std::move(promptKey)), introductionId_(introductionId) {
    touchPriority = AboveAllScreens;
}

bool CIntroduceLayer::init() {
    if (!UILayer::init() || !isWanted()) return false;
    const QVJson waiter =
        ConfigManager::getInstance().getConfig(Res::DATA_WAITER_JSON).getSubDictionary(introductionId_);
    const auto root = waiter ? engine::loadLayout("PromptWaterUI.json") : nullptr;
    if (!root) return false;
    addChild(root);
    using feature::onQuietTap;
    onQuietTap(root, [this] { removeFromParent(); });
    onQuietTap(root->find<engine::Widget>("noPromptButtonButton"), [this] { onClickCloseButton(); });
    onQuietTap(root->find<engine::Widget>("continueButton"), [this] { onClickContinueButton(); });
    showWaiter(waiter);
    return showNextPage();
}

void CIntroduceLayer::onEnter() {
    UILayer::onEnter();
    givenInThisRun().insert(promptKey_);
}

bool CIntroduceLayer::isWanted() const {
    const auto player = DataSource::getInstance().getPlayer();
    return !givenInThisRun().contains(promptKey_) && !engine::Settings::instance().getBool("dec") &&
           ConfigData::getInstance().getPromptStatus(promptKey_) == 1 && player &&
           player->guideId > LastTutorialGuide;
}

void CIntroduceLayer::showWaiter(const QVJson& waiter) {
    feature::setText(this, "titleLable", waiter.getItemStringValue("scene"));
    feature::setText(this, "waterLable", waiter.getItemStringValue("role"));
    if (const auto background = find<engine::ImageView>("bg"))
        background->loadFile(waiter.getItemStringValue("bgIco"));
    if (const auto picture = find<engine::ImageView>("waiterImage"))
        picture->loadFile(waiter.getItemStringValue("ico"));
}

bool CIntroduceLayer::showNextPage() {
    const QVJson page = ConfigManager::getInstance()
                            .getConfig(Res::DATA_WAITERDESC_JSON)
                            .getSubDictionary(introductionId_)
                            .getSubArrayItem(page_++);
    if (page) feature::setText(this, "promptLable", page.getItemStringValue("desc"));
    return static_cast<bool>(page);
}

// Whoever has read all pages needn't hear them again.
void CIntroduceLayer::onClickContinueButton() {
    if (!showNextPage()) onClickCloseButton();
}

void CIntroduceLayer::onClickCloseButton() {
    ConfigData::getInstance().savePromptStatus(promptKey_);
    removeFromParent();
}
