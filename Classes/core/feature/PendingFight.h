#pragma once

#include <functional>
#include <memory>

#include "core/model/FightResultData.h"
#include "engine/scene/Node.h"

namespace feature {

// A fight that a screen has asked the server for. The reply only consents to it; what came of it is pushed,
// sometimes before the reply, and the push may get lost. Until then the player waits, and tips stay queued:
// they would cover the replay.
class PendingFight {
  public:
    // `failed` runs when the server refuses, or when the push doesn't come.
    explicit PendingFight(engine::Node& screen, std::function<void()> failed = {})
        : screen_(screen), failed_(std::move(failed)) {}

    void asked();  // the request is on its way
    void accepted();
    void freePlayer();  // there is nothing to wait for but the replay
    // The push has come. It is replayed with that row of the table of texts; then `over` runs.
    void replay(FightResultData fight, int texts, std::function<void()> over);
    void settled();  // the answer was all there is
    bool isPending() const { return stage_ != Stage::None; }

  private:
    enum class Stage { None, Asked, Accepted };
    void fail();

    engine::Node& screen_;
    std::function<void()> failed_;
    Stage stage_ = Stage::None;
    bool playerIsFree_ = false;
    std::shared_ptr<void> wait_, tips_;
};

}  // namespace feature
