// Fades in something that wasn't ready for the frame that should have shown it first.
#pragma once

#include "engine/Clock.h"
#include "engine/Math.h"

class ComesSoftly {
public:
    void MarkLate() { isLate = true; }                       // it should be shown now, but isn't ready
    bool IsLate() const { return isLate; }                   // stays true when it fades in
    bool IsAwaited() const { return isLate && !shownSince; } // late, and not shown yet
    // Call it in each frame that shows it: the first one begins the fade. Returns the opacity.
    float Show() {
        constexpr double OneFrame = 1. / 60;
        if (isLate && !shownSince) shownSince = Clock::ExactRealTime() - OneFrame;
        return Strength();
    }
    // The opacity, from 0 to 1. It is 1 for something that wasn't late.
    float Strength() const {
        constexpr double Softly = 0.08; // seconds
        if (!isLate) return 1;
        return shownSince ? Clamp01(static_cast<float>((Clock::ExactRealTime() - *shownSince) / Softly)) : 0;
    }

private:
    bool isLate = false;
    std::optional<double> shownSince; // when the fade began, by Clock::ExactRealTime
};
