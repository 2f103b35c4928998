// A routine is a function that can wait, for example for a second or an answer, while the game goes on. It is a member
// function that returns Routine and uses co_await. A component starts it, and it ends with that component at the
// latest. Its arguments must be passed by value.
//
//     Routine Door::Open(int side) {
//         co_await Seconds(0.5f);
//         Swing(side);
//         co_await Until([this] { return IsOpen(); });
//     }
//     Start(Open(1));                      // runs until the first wait, then returns
//     Start(opening, Open(1));             // the same, but first stores the handle in `opening`
//     co_await Open(2);                    // as a part of this routine: if this one is stopped, so is Open
//     co_await Finished(Start(Open(2)));   // as a routine of its own: Open goes on even if this one is stopped
#pragma once

#include "engine/Ref.h"

class Component;
struct RoutinePromise;
struct RoutineState;

// A routine that has not been started. It can be started or awaited once.
class [[nodiscard]] Routine {
public:
    using promise_type = RoutinePromise;
    using Handle = std::coroutine_handle<RoutinePromise>;

    explicit Routine(Handle handle) : handle(handle) {}
    Routine(Routine&& other) noexcept : handle(std::exchange(other.handle, nullptr)) {}
    Routine& operator=(Routine&&) = delete;
    ~Routine() {
        if (handle) handle.destroy();
    }
    Handle Release() { return std::exchange(handle, nullptr); }

private:
    Handle handle;
};

// A handle of a started routine. Copies stand for the same routine, and an empty handle for none. When the routine has
// ended, the handle stays as it is until code clears it.
class RunningRoutine {
public:
    RunningRoutine() = default;
    RunningRoutine(std::nullptr_t) {}
    explicit RunningRoutine(std::shared_ptr<RoutineState> state) : state(std::move(state)) {}
    explicit operator bool() const { return state != nullptr; }
    bool operator==(const RunningRoutine& other) const = default;
    bool operator==(std::nullptr_t) const { return !state; }
    bool IsRunning() const;
    const std::shared_ptr<RoutineState>& State() const { return state; }

private:
    std::shared_ptr<RoutineState> state;
};

// What a routine waits for. Every wait lasts at least until the routines' next turn, even if what it waits for is
// already there.
struct Wait {
    enum Kind { Frame, FrameEnd, AfterFixedStep, GameSeconds, RealSeconds, Condition };
    Kind For = Frame;
    double Length = 0;          // of GameSeconds and RealSeconds
    std::function<bool()> Test; // of a Condition
};

inline Wait NextFrame() {
    return {Wait::Frame, 0, {}};
}
inline Wait EndOfFrame() {
    return {Wait::FrameEnd, 0, {}};
}
inline Wait NextFixedStep() {
    return {Wait::AfterFixedStep, 0, {}};
}
inline Wait Seconds(float seconds) {
    return {Wait::GameSeconds, seconds, {}};
}
inline Wait RealSeconds(float seconds) {
    return {Wait::RealSeconds, seconds, {}};
}
template <typename Function>
Wait Until(Function&& test) {
    // What a function holds that is written within co_await is destroyed twice by GCC 12.
    static_assert(std::is_lvalue_reference_v<Function> || std::is_trivially_destructible_v<Function>,
                  "Give this function a name before the co_await");
    return {Wait::Condition, 0, std::forward<Function>(test)};
}
// Waits until another routine has ended or was stopped.
inline Wait Finished(RunningRoutine routine) {
    return {Wait::Condition, 0, [routine] { return !routine.IsRunning(); }};
}
// Waits until an operation is done, such as a load or a request, and keeps it alive meanwhile. One that takes its steps
// on the main thread has a function GoOn, which is called in each frame; the others have IsDone.
template <typename Operation>
Wait Done(std::shared_ptr<Operation> operation) {
    if constexpr (requires { operation->GoOn(); })
        return {Wait::Condition, 0, [operation] { return !operation || operation->GoOn(); }};
    else
        return {Wait::Condition, 0, [operation] { return !operation || operation->IsDone(); }};
}

struct RoutinePromise {
    RoutineState* State = nullptr;
    Routine::Handle Parent;
    int BeganWith = 0; // RoutineState::Resumed when it began
    std::exception_ptr Error;

    Routine get_return_object() { return Routine(Routine::Handle::from_promise(*this)); }
    std::suspend_always initial_suspend() noexcept { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    void return_void() {}
    void unhandled_exception() { Error = std::current_exception(); }

    struct WaitAwaiter {
        RoutinePromise& Promise;
        Wait For;
        bool await_ready() const noexcept { return false; }
        void await_suspend(Routine::Handle);
        void await_resume() const noexcept {}
    };
    struct ChildAwaiter {
        RoutinePromise& Promise;
        Routine::Handle Child;
        bool await_ready() const noexcept { return false; }
        void await_suspend(Routine::Handle);
        // Throws the exception that ended the awaited routine, if there was one.
        void await_resume();
        ChildAwaiter(RoutinePromise& promise, Routine::Handle child) : Promise(promise), Child(child) {}
        ChildAwaiter(const ChildAwaiter&) = delete;
        ~ChildAwaiter() {
            if (Child) Child.destroy();
        }
    };
    WaitAwaiter await_transform(Wait wait) { return {*this, std::move(wait)}; }
    ChildAwaiter await_transform(Routine child) { return {*this, child.Release()}; }
};

// Lets the waiting routines go on at their places in each frame. The frame loop calls it.
class Routines {
public:
    static RunningRoutine Start(Component& owner, Routine routine, RunningRoutine* slot);
    static void Stop(const RunningRoutine& routine);
    static void StopAllOf(const Component& owner);
    static void RunFramePass();
    static void RunFixedPass();
    static void RunEndOfFramePass();
    static void Reset();
};
