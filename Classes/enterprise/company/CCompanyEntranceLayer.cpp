#include "enterprise/company/CCompanyEntranceLayer.h"

#include "core/feature/ScreenMediator.h"
#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/platform/MusicManager.h"
#include "core/ui/LevelOpenUtil.h"
#include "core/ui/MoveUFOAction.h"
#include "core/ui/TipUI.h"
#include "enterprise/company/CCompanyModuleFacade.h"

namespace {

constexpr int FoundingCapital = 2000000;

bool ownsCompany() {
    const auto player = DataSource::getInstance().getPlayer();
    return player && player->hasEnterprise();
}

std::shared_ptr<TipUI> capitalNeeded() {
    const auto dialog = TipUI::createWithJson("Tip5UI.json");
    if (!dialog) return nullptr;
    dialog->setTitle(feature::languageText("IC_COMPANY_ENTRANCE_PROMOPT_TITLE_1"));
    dialog->setBody(feature::languageText("IC_COMPANY_ENTRANCE_PROMOPT_BODY_3"));
    dialog->setMainTitle(feature::languageText("IC_COMPANY_ENTRANCE_PROMOPT_TITLE_3"));
    return dialog;
}

// Lies above the top menu, too.
class CloseCompanyLayer : public feature::Screen {
  public:
    using Screen::Screen;
    bool init() override {
        if (!Screen::init()) return false;
        const auto close = [this] {
            MusicManager::getInstance().playPromoptMusic(0);
            removeFromParent();
        };
        openPopup("CloseCompanyTipUI.json", close).onTap("btn_close", [this] { notify(CompanyNote::Close); });
        return true;
    }
};

}  // namespace

bool CCompanyEntranceLayer::init() {
    if (!DoorLayer::init(ModuleId::Company, "ICUI.json")) return false;
    const auto create = find<engine::Widget>("btn_create"), close = find<engine::Widget>("btn_del");
    feature::setShown(create, !ownsCompany());
    feature::setShown(close, ownsCompany());
    feature::onTap(create, [this] { onClickCreateButton(); });
    feature::onTap(close, [this] { onClickDelButton(); });
    LevelOpenUtil::setLevelTipVisible(create, ELevelOpen::FoundCompany);
    addShips(*this, Ships::Both, "tree_3");
    return true;
}

void CCompanyEntranceLayer::onClickCreateButton() {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player || LevelOpenUtil::isShowLevelTip(ELevelOpen::FoundCompany)) return;
    if (player->gold < FoundingCapital) {
        if (const auto dialog = capitalNeeded()) addChild(dialog);
    } else if (player->hasEnterprise()) {
        feature::showPrompt("IC_COMPANY_ENTRANCE_PROMOPT_BODY_4");
    } else if (player->enterprise == "-1") {  // closed today
        feature::showPrompt("IC_COMPANY_ENTRANCE_PROMOPT_BODY_7");
    } else if (player->hasWork()) {
        feature::showPrompt("IC_COMPANY_ENTRANCE_PROMOPT_BODY_8");
    } else {
        notify(CompanyNote::ShowFounding);
    }
}

void CCompanyEntranceLayer::onClickDelButton() {
    if (!ownsCompany()) {
        feature::showPrompt("IC_CLOSE_COMPANY_DESCRIPTION");
        return;
    }
    const auto question = engine::create<CloseCompanyLayer>(mediator());
    question_ = question;
    feature::showTip(question);
}

void CCompanyEntranceLayer::showCloseResult() {
    if (const auto question = question_.lock()) question->removeFromParent();
    feature::showPrompt("IC_CLOSE_COMPANY_SUCCED_TIP_INFO");
}
