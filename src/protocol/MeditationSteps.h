// When a tower of meditation waits for the others. For the client and the server.
#pragma once

#include "engine/Containers.h"

// Whether one of the towers can rise to this step. At certain steps, those of Harvolen_MeditationLimitInfo, each tower
// waits until all have reached it. towers: how high each is
inline bool CanMeditateTo(int step, const List<int>& waitsAt, const List<int>& towers) {
    int needed = 0;
    for (const int limit : waitsAt)
        if (limit < step) needed = std::max(needed, limit);
    return std::ranges::all_of(towers, [needed](int height) { return height >= needed; });
}
