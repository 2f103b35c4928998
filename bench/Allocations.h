// Counts what a measured loop takes from the heap.
#pragma once

#include <cstdint>

int64_t CountAllocations(); // the number of heap allocations since the program started
