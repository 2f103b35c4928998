#include "engine/ThreadTurns.h"

#include "engine/Cores.h"

#include <atomic>

#include <sched.h>
#include <sys/resource.h>
#include <sys/syscall.h>
#include <unistd.h>

namespace {
thread_local bool isOfFrames = false; // this thread makes the frames
std::atomic<int> coreOfFrames = -1;   // below 0 until a thread makes frames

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
} // namespace

void ThreadTurns::ComeFirst() {
    isOfFrames = true;
    const int core = sched_getcpu();
    if (core == coreOfFrames) return;
    if (const auto allowed = AllowedWith(coreOfFrames)) return GoTo(coreOfFrames, *allowed);
    coreOfFrames = core;
    SetTurns(std::chrono::microseconds(100));
}
void ThreadTurns::Sleep(const std::function<void()>& untilWoken) {
    const auto allowed = isOfFrames ? AllowedWith(coreOfFrames) : std::nullopt;
    if (!allowed) return untilWoken();
    AllowOnly(coreOfFrames);
    untilWoken();
    Allow(*allowed); // also for the threads that this one starts, which inherit its cores
}
std::chrono::steady_clock::duration ThreadTurns::LongestAwake() {
    return std::chrono::milliseconds(isOfFrames && !Cores::AreFew ? 8 : 1);
}
std::unique_lock<std::mutex> ThreadTurns::LockAwake(std::mutex& lock) {
    std::unique_lock guard(lock, std::defer_lock);
    constexpr std::chrono::milliseconds Awake(2);
    if (!StayAwake(Awake, [&] { return guard.try_lock(); })) guard.lock();
    return guard;
}
void ThreadTurns::ComeLater() {
    constexpr int later = 10;
    setpriority(PRIO_PROCESS, static_cast<id_t>(gettid()), later);
    SetTurns({});
}
// Some systems, virtual machines above all, don't wake a thread on an idle core but make it wait for the core that it
// used last. So one core is left to the thread of the frames, and each of the other threads begins on another core.
void ThreadTurns::LeaveCoreOfFrames() {
    static std::atomic<int> threads = 0; // those that have begun so far
    cpu_set_t others;
    if (coreOfFrames < 0 || sched_getaffinity(0, sizeof others, &others) != 0 || CPU_COUNT(&others) < 2) return;
    CPU_CLR(static_cast<size_t>(coreOfFrames.load()), &others);
    GoTo(CoreAt(others, threads++ % CPU_COUNT(&others)), others);
}
