// Spreads work over the processor's cores and returns when all of it is done:
//
//     Cores::Each(bands, [&](int band) { Draw(band); });
//
// The parts run side by side in any order, so none of them changes what another one uses, and none throws. What a part
// spreads itself it does alone.
//
// Frames come first. With more threads than cores, one that the frame waits for would have none at times. So those that
// work for later, as those that draw new pictures do, help it in the middle of that: see `EachAtOnce`.
#pragma once

#include "engine/Standard.h"

#include <atomic>

// Work in parts, for all who have time.
class SharedWork {
public:
    SharedWork(int count, const std::function<void(int)>& part) : part(part), count(count) {}
    bool DoNext();          // one part; false when all the others are begun by then
    void DoWhatNobodyHas(); // until all parts are begun
    void Await();

private:
    const std::function<void(int)>& part; // lasts until all of them are done
    const int count;
    std::atomic<int> next = 0, done = 0;
};

// Threads whose own work comes after the frames. There is one group of them in a program.
class ThreadsBehind {
public:
    virtual ~ThreadsBehind() = default;
    virtual void Help(const std::shared_ptr<SharedWork>& work) = 0; // one of them spreads it
    virtual void Wake() = 0;                                        // those that sleep, to give way
};

class Cores {
public:
    static void Each(int count, const std::function<void(int)>& part);
    // The same for parts that wait for nothing and use no pictures that aren't there yet: the threads behind the frames
    // do them in the middle of their own work.
    static void EachAtOnce(int count, const std::function<void(int)>& part);
    // How many work at most; with 1 the caller does everything alone.
    static void Use(int most);
    // How many this program may use.
    static int Count();

    // --- What this thread is to the frames
    // It is theirs: it gets a core as soon as it wants one. The system would else let others finish their turns first,
    // which takes milliseconds. Said before each frame, it goes back to the core that the client's other threads leave
    // to it.
    static void ComeFirst();
    // Where it waits for others: it wakes up on that core. The system would often have it wait for the one of those
    // who have woken it.
    static void Sleep(const std::function<void()>& untilWoken);
    // It and those that it begins run where the frames leave them a core. On few cores the system would else let them
    // hold up a frame for milliseconds.
    static void ComeLater();

    // --- For the threads behind the frames
    static void SetThreadsBehind(ThreadsBehind* threads);  // there are some from now on; none at their end
    static void JoinThreadsBehind(ThreadsBehind& threads); // each of them says so first
    // They call it often, in the middle of their work: what is urgent is done then.
    static void GiveWay();
    static bool HasUrgentWork();
};
