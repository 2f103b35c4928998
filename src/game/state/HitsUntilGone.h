// How many hits in a row are left before somebody who has come to a hunting ground goes again.
#pragma once

#include <cstdint>

struct HitsUntilGone {
    uint32_t Unique = 0; // whom the player fights
    int Left = 0;
};
