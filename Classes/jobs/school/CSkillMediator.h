/*
 * Declares the school's mediator, which holds the guard of the skill sheet for its whole life.
 */
#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

class CSkillMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CSkillMediator";
    CSkillMediator();

  private:
    feature::SheetGuard sheets_{Res::UI_SHEET_SKILL_PLIST};
};
