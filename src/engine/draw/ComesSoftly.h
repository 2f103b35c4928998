// Fades in something that wasn't ready for the frame that should have shown it first.
#pragma once

#include "engine/Clock.h"
#include "engine/Math.h"

class ComesSoftly {
public:
    void Wait() { isLate = true; }
    bool IsLate() const { return isLate; } // stays true when it fades in
    // The opacity, from 0 to 1. The fade begins with the first call.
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
    double seenSince = 0; // when the fade began, by Clock::ExactRealTime; 0 before that
};
