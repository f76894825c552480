#pragma once

#include <functional>
#include <memory>

#include "engine/base/Geometry.h"

namespace engine {

class Node;

// Runs the one scene and its time. Only tick() moves time. One tick, in order: finished HTTP exchanges and
// updater steps are handed over, frame listeners run, then the timers and actions of the scene's nodes.
class Director {
  public:
    static Director& instance();

    void tick(float seconds);
    // A stopped frame loop (the application is in the background) ignores ticks.
    void stopFrameLoop();
    void startFrameLoop();
    bool frameLoopRuns() const;
    // Ends the game; hosts look at hasEnded().
    void end();
    bool hasEnded() const;

    void runScene(const std::shared_ptr<Node>& scene);
    std::shared_ptr<Node> scene() const;

    // Calls `listener` once a tick while `owner` lives.
    void addFrameListener(const std::weak_ptr<void>& owner, std::function<void(float)> listener);

    // The phone's frame in pixels, and the units that the game is laid out in.
    void setFrameSize(Size pixels);
    Size frameSize() const;
    void setDesignSize(Size units);
    Size designSize() const;

    // While anybody holds a block, no touch reaches any layer.
    std::shared_ptr<void> blockTouches();
    bool touchesBlocked() const;

    // Everything gone, as in a new process: for tests and the end of a game.
    void reset();

  private:
    Director();
    ~Director();
    // Nodes on the scene that have timers or actions; ticks visit no others.
    friend class Node;
    void activate(Node& node);
    void deactivate(Node& node);

    struct State;
    std::unique_ptr<State> state_;
};

}  // namespace engine
