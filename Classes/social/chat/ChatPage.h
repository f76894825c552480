#pragma once

#include "core/feature/Screen.h"

namespace proto {
class GetPlayerInfoResponseData;
}

// One of the pages with the tabs friends, applications and invitation. Arrows lead on to the city's
// inhabitants and to the mail.
class ChatPage : public feature::Screen {
  public:
    using Screen::Screen;

    void showFriendInfo(const proto::GetPlayerInfoResponseData& card);

  protected:
    // The buttons "back", "left" and "right" have names with this start.
    bool open(const std::string& layout, const std::string& buttons = "btn_");
};
