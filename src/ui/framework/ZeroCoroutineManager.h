// Runs many short effects for an owner that steps it once a frame. A routine yields the game time of its next step, so
// that a waiting one costs a comparison:
//
//     TimedRoutine Shaker::Shake(float strength) {
//         for (; strength > 0; strength -= 0.1f) {
//             Move(strength);
//             co_yield ZeroCoroutineManager::WaitForSeconds(0.05f);
//         }
//     }
//     shaking = runner.StartCoroutine(Shake(1));
//
// Pass arguments by value.
#pragma once

#include "engine/Standard.h"

#include <coroutine>

class [[nodiscard]] TimedRoutine {
public:
    struct promise_type {
        float Next = 0; // game time of the next step
        TimedRoutine get_return_object() { return TimedRoutine(Handle::from_promise(*this)); }
        std::suspend_always initial_suspend() noexcept { return {}; }
        std::suspend_always final_suspend() noexcept { return {}; }
        std::suspend_always yield_value(float time) noexcept {
            Next = time;
            return {};
        }
        void return_void() {}
        void unhandled_exception() { throw; } // ends it; the runner logs
    };
    using Handle = std::coroutine_handle<promise_type>;

    TimedRoutine() = default;
    explicit TimedRoutine(Handle handle) : handle(handle) {}
    TimedRoutine(TimedRoutine&& other) noexcept : handle(std::exchange(other.handle, nullptr)) {}
    TimedRoutine& operator=(TimedRoutine&& other) noexcept {
        std::swap(handle, other.handle);
        return *this;
    }
    ~TimedRoutine() {
        if (handle) handle.destroy();
    }
    bool HasEnded() const { return !handle || handle.done(); }
    float Next() const { return handle.promise().Next; }
    void Step() { handle.resume(); }

private:
    Handle handle;
};

class ZeroCoroutineManager {
public:
    // Runs its first step at once. The number it returns is never 0 and never comes again.
    uint64_t StartCoroutine(TimedRoutine routine);
    void StopThisCoroutine(uint64_t Unique); // nothing when it has ended
    void AllStopCoroutine();
    void Update();
    int CountRunning() const;

    static float WaitForSeconds(float seconds);

private:
    struct ZeroCoroutine {
        uint64_t Unique;
        TimedRoutine Coroutine;
        bool isStepping = false, isStopped = false;
    };
    static void Process(ZeroCoroutine& record);

    // Records keep their place while routines start others.
    std::vector<std::unique_ptr<ZeroCoroutine>> running;
    bool isUpdating = false;
};
