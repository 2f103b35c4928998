// What one thing of a kind weighs in the bag. Client and server ask this when they read the table of items; from then
// on both add up what they have read.
#pragma once

// kind: an ItemDetailType; ofTable: what Harvolen_ItemInfo says.
constexpr int WeightOfOne(int kind, int ofTable) {
    constexpr int Weightless = 58; // no item of the tables is of this kind at present
    return kind == Weightless ? 0 : ofTable;
}
