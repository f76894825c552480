/*
 * Opens the community map as a signed-in player and drives it by touch. Cells are found by node
 * path and sorted into houses and scenery by the start of their picture's name. The tests tap
 * houses, the player's own cell and the buttons, let the scene settle where a result needs time,
 * then check which module runs and whether the community view has gone.
 */
#include "core/modules/ModuleId.h"
#include "engine/services/Settings.h"
#include "engine/ui/Lists.h"
#include "tests/support/GameTest.h"

namespace {

using Modules = std::vector<int>;
// Cells are numbered from 1, so the middle one is 35 / 2 + 1 = 18 by integer division.
constexpr int Cells = 35;

class CommunityTest : public GameTest {
  protected:
    void SetUp() override {
        GameTest::SetUp();
        signIn();
        // The seed is set before the module starts, so whatever it draws from this generator on
        // opening is the same on every run.
        srand48(1);
        start(ModuleId::Community);
        settle();
    }
    static std::string cell(int index) { return "m_scrollView/building_cell:" + std::to_string(index); }
    // The cells of buildings with a picture of this kind, without the player's own.
    std::vector<std::string> buildings(const std::string& kind) {
        std::vector<std::string> found;
        for (int i = 1; i <= Cells; ++i) {
            if (i == Cells / 2 + 1 || !exists(cell(i) + "/building")) continue;
            if (picture(cell(i) + "/building").starts_with(kind)) found.push_back(cell(i));
        }
        return found;
    }
    std::vector<std::string> openInfos() {
        std::vector<std::string> open;
        for (int i = 1; i <= Cells; ++i)
            if (shown(cell(i) + "/player_info")) open.push_back(cell(i));
        return open;
    }
};

TEST_F(CommunityTest, HousesTellAboutTheirPeopleOneAtATime) {
    const auto houses = buildings("community_buliding_0_");
    const auto scenery = buildings("community_buliding_1_");
    // 35 - 1 = 34 buildings: a cell without a building, or with a picture of a third kind, would
    // make the sum too small.
    ASSERT_EQ(houses.size() + scenery.size(), Cells - 1u);
    // Stops here if there are fewer than two houses, because houses[0] and houses[1] are read
    // below.
    ASSERT_GE(houses.size(), 2u);
    for (const auto& path : scenery) EXPECT_FALSE(canTouch(path + "/building"));

    tap(houses[0] + "/building");
    EXPECT_EQ(openInfos(), std::vector{houses[0]});
    tap(houses[1] + "/building");
    EXPECT_EQ(openInfos(), std::vector{houses[1]});
    drag("m_scrollView", "320,20");
    EXPECT_TRUE(openInfos().empty());
}

TEST_F(CommunityTest, TheHouseInTheMiddleIsThePlayers) {
    const auto map = find<engine::ScrollView>("m_scrollView");
    EXPECT_EQ(map->scrolled(), (engine::Point{50, 50}));
    tap(cell(Cells / 2 + 1) + "/building");
    settle();
    EXPECT_EQ(modules(), Modules{ModuleId::Domicile});
    EXPECT_FALSE(exists("community"));
}

TEST_F(CommunityTest, TheButtonsLeadToTheResidenceAndHome) {
    tap("btn_gohome");
    settle();
    EXPECT_EQ(modules(), Modules{ModuleId::Domicile});
    start(ModuleId::Community);
    tap("home_btn");
    EXPECT_EQ(modules(), Modules{ModuleId::Domicile});
    EXPECT_FALSE(exists("community"));
}

TEST_F(CommunityTest, WhoIsRefusedTheirHomeIsInTheCity) {
    refuse("GetFurnitureAndBagInfoRequest", 1043, "ErrorResponse");
    arriveHome("area: 1");
    // The first name is a std::string on purpose: the braced list needs one common type, and
    // cell() + "/building" is a std::string too.
    for (const std::string& way : {std::string("btn_gohome"), cell(Cells / 2 + 1) + "/building"}) {
        start(ModuleId::Community);
        tap(way);
        settle();
        EXPECT_FALSE(exists("community"));
        tap("btn_career");
        settle();
    }
    // One request for each of the two ways, so the second is refused like the first and not
    // answered from memory.
    EXPECT_EQ(asked("GetFurnitureAndBagInfoRequest"), 2u);
}

}  // namespace
