#include "engine/Cores.h"

#include "engine/ThreadTurns.h"

#include <atomic>
#include <chrono>
#include <condition_variable>
#include <mutex>
#include <thread>

#include <sched.h>

namespace {
constexpr int mostCores = 8; // more threads would only wait for the memory

thread_local bool isInPart = false;              // this thread is doing a part of shared work
thread_local bool isGivingWay = false;           // it has interrupted its own work for that of a frame
thread_local ThreadsBehind* ownBehind = nullptr; // the group that this thread belongs to, if any

// Threads that help whoever spreads work. Nobody waits for a helper that wakes up late: it finds no parts left to
// begin.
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
    void Help(const std::shared_ptr<SharedWork>& with) {
        {
            std::lock_guard guard(lock);
            work = with;
            ++number;
        }
        awake.notify_all();
    }

private:
    void Run() {
        ThreadTurns::LeaveCoreOfFrames();
        uint64_t last = 0;
        std::unique_lock guard(lock);
        while (true) {
            awake.wait(guard, [&] { return stopping || number != last; });
            if (stopping) return;
            last = number;
            std::shared_ptr<SharedWork> mine = work;
            guard.unlock();
            mine->DoWhatNobodyHas();
            mine.reset();
            guard.lock();
        }
    }

    std::mutex lock;
    std::condition_variable awake;
    std::vector<std::thread> threads;
    std::shared_ptr<SharedWork> work;
    uint64_t number = 0;
    bool stopping = false;
};

int inUse = std::min(Cores::Count(), mostCores);
std::unique_ptr<Helpers> helpers;
std::mutex helpersLock;

// Null on machines with few cores, where these threads have a low priority instead.
std::atomic<ThreadsBehind*> behind = nullptr;

// The work that a frame waits for, while parts of it are left to begin. Only the thread of the frames offers some, one
// after the other.
class UrgentWork {
public:
    bool IsThere() const { return isThere; }
    void Offer(const std::shared_ptr<SharedWork>& offered) {
        const auto guard = ThreadTurns::LockAwake(lock);
        work = offered;
        isThere = true;
    }
    // For the thread of the frames. It needs no lock, since nobody else could have offered new work meanwhile.
    void End() { isThere = false; }
    // For the other threads. The frame may offer new work while they help, which mustn't be ended with the old one.
    void Help() {
        std::unique_lock guard(lock);
        const std::shared_ptr<SharedWork> mine = work;
        guard.unlock();
        mine->DoWhatNobodyHas();
        guard.lock();
        if (mine == work) isThere = false;
    }

private:
    std::mutex lock;
    std::shared_ptr<SharedWork> work;
    std::atomic<bool> isThere = false;
};
UrgentWork urgent;
} // namespace

const bool Cores::AreFew = Count() <= 3;

bool SharedWork::DoNext() {
    const int i = next++;
    if (i >= count) return false;
    const bool wasInPart = std::exchange(isInPart, true);
    part(i);
    isInPart = wasInPart;
    if (++done == count) done.notify_all();
    return i + 1 < count;
}
void SharedWork::DoWhatNobodyHas() {
    while (DoNext()) {
    }
}
void SharedWork::Await() {
    // The parts take less than a millisecond, unless the system has taken the core of one of them away.
    constexpr std::chrono::milliseconds Awake(8);
    if (ThreadTurns::StayAwake(Awake, [this] { return done >= count; })) return;
    for (int now = done; now < count; now = done) ThreadTurns::Sleep([&] { done.wait(now); });
}

void Cores::Each(int count, const std::function<void(int)>& part) {
    if (count <= 1 || inUse == 1 || isInPart) {
        for (int i = 0; i < count; ++i) part(i);
        return;
    }
    const auto work = std::make_shared<SharedWork>(count, part);
    if (ownBehind) {
        ownBehind->Help(work);
    } else {
        std::lock_guard guard(helpersLock);
        if (!helpers) helpers = std::make_unique<Helpers>(inUse - 1);
        helpers->Help(work);
    }
    work->DoWhatNobodyHas();
    work->Await();
}

void Cores::EachForFrame(int count, const std::function<void(int)>& part) {
    ThreadsBehind* const others = behind;
    if (!others || ownBehind || count <= 1 || inUse == 1 || isInPart) return Each(count, part);
    const auto work = std::make_shared<SharedWork>(count, part);
    urgent.Offer(work);
    others->Wake();
    work->DoWhatNobodyHas();
    urgent.End();
    work->Await();
}

void Cores::Use(int most) {
    std::lock_guard guard(helpersLock);
    inUse = std::clamp(most, 1, mostCores);
    helpers.reset();
}
int Cores::Count() {
    // The system may have reserved some cores for others.
    cpu_set_t ours;
    if (sched_getaffinity(0, sizeof ours, &ours) == 0) return std::max(CPU_COUNT(&ours), 1);
    return std::max(static_cast<int>(std::thread::hardware_concurrency()), 1);
}

void Cores::SetThreadsBehind(ThreadsBehind* threads) {
    // On few cores these threads have a low priority. One could lose its core in the middle of a part, and the frame
    // would wait for it.
    behind = AreFew ? nullptr : threads;
}
void Cores::JoinThreadsBehind(ThreadsBehind& threads) {
    if (AreFew) ThreadTurns::ComeLater();
    ThreadTurns::LeaveCoreOfFrames();
    ownBehind = &threads;
}

void Cores::GiveWay() {
    if (!urgent.IsThere() || !ownBehind || isGivingWay) return;
    isGivingWay = true;
    urgent.Help();
    isGivingWay = false;
}
bool Cores::HasUrgentWork() {
    return urgent.IsThere();
}
