#include "shell/login/CMainStartActionLayer.h"

#include "engine/ui/Layout.h"
#include "engine/ui/Lists.h"
#include "shell/login/CLoginModuleFacade.h"

namespace {

constexpr int PageCount = 6;
constexpr int SecondsForPage = 8;

}  // namespace

bool CMainStartActionLayer::init() {
    if (!Screen::init() || !load("GuidePageUI.json")) return false;
    pages_ = find<engine::PageView>("guide_pageview");
    if (!pages_) return false;
    for (int i = 1; i <= PageCount; i++)
        if (auto page = engine::loadLayout("GuideUI_" + std::to_string(i) + ".json")) pages_->addPage(page);
    every("updatePageView", 1, [this] { updatePageView(); });
    return true;
}

void CMainStartActionLayer::updatePageView() {
    if (++seconds_ == SecondsForPage) jumpToMainPage();
}

void CMainStartActionLayer::jumpToMainPage() {
    turnedFrom_ = pages_->currentPage();
    if (turnedFrom_ == pages_->pageCount() - 1) return notify(LoginNote::Finished);
    pages_->scrollToPage(turnedFrom_ + 1);
    seconds_ = 0;
}

// The last page stays for a moment, so that a player who touches through the pages sees it.
bool CMainStartActionLayer::onTouchBegan(const engine::Touch& touch) {
    if (turnedFrom_ == PageCount - 2)
        once("last page", 1, [this] { jumpToMainPage(); });
    else
        jumpToMainPage();
    return Screen::onTouchBegan(touch);
}
