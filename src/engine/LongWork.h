// Work of the main thread that takes longer than a frame may. It has a stack of its own, so that it can pause wherever
// it is, however deep in its calls, and go on there in a later frame:
//
//     LongWork work([](LongWork& work) {
//         for (const LayoutEntry& entry : layout) {
//             Make(entry);
//             work.MayPause();
//         }
//     });
//     while (!work.GoOn(0.005)) co_await NextFrame(); // so many seconds in each
//
// Others see what it has done by then, so it is for what nobody uses before its end.
#pragma once

#include "engine/Standard.h"

class LongWork {
public:
    static constexpr double ToItsEnd = std::numeric_limits<double>::infinity();

    explicit LongWork(std::function<void(LongWork&)> work);
    ~LongWork(); // one that hasn't ended is left as it is
    LongWork(const LongWork&) = delete;

    bool GoOn(double seconds); // true at its end. What it throws comes out here
    void MayPause();           // in its midst, and outside of any FramePart of its own

private:
    struct Stack;
    static void Run();

    std::function<void(LongWork&)> work;
    std::unique_ptr<Stack> stack;
    std::exception_ptr failure;
    double end = 0; // of what it may do in this frame
};
