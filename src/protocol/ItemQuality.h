// The quality of an item, which is drawn when somebody gets it: from 1, the best, on. Items without any have 0. Here
// also stands what quality and enhancement make of the item's stats.
#pragma once

#include <array>
#include <numeric>

struct QualityKind {
    int Percent;      // how much of its basic stats the item has
    int Share;        // how many of a hundred items have this quality
    int Reforged;     // its number in the table Harvolen_Itemreforge, where 5 is the best; several can share one
    const char* Name; // its text: behind UI.Exchange.Item.Quality.
};
// From the best to the worst. An item's record has room for seven.
inline constexpr std::array itemQualities{QualityKind{100, 15, 5, "Highest"}, QualityKind{95, 30, 4, "Upper"},
                                          QualityKind{90, 30, 3, "Medium"}, QualityKind{85, 15, 2, "Lower"},
                                          QualityKind{80, 10, 1, "Lower"}};
static_assert(std::accumulate(itemQualities.begin(), itemQualities.end(), 0,
                              [](int sum, const QualityKind& kind) { return sum + kind.Share; }) == 100);
constexpr int BestQuality = 1, WorstQuality = static_cast<int>(itemQualities.size());
constexpr const QualityKind* KindOfQuality(int quality) { // null for items without any
    return quality >= 1 && quality <= WorstQuality ? &itemQualities[static_cast<size_t>(quality) - 1] : nullptr;
}

constexpr int PercentOfQuality(int quality) {
    const QualityKind* kind = KindOfQuality(quality);
    return kind ? kind->Percent : quality == 0 ? itemQualities.front().Percent : itemQualities.back().Percent;
}
// One stat of an item: what quality leaves of its value without enhancement, rounded up, and what enhancement adds.
struct StatOfItem {
    int Basic = 0, Added = 0;
    constexpr int Whole() const { return Basic + Added; }
};
// By the values that Harvolen_ItemInfo has for an item that isn't enhanced, and for its step. The server counts stats
// by it, and the client shows them.
constexpr StatOfItem StatAtStep(int plain, int atStep, int quality) {
    constexpr int Whole = 100;
    const int hundredths = plain * PercentOfQuality(quality);
    return {.Basic = (hundredths + (hundredths > 0 ? Whole - 1 : 0)) / Whole, .Added = atStep - plain};
}
// The number of that quality in the table Harvolen_Itemreforge, which has 0 for items without any.
constexpr int QualityInReforging(int quality) {
    const QualityKind* kind = KindOfQuality(quality);
    return kind ? kind->Reforged : 0;
}
