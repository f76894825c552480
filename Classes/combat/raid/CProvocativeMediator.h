/*
 * Declares the mediator that the raid module's start-up command names; its guard for three sheet
 * lists lives exactly as long as the mediator does.
 */
#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

class CProvocativeMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CProvocativeMediator";
    CProvocativeMediator();

  private:
    feature::SheetGuard sheets_{Res::UI_SHEET_PROVOCATIVE_PLIST, Res::UI_SHEET_HOUSE_PLIST,
                                Res::UI_SHEET_WORK_PLIST};
};
