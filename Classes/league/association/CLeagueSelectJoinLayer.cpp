#include "league/association/CLeagueSelectJoinLayer.h"

#include "core/modules/ModuleId.h"
#include "engine/services/SpriteFrames.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Lists.h"
#include "league/CLeagueModuleFacade.h"

using feature::fillText;

bool CLeagueSelectJoinLayer::init() {
    if (!Screen::init() || !load("LeagueSelectLayer.json")) return false;
    pages_ = find<engine::PageView>("page");
    if (!pages_) return false;
    leagues_ = allAssociations();
    if (mode_ == Mode::Change)
        std::erase_if(leagues_, [own = ownAssociationId()](const auto& league) { return league.id == own; });
    for (const Association& league : leagues_) addPage(league);
    pages_->onPageTurned([this](engine::PageView&) { showPageNumber(); });
    showPageNumber();
    return true;
}

void CLeagueSelectJoinLayer::addPage(const Association& league) {
    const auto item = engine::loadLayout("leagueSelectItem.json");
    const auto page = item ? item->find<engine::Widget>("panel") : nullptr;
    if (!page) return;
    const auto members = info_.members.find(league.id);
    feature::setText(page.get(), "leagueName", league.name);
    fillText(page.get(), "narmallStatus", league.normal);
    fillText(page.get(), "velmorStatus", league.cool);
    fillText(page.get(), "leaguePeople", members == info_.members.end() ? "" : members->second);
    const auto picture = page->find<engine::ImageView>("leagueImg");
    if (picture && engine::SpriteFrames::instance().has(league.icon)) picture->loadFrame(league.icon);

    const auto bind = [&](const char* button, std::function<void()> action) {
        feature::onTap(page->find<engine::Button>(button), [action](engine::Widget&) { action(); });
    };
    bind("confirmSelectBtn", [this] { confirm(); });
    bind("backLeagueBtn", [this] { notify(LeagueNote::GetLeagues); });
    bind("return_home_btn", [] { feature::goHome(ModuleId::League); });
    bind("league_selected_left_btn", [this] { turnPage(-1); });
    bind("league_selected_right_btn", [this] { turnPage(1); });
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

const Association* CLeagueSelectJoinLayer::shownLeague() const {
    const auto page = static_cast<std::size_t>(pages_->currentPage());
    return page < leagues_.size() ? &leagues_[page] : nullptr;
}

void CLeagueSelectJoinLayer::confirm() {
    if (const Association* league = shownLeague())
        notify(mode_ == Mode::Join ? LeagueNote::Join : LeagueNote::Change, &league->id);
}

void CLeagueSelectJoinLayer::joinLeagueSuccessDialog() {
    const Association* league = shownLeague();
    const auto dialog = league ? openPopup("LeaguePromptUI6.json") : feature::Dialog();
    if (!dialog) return;
    fillText(dialog.get(), "content", league->name);
    onTap("enterButton", [this] { notify(LeagueNote::ShowOwnLeague); });
}
