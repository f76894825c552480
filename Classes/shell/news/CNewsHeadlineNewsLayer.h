#pragma once

#include "shell/news/NewsPage.h"
#include "shell/news/NewsRecords.h"

// The headline, some days with a red packet for the people of one kind of enterprise.
class CNewsHeadlineNewsLayer : public NewsPage {
  public:
    CNewsHeadlineNewsLayer(std::weak_ptr<feature::ScreenMediator> mediator, CityNewsInfo news)
        : NewsPage(std::move(mediator)), news_(std::move(news)) {}
    bool init() override;

    void getRedPacketRes(const RedPacket& packet);

  private:
    void showHeadline();
    void showRedPacket();

    CityNewsInfo news_;
};
