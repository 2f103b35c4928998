// Numbers by chance, which a seed repeats.
#include "engine/Random.h"

#include <gtest/gtest.h>

// Draws whole and real numbers from one seeded sequence, checks their ranges, and checks that the
// same seed repeats them.
TEST(Random, StaysInRangeAndRepeats) {
    Random::SetSeed(7);
    std::set<int> seen;
    std::vector<int> first;
    for (int i = 0; i < 200; ++i) {
        first.push_back(Random::Range(-1, 2));
        seen.insert(first.back());
        float real = Random::Range(-5.f, 5.f);
        EXPECT_TRUE(real >= -5 && real <= 5);
    }
    // The upper end of a whole range is left out: -1 to 2 gives -1, 0 and 1.
    EXPECT_EQ(seen, (std::set<int>{-1, 0, 1}));
    EXPECT_EQ(Random::Range(3, 3), 3);
    Random::SetSeed(7);
    for (const int before : first) {
        ASSERT_EQ(Random::Range(-1, 2), before);
        // This draw is needed though its result is dropped: the first loop drew a real number here
        // too, and without it the sequences would drift apart.
        Random::Range(-5.f, 5.f);
    }
}
