#include "core/constants/Deployment.h"
#include "core/constants/NetCode.h"
#include "core/platform/VXSdk.h"
#include "engine/base/Log.h"
#include "engine/scene/Director.h"
#include "engine/sdk/CVXGameSdk.h"
#include "engine/services/Credentials.h"
#include "engine/services/NotificationCenter.h"
#include "engine/services/Recorder.h"
#include "engine/services/Settings.h"
#include "tests/support/GameTest.h"

namespace {

using Script = vxgamesdk::CVXGameSdk::Script;

class VXSdkTest : public GameTest {
  protected:
    void SetUp() override {
        GameTest::SetUp();
        signIn();
        tick(0.1f);  // the SDK answers the launch
        engine::takeCalls();
        engine::takeLog();
    }
    static int count(const std::string& service, const std::string& words) {
        int found = 0;
        for (const auto& call : engine::takeCalls())
            found += call.service == service && call.text.find(words) != std::string::npos;
        return found;
    }
    void checkAccount(const std::string& answer) {
        server().answerBytes("/vx/login", answer);
        VXSdkHelper::getInstance().sendCheckUser("session-7");
        EXPECT_TRUE(engine::Director::instance().touchesBlocked());
        settle();
        EXPECT_FALSE(engine::Director::instance().touchesBlocked());
    }
};

TEST_F(VXSdkTest, TriesTenTimesToStart) {
    Script::initResult(-1);
    VXSdk::start();
    tick(1);
    const auto calls = engine::takeCalls();
    const auto attempts =
        std::ranges::count_if(calls, [](const auto& call) { return call.text.starts_with("initSDK"); });
    const auto boxes = std::ranges::count(calls, "message", &engine::Call::service);
    EXPECT_EQ(attempts, 10);
    EXPECT_EQ(boxes, 1);
    EXPECT_FALSE(VXSdk::s_inited);

    Script::initResult(0);
    VXSdk::start();
    tick(1);
    EXPECT_TRUE(VXSdk::s_inited);
}

TEST_F(VXSdkTest, AGenuineLoginGivesTheAccount) {
    const auto listener = std::make_shared<int>(0);
    engine::NotificationCenter::instance().add(listener, NetCode::G_VALID_ACCOUNT_OK,
                                               [&](engine::AnyRef) { ++*listener; });
    checkAccount(R"({"code": "1", "id": "vx-secret-55", "nick": "Ann"})");
    EXPECT_EQ(*listener, 1);
    EXPECT_EQ(engine::Settings::instance().getString("account"), "vx-secret-55");
    EXPECT_EQ(engine::Credentials::instance().get("password"), "vx-secret-55");
    EXPECT_EQ(server().requests("/vx/login").size(), 1u);
    for (const std::string& line : engine::takeLog())
        EXPECT_EQ(line.find("vx-secret-55"), std::string::npos) << line;
}

TEST_F(VXSdkTest, ARefusedLoginStoresNothing) {
    for (const auto& [answer, message] :
         std::vector<std::pair<std::string, std::string>>{{R"({"code": "0", "id": "x"})", "0"},
                                                          {"", "服务端数据解析失败"},
                                                          {"<html>", "服务端数据解析失败"},
                                                          {std::string(5000, '['), "服务端数据解析失败"},
                                                          {"[1]", "服务端数据解析失败"},
                                                          {R"({"code": {}, "id": "x"})", ""}}) {
        checkAccount(answer);
        EXPECT_EQ(count("message", message), 1) << answer;
    }
    server().disturb("/vx/login", host::Fault::Error);
    checkAccount(R"({"code": "1", "id": "x"})");
    EXPECT_EQ(count("message", "服务未启动"), 1);
    EXPECT_EQ(engine::Settings::instance().getString("account"), "");
}

TEST_F(VXSdkTest, AFailedLogoutNeedsNoMessage) {
    VXSdkCallback::logout_callback(-1, nullptr);
    EXPECT_EQ(count("message", ""), 1);
}

TEST_F(VXSdkTest, TheGamesOwnAccountsNeedAConfiguredSession) {
    char session[64] = "untouched";
    EXPECT_EQ(VXSdkCallback::gameUserLogin_callback("ann", "ann", session), -201);
    deployment().gameUserSessionId = std::string(42, 's');
    EXPECT_EQ(VXSdkCallback::gameUserLogin_callback("ann", "bob", session), -201);
    EXPECT_STREQ(session, "untouched");
    EXPECT_EQ(VXSdkCallback::gameUserLogin_callback("ann", "ann", session), 0);
    EXPECT_EQ(session, std::string(42, 's'));
    deployment().gameUserSessionId.clear();
}

}  // namespace
