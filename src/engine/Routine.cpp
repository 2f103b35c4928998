#include "engine/Routine.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Component.h"
#include "engine/FrameTimes.h"
#include "engine/Guard.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/ui/PressTrail.h"

struct RoutineState {
    Ref<Component> Owner;
    Routine::Handle Outer, Current; // the started routine, and the innermost routine that it awaits at present
    enum {
        Waits,
        Runs,  // its code is running at this moment
        Stops, // somebody has stopped it, but its code still runs until its next wait
        Ended,
    } Is = Waits;
    Wait Waiting;
    double Due = 0;                      // when a wait for seconds is over, by the clock that it uses
    int WaitingSince = 0;                // number of the frame
    int Resumed = 0;                     // how many times its code was resumed
    const int Press = PressTrail::Now(); // behind its start

    void End() {
        Is = Ended;
        const Routine::Handle ended = Outer;
        Outer = nullptr; // cleared first, since destroying the routine may call End again
        if (ended) ended.destroy();
        Current = nullptr;
        Waiting = {};
    }
    ~RoutineState() {
        if (Outer) Outer.destroy();
    }
};

namespace {
struct Held {
    // Kept here for a fast search: when a crowd is hidden, each of its components looks for its routines.
    const RefAnchor* Owner;
    std::shared_ptr<RoutineState> State;
};
std::vector<Held> routines;

void SetWait(RoutineState& state, Wait wait) {
    state.Waiting = std::move(wait);
    state.WaitingSince = Clock::FrameNumber();
    if (state.Waiting.For == Wait::GameSeconds) state.Due = Clock::ExactGameTime() + state.Waiting.Length;
    if (state.Waiting.For == Wait::RealSeconds) state.Due = Clock::ExactRealTime() + state.Waiting.Length;
}

// Whether an ended part of the routine has waited for anything. If not, it ended in the same turn in which it began.
bool HasWaited(const RoutinePromise& ended, const RoutineState& state) {
    return ended.BeganWith != state.Resumed;
}

// Runs the routine until it waits again. Meanwhile `Current` changes: another one begins when it is awaited, and when
// that has ended, the one around it goes on.
void Resume(RoutineState& state) {
    const char* const owner = FrameTimes::IsWatched() && state.Owner ? ClassInfo::Of(*state.Owner).Name : "";
    const FramePart part("routine of", [&] { return owner; });
    const PressTrail::Part trail(state.Press);
    state.Is = RoutineState::Runs;
    ++state.Resumed;
    while (state.Current) {
        const Routine::Handle now = state.Current;
        now.resume();
        if (state.Current != now) continue; // it awaits another one
        const bool waits = !now.done();
        if (waits || state.Is == RoutineState::Stops) break;
        const RoutinePromise& ended = now.promise();
        state.Current = ended.Parent;
        if (!ended.Parent) {
            state.Is = RoutineState::Ended;
            if (ended.Error) Guarded("routine", [&] { std::rethrow_exception(ended.Error); });
        } else if (!HasWaited(ended, state)) { // awaiting it takes a pass all the same, like any wait
            SetWait(state, NextFrame());
            break;
        }
    }
    if (state.Is == RoutineState::Runs)
        state.Is = RoutineState::Waits;
    else
        state.End();
}

// Asks the condition for which the routine waits. The condition belongs to the routine's code: it may stop the routine,
// and if it throws, the routine ends.
bool IsMet(RoutineState& state) {
    bool isMet = false;
    state.Is = RoutineState::Runs;
    const bool hasAnswered = Guarded("routine", [&] { isMet = state.Waiting.Test(); });
    if (hasAnswered && state.Is == RoutineState::Runs) {
        state.Is = RoutineState::Waits;
        return isMet;
    }
    state.End();
    return false;
}
bool IsDue(RoutineState& state) {
    switch (state.Waiting.For) {
    case Wait::GameSeconds: return Clock::ExactGameTime() >= state.Due;
    case Wait::RealSeconds: return Clock::ExactRealTime() >= state.Due;
    case Wait::Condition: return IsMet(state);
    default: return true;
    }
}

// The path of the object, beginning with the outermost hidden object above it.
std::string HiddenPath(const SceneObject& object) {
    std::string path, hidden;
    for (const SceneObject* at = &object; at; at = at->Parent().Get()) {
        path = path.empty() ? at->Name() : at->Name() + "/" + path;
        if (!at->ActiveSelf()) hidden = path;
    }
    return hidden.empty() ? path : hidden;
}

template <typename Test>
void RunPass(Test takesPart) {
    for (size_t i = 0, count = routines.size(); i < count; ++i) {
        std::shared_ptr<RoutineState> state = routines[i].State;
        if (state->Is == RoutineState::Waits && takesPart(*state) && IsDue(*state)) Resume(*state);
    }
    std::erase_if(routines, [](const Held& one) { return one.State->Is == RoutineState::Ended; });
}
} // namespace

bool RunningRoutine::IsRunning() const {
    return state && (state->Is == RoutineState::Waits || state->Is == RoutineState::Runs);
}

void RoutinePromise::WaitAwaiter::await_suspend(Routine::Handle) {
    SetWait(*Promise.State, std::move(For));
}

void RoutinePromise::ChildAwaiter::await_suspend(Routine::Handle parent) {
    RoutinePromise& child = Child.promise();
    child.State = Promise.State;
    child.Parent = parent;
    child.BeganWith = child.State->Resumed;
    child.State->Current = Child; // Resume begins it
}

void RoutinePromise::ChildAwaiter::await_resume() {
    if (Child.promise().Error) std::rethrow_exception(Child.promise().Error);
}

RunningRoutine Routines::Start(Component& owner, Routine routine, RunningRoutine* slot) {
    if (!owner.Object().ActiveInHierarchy() || owner.IsDestroyed()) {
        Log::Error("A routine of {} can't start while this is hidden: {}", ClassInfo::Of(owner).Name,
                   HiddenPath(owner.Object()));
        if (slot) *slot = {};
        return {};
    }
    auto state = std::make_shared<RoutineState>();
    state->Owner = &owner;
    state->Outer = state->Current = routine.Release();
    state->Outer.promise().State = state.get();
    routines.push_back({owner.Anchor(), state});
    RunningRoutine running(state);
    if (slot) *slot = running;
    Resume(*state);
    return running;
}

void Routines::Stop(const RunningRoutine& routine) {
    RoutineState* state = routine.State().get();
    if (!state) return;
    if (state->Is == RoutineState::Waits)
        state->End();
    else if (state->Is == RoutineState::Runs)
        state->Is = RoutineState::Stops;
}

void Routines::StopAllOf(const Component& owner) {
    const auto anchor = owner.Anchor();
    for (size_t i = 0; i < routines.size(); ++i)
        if (routines[i].Owner == anchor) Stop(RunningRoutine(routines[i].State));
}

void Routines::RunFramePass() {
    int frame = Clock::FrameNumber();
    RunPass([frame](const RoutineState& state) {
        return state.Waiting.For != Wait::FrameEnd && state.Waiting.For != Wait::AfterFixedStep &&
               state.WaitingSince != frame;
    });
}
void Routines::RunFixedPass() {
    RunPass([](const RoutineState& state) { return state.Waiting.For == Wait::AfterFixedStep; });
}
void Routines::RunEndOfFramePass() {
    RunPass([](const RoutineState& state) { return state.Waiting.For == Wait::FrameEnd; });
}
void Routines::Reset() {
    for (const Held& one : std::exchange(routines, {}))
        if (one.State->Is != RoutineState::Ended) one.State->End();
}
