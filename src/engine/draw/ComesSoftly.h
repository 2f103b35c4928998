// What a frame had no time for comes softly in one of the next ones.
#pragma once

#include "engine/Clock.h"
#include "engine/Math.h"

class ComesSoftly {
public:
    void Wait() { isLate = true; }
    bool IsLate() const { return isLate; } // also while it comes
    // How much of it is seen, from the first time on that it can be.
    float Strength() {
        constexpr double Softly = 0.08, OneFrame = 1. / 60;
        if (!isLate) return 1;
        const double now = Clock::ExactRealTime();
        if (seenSince == 0) seenSince = now - OneFrame;
        return Clamp01(static_cast<float>((now - seenSince) / Softly));
    }
    bool IsSeen() const { return seenSince > 0; }

private:
    bool isLate = false;
    double seenSince = 0; // by the real clock; 0 before that
};
