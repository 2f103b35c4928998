// How much memory drawn pictures may take.
#include "engine/draw/PixelCache.h"

#include <gtest/gtest.h>

#include "engine/draw/ArtPen.h"
#include "engine/draw/DrawnPixels.h"

// While a map is made, it gets the memory of pictures that aren't seen now.
TEST(PixelCacheTest, KeepsLessWhileOthersNeedMemory) {
    const auto wait = [](PixelCache& cache) {
        for (int frame = 0; frame < 40; ++frame) cache.EndFrame();
    };
    PixelCache cache;
    for (uint64_t id = 1; id <= 10; ++id)
        cache.Add({.Id = id}, DrawnPixels({0, 0, 100, 100}, [](ArtPen& pen) { // no two rows alike
                      for (int y = 0; y < 100; ++y)
                          pen.Box(0, static_cast<float>(y), 100, 1).Fill(Color(0, static_cast<float>(y) / 100, 1));
                  }));
    const size_t all = cache.Use();
    cache.SetSize(all * 3 / 2); // two thirds of it may be full, or one while others need much
    wait(cache);
    EXPECT_EQ(cache.Use(), all);
    cache.KeepLess(true);
    wait(cache);
    EXPECT_EQ(cache.Use(), all / 2);
}
