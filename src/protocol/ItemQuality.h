// The quality of an item, which is drawn when somebody gets it: from 1, the best, to 5. Items without any have 0.
#pragma once

#include <algorithm>

constexpr int WorstQuality = 5;

// How much of its basic stats the item has, in twentieths.
constexpr int TwentiethsOfQuality(int quality) {
    constexpr int All[]{20, 20, 19, 18, 17, 16};
    return All[quality < 0 ? WorstQuality : std::min(quality, WorstQuality)];
}
// The number of that quality in the table Harvolen_Itemreforge, which counts from the worst to the best.
constexpr int QualityInReforging(int quality) {
    return quality >= 1 && quality <= WorstQuality ? WorstQuality + 1 - quality : 0;
}
