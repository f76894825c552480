#pragma once

#include "shell/news/NewsPage.h"

// What happened in the city today.
class CNewsTodayTrendsLayer : public NewsPage {
  public:
    using NewsPage::NewsPage;
    bool init() override;

  private:
    void initeTrendsList();
};
