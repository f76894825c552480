#include <set>

#include "combat/battle/ArmorView.h"
#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Views.h"
#include "tests/support/GameTest.h"

namespace {

class ArmorViewTest : public GameTest {
  protected:
    void SetUp() override {
        GameTest::SetUp();
        signIn();
        const auto stage = std::make_shared<engine::Node>();
        stage->addChild(ours_);
        stage->addChild(enemy_);
        feature::showView(stage, feature::ViewSlot::Tip);
        ours_->setFigurePosition({0, 50});
        enemy_->setFigurePosition({640, 50});
    }
    // Lets the robot finish, and notes each picture it shows with the place where it was last.
    std::map<std::string, engine::Point> watch(const ArmorView& robot) {
        std::map<std::string, engine::Point> shown;
        for (int i = 0; i < 600 && done_ == 0; ++i) {
            tick(1 / 60.0f);
            for (const auto& child : robot.children())
                if (const auto sprite = std::dynamic_pointer_cast<engine::Sprite>(child))
                    shown[sprite->frame()] = sprite->position();
        }
        tick(5);
        EXPECT_EQ(done_, 1);
        done_ = 0;
        return shown;
    }
    std::map<std::string, engine::Point> cast(ArmorView& robot, const ArmorView& other, int spell) {
        const QVJson table = ConfigManager::getInstance().getConfig(Res::DATA_FIGHT_SKILL_JSON);
        robot.playSpell(table.getSubDictionary(spell), other, [this] { ++done_; });
        return watch(robot);
    }

    std::shared_ptr<ArmorView> ours_ = engine::create<ArmorView>(ArmorView::Side::Ours);
    std::shared_ptr<ArmorView> enemy_ = engine::create<ArmorView>(ArmorView::Side::Enemy);
    int done_ = 0;
};

TEST_F(ArmorViewTest, ASpellMarksTheRobotThatItHits) {
    const auto attack = cast(*enemy_, *ours_, 1);
    EXPECT_TRUE(attack.contains("spell_1_hit_4.png"));
    EXPECT_TRUE(attack.contains("rage2.png"));
    EXPECT_EQ(attack.at("power_1.png"), ours_->getFigureTop());

    const auto help = cast(*enemy_, *ours_, 2);
    EXPECT_FALSE(help.contains("spell_2_hit_1.png"));
    EXPECT_TRUE(help.contains("rage_3.png"));
    EXPECT_EQ(help.at("power_2.png"), enemy_->getFigureTop());
    EXPECT_LT(enemy_->getFigureTop().x, 640);
}

TEST_F(ArmorViewTest, ADefenceHoldsOrBreaks) {
    for (const bool holds : {true, false}) {
        ours_->playDefense(holds, [this] { ++done_; });
        const auto shown = watch(*ours_);
        EXPECT_EQ(shown.contains("defense_win.png"), holds);
        EXPECT_EQ(shown.contains("dwin_3.png"), holds);
        EXPECT_EQ(shown.contains("dlose_3.png"), !holds);
    }
}

}  // namespace
