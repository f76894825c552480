#pragma once

#include "shell/login/CarouselScreen.h"

// Creates a character: its sex, picture and name. The talent is chosen on the next screen.
class CAddPlayerLayer : public CarouselScreen {
  public:
    using CarouselScreen::CarouselScreen;
    bool init() override;

  private:
    enum Sex { Man = 0, Woman = 1 };
    void selectSex(Sex sex);
    void showHeads();
    void turnHeads(Carousel::Direction direction);
    void drawName();
    void onClickOkButton();
    bool takesSwipe(engine::Point start) const override;

    Sex sex_ = Man;
};
