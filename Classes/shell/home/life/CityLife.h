#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "core/model/CTodayTrend.h"
#include "shell/home/life/CityTraffic.h"
#include "shell/home/life/SmallPeopleAnimation.h"

// What moves on the city's map: planes and trains, people who walk and talk, a flying saucer over the open
// district, and balloons. Make it in the screen's init(), once the layout is loaded; everything runs on the
// screen's timers and ends with them.
class CityLife : public SmallPeopleAnimationDelete {
  public:
    explicit CityLife(engine::Node& home);

    // The screen is shown: puts the people on the map and lets the saucer fly.
    void start();
    // Lets the balloons fly; later calls change nothing. To be called when the first district is opened.
    void startBalloons();
    // News of the city. They are kept; nothing on this screen shows them yet.
    void dynamicInfoRes(const CTodayTrend& trend) { pendingTrends_.push_back(trend); }

    void afterMoved(SmallPeopleAnimation& person) override;
    // The names in a list. An empty one ends the splitting: the rest stays together.
    static std::vector<std::string> split(std::string_view text, char separator);

  private:
    void addSmallPeople();
    void addBubble();
    void runUFO();
    void runMapAction();

    engine::Node& home_;
    CityTraffic traffic_;
    std::shared_ptr<engine::Widget> ground_;  // the people's parent
    std::vector<std::shared_ptr<SmallPeopleAnimation>> people_;
    std::vector<engine::Point> saucerPoints_;
    std::vector<CTodayTrend> pendingTrends_;
    bool balloonsStarted_ = false;
};
