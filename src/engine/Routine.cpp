#include "engine/Routine.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Component.h"
#include "engine/FrameTimes.h"
#include "engine/Guard.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"

struct RoutineState {
    Ref<Component> Owner;
    Routine::Handle Outer, Current; // the started flow and the innermost one that it awaits
    Wait Waiting;
    double Due = 0;
    int WaitingSince = 0;
    bool Stepping = false, Ended = false, Stopped = false;
    bool ChildEndedAtOnce = false; // its parent goes on in the next pass only

    void End() {
        Ended = true;
        const Routine::Handle ended = Outer;
        Outer = nullptr; // first: what it destroys may end it, too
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
    const RefAnchor* Owner; // beside it, since crowds are hidden at once, and each part of them asks for its routines
    std::shared_ptr<RoutineState> State;
};
std::vector<Held> routines;

void SetWait(RoutineState& state, Wait wait) {
    state.Waiting = std::move(wait);
    state.WaitingSince = Clock::FrameNumber();
    if (state.Waiting.For == Wait::GameSeconds) state.Due = Clock::ExactGameTime() + state.Waiting.Length;
    if (state.Waiting.For == Wait::RealSeconds) state.Due = Clock::ExactRealTime() + state.Waiting.Length;
}

// Runs the routine to its next wait. Ended children hand over to their parents here.
void Resume(RoutineState& state) {
    const char* const owner = FrameTimes::IsWatched() && state.Owner ? ClassInfo::Of(*state.Owner).Name : "";
    const FramePart part("routine of", [&] { return owner; });
    state.Stepping = true;
    state.ChildEndedAtOnce = false;
    if (!state.Current.done()) state.Current.resume();
    while (!state.Stopped && !state.ChildEndedAtOnce && state.Current.done()) {
        Routine::Handle ended = state.Current, parent = ended.promise().Parent;
        if (!parent) {
            std::exception_ptr error = ended.promise().Error;
            state.Ended = true;
            if (error) Guarded("routine", [&] { std::rethrow_exception(error); });
            break;
        }
        state.Current = parent;
        parent.resume();
    }
    state.Stepping = false;
    if (state.Stopped || state.Ended) state.End();
}

bool IsDue(RoutineState& state) {
    switch (state.Waiting.For) {
    case Wait::GameSeconds: return Clock::ExactGameTime() >= state.Due;
    case Wait::RealSeconds: return Clock::ExactRealTime() >= state.Due;
    case Wait::Condition: {
        bool met = false;
        // A test that fails ends its routine, as if the routine itself had thrown.
        if (!Guarded("routine", [&] { met = state.Waiting.Test(); })) state.End();
        return met;
    }
    default: return true;
    }
}

// Where the owner stands, down from the outermost hidden object.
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
        if (state->Ended || state->Stepping || !takesPart(*state)) continue;
        const bool isDue = IsDue(*state); // which may end it
        if (isDue && !state->Ended) Resume(*state);
    }
    std::erase_if(routines, [](const Held& one) { return one.State->Ended; });
}
} // namespace

bool RunningRoutine::IsRunning() const {
    return state && !state->Ended && !state->Stopped;
}

void RoutinePromise::WaitAwaiter::await_suspend(Routine::Handle) {
    SetWait(*Promise.State, std::move(For));
}

void RoutinePromise::ChildAwaiter::await_suspend(Routine::Handle parent) {
    RoutineState& state = *Promise.State;
    Child.promise().State = &state;
    Child.promise().Parent = parent;
    state.Current = Child;
    Child.resume();
    if (!Child.done()) return;
    state.ChildEndedAtOnce = true;
    SetWait(state, NextFrame());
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
    if (!state || state->Ended) return;
    state->Stopped = true; // a step under way runs on to its next wait
    if (!state->Stepping) state->End();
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
        if (!one.State->Ended) one.State->End();
}
