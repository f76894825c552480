#pragma once

#include "core/feature/Screen.h"

struct SavedAccount;

// The login through the channel, and panels to log in with an account of the game's own or to register one.
class CLoginLayer : public feature::Screen {
  public:
    using Screen::Screen;
    bool init() override;
    void onEnter() override;
    void onExit() override;

  private:
    void onLoginReq();
    void showAccountUI();
    void showRegisterUI();
    void onClickLoginButton();
    void onClickSubmitButton();
    void logIn(const SavedAccount& account);
    std::string typed(const char* name) const;
};
