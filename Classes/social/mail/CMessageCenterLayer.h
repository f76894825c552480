#pragma once

#include <array>
#include <deque>
#include <string>

#include "SystemMsg.pb.h"
#include "core/feature/Screen.h"

namespace CoreMVC {
class Notification;
}
namespace proto {
class GetPlayerInfoResponseData;
}
class CChatPlayerInfoPanel;

// What the players write to all of the city, to their league and to their company. Only lines that come in
// while the screen is open are shown.
class CMessageCenterLayer : public feature::Screen {
  public:
    using Screen::Screen;
    bool init() override;

    void receiveMessage(const proto::SendMsgSMData& line);
    void getPlayerInfoRes(const proto::GetPlayerInfoResponseData& card);
    void addFriendRes(const CoreMVC::Notification& answer);

  private:
    enum Channel { City, League, Company, ChannelCount };

    static bool isMember(int channel);
    void bindButtons();
    void openChannel(int channel);
    void showMessageView();
    void send();
    void askForCard(const std::string& writer);

    std::array<std::deque<proto::SendMsgSMData>, ChannelCount> lines_;
    int channel_ = City;
    std::string cardPlayer_, cardName_;
    std::weak_ptr<CChatPlayerInfoPanel> card_;
};
