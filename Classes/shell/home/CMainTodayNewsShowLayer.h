#pragma once

#include <vector>

#include "core/feature/Screen.h"
#include "shell/home/CompanyTipNewsMsg.h"

// What happened to the player's affairs today.
class CMainTodayNewsShowLayer : public feature::Screen {
  public:
    explicit CMainTodayNewsShowLayer(std::vector<CompanyTipNewsMsg> news) : news_(std::move(news)) {}
    bool init() override;

  private:
    void setListViewShow();

    std::vector<CompanyTipNewsMsg> news_;
};
