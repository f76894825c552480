#pragma once

#include <string>

#include "core/feature/ResponseProxy.h"

namespace proto {
class GameResultResponseData;
}

// The games that are paid with a coin, as the server numbers them.
enum class CoinGame { Fishing = 1, Escape = 2 };

// How a game went, which the client decides and the server rewards.
struct GameResultInfo {
    enum Game { BullRace = 1, Fishing = 2, Escape = 3 };
    Game game;
    int result = 0;
    std::string details;  // in a form of the game's own
};

struct CasinoAward {
    int type = 0;
    int gold = 0;
    int credit = 0;
    int prizeCode = 0;
};

class CEscapeGameRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CEscapeGameRequestProxy";
    CEscapeGameRequestProxy() : Proxy(NAME) {}

    void doConsumeCoinReq(const CoinGame& game);
    void doCasinoAwardReq(const CasinoAward& award);
    void doGameResultReq(const GameResultInfo& info);
};

class CEscapeGameResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CEscapeGameResponseProxy";
    CEscapeGameResponseProxy();

  private:
    void onGameResultRes(const proto::GameResultResponseData& reply);
};
