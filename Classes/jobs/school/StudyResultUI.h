#pragma once

#include <deque>

#include "core/feature/Screen.h"

// What a lesson brought and cost, in pages that follow each other at a touch and lead back to the school.
class StudyResultUI : public feature::Screen {
  public:
    struct Lesson {
        int status = 0;
        std::string skillGain;
        int credit = 0;
        int attributeChange = 0;
        int tuition = 0;
        bool newGrade = false;
    };
    StudyResultUI(std::weak_ptr<feature::ScreenMediator> mediator, Lesson lesson);
    bool init() override;
    void onEnter() override;

  private:
    void showPage(int number);
    void showNextPage();

    const Lesson lesson_;
    std::deque<int> pages_;  // still to come; 1 is the lesson itself
};
