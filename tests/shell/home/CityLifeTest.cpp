/*
 * Watches the life of the home screen: people who walk and talk, planes that cross and a saucer
 * over an open district. The city tests open the real home and sample it second by second, because
 * much of what they look for comes and goes. The walker tests put a single person into the scene
 * and act as its delegate, which hears of each arrival and may send it on. The last test checks
 * how a list of place names is split.
 */
#include <algorithm>
#include <set>

#include "core/modules/ModuleId.h"
#include "core/modules/PipeCode.h"
#include "engine/scene/Director.h"
#include "engine/ui/Widgets.h"
#include "shell/home/life/CityLife.h"
#include "tests/support/GameTest.h"

namespace {

class CityLifeTest : public GameTest {
  protected:
    void showHome() {
        signIn();
        start(ModuleId::Main);
        pipe(PipeCode::P_BACK_HOME);
        settle();
        // Seeded last, so the draws during a test start from the same state in each run, however
        // many were used to build the home.
        srand48(1);
    }
    std::vector<std::shared_ptr<SmallPeopleAnimation>> people() {
        std::vector<std::shared_ptr<SmallPeopleAnimation>> found;
        for (const auto& child : find("ivBg")->children())
            if (auto person = std::dynamic_pointer_cast<SmallPeopleAnimation>(child)) found.push_back(person);
        return found;
    }
    // Saucers aren't inside sv_land but two levels above it, so the search climbs there and tells
    // them from other children by their picture.
    int saucers() {
        const auto& children = find("sv_land")->parent()->parent()->children();
        return static_cast<int>(std::count_if(children.begin(), children.end(), [](const auto& child) {
            const auto image = std::dynamic_pointer_cast<engine::ImageView>(child);
            return image && image->image() == "landMarkufo.png";
        }));
    }
};

TEST_F(CityLifeTest, PeopleWalkFromPlaceToPlaceAndTalk) {
    showHome();
    const auto all = people();
    EXPECT_GE(all.size(), 10u);
    EXPECT_LE(all.size(), 19u);
    std::set<std::string> places;
    bool talked = false;
    // A bubble is there for a short time only, so each second is looked at and a single sighting
    // is enough. Place names are gathered from the first person alone.
    for (int i = 0; i < 60; ++i) {
        tick(1);
        places.insert(all[0]->pointName);
        talked = talked || exists("bubble_text");
    }
    EXPECT_GT(places.size(), 3u);
    ASSERT_TRUE(talked);
}

TEST_F(CityLifeTest, WhatCrossesTheCityLeavesIt) {
    showHome();
    const auto city = find("bg");
    // Stops the home's own traffic, so that only the calls made below can add planes. The wait
    // then lets those on their way leave before the children are counted.
    find("sv_land")->parent()->parent()->cancelTimer("bigPlaneUpdate");
    tick(15);
    const auto standing = city->children().size();
    CityTraffic traffic(*engine::Director::instance().scene());
    // The first three calls must add nothing; the fourth one has to.
    for (int second = 1; second <= 3; ++second) traffic.bigPlaneUpdate();
    EXPECT_EQ(city->children().size(), standing);
    traffic.bigPlaneUpdate();  // small planes, every fourth second
    EXPECT_GT(city->children().size(), standing);
    tick(8);
    EXPECT_EQ(city->children().size(), standing);
}

TEST_F(CityLifeTest, ASaucerCrossesAnOpenDistrict) {
    showHome();
    tick(8);
    EXPECT_EQ(saucers(), 0);
    tap("btn_house");
    bool seen = false;
    // The clock moves in the loop's last part, so the looks come 0 to 6 seconds after the tap. Two
    // saucers at once would not count as seen.
    for (int second = 0; second < 7; ++second, tick(1)) seen = seen || saucers() == 1;
    EXPECT_TRUE(seen);
}

class WalkerTest : public GameTest, public SmallPeopleAnimationDelete {
  protected:
    void SetUp() override {
        GameTest::SetUp();
        walker_ = SmallPeopleAnimation::createRand();
        walker_->delegate = this;
        engine::Director::instance().scene()->addChild(walker_);
    }
    // Called by the walker when it reaches its target. With paces_ set it is sent on from inside
    // this call, from x = 10 to 0 and from 0 to 10.
    void afterMoved(SmallPeopleAnimation& person) override {
        ++arrivals_;
        if (paces_) person.setNextPosition({person.position().x > 0 ? 0.f : 10.f, 0});
    }
    std::shared_ptr<SmallPeopleAnimation> walker_;
    int arrivals_ = 0;
    bool paces_ = false;
};

TEST_F(WalkerTest, FacesTheWayItWalks) {
    struct Case {
        engine::Point target;
        const char* movement;
        float scaleX;
    };
    // Picture "0" serves both directions and is mirrored for the way to the left. The way after it
    // expects a scale of 1 again, so a mirroring left behind would be noticed.
    for (const Case& way : {Case{{100, 0}, "0", 1}, Case{{-60, 200}, "0", -1}, Case{{50, 60}, "2", 1},
                            Case{{-50, -60}, "1", 1}}) {
        walker_->setPosition({0, 0});
        walker_->setNextPosition(way.target);
        EXPECT_EQ(walker_->movement(), way.movement);
        EXPECT_EQ(walker_->scaleX, way.scaleX);
        // Long enough for the longest way, about 209 units to {-60, 200}.
        tick(6);
        EXPECT_EQ(walker_->position(), way.target);
    }
    EXPECT_EQ(arrivals_, 4);
}

TEST_F(WalkerTest, CloseNeighboursDoNotTrapIt) {
    paces_ = true;
    walker_->setNextPosition({10, 0});
    // Setting a target must not report an arrival at once; that happens only when time passes.
    EXPECT_EQ(arrivals_, 0);
    tick(0.1f);
    // Several short ways fit into one tick, and the tick still has to return although each arrival
    // sets a new target.
    EXPECT_GT(arrivals_, 1);
}

TEST_F(WalkerTest, ABubbleCanAlwaysBeReadAndGoes) {
    walker_->setNextPosition({-400, 0});
    walker_->addBubble("Hello", 5);
    tick(1);
    const auto bubble = find("bubble_text")->parent();
    EXPECT_EQ(text("bubble_text"), "Hello");
    // A walker mirrored with -1 needs a bubble with -1, as the product of both is what the text is
    // drawn with. After the turn below both have to be 1.
    EXPECT_EQ(bubble->scaleX * walker_->scaleX, 1);
    walker_->stopActions();
    walker_->setNextPosition({400, 0});
    EXPECT_EQ(bubble->scaleX * walker_->scaleX, 1);
    // Together with the second above this makes 5.1, just over the bubble's 5. Stopping the walk
    // must not keep the bubble.
    tick(4.1f);
    EXPECT_FALSE(walker_->hasBubble());
    EXPECT_FALSE(exists("bubble_text"));
}

TEST(PlaceNamesTest, AnEmptyNameEndsTheSplitting) {
    using Names = std::vector<std::string>;
    EXPECT_EQ(CityLife::split("A,B,C", ','), (Names{"A", "B", "C"}));
    EXPECT_EQ(CityLife::split("A,", ','), Names{"A"});
    // The name before the first comma is empty, so splitting ends there and the whole text stays
    // as one name. In "A," the empty name comes last and is dropped.
    EXPECT_EQ(CityLife::split(",A", ','), Names{",A"});
    EXPECT_EQ(CityLife::split("", ','), Names{});
}

}  // namespace
