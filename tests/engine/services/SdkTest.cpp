#include <gtest/gtest.h>

#include <cstring>

#include "engine/scene/Director.h"
#include "engine/sdk/CVXGameSdk.h"
#include "engine/services/Audio.h"

namespace {

using engine::Audio;
using engine::Director;
using vxgamesdk::CVXGameSdk;

int attempts, lastCode;

void initialise() {
    CVXGameSdk::initSDK(false, 2, 1, 2, 3, "", true, false, [](int code, const char*) {
        lastCode = code;
        if (code != 0 && ++attempts < 10) initialise();
    });
}

class SdkTest : public testing::Test {
  protected:
    SdkTest() { attempts = lastCode = 0; }
    ~SdkTest() override {
        CVXGameSdk::Script::reset();
        Director::instance().reset();
    }
};

TEST_F(SdkTest, InitialisationAnswersAtALaterTickAndMayBeRetriedFromItsCallback) {
    CVXGameSdk::Script::initResult(-1);
    initialise();
    EXPECT_EQ(attempts, 0);
    for (int tick = 0; tick < 20; ++tick) Director::instance().tick(0.1f);
    EXPECT_EQ(attempts, 10);
    EXPECT_EQ(lastCode, -1);
}

TEST_F(SdkTest, ALoginPageIsAnsweredOnce) {
    const auto onLogin = [](int code, const char*) { lastCode = code; };
    const auto check = [](const char* user, const char* password, char* sessionId) {
        std::strcpy(sessionId, "session");
        return std::strcmp(user, password) == 0 ? 0 : -201;
    };
    EXPECT_FALSE(CVXGameSdk::Script::login(0, "early"));
    CVXGameSdk::login(false, "", onLogin, check);
    std::string sessionId;
    EXPECT_EQ(CVXGameSdk::Script::gameUser("a", "b", sessionId), -201);
    EXPECT_EQ(sessionId, "session");
    lastCode = 1;
    EXPECT_TRUE(CVXGameSdk::Script::login(0, "sid"));
    EXPECT_EQ(lastCode, 0);
    EXPECT_EQ(CVXGameSdk::getSid(), "sid");
    EXPECT_FALSE(CVXGameSdk::Script::login(0, "again"));

    CVXGameSdk::setLogoutCallback([](int, const char*) { lastCode = 7; });
    CVXGameSdk::logout();
    EXPECT_EQ(lastCode, 0);
    Director::instance().tick(0.1f);
    EXPECT_EQ(lastCode, 7);
    EXPECT_EQ(CVXGameSdk::getSid(), "");
}

TEST(AudioTest, OnlyMusicThatDoesNotLoopEndsByItself) {
    Audio& audio = Audio::instance();
    audio.playBackground("a.mp3", true);
    audio.tick(100);
    EXPECT_TRUE(audio.isBackgroundPlaying());
    audio.playBackground("b.mp3", false);
    audio.tick(9);
    audio.pauseBackground();
    audio.tick(9);
    EXPECT_TRUE(audio.isBackgroundPlaying());
    audio.resumeBackground();
    audio.tick(2);
    EXPECT_FALSE(audio.isBackgroundPlaying());
    audio.end();
}

}  // namespace
