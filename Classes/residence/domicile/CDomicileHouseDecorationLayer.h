#pragma once

#include "Houses.pb.h"
#include "residence/domicile/FurnitureScreen.h"

// The furniture in the house and what it does for the player. Pieces go back to the bag one by one.
class CDomicileHouseDecorationLayer : public FurnitureScreen {
  public:
    CDomicileHouseDecorationLayer(std::weak_ptr<feature::ScreenMediator> mediator,
                                  proto::GetFurnitureListResponseData furniture)
        : FurnitureScreen(std::move(mediator)), furniture_(std::move(furniture)) {}
    bool init() override;

    // The chosen piece is in the bag now.
    void reloadPage();

  private:
    void reloadList();
    void showGains();
    void inputStorage(const std::string& id);

    proto::GetFurnitureListResponseData furniture_;
    std::string selected_;
};
