// How long a list from the server counts as new, so that a window needn't ask for it each time it opens.
#pragma once

#include "engine/Clock.h"

class Freshness {
public:
    explicit Freshness(float seconds) : length(seconds) {}

    void Begin() { end = Clock::RealTime() + length; } // the list is requested
    void End() { end = 0; }                            // something has changed that it doesn't show
    bool IsOver() const { return Clock::RealTime() >= end; }

private:
    float length, end = 0;
};
