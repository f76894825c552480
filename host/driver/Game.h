#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/base/Geometry.h"
#include "host/driver/Lookup.h"

namespace host {

// What came of something that a person did.
struct Outcome {
    bool ok = false;
    std::string text;  // which widget took the touch, or what is wrong
};

// The game in the hands of a person: starts it as the phone does, moves its time and touches its screen. One
// at a time in a process.
class Game {
  public:
    struct Options {
        std::string serverUrl;
        std::string resources;   // the folder of the packed game data
        std::string dataFolder;  // the phone's writable folder; a fresh one, removed at the end, if empty
        engine::Size frame{1280, 720};
        std::function<bool()> serverBusy;  // whether more is to come from the server, if that is known
    };
    explicit Game(Options options);  // throws std::system_error when it can't make a fresh folder
    ~Game();
    Game(const Game&) = delete;
    Game& operator=(const Game&) = delete;

    const std::string& dataFolder() const { return dataFolder_; }
    bool hasEnded() const;

    // Runs frames of 1/60 s.
    void tick(float seconds);
    // Runs frames until requests, replies and pushes are through and half a second after; gives up after
    // `seconds`.
    Outcome settle(float seconds = 20);

    // --- what is on the scene ---
    Found find(const std::string& path) const;
    std::string text(const std::string& path) const;  // the text that the widget shows

    // --- a person's hands; each says which widget took the touch ---
    Outcome tap(const std::string& path);
    Outcome down(const std::string& path);
    Outcome up();
    Outcome drag(const std::string& path, const std::string& to);  // a path, or "x,y"
    Outcome type(const std::string& path, const std::string& words);
    Outcome slide(const std::string& path, int percent);

    // --- the modules ---
    void start(int module, int type = 0);
    void pipe(int id, int type = 0);
    void post(const std::string& name);
    std::vector<int> modules() const;        // the stack, oldest first
    std::vector<std::string> cores() const;  // those that are alive

  private:
    bool busy() const;
    void moveFinger(engine::Point target);

    Options options_;
    std::string dataFolder_;
    bool ownsDataFolder_ = false;
    engine::Point finger_;
    bool fingerDown_ = false;
};

}  // namespace host
