// Spreads work over the processor's cores and returns when all of it is done:
//
//     Cores::Each(bands, [&](int band) { Draw(band); });
//
// The parts run at the same time and in any order. So no part may change what another one uses, and none may throw.
// When a part itself calls Each, its own thread does all of that work.
//
// The current frame is more important than other work, but with more threads than cores its threads sometimes have to
// wait for a core. So the threads that work for later frames, such as those that draw new pictures, interrupt that work
// to help with the current frame: see `EachForFrame`.
#pragma once

#include "engine/Standard.h"

#include <atomic>

// Work that is split into parts. Several threads can take parts of it at the same time.
class SharedWork {
public:
    SharedWork(int count, const std::function<void(int)>& part) : part(part), count(count) {}
    bool DoNext();          // does one part; false when no part is left to begin
    void DoWhatNobodyHas(); // does one part after the other until no part is left to begin
    void Await();

private:
    const std::function<void(int)>& part; // the caller keeps it alive until all parts are done
    const int count;
    std::atomic<int> next = 0, done = 0;
};

// The threads that work for later frames. A program has one group of them: DrawingCores in draw/PixelOrder.cpp.
class ThreadsBehind {
public:
    virtual ~ThreadsBehind() = default;
    // One of these threads shares its work with the others.
    virtual void Help(const std::shared_ptr<SharedWork>& work) = 0;
    virtual void Wake() = 0; // wakes the sleeping ones, so that they help with the frame's work
};

class Cores {
public:
    static void Each(int count, const std::function<void(int)>& part);
    // Spreads work that the current frame waits for: the threads behind the frames interrupt their own work to help.
    // The parts must not wait for anything, nor use pictures that aren't drawn yet.
    static void EachForFrame(int count, const std::function<void(int)>& part);
    // Sets how many threads work at most. With 1 the caller does everything alone.
    static void Use(int most);
    // The number of cores that this program may use.
    static int Count();
    static const bool AreFew; // three at most: none is always left to the thread of the frames

    // --- For the threads behind the frames
    static void SetThreadsBehind(ThreadsBehind* threads); // call it when the threads begin, and with null when they end
    static void JoinThreadsBehind(ThreadsBehind& threads); // each of the threads calls it first
    // The threads call it often in the middle of their own work. If a frame waits for work, they do that first.
    static void GiveWay();
    static bool HasUrgentWork(); // tells a sleeping thread that it shall wake up and call GiveWay
};
