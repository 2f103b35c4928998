#include "engine/Cores.h"

#include <atomic>
#include <condition_variable>
#include <mutex>
#include <thread>

namespace {
constexpr int mostCores = 8; // more of them only wait for the memory
thread_local bool isInPart = false;

struct Job {
    const std::function<void(int)>* Part = nullptr;
    int Count = 0;
    std::atomic<int> Next = 0, Done = 0;
    void Work() {
        isInPart = true;
        for (int i = Next++; i < Count; i = Next++) {
            (*Part)(i);
            if (++Done == Count) Done.notify_all();
        }
        isInPart = false;
    }
};

// A helper that wakes up late finds nothing left to do; nobody waits for it.
class Helpers {
public:
    explicit Helpers(int count) {
        for (int i = 0; i < count; ++i) threads.emplace_back([this] { Run(); });
    }
    ~Helpers() {
        {
            std::lock_guard guard(lock);
            stopping = true;
        }
        awake.notify_all();
        for (std::thread& thread : threads) thread.join();
    }
    void Help(const std::shared_ptr<Job>& with) {
        {
            std::lock_guard guard(lock);
            job = with;
            ++number;
        }
        awake.notify_all();
    }

private:
    void Run() {
        uint64_t last = 0;
        std::unique_lock guard(lock);
        while (true) {
            awake.wait(guard, [&] { return stopping || number != last; });
            if (stopping) return;
            last = number;
            std::shared_ptr<Job> mine = job;
            guard.unlock();
            mine->Work();
            mine.reset();
            guard.lock();
        }
    }

    std::mutex lock;
    std::condition_variable awake;
    std::vector<std::thread> threads;
    std::shared_ptr<Job> job;
    uint64_t number = 0;
    bool stopping = false;
};

int inUse = std::clamp(static_cast<int>(std::thread::hardware_concurrency()), 1, mostCores);
std::unique_ptr<Helpers> helpers;
std::mutex helpersLock;
} // namespace

void Cores::Use(int most) {
    std::lock_guard guard(helpersLock);
    inUse = std::clamp(most, 1, mostCores);
    helpers.reset();
}

void Cores::Each(int count, const std::function<void(int)>& part) {
    if (count <= 1 || inUse == 1 || isInPart) {
        for (int i = 0; i < count; ++i) part(i);
        return;
    }
    const auto job = std::make_shared<Job>();
    job->Part = &part;
    job->Count = count;
    {
        std::lock_guard guard(helpersLock);
        if (!helpers) helpers = std::make_unique<Helpers>(inUse - 1);
        helpers->Help(job);
    }
    job->Work();
    for (int done = job->Done; done < count; done = job->Done) job->Done.wait(done);
}
