#include "engine/ui/TweenState.h"

#include "engine/Guard.h"

static constexpr double NoTime = 1e-7; // seconds; smaller differences are rounding errors

double TweenState::TotalLength() const {
    return IsEndless() ? std::numeric_limits<double>::infinity() : static_cast<double>(Length) * Times;
}

void TweenState::Advance(double seconds) {
    if (Is != Playing) return;
    if (HasLostTarget()) {
        Is = Killed;
        return;
    }
    Elapsed += seconds;
    const double time = Elapsed - Delay;
    if (time < 0) return;
    Start();
    const int resets = Resets;
    if (Items.empty())
        Show(time);
    else
        ShowItems(time);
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

// Gives each tween of a sequence the time that has passed since it began.
void TweenState::ShowItems(double time) {
    if (Length > 0) {
        double cycle = std::floor((time + NoTime) / Length);
        if (!IsEndless()) cycle = std::min(cycle, Times - 1.);
        for (; Cycle < cycle; ++Cycle) {
            if (!RunItems(Length)) return;
            ResetParts();
        }
        time -= Cycle * Length;
    }
    RunItems(time);
}

// When the next entry begins or ends, or `until` if that is earlier.
double TweenState::NextMark(double until) const {
    double next = until;
    for (const Item& item : Items) {
        const double end = item.At + (item.Tween ? item.Tween->Delay + item.Tween->TotalLength() : 0);
        for (const double mark : {item.At, end})
            if (mark > Reached + NoTime) next = std::min(next, mark);
    }
    return next;
}

// Runs the entries in the order of their times, even if a long frame contains several of them.
bool TweenState::RunItems(double until) {
    const int resets = Resets;
    while (Reached < until) {
        const double time = NextMark(until);
        for (size_t i = 0; i < Items.size(); ++i) {
            if (time >= Items[i].At - NoTime) RunItem(i, time);
            if (Is != Playing || Resets != resets) return false;
        }
        Reached = time;
    }
    return true;
}
// The entry must not be used after the call, which may change the list.
void TweenState::RunItem(size_t place, double time) {
    Item& item = Items[place];
    if (const auto tween = item.Tween) {
        const double passed = time - item.At - item.Given;
        if (!tween->IsAlive() || passed < 0) return;
        item.Given += passed;
        tween->Advance(passed);
    } else if (!item.Called) {
        item.Called = true;
        const auto call = item.Call;
        Guarded("tween", call);
    }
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
    Elapsed = Cycle = 0;
    ResetParts();
}
void TweenState::ResetParts() {
    Reached = NothingHasRun;
    for (Item& item : Items) {
        item.Called = false;
        item.Given = 0;
        if (!item.Tween) continue;
        item.Tween->Reset();
        if (item.Tween->Is != Killed) item.Tween->Is = Playing;
    }
}
// The last part comes first, since several may have changed the same thing.
void TweenState::ShowStart() {
    for (auto item = Items.rbegin(); item != Items.rend(); ++item)
        if (item->Tween) item->Tween->ShowStart();
    if (HasBegun && Apply && !HasLostTarget()) Apply(0);
}

void TweenState::Finish() {
    if (!IsAlive() || HasLostTarget()) {
        Is = Killed;
        return;
    }
    // What repeats for ever only goes to the end of this repetition. If it is played again, it has no end again.
    const bool isEndless = IsEndless();
    if (isEndless) Times = static_cast<int>(Cycle) + 1;
    Is = Playing;
    constexpr double More = 1e-3; // so that a rounding error doesn't leave it just before its end
    Advance(std::max(Delay + TotalLength() - Elapsed, 0.) + More);
    if (isEndless) Times = Endless;
}
