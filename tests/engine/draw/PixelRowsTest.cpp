#include "engine/draw/PixelRows.h"

#include <gtest/gtest.h>

#include <random>

// The ground is seen from all sides, so its tiles run both ways.
TEST(PixelRows, TilesAreTheSameInBothDirections) {
    std::mt19937 random(1);
    std::vector<uint32_t> upper(256 + 16), lower(256 + 16);
    for (uint32_t& pixel : upper) pixel = static_cast<uint32_t>(random());
    for (uint32_t& pixel : lower) pixel = static_cast<uint32_t>(random());
    for (int32_t step : {1, 4'000, 65'536, 100'000, 300'000}) {
        const int count = std::min(200, (256 << 16) / step);
        const int32_t last = step * (count - 1);
        for (int down : {0, 7, 15}) {
            std::vector<uint32_t> there(static_cast<size_t>(count)), back(there);
            PixelRows::StretchTile(there.data(), count, upper.data(), lower.data(), down, 0, step);
            PixelRows::StretchTile(back.data(), count, upper.data(), lower.data(), down, last, -step);
            std::reverse(back.begin(), back.end());
            EXPECT_EQ(there, back) << step << " " << down;
        }
    }
}
