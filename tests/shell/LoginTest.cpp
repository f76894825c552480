#include <algorithm>
#include <filesystem>
#include <fstream>

#include "Login.pb.h"
#include "core/data/Md5.h"
#include "core/modules/ModuleId.h"
#include "core/modules/StartTypes.h"
#include "engine/scene/Sprite.h"
#include "engine/sdk/CVXGameSdk.h"
#include "engine/services/Credentials.h"
#include "engine/services/Recorder.h"
#include "engine/services/Settings.h"
#include "engine/ui/Widgets.h"
#include "shell/login/CLoginModuleFacade.h"
#include "tests/support/GameTest.h"

namespace {

std::string hex(const std::string& bytes) {
    std::string text;
    char digits[4];
    for (const unsigned char byte : bytes) {
        std::snprintf(digits, sizeof digits, "%02x ", byte);
        text += digits;
    }
    if (!text.empty()) text.pop_back();
    return text;
}

class LoginTest : public GameTest {
  protected:
    void openLogin() {
        tap("company_logo");
        settle();
    }
    void logInThroughChannel(const std::string& session) {
        tap("btn_enter");
        ASSERT_TRUE(vxgamesdk::CVXGameSdk::Script::login(0, session));
        settle();
    }
    bool isAlive(const std::string& core) {
        const auto cores = game().cores();
        return std::ranges::find(cores, core) != cores.end();
    }
    std::string settingsFile() {
        std::ifstream file(dataFolder() + "/settings.json");
        return {std::istreambuf_iterator<char>(file), {}};
    }
};

TEST_F(LoginTest, AKnownAccountEntersTheCity) {
    server().answerBytes("/vx/login", R"({"code":"1","id":"77","nick":"n"})");
    server().answer("LoginRequest", "LoginResponse",
                    R"({"token": "t1", "players": [{"value": "p1"}, {"value": "p2"}]})");
    server().answer("SelectPlayerRequest", "SelectPlayerResponse",
                    R"({"token": "t2", "player": {"id": "p1", "name": "A\"b\\", "level": 3}})");
    openLogin();
    engine::takeCalls();
    logInThroughChannel("S1");

    EXPECT_EQ(server().requests("/vx/login").at(0).bytes, "sid=S1");
    const std::string digest = "28dd2c7955ce926456240b2ff0100bde";
    EXPECT_EQ(hex(server().requests("LoginRequest").at(0).bytes),
              "00 0a 00 26 0a 02 37 37 12 20 " + hex(digest));
    EXPECT_EQ(hex(server().requests("SelectPlayerRequest").at(0).bytes),
              "00 0f 00 08 0a 02 74 31 12 02 70 31");
    ASSERT_TRUE(server().waitFor("PlayerLiveCM"));
    const auto arrived = server().requests();
    const auto datagram = std::ranges::find_if(arrived, &host::Request::udp);
    EXPECT_EQ(hex(datagram->bytes), "00 05 00 06 0a 02 70 31 10 01");

    EXPECT_TRUE(modules().empty());
    EXPECT_TRUE(isAlive("CMainModuleFacade"));
    EXPECT_TRUE(isAlive("CChatModuleFacade"));
    EXPECT_FALSE(isAlive("CLoginModuleFacade"));
    EXPECT_EQ(player().getToken(), "t2");

    EXPECT_EQ(engine::Settings::instance().getString("account"), "77");
    EXPECT_EQ(settingsFile().find("password"), std::string::npos);
    const auto calls = engine::takeCalls();
    EXPECT_TRUE(std::any_of(calls.begin(), calls.end(), [](const engine::Call& call) {
        return call.text ==
               R"(submitExtendData loginGameRole {"roleId":"p1","roleName":"A\"b\\","roleLevel":3,)"
               R"("zoneId":0,"zoneName":"Dawnmere"})";
    }));
}

TEST_F(LoginTest, AfterALogoutTheLoginComesAtOnce) {
    signIn();
    start(ModuleId::Login, LoginStart::AfterLogout);
    EXPECT_TRUE(exists("btn_enter"));
}

TEST_F(LoginTest, AnOldPasswordLeavesTheSettings) {
    engine::Settings& settings = engine::Settings::instance();
    settings.set("account", "ann");
    settings.set("password", "secret1");
    settings.flush();
    const std::string credentials = dataFolder() + "/credentials";
    std::filesystem::create_directory(credentials);  // in the way of the file
    openLogin();
    for (int look = 1; look <= 2; ++look) {
        tap("btn_account");
        EXPECT_EQ(find<engine::TextField>("password_input")->text(), "secret1");
        EXPECT_NE(settingsFile().find("secret1"), std::string::npos) << look;
        tap("account");
    }
    std::filesystem::remove(credentials);
    tap("btn_account");
    EXPECT_EQ(find<engine::TextField>("password_input")->text(), "secret1");
    EXPECT_EQ(settingsFile().find("secret1"), std::string::npos);

    // One that turns up later is older than what was saved since.
    settings.set("password", "older");
    tap("btn_login");
    settle();
    EXPECT_EQ(lastSent<proto::LoginRequestData>("LoginRequest").name(), "ann");
    EXPECT_EQ(engine::Credentials::instance().get("password"), "secret1");
    EXPECT_EQ(settings.getString("password"), "");
}

TEST_F(LoginTest, ARegistrationNeedsAllThatIsAsked) {
    openLogin();
    tap("btn_account");
    tap("btn_register");
    EXPECT_FALSE(exists("btn_login"));

    type("name_input", "ann");
    type("password_input", "secret1");
    type("confirm_input", "secret2");
    tap("btn_submit");
    type("confirm_input", "secret1");
    tap("agreement_radio");
    tap("btn_submit");
    settle();
    EXPECT_EQ(asked("RegisterRequest"), 0u);

    tap("agreement_radio");
    tap("btn_submit");
    settle();
    EXPECT_EQ(lastSent<proto::RegisterRequestData>("RegisterRequest").name(), "ann");
    EXPECT_EQ(lastSent<proto::RegisterRequestData>("RegisterRequest").password(), str2Md5("secret1"));
    EXPECT_EQ(engine::Credentials::instance().get("password"), "secret1");
    EXPECT_EQ(settingsFile().find("secret1"), std::string::npos);
    EXPECT_TRUE(exists("AddPlayer"));
}

class NewPlayerTest : public LoginTest {
  protected:
    void SetUp() override {
        LoginTest::SetUp();
        openLogin();
        logInThroughChannel("newcomer");
    }
    void turn(const std::string& arrow) {
        tap(arrow);
        tick(0.2f);
    }
    void choose(const std::string& name) {
        type("nickname_input", name);
        tap("btn_ok");
    }
    proto::AddPlayerRequestData sent() {
        tap("btn_affirm");
        settle();
        return lastSent<proto::AddPlayerRequestData>("AddPlayerRequest");
    }
};

TEST_F(NewPlayerTest, GetsWhatWasNotChanged) {
    tap("btn_ok");  // without a name nothing happens
    choose("Ann");
    const auto request = sent();
    EXPECT_EQ(request.userid(), "newcomer");
    EXPECT_EQ(request.name(), "Ann");
    EXPECT_EQ(request.avatar(), "h0_1.png");
    EXPECT_EQ(request.gender(), 0);
    EXPECT_EQ(request.talent(), 2);
    EXPECT_FALSE(engine::Settings::instance().getBool("isPlayedAnimation"));
    // The server lists the new character, and the game goes on with it.
    EXPECT_EQ(player().name, "Ann");
    EXPECT_FALSE(isAlive("CLoginModuleFacade"));
}

TEST_F(NewPlayerTest, ChoosesHeadAndTalentByArrowsAndSwipes) {
    tap("btn_girl");
    turn("btn_arrow_right");
    turn("btn_arrow_right");  // 5
    tap("btn_girl");          // chosen already: the head stays
    tap("btn_arrow_left");
    tap("btn_arrow_left");  // too early
    tick(0.2f);             // 6
    const engine::Point middle = find("bg1")->toWorld({200, 65});
    const auto swipe = [&](float distance) {
        drag("bg1", std::to_string(middle.x + distance) + "," + std::to_string(middle.y));
        tick(0.2f);
    };
    swipe(10);   // no swipe yet
    swipe(-50);  // 1
    swipe(-50);  // 2
    swipe(50);   // 1
    swipe(-50);  // 2
    choose("Ann");

    const std::string before = text("lab_prompt");
    const engine::Point talents = find("talent_bg")->toWorld({0, 0});
    drag("talent_bg", std::to_string(talents.x) + "," + std::to_string(talents.y));
    tick(0.2f);
    EXPECT_NE(text("lab_prompt"), before);
    const auto request = sent();
    EXPECT_EQ(request.avatar(), "h1_2.png");
    EXPECT_EQ(request.gender(), 1);
    EXPECT_EQ(request.talent(), 3);
}

TEST_F(NewPlayerTest, DrawsAName) {
    tap("btn_randomName");
    EXPECT_NE(text("nickname_input"), "");
}

TEST_F(NewPlayerTest, ARefusalLeadsBackToTheName) {
    server().answer("LoginRequest", "LoginResponse", R"({"players": []})");
    for (const char* refusal : {"ServerResponse", "ErrorResponse"}) {
        refuse("AddPlayerRequest", 1018, refusal);
        choose("Ann");
        sent();
        EXPECT_TRUE(exists("AddPlayer")) << refusal;
        EXPECT_EQ(text("nickname_input"), "") << refusal;
        EXPECT_EQ(text("description"), "This already exists.") << refusal;
        tick(4);
    }
}

// The server keeps the character that it made, whatever it answers.
TEST_F(NewPlayerTest, PlaysTheCharacterThatTheServerHas) {
    accept("AddPlayerRequest");
    choose("Ann");
    sent();
    EXPECT_FALSE(exists("description"));
    EXPECT_EQ(player().name, "Ann");
    EXPECT_FALSE(engine::Settings::instance().getBool("isPlayedAnimation"));
    EXPECT_FALSE(isAlive("CLoginModuleFacade"));
}

TEST_F(NewPlayerTest, PlaysTheCharacterWhoseAnswerGotLost) {
    refuse("AddPlayerRequest", 1018, "ErrorResponse");  // its name is taken by then
    server().disturb("AddPlayerRequest", host::Fault::Drop);
    choose("Ann");
    sent();
    EXPECT_EQ(asked("LoginRequest"), 1u);
    tap("retry_btn");
    settle();
    EXPECT_EQ(player().name, "Ann");
    EXPECT_FALSE(isAlive("CLoginModuleFacade"));
}

TEST_F(NewPlayerTest, CanTryAgainWhenTheLoginIsRefused) {
    server().answer("AddPlayerRequest", host::Answer(std::vector<host::Reply>{}));
    refuse("LoginRequest", 1018, "ErrorResponse");
    choose("Ann");
    sent();
    sent();
    EXPECT_EQ(asked("AddPlayerRequest"), 2u);
}

}  // namespace
