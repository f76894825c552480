/*
 * Gives the casino tests a common guest, a way in and helpers for the result exchange. visit()
 * signs in and starts the module, reported() turns the last result request into one line of text,
 * and giveNoReward() sets an answer without a reward.
 */
#pragma once

#include "Casino.pb.h"
#include "core/modules/ModuleId.h"
#include "tests/support/GameTest.h"

// The casino with a guest who may play everything.
class CasinoTest : public GameTest {
  protected:
    // Enough of everything to pass the entry checks; tests lower single values through player().
    static constexpr const char* Guest =
        "level: 10 gold: 250000 coin: 3 fishCount: 2 awareness_attr: 80 logic_attr: 80 health_attr: 80 "
        "personality_attr: 80 glamour_attr: 80 communicate_attr: 80";

    void visit(int startType, const std::string& guest = Guest) {
        signIn(guest);
        start(ModuleId::EscapeGame, startType);
        tick(1);
    }
    // What the client has told of the last game.
    std::string reported() {
        // The form is "game: result, details", such as "3: 1, 5" for an escape game won with five
        // doors.
        const auto sent = allSent<proto::GameResultRequestData>("GameResultRequest");
        // Without this, back() would be called on an empty list; the word also makes a failed
        // comparison readable.
        if (sent.empty()) return "nothing";
        const auto result = sent.back();
        return std::to_string(result.gameid()) + ": " + std::to_string(result.result()) + ", " + result.tmp();
    }
    void giveNoReward(int game) {
        // The number is captured by value, as the handler runs after this method has returned.
        server().answer("GameResultRequest", [game](const host::Request&) {
            proto::GameResultResponseData reply;
            reply.set_gameid(game);
            return host::Answer(reply);
        });
    }
};
