#include <algorithm>
#include <set>

#include "Explore.pb.h"
#include "core/data/QVJson.h"
#include "core/modules/ModuleId.h"
#include "engine/services/Files.h"
#include "engine/ui/Widgets.h"
#include "explore/explore/HeroStories.h"
#include "tests/support/GameTest.h"

namespace {

// The game's table has three heroes with five chapters each.
class HeroStoriesTest : public GameTest {
  protected:
    std::string file() { return engine::Files::instance().writablePath() + heroStories::File; }
    void meetTheDragonLady() {
        server().answer("ExploreCityRequest", "ExploreCityResponse", R"({"area": "0", "eventid": "1"})");
        signIn("level: 20 exploreCount: 3 health_attr: 10 glamour_attr: 10");
        start(ModuleId::Explore, 2000);
        tap("btn_desert");
        settle();
        tick(9);
        tap("imageFigure");
    }
};

TEST_F(HeroStoriesTest, EveryStoryIsToldToItsEnd) {
    std::map<std::string, int> heard;
    for (int meeting = 0; meeting < 15; ++meeting) {
        const StoryChapter chapter = heroStories::tellNext();
        EXPECT_EQ(chapter.number, ++heard[chapter.hero]);
        EXPECT_EQ(chapter.isLast, chapter.number == 5);
        EXPECT_FALSE(chapter.text.empty());
        EXPECT_EQ(heroStories::known().back().name, chapter.hero);
    }
    EXPECT_EQ(heard.size(), 3u);
    EXPECT_EQ(heroStories::tellNext().number, 0);
}

TEST_F(HeroStoriesTest, TheDeviceRemembersThem) {
    engine::Files::write(
        file(), R"({"1":{"name":"Captain Mei","listencount":5,"id":1,"status":1,"progress":5},)"
                R"("old":{"name":"Forgotten","listencount":2,"id":9,"status":0,"progress":1},)"
                R"("2":{"name":"Orlan the bridge builder","listencount":5,"id":2,"status":1,"progress":5}})");
    // Of the heroes left over, one is new, and the story of the other is not known any more.
    const StoryChapter chapter = heroStories::tellNext();
    EXPECT_EQ(chapter.hero, "Doctor Sun");
    const std::string saved = *engine::Files::instance().read(file());
    EXPECT_TRUE(saved.starts_with(R"({"1":{"name":"Captain Mei","listencount":5,"id":1,"status":1,)"));
    EXPECT_TRUE(
        saved.ends_with(R"("3":{"name":"Doctor Sun","listencount":5,"id":3,"status":0,"progress":1}})"));
}

TEST_F(HeroStoriesTest, ADamagedFileBeginsAnew) {
    for (const char* damaged : {"", "{\"1\":", "[1, 2]", "{\"1\": 5}"}) {
        engine::Files::write(file(), damaged);
        EXPECT_EQ(heroStories::tellNext().number, 1) << damaged;
        EXPECT_EQ(heroStories::known().size(), 1u);
    }
}

TEST_F(HeroStoriesTest, AChapterIsHeardByTheFire) {
    meetTheDragonLady();
    const std::string hero = text("hero_name_label");
    EXPECT_FALSE(hero.empty());
    tap("btn_herolist");
    EXPECT_EQ(text("explore_heroes/count_label"), "Heroes you have heard of: 1");
    EXPECT_EQ(text("hero_list/[0]/hero_name"), hero);
    EXPECT_EQ(text("hero_list/[0]/schedule_label"), "1 of 5 chapters");
    tap("explore_heroes/btn_back");

    tap("btn_herostory");
    EXPECT_EQ(text("explore_story/chapter_label"), "First chapter");
    tap("explore_story");
    tap("explore_no_reward");
    EXPECT_TRUE(exists("explore_area"));
    EXPECT_EQ(asked("ExploreResultRequest"), 0u);
}

TEST_F(HeroStoriesTest, WhoHearsTheEndIsRewarded) {
    engine::Files::write(file(), R"({"1":{"status":1,"progress":5},"2":{"status":1,"progress":5},)"
                                 R"("3":{"status":0,"progress":4}})");
    server().answer("ExploreResultRequest", "ExploreResultResponse", R"({"itemid": [50003]})");
    meetTheDragonLady();
    tap("btn_herolist");
    EXPECT_EQ(text("hero_list/[2]/schedule_label"), "Heard to the end");
    EXPECT_EQ(find<engine::Slider>("hero_list/[2]/schedule_slider")->percent(), 100);
    tap("explore_heroes/btn_back");
    tap("btn_herostory");
    tap("explore_story");
    settle();
    EXPECT_EQ(sent<proto::ExploreResultRequestData>("ExploreResultRequest").eventid(), "1");
    EXPECT_EQ(text("itme_name"), "Miracle stone");
    tap("explore_story_reward");
    EXPECT_TRUE(exists("explore_area"));
}

TEST_F(HeroStoriesTest, TheListLeadsHome) {
    meetTheDragonLady();
    tap("btn_herolist");
    tap("explore_heroes/return_home_btn");
    EXPECT_FALSE(exists("explore_dragon"));
    EXPECT_TRUE(modules().empty());
}

}  // namespace
