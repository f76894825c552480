#pragma once

#include <memory>
#include <string>

#include "core/feature/ScreenMediator.h"

class CTopMenuLayer;
struct PromptData;
struct SystemNotice;

// Puts on the game scene what the other modules want shown.
class CSceneMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CSceneMediator";
    CSceneMediator();

  private:
    void showView(const CoreMVC::Notification& notification);
    void showTip(const CoreMVC::Notification& notification);
    void showPrompt(const PromptData& prompt);
    void showIntro(const CoreMVC::Notification& notification);
    void showGuide();
    void showSystemMessageBar();
    void showNavigator(const CoreMVC::Notification& notification);
    void showNotice(const SystemNotice& notice);
    void removeViews();

    std::weak_ptr<CTopMenuLayer> topMenu_;  // none before the first main view and after a logout
};
