/*
 * Checks the rules of social life directly, with little or no user interface. The fixture signs a
 * player in, and the tests change that player's fields or put an NPC into the shared DataSource,
 * where the rules look it up by id. Each limit is tried on both sides.
 */
#include "Common.pb.h"
#include "core/model/CNpc.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "social/social/CAddSocialCountPanel.h"
#include "social/social/CSocialDeterminationService.h"
#include "social/social/SocialRules.h"
#include "tests/support/GameTest.h"

namespace {

using Rules = CSocialDeterminationService;

class SocialRulesTest : public GameTest {
  protected:
    void SetUp() override {
        GameTest::SetUp();
        signIn();
    }
    // Removes all NPCs first, so a second call replaces "Npc:1" instead of adding a twin. The
    // DataSource shares the returned object, so buffs added to it later are seen by the rules.
    std::shared_ptr<CNpc> addNpc(int heat) {
        const auto npc = std::make_shared<CNpc>(proto::Npc());
        npc->id = "Npc:1";
        npc->friendHeats = {{"p1", heat}};
        DataSource::getInstance().removeAllNpc();
        DataSource::getInstance().addNpc(npc);
        return npc;
    }
};

TEST_F(SocialRulesTest, WhatThePlayerNeedsForSocialLife) {
    // Each row gives a field, its rule and the highest value that is still too little. For houses,
    // 5 fails and 6 passes; activity 1 needs 100 gold, so 99 fails.
    const struct {
        int CPlayer::*field;
        bool (*rule)();
        int tooLittle;
    } cases[] = {{&CPlayer::houses, &Rules::socialHouseJudge, 5},
                 {&CPlayer::communicate_attr, &Rules::socialCommunicateEnoughJudge, 24},
                 {&CPlayer::socialCount, &Rules::socialCountJudge, 0},
                 {&CPlayer::gold, [] { return Rules::socialMoneyEnoughJudge(1); }, 99}};
    for (const auto& [field, rule, tooLittle] : cases) {
        player().*field = tooLittle;
        EXPECT_FALSE(rule()) << tooLittle;
        player().*field = tooLittle + 1;
        EXPECT_TRUE(rule()) << tooLittle;
    }
    player().gold = 0;
    EXPECT_TRUE(Rules::socialMoneyEnoughJudge(99));  // no such activity
}

TEST_F(SocialRulesTest, WhatAnNpcAllows) {
    // An unknown NPC is refused for living together, but has no running event that could be in the
    // way.
    EXPECT_FALSE(Rules::socialCohabitationJudge("Npc:1"));  // not known
    EXPECT_TRUE(Rules::socialSameEventJudge("Npc:1", "1", "13"));

    addNpc(1450);  // the end of level 8
    EXPECT_FALSE(Rules::socialCohabitationJudge("Npc:1"));
    const auto npc = addNpc(1451);
    EXPECT_TRUE(Rules::socialCohabitationJudge("Npc:1"));

    npc->addBuff(effect("1", "13"));
    EXPECT_FALSE(Rules::socialSameEventJudge("Npc:1", "1", "13"));
    // The ids are compared whole: a running "13" does not block "3".
    EXPECT_TRUE(Rules::socialSameEventJudge("Npc:1", "1", "3"));
}

TEST_F(SocialRulesTest, TheFirstMarriageCounts) {
    const auto npc = addNpc(0);
    // The kind "20" alone does not make a marriage; the id must fit as well. This buff is at index
    // 0 and is passed over, so the first that counts is the one cast by p1.
    npc->addBuff(effect("20", "10151"));
    EXPECT_FALSE(social::marriageOf(*npc));
    npc->addBuff(effect("20", "10160", 2 * 86400, "p1"));
    npc->addBuff(effect("20", "10134", 86399, "p2"));
    ASSERT_TRUE(social::marriageOf(*npc));
    EXPECT_EQ(social::marriageOf(*npc)->castid, "p1");
    // Only full days count: 2 * 86400 seconds give 2, and 86399 give 0. The mailbox rounds up
    // instead.
    EXPECT_EQ(social::daysLeft(npc->buffs[1]), 2);
    EXPECT_EQ(social::daysLeft(npc->buffs[2]), 0);
}

TEST_F(SocialRulesTest, AnUnknownLineIsReplacedByAnyOfItsKind) {
    EXPECT_EQ(social::otherLine(social::Line::Refused, "21"), "I have had better days.");
    // Ids out of range, empty or not a number must all still give some invitation.
    for (const char* unknown : {"-1", "0", "999", "", "x"})
        EXPECT_FALSE(social::otherLine(social::Line::Invitation, unknown).empty()) << unknown;
    // An unknown kind has no lines to choose from, and pleasedLine offers no replacement, so both
    // give an empty text.
    EXPECT_EQ(social::otherLine(static_cast<social::Line>(7), "-1"), "");
    EXPECT_EQ(social::pleasedLine("999"), "");
}

TEST_F(SocialRulesTest, EachBoughtActionCostsMoreUntilTheDaysEnd) {
    EXPECT_EQ(CAddSocialCountPanel::nextOffer(0).price, 10);
    EXPECT_EQ(CAddSocialCountPanel::nextOffer(4).price, 50);
    EXPECT_TRUE(CAddSocialCountPanel::nextOffer(5).soldOut);
    // The largest int: a limit check that added 1 to the count first would overflow.
    EXPECT_TRUE(CAddSocialCountPanel::nextOffer(2147483647).soldOut);
}

}  // namespace
