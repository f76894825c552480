#pragma once

#include <array>

#include "league/fight/SocietyFightScreen.h"

struct FightResultData;

namespace proto {
class EnterBattleSMData;
class ExitBattleSMData;
class WinAssnBattleSMData;
}  // namespace proto

// The battlefield, which the player is on: what happens there, the newest first. The server draws the
// player's opponents, and their fights are replayed.
class CLeagueSocietiesFightingProcessLayer : public SocietyFightScreen {
  public:
    using SocietyFightScreen::SocietyFightScreen;
    bool init() override;

    void receiveEnterMsg(const proto::EnterBattleSMData& push);
    void receiveExitMsg(const proto::ExitBattleSMData& push);
    void receiveWinerMsg(const proto::WinAssnBattleSMData& push);
    void receiveBattleData(const FightResultData& result);

  private:
    void showTime(int now) override;
    void showCounts();
    void addInfoText(const std::string& line);
    void battleOverSendMsg();

    std::array<std::string, 7> lines_;
    bool lostFight_ = false;  // the one that is replayed
};
