// How much of its basic stats an item has by its quality, which is drawn when somebody gets it.
#pragma once

#include <algorithm>

// In twentieths. 1 is the best quality, and items without any have 0.
constexpr int TwentiethsOfQuality(int quality) {
    constexpr int All[]{20, 20, 19, 18, 17, 16}, Worst = 5;
    return All[quality < 0 ? Worst : std::min(quality, Worst)];
}
