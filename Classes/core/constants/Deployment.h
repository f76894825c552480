#pragma once

#include <array>
#include <cstdint>
#include <string>

// What differs from one installation of the game to another. The host and the tests may change it before the
// launch; everything reads it when it is needed.
struct Deployment {
    std::string serverUrl = "http://127.0.0.1:8080";        // without a slash at its end
    std::string dataTableKey = "8642097531864209";          // 16 characters: key and initialisation vector
    std::array<std::uint32_t, 4> textureKey{};              // of the encrypted texture archives
    std::string analyticsKey = "000000000000000000000000";  // 24 hexadecimal digits
    std::string guidePageUrl = "http://127.0.0.1:8080/guide";

    // The numbers that the channel gave the developer, the game and the server.
    int cpid = 0;
    int gameid = 0;
    int serverid = 0;

    // The session id that a login with one of the game's own accounts is given. Such logins let in whoever
    // knows an account's name, so without this id they are refused.
    std::string gameUserSessionId;
};

inline Deployment& deployment() {
    static Deployment values;
    return values;
}
