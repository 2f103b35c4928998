/*
 * Replaces the global operator new so that each call raises one atomic counter, which benchmarks
 * read before and after the work they measure.
 */
#include "Allocations.h"

#include <atomic>
#include <cstdlib>
#include <new>

static std::atomic<int64_t> allocations = 0;

int64_t CountAllocations() {
    return allocations;
}

void* operator new(size_t size) {
    allocations.fetch_add(1, std::memory_order_relaxed);
    if (void* place = std::malloc(size)) return place;
    throw std::bad_alloc();
}

void operator delete(void* place) noexcept {
    std::free(place);
}

void operator delete(void* place, size_t) noexcept {
    std::free(place);
}
