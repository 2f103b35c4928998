/*
 * Runs queued work on two threads that live until the program ends, one for short and one for long
 * work. Queue wraps a function in a BackgroundWork, hands it to the thread's waiting list and
 * returns it, so that the caller can ask whether it is done. One mutex guards the list and both
 * flags, and is released while work runs.
 */
#include "engine/Background.h"

#include "engine/Guard.h"

#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>

#include <openssl/crypto.h>

class BackgroundThread {
public:
    enum Kind { ForShortWork, ForLongWork };
    static BackgroundThread& Get(Kind kind) {
        // The first call for either kind starts both threads.
        static BackgroundThread threads[2];
        return threads[kind];
    }
    void Take(std::shared_ptr<BackgroundWork> work) {
        std::lock_guard guard(lock);
        waiting.push_back(std::move(work));
        awake.notify_one();
    }

    void Await() {
        std::unique_lock guard(lock);
        // An empty list isn't enough, since the last work may have left it and still be running.
        idle.wait(guard, [this] { return !isBusy && waiting.empty(); });
    }

private:
    BackgroundThread() {
        // OpenSSL is initialised before the thread begins, so that its cleanup at the program's end comes after the
        // thread's end.
        OPENSSL_init_crypto(0, nullptr);
        thread = std::thread([this] { Run(); });
    }
    ~BackgroundThread() {
        {
            std::lock_guard guard(lock);
            stopping = true;
            awake.notify_one();
        }
        thread.join();
    }
    void Run() {
        std::unique_lock guard(lock);
        while (true) {
            isBusy = false;
            if (waiting.empty()) idle.notify_all();
            awake.wait(guard, [this] { return stopping || !waiting.empty(); });
            // Checked instead of stopping, so that work still queued when the program ends is done
            // before the thread returns.
            if (waiting.empty()) return;
            isBusy = true;
            std::shared_ptr<BackgroundWork> next = std::move(waiting.front());
            waiting.pop_front();
            guard.unlock();
            Guarded("background work", [&] { next->work(); });
            // Frees what the function captured, before anyone is told that it is done. It also
            // breaks cycles: a DecodedClip holds its Work, whose function holds the DecodedClip.
            next->work = nullptr;
            next->done = true;
            next->done.notify_all();
            guard.lock();
        }
    }

    std::mutex lock;
    std::condition_variable awake, idle;
    std::deque<std::shared_ptr<BackgroundWork>> waiting;
    bool stopping = false, isBusy = false;
    std::thread thread;
};

static std::shared_ptr<BackgroundWork> Queue(std::function<void()> work, BackgroundThread::Kind thread) {
    auto queued = std::make_shared<BackgroundWork>(std::move(work));
    BackgroundThread::Get(thread).Take(queued);
    return queued;
}
std::shared_ptr<BackgroundWork> RunInBackground(std::function<void()> work) {
    return Queue(std::move(work), BackgroundThread::ForShortWork);
}
std::shared_ptr<BackgroundWork> RunLongInBackground(std::function<void()> work) {
    return Queue(std::move(work), BackgroundThread::ForLongWork);
}

void AwaitBackgroundWork() {
    for (const auto thread : {BackgroundThread::ForShortWork, BackgroundThread::ForLongWork})
        BackgroundThread::Get(thread).Await();
}
