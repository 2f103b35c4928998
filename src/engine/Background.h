// Runs work in the background that would hold up a frame. One thread does short work in order, such as writing files;
// another one does long work that nothing waits for, such as making music. The client waits for both when it ends.
#pragma once

#include "engine/Standard.h"

#include <atomic>

class BackgroundWork {
public:
    explicit BackgroundWork(std::function<void()> work) : work(std::move(work)) {}
    bool IsDone() const { return done; }
    void Await() const { done.wait(false); }

private:
    friend class BackgroundThread;
    std::function<void()> work;
    std::atomic<bool> done = false;
};

// The work must own all that it uses, and touch no object of the scene. What it throws is logged.
std::shared_ptr<BackgroundWork> RunInBackground(std::function<void()> work);
std::shared_ptr<BackgroundWork> RunLongInBackground(std::function<void()> work);
// Waits until all of it is done. Scripts that run faster than real time call it in each frame, so that background work
// takes no time in them.
void AwaitBackgroundWork();
