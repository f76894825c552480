#include <climits>

#include "Common.pb.h"
#include "core/model/CNpc.h"
#include "core/model/DataSource.h"
#include "core/ui/LevelOpenUtil.h"
#include "core/ui/ResourceUtil.h"
#include "core/ui/TipDiamondNotEnoughUtil.h"
#include "engine/scene/Director.h"
#include "tests/support/GameTest.h"

namespace {

// What the shared checks decide from the player's record and the data tables.
class RulesTest : public GameTest {};

TEST_F(RulesTest, AFeatureOpensAtItsLevel) {
    const auto button = std::make_shared<engine::Button>();
    const auto mark = std::make_shared<engine::ImageView>();
    const auto label = std::make_shared<engine::Label>();
    mark->name = "iv_levelOpenbg";
    mark->addChild(label);
    button->addChild(mark);

    signIn("level: 9");
    LevelOpenUtil::setLevelTipVisible(button, ELevelOpen::FoundCompany);
    EXPECT_TRUE(mark->visible);
    EXPECT_EQ(label->text(), "L10");
    EXPECT_TRUE(LevelOpenUtil::isShowLevelTip(ELevelOpen::FoundCompany));
    EXPECT_EQ(text("description"), "Reach level 10 to open: Company founding");

    player().level = 10;
    LevelOpenUtil::setLevelTipVisible(button, ELevelOpen::FoundCompany);
    EXPECT_FALSE(mark->visible);
    EXPECT_FALSE(LevelOpenUtil::isShowLevelTip(ELevelOpen::FoundCompany));

    LevelOpenUtil::setLevelTipVisible(nullptr, ELevelOpen::FoundCompany);
    DataSource::getInstance().reset();
    EXPECT_FALSE(LevelOpenUtil::checkCurrentPlayerOpenModel(ELevelOpen::FoundCompany));
}

TEST_F(RulesTest, OnlyWhatHasAPriceCanBePaid) {
    signIn("diamond: 20");
    using Feature = DiamondNotEnoughFeatures;
    const struct {
        Feature feature;
        int price;
        bool enough;
    } cases[] = {
        {Feature::QuantumSynthesis, -1, true},  // 20 in the table
        {Feature::ProductionPlan3, -1, false},  // 1000
        {Feature::ProductionPlan3, 20, true},   // the given price counts
        {Feature::QuantumSynthesis, 21, false},  {Feature::QuantumSynthesis, 0, false},
        {Feature::ConsignmentMarket, -1, false},  // has no fixed price
    };
    for (const auto& [feature, price, enough] : cases)
        EXPECT_EQ(TipDiamondNotEnoughUtil::hasEnoughDiamonds(feature, price), enough)
            << static_cast<int>(feature) << " for " << price;

    TipDiamondNotEnoughUtil::showNotEnoughDiamondTip(*engine::Director::instance().scene(),
                                                     Feature::IdiomHint);
    EXPECT_NE(text("label_body").find("for a hint"), std::string::npos);
}

TEST_F(RulesTest, ARelationshipThatReachesANewLevelIsCelebrated) {
    signIn();
    CNpc npc{proto::Npc()};
    const struct {
        int heat, change;
        bool celebrated, marriage;
    } cases[] = {
        {60, 5, false, false}, {55, 10, true, false}, {2010, 20, true, true}, {40, -20, false, false}};
    for (const auto& [heat, change, celebrated, marriage] : cases) {
        npc.friendHeats = {{"p1", heat}};
        LevelOpenUtil::isSocialUpgrade(change, npc, *engine::Director::instance().scene());
        EXPECT_EQ(exists("social_level_up"), celebrated) << heat;
        if (!celebrated) continue;
        EXPECT_EQ(shown("marry_icon"), marriage);
        tap("social_level_up");
        EXPECT_FALSE(exists("social_level_up"));
    }
    EXPECT_EQ(npc.friendHeats[0].value, 40);
    LevelOpenUtil::isSocialUpgrade(INT_MIN, npc, *engine::Director::instance().scene());  // must not overflow
}

TEST_F(RulesTest, ACrystalIsDescribedByItsBonuses) {
    signIn();
    ResourceUtil::ItemRow item{{"type", "3"}, {"sub_type", "0"}};
    for (const char* bonus :
         {"tolerantAddition", "expAddition", "wealthAddition", "repairAddition", "moraleAddition",
          "defendAddition", "fightSkillRate", "attackIntensify", "useAttack"})
        item[bonus] = "0";
    EXPECT_EQ(ResourceUtil::geItemDescription(item, "A stone"), "");
    EXPECT_EQ(ResourceUtil::geItemInfluenceProperty(item), "wealthAddition");

    item["useAttack"] = "7";
    item["expAddition"] = "5";
    EXPECT_EQ(ResourceUtil::geItemDescription(item, "A stone"), "Experience +5%\nEnergy +7%\n");
    EXPECT_EQ(ResourceUtil::geItemInfluenceProperty(item), "expAddition");
    item["type"] = "2";
    EXPECT_EQ(ResourceUtil::geItemDescription(item, "A stone"), "A stone");
}

TEST_F(RulesTest, AnItemWithoutAPictureShowsTheDefaultOne) {
    EXPECT_EQ(ResourceUtil::getItemIcon("nothing"), "item/default_item.png");
    EXPECT_EQ(ResourceUtil::getItemBigIcon("nothing"), "item/default_item1.png");
}

}  // namespace
