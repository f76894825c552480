#pragma once

#include <gtest/gtest.h>

#include <initializer_list>
#include <memory>
#include <stdexcept>
#include <string>
#include <vector>

#include "core/model/CPlayer.h"
#include "core/model/TaskEvent.h"
#include "engine/scene/Node.h"
#include "host/driver/Game.h"
#include "host/server/DevServer.h"
#include "tests/support/TempFolder.h"

// Lets a test without a game read the game's tables and texts.
void useGameData();

// A text of these bytes, for fields that hold small numbers.
std::string bytes(std::initializer_list<int> values);
// The members of a JSON list.
std::string joined(std::initializer_list<const char*> members);
// A message of the server's that player "p1" now has so much of it.
host::Reply attributeChange(const std::string& attribute, int value);
// What a character is under; item "0" when none is its cause.
CBuff effect(const std::string& id, const std::string& item = "0", int seconds = 0,
             const std::string& caster = "");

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

    // --- what the screen shows. A widget that isn't there, or is of another kind, ends the test. ---
    template <class T = engine::Node>
    std::shared_ptr<T> find(const std::string& path) {
        const host::Found found = game().find(path);
        if (!found.node) throw std::runtime_error(found.error);
        const auto wanted = std::dynamic_pointer_cast<T>(found.node);
        if (!wanted) throw std::runtime_error("\"" + path + "\" is of another kind");
        return wanted;
    }
    bool exists(const std::string& path) { return game().find(path).node != nullptr; }
    bool shown(const std::string& path) { return find(path)->visible; }
    std::string text(const std::string& path);
    std::string picture(const std::string& path);  // of an image or a button
    bool canTouch(const std::string& path);
    int rows(const std::string& list);

    void start(int module, int type = 0) { game().start(module, type); }
    void pipe(int id, int type = 0) { game().pipe(id, type); }
    void post(const std::string& name) { game().post(name); }
    // What the player did for the daily task, since the last call.
    std::vector<TaskEvent> taskEvents();
    std::vector<int> modules() { return game().modules(); }  // the module stack

    // --- the player's record ---
    static CPlayer& player();
    // A day of May 2026; the 5th is a Tuesday.
    static void setClock(int hour, int minute, int second = 0, int day = 5);

    // --- what the server was asked, and what it answers ---
    std::size_t asked(const std::string& request) { return server().requests(request).size(); }
    template <class Message>
    std::vector<Message> allSent(const std::string& request) {
        std::vector<Message> messages;
        for (const host::Request& each : server().requests(request)) messages.push_back(each.as<Message>());
        return messages;
    }
    template <class Message>
    Message lastSent(const std::string& request) {
        const auto messages = allSent<Message>(request);
        if (messages.empty()) throw std::runtime_error("no " + request + " was sent");
        return messages.back();
    }
    // The only one.
    template <class Message>
    Message sent(const std::string& request) {
        EXPECT_EQ(asked(request), 1u) << request;
        return lastSent<Message>(request);
    }
    // From now on, with the generic answer; some refusals are an "ErrorResponse".
    void accept(const std::string& request) { server().answer(request, host::Reply("ServerResponse")); }
    void refuse(const std::string& request, int code, const std::string& answer = "ServerResponse");
    host::DevServer& server();
    host::Game& game();
    const std::string& dataFolder() const { return dataFolder_.path(); }

  private:
    void launchGame();
    void hearTaskEvents();
    std::shared_ptr<std::vector<TaskEvent>> taskEvents_ = std::make_shared<std::vector<TaskEvent>>();
    const TempFolder dataFolder_;
    std::unique_ptr<host::DevServer> server_;
    std::unique_ptr<host::Game> game_;
};
