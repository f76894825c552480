/*
 * Tests the shared DataSource: who is logged in, which player is selected, and which characters
 * and trends it holds. ModelTest empties the store around each test, so every one starts without a
 * user or player and builds what it needs.
 */
#include "core/model/CNpc.h"
#include "tests/core/model/ModelTest.h"

namespace {

class DataSourceTest : public ModelTest {
  protected:
    static std::shared_ptr<CNpc> npc(const std::string& id) {
        proto::Npc message;
        message.set_id(id);
        return std::make_shared<CNpc>(message);
    }
    DataSource& store = DataSource::getInstance();
};

TEST_F(DataSourceTest, TokenLivesOnTheAccount) {
    // With no user logged in there is nothing to hold the token, so it is dropped.
    store.setToken("early");
    EXPECT_EQ(store.token(), "");
    login("T0");
    EXPECT_EQ(store.token(), "T0");
    store.setToken("T1");  // before a player is selected
    const auto player = selectPlayer("p1");
    EXPECT_EQ(player->getToken(), "T1");
    player->setToken("T2");
    // An empty token is ignored and does not wipe the valid one.
    player->setToken("");
    EXPECT_EQ(store.token(), "T2");
}

TEST_F(DataSourceTest, SecondLoginLeavesNothingOfTheFirst) {
    login("T0");
    const auto first = selectPlayer("p1");
    // A weak pointer, since a shared one would itself keep the old account alive and hide a leak.
    const std::weak_ptr<CUser> account = store.getUser();
    login("T1");
    EXPECT_TRUE(account.expired());
    EXPECT_EQ(store.getPlayer(), nullptr);
    EXPECT_EQ(store.getCharacter("p1"), nullptr);
    first->setToken("T2");  // a screen that still holds the old player
    EXPECT_EQ(store.token(), "T2");
}

TEST_F(DataSourceTest, FindsCharactersByTheirKindOfId) {
    EXPECT_EQ(store.getPlayer(), nullptr);
    const auto player = selectPlayer("p1");
    const auto baker = npc("Npc:1");
    store.addNpc(baker);
    store.addNpc(nullptr);
    // The form of the id decides where getCharacter looks. A player stored as a plain object under
    // an "Npc:" id is therefore not found.
    store.addObject("Npc:2", player);
    EXPECT_EQ(store.getCharacter("p1"), player);
    EXPECT_EQ(store.getCharacter("Npc:1"), baker);
    EXPECT_EQ(store.getCharacter("Npc:2"), nullptr);
    EXPECT_EQ(store.getCharacter("p2"), nullptr);
}

TEST_F(DataSourceTest, LaterNpcReplacesTheOneOfItsId) {
    const auto first = npc("Npc:1"), second = npc("Npc:1");
    store.addNpc(first);
    store.addNpc(second);
    EXPECT_EQ(store.getNpc("Npc:1"), second);
    store.removeAllNpc();
    EXPECT_EQ(store.getNpc("Npc:1"), nullptr);
    EXPECT_TRUE(store.npcKeys().empty());
}

TEST_F(DataSourceTest, KeepsTheLatestTrends) {
    for (int i = 0; i < 22; ++i) store.addTodayTrend({std::to_string(i), {}});
    // The list holds 21 entries, so the 22nd pushes out the oldest, "0".
    ASSERT_EQ(store.todayTrends().size(), 21u);
    EXPECT_EQ(store.todayTrends().front().playerName, "1");
    EXPECT_EQ(store.todayTrends().back().playerName, "21");
}

}  // namespace
