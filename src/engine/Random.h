// The only source of random numbers. With a seed that a test sets, it gives the same numbers each time. Only for the
// main thread.
#pragma once

#include "engine/Standard.h"

class Random {
public:
    static int Range(int least, int end);        // from least to end - 1; least when there is no such number
    static float Range(float least, float most); // can return both limits
    static float Value() { return Range(0.f, 1.f); }
    static void SetSeed(uint64_t seed);
};
