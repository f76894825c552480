/*
 * Declares the network side of the station's games: a request proxy with one method for each
 * request, and a response proxy with a private handler for each of two replies. A game's result is
 * handed over as a GameResultBody, which carries the server's number for the game beside the score
 * as text.
 */
#pragma once

#include <string>

#include "core/feature/ResponseProxy.h"

namespace proto {
// Declared ahead is enough here, since the handlers take both replies by reference.
class GameResultResponseData;
class GetAddIdiomCountResponseData;
}  // namespace proto

// The server's numbers for the station's games.
enum class TvGame { SpotTheDifference = 4, IdiomQuiz = 5 };

struct GameResultBody {
    TvGame game;
    std::string score;
};

class CTVStationRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CTVStationRequestProxy";
    CTVStationRequestProxy() : Proxy(NAME) {}

    void doIdiomListReq();
    void doIdiomAnswerCueReq(const int& hint);
    void doIdiomAddCountReq();
    void doGetIdiomAddCountReq();
    void doUnlikeStartReq();
    void doUnlikeResultReq(const GameResultBody& result);
};

class CTVStationResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CTVStationResponseProxy";
    CTVStationResponseProxy();

  private:
    void onIdiomAddCountRes(const proto::GetAddIdiomCountResponseData& reply);
    void onGameResultRes(const proto::GameResultResponseData& reply);
};
