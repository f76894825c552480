#pragma once

#include <cstdlib>

// A number from 0 to below the bound.
inline int randomBelow(int bound) {
    return static_cast<int>(lrand48() % bound);
}
