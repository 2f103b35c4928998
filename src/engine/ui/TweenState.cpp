#include "engine/ui/TweenState.h"

double TweenState::TotalLength() const {
    return IsEndless() ? std::numeric_limits<double>::infinity() : static_cast<double>(Length) * Times;
}

void TweenState::Advance(double seconds) {
    if (!IsAlive()) return;
    if (HasLostTarget()) Is = Killed; // also while it is paused, or it would be kept for ever
    if (Is != Playing) return;
    Elapsed += seconds;
    const double time = Elapsed - Delay;
    if (time < 0) return;
    Start();
    const int resets = Resets;
    Show(time);
    if (Is == Playing && Resets == resets && time >= TotalLength() - NoTime) End();
}

void TweenState::Start() {
    if (HasBegun) return;
    HasBegun = true;
    if (Begin) Begin(false);
}

void TweenState::Show(double time) {
    if (!Apply) return;
    double cycles = Length > 0 ? time / Length : 1;
    double whole = std::floor(cycles), part = cycles - whole;
    if (!IsEndless() && cycles >= Times) {
        whole = Times - 1;
        part = 1;
    }
    if (BackAndForth && std::fmod(whole, 2) == 1) part = 1 - part;
    Apply(Eased(Curve, static_cast<float>(part)));
}

void TweenState::End() {
    Is = Ended;
    if (OnEnd) {
        auto call = OnEnd; // copied, since the call may play the tween again and set another call
        call();
    }
}

void TweenState::Back() {
    Reset();
    ShowStart();
}
void TweenState::Reset() {
    ++Resets;
    Elapsed = 0;
}
void TweenState::ShowStart() {
    if (HasBegun && Apply && !HasLostTarget()) Apply(0);
}

void TweenState::Finish() {
    if (!IsAlive() || HasLostTarget()) {
        Is = Killed;
        return;
    }
    // What repeats for ever only goes to the end of a repetition. If it is played again, it has no end again.
    const bool isEndless = IsEndless();
    if (isEndless) Times = LastRepetition() + 1;
    Is = Playing;
    Advance(std::max(Delay + TotalLength() - Elapsed, 0.) + More);
    if (isEndless) Times = Tween::Endless;
}
