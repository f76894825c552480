/*
 * Plays a fixed list of steps against the game through an interpreter of its own, printing titles,
 * commands, answers and screens as it goes. After the commands of a step, the paths it expects are
 * looked up in the game, which makes the tour a check of the game's course as well as a show. The
 * first failing command or missing path ends it.
 */
#include "host/Tour.h"

#include <string>
#include <vector>

#include "engine/scene/Director.h"
#include "host/Interpreter.h"
#include "host/driver/Describe.h"

namespace host {
namespace {

// The commands have the same form as typed ones and run in order. The expected paths are looked up
// once, after the last of them, so a widget that comes and goes within a step can't be checked.
struct Step {
    std::string title;
    std::vector<std::string> commands;
    std::vector<std::string> expected;  // paths of what must be on the screen then
};

// The steps build on one another: each starts on the screen that the one before left, so moving or
// removing one breaks those after it. From the ninth step on, another account is logged in.
// "settle" stands where the server has to answer, and "tick" where a given time has to pass, as
// with the 0.3 seconds between touches on the same words.
const std::vector<Step> Steps = {
    {"The game starts with its makers' logo", {"tick 1"}, {"company_logo"}},
    {"A touch skips it: the game brings its files up to date and offers the login",
     {"tap company_logo", "settle"},
     {"btn_enter"}},
    {"The player logs in on the channel's own page. The account is new, so a character is made: its looks "
     "...",
     {"tap btn_enter", "sdk login 0 newcomer", "settle"},
     {"AddPlayer"}},
    {"... its name, and its talent",
     {"tap btn_girl", "tap btn_arrow_right", "text nickname_input Ann", "tap btn_ok"},
     {"talent_bg", "lab_prompt"}},
    {"The character enters the city", {"tap btn_affirm", "settle"}, {"main_view/[0]"}},
    {"After a short introduction the home screen shows the whole city, and Mia, who shows newcomers around",
     {"tick 17"},
     {"btn_career", "bg_say"}},
    {"A touch on her words leads on; she speaks of the city, the menu and the daily presents ...",
     {"tap bg_say", "tick 0.3", "tap bg_say", "tick 0.3", "tap bg_say", "tick 0.3", "tap bg_say", "tick 0.3",
      "tap bg_say", "tick 0.3", "tap bg_say", "tick 0.3", "tap bg_say", "tick 0.3"},
     {"btn_house"}},
    {"... and asks for the first district. Its buildings lead to the places",
     {"tap btn_house", "settle"},
     {"btn_house_agency_1"}},
    {"Rosa has long known the city. She logs in, reads the news and goes to school",
     {"pipe 184", "settle", "tap btn_enter", "sdk login 0 resident", "settle", "tick 17", "tap closeBtn",
      "tap btn_career", "settle", "tap btn_school_1", "settle"},
     {"btn_study"}},
    {"She chooses a class, and how hard to study",
     {"tap btn_study", "tap noPromptButtonButton", "tap class:2", "tap btn_ok",
      "tap list_item/[0]/listBackImg", "tap btn_ok", "settle"},
     {"resultPanel"}},
    {"She has learnt something, and goes out wiser",
     {"tick 3.1", "tap resultPanel", "tap resultPanel"},
     {"btn_study"}},
    {"Now for money. The employment agency lists what the city offers, and she takes a post",
     {"tap btn_doorLayer_back", "settle", "tap btn_career", "settle", "tap btn_careerAgent_1", "settle",
      "tap btn_city", "settle", "tap noPromptButtonButton", "tap list_job/[1]/backGround", "tap btn_join",
      "settle"},
     {"up_ui"}},
    {"From then on the building beside it leads to her workplace",
     {"tap up_ui", "tap return_home_btn", "settle", "tap btn_career", "settle", "tap btn_work_1", "settle",
      "tap enterCompanyButton", "settle", "tap noPromptButtonButton"},
     {"beginWorkBut"}},
    {"A day's work, done her way, and what it brought",
     {"tap beginWorkBut", "settle", "tap list_item/[0]/listBackImg", "tap btn_ok", "settle",
      "tap work_done_page", "tap work_event_page"},
     {"work_gains_page"}},
    {"Time to go home", {"tap work_gains_page", "settle"}, {"btn_career"}},
};

}  // namespace

bool playTour(Game& game, std::ostream& out) {
    // Has its own "done" flag, but works on the caller's game, which stays where the tour left it.
    Interpreter interpreter(game);
    for (const auto& step : Steps) {
        out << "== " << step.title << std::endl;
        for (const auto& command : step.commands) {
            // Written before the command runs, and flushed, so that a reader sees what is under
            // way and, after a failure, which command it was.
            out << "> " << command << std::endl;
            const Result result = interpreter.run(command);
            out << result.text << std::flush;
            // The steps that follow need this one's effect, so there is no point in going on.
            if (!result.error.empty()) {
                out << result.error << std::endl;
                return false;
            }
        }
        // The scene is fetched after the commands, since they may have replaced it, and shown
        // before the check, so that a missing path can be compared with what was there.
        if (const auto scene = engine::Director::instance().scene()) out << describeScreen(*scene);
        if (!out) return false;  // nobody reads it any more
        for (const auto& path : step.expected) {
            // Only whether the path leads to a node counts; the error says what was not found and
            // is printed as the last line.
            if (const auto [node, error] = game.find(path); !node) {
                out << error << std::endl;
                return false;
            }
        }
    }
    out << "That was the tour. Play on with ./run in a terminal, or give it commands: ./run --help"
        << std::endl;
    return true;
}

}  // namespace host
