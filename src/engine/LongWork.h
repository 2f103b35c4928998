// Work of the main thread that is too long for one frame. It has a stack of its own, so it can pause anywhere, even
// deep inside its calls, and go on from there in a later frame:
//
//     LongWork work([](LongWork& work) {
//         for (const LayoutEntry& entry : layout) {
//             Make(entry);
//             work.MayPause();
//         }
//     });
//     while (!work.GoOn(0.005)) co_await NextFrame(); // 5 ms of work in each frame
//
// While the work pauses, other code can see its unfinished result. So it should only make things that nobody uses
// before the work has ended.
#pragma once

#include "engine/Standard.h"

class LongWork {
public:
    static constexpr double ToItsEnd = std::numeric_limits<double>::infinity();

    explicit LongWork(std::function<void(LongWork&)> work);
    ~LongWork(); // if the work hasn't ended, it is abandoned and its local objects aren't destroyed
    LongWork(const LongWork&) = delete;

    // Runs for so many seconds; true when the work has ended. Throws what the work has thrown.
    bool GoOn(double seconds);
    void MayPause(); // the work calls it wherever it may pause, but not inside a FramePart of its own or a catch block

private:
    struct Stack;
    static void Run();

    std::function<void(LongWork&)> work;
    std::unique_ptr<Stack> stack;
    std::exception_ptr failure;
    double end = 0; // when the work has to pause in this frame, by Clock::ExactRealTime
};
