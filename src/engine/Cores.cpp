#include "engine/Cores.h"

#include <atomic>
#include <chrono>
#include <condition_variable>
#include <mutex>
#include <thread>

#include <sched.h>
#include <sys/resource.h>
#include <sys/syscall.h>
#include <unistd.h>

namespace {
constexpr int mostCores = 8;                  // more threads would only wait for the memory
const bool hasFewCores = Cores::Count() <= 3; // with more, one is always left to the thread of the frames

thread_local bool isInPart = false;              // this thread is doing a part of shared work
thread_local bool isGivingWay = false;           // it has interrupted its own work for that of a frame
thread_local bool isOfFrames = false;            // it makes the frames
thread_local ThreadsBehind* ownBehind = nullptr; // the group that this thread belongs to, if any

std::atomic<int> coreOfFrames = -1; // below 0 until a thread makes frames

// The cores on which this thread may run. Nothing if `core` isn't one of them.
std::optional<cpu_set_t> AllowedWith(int core) {
    cpu_set_t allowed;
    if (core < 0 || sched_getaffinity(0, sizeof allowed, &allowed) != 0) return std::nullopt;
    if (!CPU_ISSET(static_cast<size_t>(core), &allowed)) return std::nullopt;
    return allowed;
}
void Allow(const cpu_set_t& cores) {
    sched_setaffinity(0, sizeof cores, &cores);
}
void AllowOnly(int core) {
    cpu_set_t only;
    CPU_ZERO(&only);
    CPU_SET(static_cast<size_t>(core), &only);
    Allow(only);
}
// Moves this thread to that core at once. Afterwards the system may move it to any allowed core.
void GoTo(int core, const cpu_set_t& allowed) {
    AllowOnly(core);
    Allow(allowed);
}
// The number of the core at that place among those of the set, beginning with 0.
int CoreAt(const cpu_set_t& set, int place) {
    int core = -1;
    for (int left = place + 1; left > 0;) {
        ++core;
        if (CPU_ISSET(static_cast<size_t>(core), &set)) --left;
    }
    return core;
}
// Some systems, virtual machines above all, don't wake a thread on an idle core but make it wait for the core that it
// used last. So one core is left to the thread of the frames, and each of the other threads begins on another core.
void LeaveCoreOfFrames() {
    static std::atomic<int> threads = 0; // those that have begun so far
    cpu_set_t others;
    if (coreOfFrames < 0 || sched_getaffinity(0, sizeof others, &others) != 0 || CPU_COUNT(&others) < 2) return;
    CPU_CLR(static_cast<size_t>(coreOfFrames.load()), &others);
    GoTo(CoreAt(others, threads++ % CPU_COUNT(&others)), others);
}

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
        LeaveCoreOfFrames();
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

// Sets how long this thread and those that it starts may run before other threads get the core; 0 means the system's
// usual time. A thread with short turns is also let in sooner. Older systems ignore the wish.
void SetTurns(std::chrono::nanoseconds length) {
    struct { // the system's own layout; its header can't be included together with those of the C library
        uint32_t Size = 48; // bytes of all this
        uint32_t Policy = SCHED_OTHER;
        uint64_t Flags = 0;
        int32_t Nice;
        uint32_t Priority = 0;
        uint64_t Length, Deadline = 0, Period = 0;
    } wish;
    wish.Nice = getpriority(PRIO_PROCESS, static_cast<id_t>(gettid()));
    wish.Length = static_cast<uint64_t>(length.count());
    syscall(SYS_sched_setattr, 0, &wish, 0);
}

// Null on machines with few cores, where these threads have a low priority instead.
std::atomic<ThreadsBehind*> behind = nullptr;
// The work that a frame waits for. EachForFrame puts it here, and GiveWay helps with it.
std::mutex urgentLock;
std::shared_ptr<SharedWork> urgent;
std::atomic<bool> isUrgent = false;
} // namespace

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
    if (Cores::StayAwake(Awake, [this] { return done >= count; })) return;
    for (int now = done; now < count; now = done) Cores::Sleep([&] { done.wait(now); });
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
    {
        const auto guard = LockAwake(urgentLock);
        urgent = work;
        isUrgent = true;
    }
    others->Wake();
    work->DoWhatNobodyHas();
    isUrgent = false;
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

void Cores::ComeFirst() {
    isOfFrames = true;
    const int core = sched_getcpu();
    if (core == coreOfFrames) return;
    if (const auto allowed = AllowedWith(coreOfFrames)) return GoTo(coreOfFrames, *allowed);
    coreOfFrames = core;
    SetTurns(std::chrono::microseconds(100));
}
void Cores::Sleep(const std::function<void()>& untilWoken) {
    const auto allowed = isOfFrames ? AllowedWith(coreOfFrames) : std::nullopt;
    if (!allowed) return untilWoken();
    AllowOnly(coreOfFrames);
    untilWoken();
    Allow(*allowed); // also for the threads that this one starts, which inherit its cores
}
std::chrono::steady_clock::duration Cores::LongestAwake() {
    return std::chrono::milliseconds(isOfFrames && !hasFewCores ? 8 : 1);
}
std::unique_lock<std::mutex> Cores::LockAwake(std::mutex& lock) {
    std::unique_lock guard(lock, std::defer_lock);
    constexpr std::chrono::milliseconds Awake(2);
    if (!StayAwake(Awake, [&] { return guard.try_lock(); })) guard.lock();
    return guard;
}
void Cores::ComeLater() {
    constexpr int later = 10;
    setpriority(PRIO_PROCESS, static_cast<id_t>(gettid()), later);
    SetTurns({});
}

void Cores::SetThreadsBehind(ThreadsBehind* threads) {
    // On few cores these threads have a low priority. One could lose its core in the middle of a part, and the frame
    // would wait for it.
    behind = hasFewCores ? nullptr : threads;
}
void Cores::JoinThreadsBehind(ThreadsBehind& threads) {
    if (hasFewCores) ComeLater();
    LeaveCoreOfFrames();
    ownBehind = &threads;
}

void Cores::GiveWay() {
    if (!isUrgent || !ownBehind || isGivingWay) return;
    std::unique_lock guard(urgentLock);
    const std::shared_ptr<SharedWork> work = urgent;
    guard.unlock();
    isGivingWay = true;
    work->DoWhatNobodyHas();
    isGivingWay = false;
    guard.lock();
    if (work == urgent) isUrgent = false; // no part of it is left, so the other threads needn't look
}
bool Cores::HasUrgentWork() {
    return isUrgent;
}
