#pragma once

#include <functional>
#include <memory>

// What the game holds back for as long as anybody needs it to. Whoever needs it keeps the hold; all keep the
// same one, and letting go of the last ends it. Used on the main thread only.

// The overlay that takes all touches while something is waited for.
[[nodiscard]] std::shared_ptr<void> holdWait();
bool isWaiting();
// Runs `then` when nobody waits any more; at once when nobody does.
void onceWaitEnds(std::function<void()> then);

// Tips stay queued.
[[nodiscard]] std::shared_ptr<void> holdTips();
