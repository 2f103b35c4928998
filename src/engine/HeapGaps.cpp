#include "engine/HeapGaps.h"

#include <chrono>

#include <sys/mman.h>
#include <unistd.h>

namespace {
constexpr size_t Largest = 1 << 18, Smallest = 1 << 14; // the former takes half a millisecond on slow machines
}

void HeapGaps::Begin() {
    if (!IsGiving()) size = Largest;
}

void HeapGaps::GiveBack(double seconds) {
    using Clock = std::chrono::steady_clock;
    const Clock::time_point end = Clock::now() + std::chrono::microseconds(static_cast<int64_t>(seconds * 1e6));
    while (IsGiving() && Clock::now() < end) {
        if (size > 0)
            TakeNext();
        else
            taken.pop_back();
    }
}

void HeapGaps::TakeNext() {
    // Some in a row that are empty already: from here on they come from the heap's end, or were given back before.
    constexpr int Enough = 8;
    static const auto page = static_cast<uintptr_t>(sysconf(_SC_PAGESIZE));
    void* const gap = std::malloc(size);
    if (!gap) {
        size = 0;
        return;
    }
    taken.emplace_back(gap);
    const uintptr_t first = (reinterpret_cast<uintptr_t>(gap) + page - 1) / page * page,
                    end = (reinterpret_cast<uintptr_t>(gap) + size) / page * page;
    void* const pages = reinterpret_cast<void*>(first);
    std::array<unsigned char, Largest / 4096> isThere{};
    const bool isFull = mincore(pages, end - first, isThere.data()) == 0 &&
                        std::ranges::any_of(isThere, [](unsigned char each) { return (each & 1) != 0; });
    if (isFull) madvise(pages, end - first, MADV_DONTNEED);
    inVain = isFull ? 0 : inVain + 1;
    if (inVain < Enough) return;
    inVain = 0;
    size = size > Smallest ? size / 2 : 0;
}
