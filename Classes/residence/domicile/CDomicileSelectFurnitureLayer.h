#pragma once

#include "residence/domicile/FurnitureScreen.h"

// The furniture in the player's bag, to be put into the house.
class CDomicileSelectFurnitureLayer : public FurnitureScreen {
  public:
    using FurnitureScreen::FurnitureScreen;
    bool init() override;
    void onEnter() override;

    // The chosen piece stands in the house now.
    void useItemResponse();

  private:
    void displayTable(const std::vector<CItem>& items);
    void reloadList();
    void useItem(const std::string& id);
    void offerModule(const char* body, const char* button, int module);

    std::vector<Piece> pieces_;
    std::string selected_;
};
