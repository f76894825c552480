/*
 * Declares the mediators between the chat module's notifications and its screens. Their
 * constructors set up all the links, and the start-up command registers one of each.
 */
#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

// The three pages: friends, applications, invitation.
class CChatMainMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CChatMainMediator";
    CChatMainMediator();

  private:
    // Belongs to the mediator and not to a page, so it lasts while the player changes between the
    // pages.
    feature::SheetGuard sheets_{Res::UI_SHEET_CHAT_PLIST, Res::UI_SHEET_SKILL_PLIST};
};

class CChatSkillTeachMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CChatSkillTeachMediator";
    CChatSkillTeachMediator();
};

class CChatInstantChatMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CChatInstantChatMediator";
    CChatInstantChatMediator();
};
