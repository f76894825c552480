#pragma once

#include "explore/explore/HeroStories.h"
#include "explore/explore/RewardScreen.h"

// The dragon lady has a chapter of a hero's story for everybody who meets her.
class CExploreMetDragonLayer : public ExploreScreen {
  public:
    using ExploreScreen::ExploreScreen;
    bool init() override;

  private:
    void showHeroList();

    StoryChapter chapter_;
};

// The heroes that the player has heard of. It lies over the dragon lady's screen.
class CExploreHeroRecordLayer : public engine::UILayer {
  public:
    bool init() override;
};

// The chapter. A story heard to its end brings a reward.
class CExploreHeroStory : public RewardScreen {
  public:
    CExploreHeroStory(std::weak_ptr<feature::ScreenMediator> mediator, StoryChapter chapter)
        : RewardScreen(std::move(mediator), RewardKind::Story), chapter_(std::move(chapter)) {}
    bool init() override;

  private:
    void close();

    StoryChapter chapter_;
};
