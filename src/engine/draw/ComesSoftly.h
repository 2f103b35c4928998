// Fades in something that wasn't ready for the frame that should have shown it first.
#pragma once

#include "engine/Clock.h"
#include "engine/FrameTimes.h"
#include "engine/Math.h"

class ComesSoftly {
public:
    // Call it in each frame that should show it, as long as it isn't ready.
    void MarkLate() {
        const double now = Clock::ExactRealTime();
        if (!lateSince || (!shownSince && WasHidden(now))) lateSince = now;
        markedLast = now;
        markedIn = Clock::FrameNumber();
    }
    bool IsLate() const { return lateSince.has_value(); }      // stays true when it fades in
    bool IsAwaited() const { return IsLate() && !shownSince; } // late, and not shown yet
    // Call it in each frame that shows it: the first one begins the fade. Returns the opacity.
    float Show(const char* what) { // what: names it for FrameTimes
        constexpr double OneFrame = 1. / 60;
        if (lateSince && !shownSince) {
            const double now = Clock::ExactRealTime();
            if (WasHidden(now)) { // so nobody has missed it
                lateSince = std::nullopt;
                return 1;
            }
            shownSince = now - OneFrame;
            FrameTimes::NoteWait(what, now - *lateSince);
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
    bool WasHidden(double now) const { // no frame should have shown it for a while
        constexpr double Long = 0.1;
        return now - markedLast > Long && Clock::FrameNumber() > markedIn + 1;
    }
    double markedLast = 0;
    int markedIn = 0;                            // number of the frame
    std::optional<double> lateSince, shownSince; // by Clock::ExactRealTime; the second one begins the fade
};
