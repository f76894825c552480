/*
 * Checks the settings page, the feedback form and the rules for contact data. The first tests work
 * the controls and compare the stored settings with what the audio service does, as both have to
 * change together. The form's tests fill its fields, press confirm and look at the request and at
 * what is left in the fields. The rules are plain functions and are tested without a game.
 */
#include "Login.pb.h"
#include "core/modules/ModuleId.h"
#include "engine/services/Audio.h"
#include "engine/services/Settings.h"
#include "engine/ui/Widgets.h"
#include "shell/setting/CSettingModuleFacade.h"
#include "shell/setting/ContactRules.h"
#include "tests/support/GameTest.h"

namespace {

class SettingTest : public GameTest {
  protected:
    // The page is chosen by the number that the module is started with, and signing in comes
    // first.
    void open(int page) {
        signIn();
        start(ModuleId::Setting, page);
    }
    // Leaves out the title, which a test types itself if it needs one.
    void fillForm(const std::string& message, const std::string& phone, const std::string& email) {
        type("appeal_info_inputbox", message);
        type("appeal_phone_inputbox", phone);
        type("appeal_email_inputbox", email);
    }
};

TEST_F(SettingTest, TheMusicSwitchStopsAndStartsTheMusic) {
    open(SettingNote::ShowSettings);
    tap("music_check");
    EXPECT_FALSE(engine::Settings::instance().getBool("music"));
    EXPECT_FALSE(engine::Audio::instance().isBackgroundPlaying());
    EXPECT_EQ(picture("music_check"), "check_n_icon.png");

    // The second tap has to bring the music back itself, not just set the switch, so both are
    // checked again.
    tap("music_check");
    EXPECT_TRUE(engine::Settings::instance().getBool("music"));
    EXPECT_TRUE(engine::Audio::instance().isBackgroundPlaying());
}

TEST_F(SettingTest, AVolumeIsKeptWhenTheFingerIsLifted) {
    open(SettingNote::ShowSettings);
    // The slider counts in percent and the settings in fractions, so 37 is stored and played as
    // 0.37.
    slide("music_slider", 37);
    EXPECT_FLOAT_EQ(engine::Settings::instance().getFloat("musicVolume"), 0.37f);
    EXPECT_FLOAT_EQ(engine::Audio::instance().backgroundVolume(), 0.37f);

    tap("btn_back");
    // The page is built anew, so a slider at 37 shows that the volume was read back and not just
    // left standing.
    start(ModuleId::Setting, SettingNote::ShowSettings);
    EXPECT_EQ(find<engine::Slider>("music_slider")->percent(), 37);
}

TEST_F(SettingTest, FeedbackGoesToTheServerAndEmptiesTheForm) {
    open(SettingNote::ShowSettings);
    tap("btn_left");  // the form and the other page lead to each other
    tap("btn_right");
    tap("btn_left");
    type("appeal_title_inputbox", "Hello");
    fillForm("Lovely city", "1234567", "ann@mail.org");
    tap("btn_confirm");
    settle();

    const auto form = sent<proto::FeedBackRequestData>("FeedBackRequest");
    // Joined into one string, so that two swapped fields fail the test as surely as a missing one.
    EXPECT_EQ(form.title() + "|" + form.msg() + "|" + form.phone() + "|" + form.email(),
              "Hello|Lovely city|1234567|ann@mail.org");
    EXPECT_EQ(text("appeal_info_inputbox"), "");
    EXPECT_TRUE(exists("description"));  // the thanks float over the game

    tap("btn_back");
    EXPECT_TRUE(modules().empty());
}

TEST_F(SettingTest, ARefusedFeedbackKeepsItsTexts) {
    open(SettingNote::ShowFeedback);
    refuse("FeedBackRequest", 1077);
    fillForm("Lovely city", "", "ann@mail.org");
    tap("btn_confirm");
    settle();
    // The fields are emptied only on success; after a refusal the player need not write the
    // message again.
    EXPECT_EQ(text("appeal_info_inputbox"), "Lovely city");
}

TEST_F(SettingTest, AnIncompleteFormIsNotSent) {
    open(SettingNote::ShowFeedback);
    fillForm("", "", "ann@mail.org");
    tap("btn_confirm");
    // The message is there now, but "12" is too short for a phone number and "ANN" is no address,
    // so this form is held back too.
    fillForm("Lovely city", "12", "ANN");
    tap("btn_confirm");
    settle();
    EXPECT_EQ(asked("FeedBackRequest"), 0u);
}

TEST(ContactRules, TakeWhatLooksRight) {
    // It is enough that a part of the text looks like an address, so words around it or a second @
    // do no harm.
    for (const char* email : {"ann@mail.org", "see a.b@x.co now", "a@b@c.de"})
        EXPECT_TRUE(looksLikeEmail(email)) << email;
    for (const char* email : {"", "ANN@MAIL.ORG", "ann@mail", "@mail.org", "!@mail.org", "ann@mail.o"})
        EXPECT_FALSE(looksLikeEmail(email)) << email;
    for (const char* phone : {"1234567", "0571-12345678", "800-123-456"})
        EXPECT_TRUE(looksLikePhone(phone)) << phone;
    // Six digits are too few, where seven pass. "12-34-56-78" has eight but fails for its groups
    // of two, so the grouping counts and not just the number of digits.
    for (const char* phone : {"", "123456", "12-34-56-78"}) EXPECT_FALSE(looksLikePhone(phone)) << phone;
}

}  // namespace
