#include "core/platform/VXSdk.h"

#include <json/json.h>

#include <cstring>

#include "core/constants/Constants.h"
#include "core/constants/NetCode.h"
#include "engine/base/Log.h"
#include "engine/scene/Director.h"
#include "engine/sdk/CVXGameSdk.h"
#include "engine/services/Application.h"
#include "engine/services/Credentials.h"
#include "engine/services/NotificationCenter.h"
#include "engine/services/Settings.h"

using vxgamesdk::CVXGameSdk;

namespace {

constexpr const char* HintTitle = "提示";
constexpr int InitAttempts = 10;

void logReceived(const char* callback, int code, const char* message) {
    engine::log("received %s: code=%d, msg=%s", callback, code, message);
}

// Null unless the text is a JSON object.
Json::Value parseObject(const std::string& text) {
    const std::unique_ptr<Json::CharReader> reader(Json::CharReaderBuilder().newCharReader());
    Json::Value value;
    std::string errors;
    try {
        if (reader->parse(text.data(), text.data() + text.size(), &value, &errors) && value.isObject())
            return value;
    } catch (const Json::Exception&) {  // nested too deeply
    }
    return {};
}

}  // namespace

void VXSdk::start() {
    CVXGameSdk::s_exitCallback = &VXSdkCallback::exit_callback;
    CVXGameSdk::setLogLevel(s_loglevel);
    CVXGameSdk::setOrientation(s_orientation);
    CVXGameSdk::setLogoutCallback(&VXSdkCallback::logout_callback);
    s_inited = s_logined = false;
    s_initRetryTimes = 0;
    s_sid.clear();
    initSDK();
}

void VXSdk::initSDK() {
    const Deployment& numbers = deployment();
    CVXGameSdk::initSDK(s_debugMode, s_loglevel, numbers.cpid, numbers.gameid, numbers.serverid, s_servername,
                        s_enablePayHistory, s_enableLogout, &VXSdkCallback::init_callback);
}

void VXSdkCallback::init_callback(int code, const char* message) {
    logReceived("init_callback", code, message);
    if (code == 0) {
        engine::log("init succeeded");
        VXSdk::s_inited = true;
        return;
    }
    engine::log("Failed initing VX game sdk, code=%d, msg=%s", code, message);
    if (++VXSdk::s_initRetryTimes >= InitAttempts) {
        engine::showMessageBox("VX初始化失败！请检查网络", HintTitle);
        return;
    }
    engine::log("retry initing sdk...");
    VXSdk::initSDK();
}

void VXSdkCallback::login_callback(int code, const char* message) {
    logReceived("login_callback", code, message);
    if (code == 0) {
        VXSdk::s_logined = true;
        VXSdk::s_sid = CVXGameSdk::getSid();
        engine::log("login succeeded");
        CVXGameSdk::createFloatButton(&floatMenu_callback);
        CVXGameSdk::showFloatButton(100, 30, true);
        VXSdkHelper::getInstance().sendCheckUser(VXSdk::s_sid);
    } else {
        engine::log(code == -600 ? "login UI exit, back to game UI" : "login error");
    }
}

int VXSdkCallback::gameUserLogin_callback(const char* userName, const char* password, char* sessionId) {
    constexpr const char* Line = "============================================";
    engine::log("%s", Line);
    engine::log("%s", userName);
    engine::log("%s", Line);
    constexpr std::size_t SessionIdLength = 42;
    const std::string& configured = deployment().gameUserSessionId;
    // The name alone would let anybody in, so only an installation that gives a session id has such logins.
    if (configured.size() != SessionIdLength || std::strcmp(userName, password) != 0) return -201;
    std::memcpy(sessionId, configured.c_str(), SessionIdLength + 1);
    return 0;
}

void VXSdkCallback::logout_callback(int code, const char* message) {
    logReceived("logout_callback", code, message);
    if (code == 0) {
        VXSdk::s_logined = false;
        VXSdk::s_sid.clear();
    } else {
        engine::log("unknown error: code=%d, msg=%s", code, message);
        engine::showMessageBox(message ? message : "", HintTitle);
    }
}

void VXSdkCallback::exit_callback(int code, const char* message) {
    logReceived("exit_callback", code, message);
    if (code == -702) engine::Director::instance().end();
    if (code == -703) engine::log("exit_callback continue");
}

void VXSdkCallback::floatMenu_callback(int code, const char* message) {
    logReceived("floatMenu_callback", code, message);
    if (code == -700) engine::log("user opened the SDK UI");
    if (code == -701) engine::log("user closed the SDK UI, backed to game UI");
}

VXSdkHelper& VXSdkHelper::getInstance() {
    static VXSdkHelper helper;
    return helper;
}

void VXSdkHelper::sendCheckUser(const std::string& sessionId) {
    touchBlock_ = engine::Director::instance().blockTouches();
    engine::HttpClient::instance().send(
        {.url = Constants::VXLoginUrl(), .body = "sid=" + sessionId, .tag = {}},
        [this](const engine::HttpRequest&, const engine::HttpResponse& response) {
            onGetUserInfoResp(response);
        });
}

void VXSdkHelper::onGetUserInfoResp(const engine::HttpResponse& response) {
    touchBlock_.reset();
    engine::log("response from game server, code=%d", response.status);
    if (!response.succeeded) {
        engine::showMessageBox("服务未启动", HintTitle);
        return;
    }
    // The answer holds the id that serves as the account's password: it isn't logged.
    engine::log("the response data has %zu bytes", response.body.size());

    const Json::Value answer = parseObject(response.body);
    if (answer.isNull()) {
        engine::log("json parse data error");
        engine::showMessageBox("服务端数据解析失败", HintTitle);
        return;
    }
    const auto text = [&](const char* member) {
        const Json::Value& value = answer[member];
        return value.isString() || value.isNumeric() ? value.asString() : "";
    };
    if (text("code") != "1") {
        engine::showMessageBox(text("code"), HintTitle);
        return;
    }
    engine::log("nick: %s", text("nick").c_str());
    engine::Settings::instance().set("account", text("id"));
    engine::Settings::instance().flush();
    engine::Credentials::instance().set("password", text("id"));
    engine::NotificationCenter::instance().post(NetCode::G_VALID_ACCOUNT_OK);
}
