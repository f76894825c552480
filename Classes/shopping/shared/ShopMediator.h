#pragma once

#include "core/feature/ScreenMediator.h"

class ShopMediator : public feature::ScreenMediator {
  public:
    using ScreenMediator::ScreenMediator;

  protected:
    // Tells the open shop of its purchases.
    void sells();
};
