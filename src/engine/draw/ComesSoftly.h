// Fades in something that wasn't ready for the frame that should have shown it first.
#pragma once

#include "engine/Clock.h"
#include "engine/FrameTimes.h"
#include "engine/Math.h"

class ComesSoftly {
public:
    void MarkLate() {                  // it should be shown now, but isn't ready
        constexpr double Hidden = 0.1; // so long without a call: it wasn't to be seen meanwhile
        const double now = Clock::ExactRealTime();
        if (!lateSince || (!shownSince && now - markedLast > Hidden)) lateSince = now;
        markedLast = now;
    }
    bool IsLate() const { return lateSince.has_value(); }      // stays true when it fades in
    bool IsAwaited() const { return IsLate() && !shownSince; } // late, and not shown yet
    // Call it in each frame that shows it: the first one begins the fade. Returns the opacity.
    float Show(const char* what) { // what: names it for FrameTimes
        constexpr double OneFrame = 1. / 60;
        if (lateSince && !shownSince) {
            shownSince = Clock::ExactRealTime() - OneFrame;
            FrameTimes::NoteWait(what, *shownSince + OneFrame - *lateSince);
        }
        return Strength();
    }
    // The opacity, from 0 to 1. It is 1 for something that wasn't late.
    float Strength() const {
        if (!lateSince) return 1;
        if (!shownSince) return 0;
        // All should be there within a tenth of a second, so who has waited for long fades in faster.
        constexpr double Whole = 0.1, Fastest = 0.04, Softly = 0.08; // seconds
        const double length = std::clamp(Whole - (*shownSince - *lateSince), Fastest, Softly);
        return Clamp01(static_cast<float>((Clock::ExactRealTime() - *shownSince) / length));
    }

private:
    double markedLast = 0;
    std::optional<double> lateSince, shownSince; // by Clock::ExactRealTime; the second one begins the fade
};
