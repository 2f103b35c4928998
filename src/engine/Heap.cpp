#include "engine/Heap.h"

#include "engine/ThreadTurns.h"

#include <thread>

// Missing where the program has another allocator.
extern "C" __attribute__((weak)) int mallctl(const char* name, void* last, size_t* lastSize, void* next, size_t size);

// The allocator's threads inherit the low priority of the thread that starts them here, so that they don't hold up
// frames.
void Heap::GiveBackLater() {
    if (!mallctl) return;
    std::thread([] {
        ThreadTurns::ComeLater();
        bool on = true;
        mallctl("background_thread", nullptr, nullptr, &on, sizeof on);
    }).join();
}

void Heap::GiveBackAtOnce(bool on) {
    if (!mallctl) return;
    unsigned heaps = 0;
    size_t length = sizeof heaps;
    mallctl("arenas.narenas", &heaps, &length, nullptr, 0);
    ssize_t milliseconds = 0;
    length = sizeof milliseconds;
    if (!on) mallctl("arenas.dirty_decay_ms", &milliseconds, &length, nullptr, 0);
    for (unsigned i = 0; i < heaps; ++i)
        mallctl(fmt::format("arena.{}.dirty_decay_ms", i).c_str(), nullptr, nullptr, &milliseconds,
                sizeof milliseconds);
}

static size_t HeapSize(const char* what) {
    size_t bytes = 0, length = sizeof bytes;
    mallctl(what, &bytes, &length, nullptr, 0);
    return bytes;
}
void Heap::GiveBackPlenty() {
    if (!mallctl) return;
    constexpr size_t Plenty = 230 << 20, Much = 24 << 20;
    uint64_t now = 1; // makes the allocator update its statistics
    mallctl("epoch", nullptr, nullptr, &now, sizeof now);
    if (HeapSize("stats.resident") > std::max(Plenty, HeapSize("stats.active") + Much)) GiveBackAll();
}
void Heap::GiveBackAll() {
    if (mallctl) mallctl("arena.4096.purge", nullptr, nullptr, nullptr, 0); // 4096 stands for all heaps
}
