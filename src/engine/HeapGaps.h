// Closed windows and forgotten pictures leave gaps in the heap, which others fill only in part. What lies in them is
// given back to the system in small steps, as all at once would hold up a frame by a tenth of a second:
//
//     if (HasGrown()) gaps.Begin();
//     gaps.GiveBack(0.001); // in every frame
//
// The gaps are taken, the largest first, emptied and let go when there are no more. Whoever needs memory meanwhile gets
// it elsewhere. Threads may have heaps of their own: each can give back only what lies in its own.
#pragma once

#include "engine/Standard.h"

class HeapGaps {
public:
    void Begin();
    bool IsGiving() const { return size > 0 || !taken.empty(); }
    void GiveBack(double seconds); // works so long at most

private:
    struct Freed {
        void operator()(void* memory) const { std::free(memory); }
    };
    void TakeNext();
    std::vector<std::unique_ptr<void, Freed>> taken;
    size_t size = 0; // of the gaps that are taken now; 0 when they are let go
    int inVain = 0;  // had nothing to give
};
