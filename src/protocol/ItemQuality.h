// The quality of an item, which is drawn when somebody gets it: from 1, the best, on. Items without any have 0. Here
// also stands what quality and enhancement make of the item's stats.
#pragma once

#include <array>

struct QualityKind {
    int Twentieths;   // how much of its basic stats the item has
    int Share;        // how many of a hundred items have this quality
    const char* Name; // its text: behind UI.Exchange.Item.Quality.
};
// From the best to the worst. An item's record has room for seven.
inline constexpr std::array itemQualities{QualityKind{20, 15, "Highest"}, QualityKind{19, 30, "Upper"},
                                          QualityKind{18, 30, "Medium"}, QualityKind{17, 15, "Lower"},
                                          QualityKind{16, 10, "Lower"}};
constexpr int BestQuality = 1, WorstQuality = static_cast<int>(itemQualities.size());
constexpr const QualityKind* KindOfQuality(int quality) { // null for items without any
    return quality >= 1 && quality <= WorstQuality ? &itemQualities[static_cast<size_t>(quality) - 1] : nullptr;
}

constexpr int TwentiethsOfQuality(int quality) {
    const QualityKind* kind = KindOfQuality(quality);
    return kind ? kind->Twentieths : quality == 0 ? itemQualities.front().Twentieths : itemQualities.back().Twentieths;
}
// One stat of an item: what quality leaves of its value without enhancement, rounded up, and what enhancement adds.
struct StatOfItem {
    int Basic = 0, Added = 0;
    constexpr int Whole() const { return Basic + Added; }
};
// By the values that Harvolen_ItemInfo has for an item that isn't enhanced, and for its step. The server counts stats
// by it, and the client shows them, so whatever changes what an item gives belongs here.
constexpr StatOfItem StatAtStep(int plain, int atStep, int quality) {
    constexpr int Whole = 20;
    const int twentieths = plain * TwentiethsOfQuality(quality);
    return {.Basic = (twentieths + (twentieths > 0 ? Whole - 1 : 0)) / Whole, .Added = atStep - plain};
}
// The number of that quality in the table Harvolen_Itemreforge, which counts from the worst to the best.
constexpr int QualityInReforging(int quality) {
    return KindOfQuality(quality) ? WorstQuality + 1 - quality : 0;
}
