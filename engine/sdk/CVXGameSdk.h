#pragma once

#include <string>

namespace vxgamesdk {

// The channel's game SDK: it owns the player's account and shows its own login page. Here its answers are
// scripted through `Script`, and what it is asked is recorded. Callbacks come on the main thread.
class CVXGameSdk {
  public:
    using Callback = void (*)(int code, const char* message);
    // Whether a user name and password of the game's own are valid; a session id goes to the buffer.
    using GameUserLogin = int (*)(const char* userName, const char* password, char* sessionId);

    static Callback s_exitCallback;

    static void setLogLevel(int level);
    static void setOrientation(int orientation);
    static void setLogoutCallback(Callback callback);
    static void initSDK(bool debugMode, int logLevel, int cpId, int gameId, int serverId,
                        const std::string& serverName, bool enablePayHistory, bool enableLogout,
                        Callback callback);
    static void login(bool flag, const std::string& text, Callback callback, GameUserLogin gameUserLogin);
    static std::string getSid();
    static void createFloatButton(Callback callback);
    static void showFloatButton(int x, int y, bool visible);
    static void logout();
    static void submitExtendData(const std::string& name, const std::string& json);

    // What the person does on the SDK's pages.
    struct Script {
        static void initResult(int code);  // the code that initSDK answers; 0 at first
        static bool login(int code,
                          const std::string& sessionId);  // answers an open login page; false: none open
        static bool loginPageOpen();
        static int gameUser(const std::string& user, const std::string& password, std::string& sessionId);
        static void exit(int code);
        static void reset();
    };
};

}  // namespace vxgamesdk
