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
#include <chrono>
#include <mutex>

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

// The threads that work for later frames. A program has one group of them.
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

    // --- The importance of the calling thread
    // Marks this thread as the one that makes the frames: it gets a core as soon as it wants one. Otherwise the system
    // lets other threads finish their turns first, which takes milliseconds. Called before each frame, it also moves
    // the thread back to the core that the client's other threads leave free.
    static void ComeFirst();
    // For the thread of the frames, whenever it waits for other threads: it wakes up on its own core. Otherwise the
    // system often makes it wait for the core of the thread that woke it.
    static void Sleep(const std::function<void()>& untilWoken);
    // For the thread of the frames, before it sleeps: waits without giving up its core, since many machines return the
    // core of a sleeping thread ten milliseconds late. Returns whether the time was enough. Other threads soon give up,
    // and so does this one where there are few cores, as somebody else may need the core.
    template <typename IsOver>
    static bool StayAwake(std::chrono::steady_clock::duration most, const IsOver& isOver) {
        const auto end = std::chrono::steady_clock::now() + std::min(most, LongestAwake());
        while (!isOver())
            if (std::chrono::steady_clock::now() >= end) return false;
        return true;
    }
    // Locks what other threads hold only for a moment.
    static std::unique_lock<std::mutex> LockAwake(std::mutex& lock);
    // Gives this thread and those that it starts a low priority. Otherwise they hold up frames for milliseconds on
    // machines with few cores.
    static void ComeLater();

    // --- For the threads behind the frames
    static void SetThreadsBehind(ThreadsBehind* threads); // call it when the threads begin, and with null when they end
    static void JoinThreadsBehind(ThreadsBehind& threads); // each of the threads calls it first
    // The threads call it often in the middle of their own work. If a frame waits for work, they do that first.
    static void GiveWay();
    static bool HasUrgentWork();

private:
    static std::chrono::steady_clock::duration LongestAwake();
};
