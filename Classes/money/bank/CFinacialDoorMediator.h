/*
 * Declares the mediator for the bank's screens, whose sheet guard lasts as long as the mediator
 * itself.
 */
#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

struct LoanState;

class CFinacialDoorMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CFinacialDoorMediator";
    CFinacialDoorMediator();

  private:
    void tellOfLoan(const LoanState& loan);
    feature::SheetGuard sheets_{Res::UI_SHEET_FINANCIAL_PLIST};
};
