#pragma once

#include "core/feature/Screen.h"

// The career in each of the six skills: its posts, what they pay, and the one that the player holds.
class CCityWorkProspectsLayer : public feature::Screen {
  public:
    explicit CCityWorkProspectsLayer(int salaryFactor = 1) : salaryFactor_(salaryFactor) {}
    bool init() override;

  private:
    void showType(int type);
    int salaryFactor_;
};

// The same in a private company.
class CCityWorkPrivateProspectsLayer : public CCityWorkProspectsLayer {
  public:
    CCityWorkPrivateProspectsLayer();
    bool init() override;
};
