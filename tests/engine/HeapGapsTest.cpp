/*
 * Frees every other block of a large heap and lets HeapGaps return the gaps to the system in small
 * steps. Success is measured by the resident memory of the process, and the remaining blocks are
 * compared afterwards.
 */
#include <gtest/gtest.h>

#include "engine/HeapGaps.h"
#include "engine/Sanitized.h"

#include <fstream>

#include <unistd.h>

static size_t MegabytesInUse() {
    size_t all = 0, resident = 0;
    std::ifstream("/proc/self/statm") >> all >> resident;
    // The second number in statm counts resident pages; shifting their bytes by 20 gives
    // megabytes.
    return resident * static_cast<size_t>(sysconf(_SC_PAGESIZE)) >> 20;
}

// Between things that stay, much has gone. Its memory is given back, and what stays is as it was.
TEST(HeapGapsTest, AreGivenBackOverManyFrames) {
    if (IsSanitized) GTEST_SKIP() << "this heap keeps what is freed";
    constexpr size_t Count = 800, Size = 100'000;
    std::vector<std::unique_ptr<char[]>> things(Count);
    for (auto& thing : things) {
        thing = std::make_unique_for_overwrite<char[]>(Size);
        // Untouched pages aren't resident, so the blocks must be filled to count.
        std::fill_n(thing.get(), Size, 'a');
    }
    const size_t before = MegabytesInUse();
    for (size_t i = 0; i < Count; i += 2) things[i] = nullptr;
    HeapGaps gaps;
    gaps.Begin();
    int frames = 0;
    for (; gaps.IsGiving() && frames < 100'000; ++frames) gaps.GiveBack(0.0001);
    EXPECT_FALSE(gaps.IsGiving());
    EXPECT_GT(frames, 3);
    // The 400 freed blocks hold about 38 megabytes, of which at least 20 must have gone.
    EXPECT_LT(MegabytesInUse() + 20, before);
    for (size_t i = 1; i < Count; i += 2)
        ASSERT_EQ(std::count(things[i].get(), things[i].get() + Size, 'a'), static_cast<ptrdiff_t>(Size));
}
