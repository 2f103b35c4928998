// Work that would hold up a frame, such as writing large files. One thread does it in order, another one the long work
// that nothing waits for, such as making music; the client waits for both at its end.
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
// Until all of it is done: where frames don't take their time, work mustn't take any either.
void AwaitBackgroundWork();
