#pragma once

#include <atomic>

// Whether each frame and each broadcast writes log lines of its own. They cost more than the frames
// themselves, so they are only written while somebody looks for a fault.
inline std::atomic<bool> traceMessages = false;
