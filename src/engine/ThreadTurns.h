// When the calling thread gets a core, and which one. The thread that makes the frames comes before all others.
#pragma once

#include "engine/Standard.h"

#include <chrono>
#include <mutex>

class ThreadTurns {
public:
    // --- For the thread of the frames
    // Marks this thread as the one that makes the frames: it gets a core as soon as it wants one. Otherwise the system
    // lets other threads finish their turns first, which takes milliseconds. Called before each frame, it also moves
    // the thread back to the core that the client's other threads leave free.
    static void ComeFirst();
    // For whenever it waits for other threads: it wakes up on its own core. Otherwise the system often makes it wait
    // for the core of the thread that woke it.
    static void Sleep(const std::function<void()>& untilWoken);
    // For the time before it sleeps: waits without giving up its core, since many machines return the core of a
    // sleeping thread ten milliseconds late. Returns whether the time was enough. Other threads soon give up, and so
    // does this one where there are few cores, as somebody else may need the core.
    template <typename IsOver>
    static bool StayAwake(std::chrono::steady_clock::duration most, const IsOver& isOver) {
        const auto end = std::chrono::steady_clock::now() + std::min(most, LongestAwake());
        while (!isOver())
            if (std::chrono::steady_clock::now() >= end) return false;
        return true;
    }
    // Locks what other threads hold only for a moment.
    static std::unique_lock<std::mutex> LockAwake(std::mutex& lock);

    // --- For all others
    // Gives this thread and those that it starts a low priority. Otherwise they hold up frames for milliseconds on
    // machines with few cores.
    static void ComeLater();
    // Moves this thread to another core than that of the frames, for good.
    static void LeaveCoreOfFrames();

private:
    static std::chrono::steady_clock::duration LongestAwake();
};
