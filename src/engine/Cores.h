// Spreads work over the processor's cores and returns when all of it is done:
//
//     Cores::Each(bands, [&](int band) { Draw(band); });
//
// The parts run side by side in any order, so none of them changes what another one uses, and none throws. What a part
// spreads itself it does alone.
#pragma once

#include "engine/Standard.h"

class Cores {
public:
    static void Each(int count, const std::function<void(int)>& part);
    // How many work at most; with 1 the caller does everything alone.
    static void Use(int most);
};
