#include "core/platform/MusicManager.h"
#include "engine/services/Audio.h"
#include "engine/services/Recorder.h"
#include "engine/services/Settings.h"
#include "tests/support/GameTest.h"

namespace {

class MusicManagerTest : public GameTest {
  protected:
    void SetUp() override {
        GameTest::SetUp();
        signIn();
        music.stopBackgroundMusic(true);
        engine::takeCalls();
    }
    // What the phone's audio was told to start since the last call.
    static std::vector<std::string> started() {
        std::vector<std::string> files;
        for (const auto& call : engine::takeCalls())
            if (const auto at = call.text.find("sound/"); call.service == "audio" && at != std::string::npos)
                files.push_back(call.text.substr(at + 6, call.text.find(".mp3") - at - 6));
        return files;
    }
    using Files = std::vector<std::string>;
    MusicManager& music = MusicManager::getInstance();
};

TEST_F(MusicManagerTest, MusicThatPlaysGoesOn) {
    for (const auto& [file, restart, expected] :
         std::vector<std::tuple<const char*, bool, Files>>{{"sound/a.mp3", false, {"a"}},
                                                           {"sound/a.mp3", false, {}},
                                                           {"sound/a.mp3", true, {"a"}},
                                                           {"sound/b.mp3", false, {"b"}}}) {
        music.playBackgroundMusic(file, true, restart);
        EXPECT_EQ(started(), expected) << file << restart;
    }
}

TEST_F(MusicManagerTest, ObeysThePlayersSettings) {
    engine::Settings& settings = engine::Settings::instance();
    settings.set("effectVolume", 0.25f);
    const int effect = music.playEffect("sound/a.mp3", false);
    EXPECT_FLOAT_EQ(engine::Audio::instance().effectsVolume(), 0.25f);
    EXPECT_EQ(started(), Files{"a"});

    settings.set("effect", false);
    settings.set("music", false);
    EXPECT_EQ(music.playEffect("sound/b.mp3", false), effect);
    music.playBackgroundMusic("sound/c.mp3", true, false);
    EXPECT_EQ(started(), Files{});

    settings.set("music", true);
    music.playBackgroundMusic("sound/c.mp3", true, false);
    EXPECT_EQ(started(), Files{"c"});
}

TEST_F(MusicManagerTest, APromptBringsTheMainMusicBack) {
    music.playButtonMusic(2);
    EXPECT_EQ(started(), Files{});
    music.playBackgroundMusic("sound/fight.mp3", true, false);
    music.playPromoptMusic(1);
    EXPECT_EQ(started(), (Files{"fight", "main_background_music"}));
    music.playPromoptMusic(0);
    EXPECT_EQ(started(), Files{"promopt_music"});
}

}  // namespace
