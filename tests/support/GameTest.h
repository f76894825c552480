#pragma once

#include <gtest/gtest.h>

#include <initializer_list>
#include <memory>
#include <string>
#include <vector>

#include "core/model/TaskEvent.h"
#include "engine/scene/Node.h"
#include "host/driver/Game.h"
#include "host/server/DevServer.h"

// Lets a test without a game read the game's tables and texts.
void useGameData();

// A text of these bytes, for fields that hold small numbers.
std::string bytes(std::initializer_list<int> values);
// The members of a JSON list.
std::string joined(std::initializer_list<const char*> members);

// A game as a person plays it, with a server of its own and a fresh data folder for each test. Paths are
// those of the host program: widget names joined by "/", each found anywhere below the one before; "name:2"
// is the second of that name, "@801" a tag, "[3]" a list's item.
//
//   TEST_F(WorkTest, ShowsTheOffers) {
//       tap("enterCompanyButton");
//       settle();
//       EXPECT_EQ(text("list_job/[0]/label_name"), "Baker");
//   }
class GameTest : public testing::Test {
  protected:
    // Starts the game. Answers that it needs from its first frame on are given to server() before.
    void SetUp() override;
    void TearDown() override;
    // Ends the game and starts it again with the same data folder and server.
    void relaunch();

    // Goes past the login: player "p1" with token "T0" is selected, the modules of the way in have ended and
    // those of a session run, as after a login. The player is given as fields of proto::Player, "level: 5
    // work: '3'"; the others are 0 or empty. No screen is shown, and no tutorial unless "guideId" is given.
    void signIn(const std::string& player = "");

    // The same, and shows the city.
    void arriveHome(const std::string& player = "");

    // Opens the way for pushes, as the end of the login does, and waits until the server knows it.
    void openPushChannel();

    // Each failure of these is a failure of the test.
    void tick(float seconds) { game().tick(seconds); }
    void settle();
    void tap(const std::string& path);
    void type(const std::string& path, const std::string& words);
    void slide(const std::string& path, int percent);
    void drag(const std::string& path, const std::string& to);

    template <class T = engine::Node>
    std::shared_ptr<T> find(const std::string& path) {
        auto found = std::dynamic_pointer_cast<T>(game().find(path).node);
        EXPECT_TRUE(found) << "\"" << path << "\" is not there, or of another kind";
        return found;
    }
    bool exists(const std::string& path) { return game().find(path).node != nullptr; }
    std::string text(const std::string& path);

    void start(int module, int type = 0) { game().start(module, type); }
    void pipe(int id, int type = 0) { game().pipe(id, type); }
    void post(const std::string& name) { game().post(name); }
    // What the player did for the daily task, since the last call.
    std::vector<TaskEvent> taskEvents();
    std::vector<int> modules() { return game().modules(); }  // the module stack

    host::DevServer& server();
    host::Game& game() { return *game_; }
    const std::string& dataFolder() const { return dataFolder_; }

  private:
    void launchGame();
    void hearTaskEvents();
    std::shared_ptr<std::vector<TaskEvent>> taskEvents_ = std::make_shared<std::vector<TaskEvent>>();
    std::string dataFolder_;
    std::unique_ptr<host::DevServer> server_;
    std::unique_ptr<host::Game> game_;
};
