// Walks as a player does: by presses on the ground that he sees.
#pragma once

#include "engine/Math.h"

namespace Steps {
// Presses the ground on the way to the tile, as far ahead as it is in view. False if he is there or no way leads there.
bool Towards(const Int3& tile);
} // namespace Steps

// Walks off ground that is about to be struck, as fast as a player sees it, and stays off until the blow has come.
class StepAside {
public:
    bool StaysOff(double now); // must be called again and again; false while he can go on

private:
    double calmAt = 0; // since then nothing has threatened him
    double back = 0;
};
