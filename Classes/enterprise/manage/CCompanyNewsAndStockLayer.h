#pragma once

#include "core/feature/Screen.h"

namespace proto {
class GetTipMsgResponseData;
}

// Lies over the management screen: offers to take the company public, then shows its news.
class CCompanyNewsAndStockLayer : public feature::Screen {
  public:
    CCompanyNewsAndStockLayer(std::weak_ptr<feature::ScreenMediator> mediator, bool askForListing)
        : Screen(std::move(mediator)), askForListing_(askForListing) {}
    void onEnter() override;

    void showPanelInvite(bool mayGoPublic);
    void showPanelNews(const proto::GetTipMsgResponseData& news);

  private:
    void askForNews();

    bool askForListing_;
};
