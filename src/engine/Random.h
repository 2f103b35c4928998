// The one source of chance. Tests set its seed and get the same numbers every time. Main thread only.
#pragma once

#include "engine/Standard.h"

class Random {
public:
    static int Range(int least, int end);        // least up to end - 1; least when the range is empty
    static float Range(float least, float most); // both ends included
    static float Value() { return Range(0.f, 1.f); }
    static void SetSeed(uint64_t seed);
};
