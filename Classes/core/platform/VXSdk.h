#pragma once

#include <memory>
#include <string>

#include "engine/services/HttpClient.h"

// What the game gives the channel SDK, and what it knows of the player's login there.
struct VXSdk {
    inline static bool s_debugMode = false;
    inline static int s_loglevel = 2;
    inline static std::string s_servername;
    inline static bool s_enablePayHistory = true;
    inline static bool s_enableLogout = false;
    inline static int s_orientation = 0;

    inline static bool s_inited = false;
    inline static int s_initRetryTimes = 0;
    inline static bool s_logined = false;
    inline static std::string s_sid;

    // Sets the SDK up; it answers through the callbacks below.
    static void start();
    static void initSDK();
};

// What the channel SDK calls.
struct VXSdkCallback {
    static void init_callback(int code, const char* message);
    static void login_callback(int code, const char* message);
    static int gameUserLogin_callback(const char* userName, const char* password, char* sessionId);
    static void logout_callback(int code, const char* message);
    static void exit_callback(int code, const char* message);
    static void floatMenu_callback(int code, const char* message);
};

// Asks the game server whether a login at the channel is genuine. The player can't touch anything until it
// answers.
class VXSdkHelper {
  public:
    static VXSdkHelper& getInstance();
    void sendCheckUser(const std::string& sessionId);

  private:
    void onGetUserInfoResp(const engine::HttpResponse& response);
    std::shared_ptr<void> touchBlock_;
};
