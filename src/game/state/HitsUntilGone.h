// Some visitors of a hunting ground leave after a number of hits in a row. This counts the hits that are left.
#pragma once

#include <cstdint>

struct HitsUntilGone {
    uint32_t Unique = 0; // the visitor whom the player fights
    int Left = 0;
};
