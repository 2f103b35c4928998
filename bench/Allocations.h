// Counts what a measured loop takes from the heap.
#pragma once

#include <cstdint>

int64_t CountAllocations(); // all since the program began
