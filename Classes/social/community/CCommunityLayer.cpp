/*
 * Shows a map of houses with the player's own in the middle and randomly chosen buildings around
 * it. init() loads the map, fills the grid by cloning one cell layout, then adds the home
 * controls. A tap on a neighbour's house opens its info panel, and scrolling closes it; showInfo()
 * is the one place that changes which panel is open. The ways home through the map end in
 * leaveForHome(), while "home_btn" uses goHome().
 */
#include "social/community/CCommunityLayer.h"

#include "core/data/RandomNumber.h"
#include "core/feature/Handover.h"
#include "core/feature/Views.h"
#include "core/modules/ModuleId.h"
#include "core/modules/StartTypes.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Lists.h"

namespace {

// Both numbers are odd, so that the grid has an exact centre for the player's house.
constexpr int Columns = 5, Rows = 7;

enum BuildingType { House = 0, Scenery = 1 };  // nobody lives in scenery

// The pictures are numbered from 1, hence the added 1. Scenery with a drawn 3 gives
// "community_buliding_1_4.png"; the spelling is part of the file name.
std::string randomPicture(BuildingType type) {
    const int pictures = type == House ? 9 : 6;
    return engine::formatText("community_buliding_%d_%d.png", static_cast<int>(type),
                              randomBelow(pictures) + 1);
}

}  // namespace

bool CCommunityLayer::init() {
    if (!Screen::init() || !load("Community.json")) return false;
    onQuietTap("btn_gohome", [this] { leaveForHome(); });
    addBuildings();
    // Comes before the next handler, whose button belongs to this second layout.
    load("HomeUI.json");
    onQuietTap("home_btn", [this] {
        removeFromParent();
        feature::goHome(ModuleId::Community);
    });
    return true;
}

// The cell's size sets that of the map: cells of 200 by 100 make it 1000 by 700. If the scroll
// view or the cell layout is missing, no buildings are added.
void CCommunityLayer::addBuildings() {
    const auto map = find<engine::ScrollView>("m_scrollView");
    const auto pattern = engine::loadLayout("SubCommunity.json");
    if (!map || !pattern) return;
    const auto [width, height] = pattern->size();
    map->setInnerSize({Columns * width, Rows * height});
    for (int column = 0; column < Columns; ++column) {
        for (int row = 0; row < Rows; ++row) {
            const auto cell = pattern->clone();
            cell->setPosition({column * width, row * height});
            map->addChild(cell);
            // Integer division gives column 2 and row 3, counted from 0.
            const bool isCentre = column == Columns / 2 && row == Rows / 2;
            isCentre ? addMyHouse(*cell) : addNeighbour(*cell);
        }
    }
    map->jumpTo(50, 50);
    // Set after the jump, so the handler is not yet there when the map takes its first position.
    map->onScroll([this](engine::ScrollView&) { showInfo(nullptr); });
}

// The building gets a random house picture like the others; the mark is what tells it apart.
void CCommunityLayer::addMyHouse(engine::Widget& cell) {
    const auto building = cell.find<engine::Button>("building");
    if (!building) return;
    building->normalImage = randomPicture(House);
    feature::onQuietTap(building, [this] { leaveForHome(DomicileStart::FromCommunity); });

    // Above all cells: it may reach into the next.
    const auto mark = std::make_shared<engine::ImageView>("community_my_house.png");
    mark->setAnchor({0, 0});
    // The mark is a child of the cell's parent, so its place is counted from there: a cell at
    // (400, 300) of 200 by 100 puts it at (500, 350). This needs the cell to be placed and added
    // first, as addBuildings() does.
    mark->setPosition(cell.position() + engine::Point{cell.size().width / 2, cell.size().height / 2});
    cell.parent()->addChild(mark, 10);
}

// About half of the neighbours are houses. Scenery gets the same handler but can't be touched, so
// its info panel stays closed.
void CCommunityLayer::addNeighbour(engine::Widget& cell) {
    const auto building = cell.find<engine::Button>("building");
    if (!building) return;
    const BuildingType type = randomBelow(2) == 0 ? House : Scenery;
    building->normalImage = randomPicture(type);
    building->setTouchable(type == House);
    // Finds the panel next to the touched building, in the same cell. The handler therefore needs
    // no pointer to the cell, which is gone from the loop by then.
    feature::onQuietTap(building, [this](engine::Widget& touched) {
        showInfo(touched.parent()->find<engine::Widget>("player_info"));
    });
}

// One is shown at a time.
void CCommunityLayer::showInfo(const std::shared_ptr<engine::Widget>& info) {
    // The reference is weak, so a panel that was removed with its cell is simply passed over. With
    // null as the new panel, the open one is closed and none follows.
    if (const auto open = openInfo_.lock()) open->visible = false;
    if (info) info->visible = true;
    openInfo_ = info;
}

// The home opens beneath this map. Until then, or when the server refuses it, the player is in the city.
void CCommunityLayer::leaveForHome(int startType) {
    // Keeps the layer alive: removal from the parent may drop the last other reference, and
    // leaveFor() still needs it.
    const auto self = shared_from_this();
    removeFromParent();
    feature::leaveFor(self, ModuleId::Community, ModuleId::Domicile, startType);
}
