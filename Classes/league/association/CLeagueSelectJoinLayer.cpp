#include "league/association/CLeagueSelectJoinLayer.h"

#include "core/modules/ModuleId.h"
#include "engine/services/SpriteFrames.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Lists.h"
#include "league/CLeagueModuleFacade.h"

bool CLeagueSelectJoinLayer::init() {
    if (!Screen::init() || !load("LeagueSelectLayer.json")) return false;
    pages_ = find<engine::PageView>("page");
    if (!pages_) return false;
    for (const Association& league : allAssociations())
        if (mode_ == Mode::Join || league.id != ownAssociationId()) addPage(league);
    pages_->onPageTurned([this](engine::PageView&) { showPageNumber(); });
    showPageNumber();
    return true;
}

void CLeagueSelectJoinLayer::addPage(const Association& league) {
    const auto item = engine::loadLayout("leagueSelectItem.json");
    const feature::Dialog page = item ? item->find<engine::Widget>("panel") : nullptr;
    if (!page) return;
    const auto members = info_.members.find(league.id);
    page.text("leagueName", league.name)
        .fill("narmallStatus", league.normal)
        .fill("velmorStatus", league.cool)
        .fill("leaguePeople", members == info_.members.end() ? "" : members->second)
        .onTap("confirmSelectBtn", [this, league] { join(league); })
        .onTap("backLeagueBtn", [this] { notify(LeagueNote::GetLeagues); })
        .onTap("return_home_btn", [] { feature::goHome(ModuleId::League); })
        .onTap("league_selected_left_btn", [this] { turnPage(-1); })
        .onTap("league_selected_right_btn", [this] { turnPage(1); });
    const auto picture = page->find<engine::ImageView>("leagueImg");
    if (picture && engine::SpriteFrames::instance().has(league.icon)) picture->loadFrame(league.icon);
    pages_->addPage(page);
}

void CLeagueSelectJoinLayer::showPageNumber() {
    for (int page = 0; page < pages_->pageCount(); ++page)
        if (const auto dot = findOptional<engine::Widget>("pageStatus" + std::to_string(page + 1))) {
            dot->visible = true;
            dot->bright = page != pages_->currentPage();
        }
}

void CLeagueSelectJoinLayer::turnPage(int by) {
    pages_->scrollToPage(pages_->currentPage() + by);
}

void CLeagueSelectJoinLayer::join(const Association& league) {
    chosen_ = league;
    notify(mode_ == Mode::Join ? LeagueNote::Join : LeagueNote::Change, &league.id);
}

void CLeagueSelectJoinLayer::joinLeagueSuccessDialog() {
    openPopup("LeaguePromptUI6.json").fill("content", chosen_.name).onTap("enterButton", [this] {
        notify(LeagueNote::ShowOwnLeague);
    });
}
