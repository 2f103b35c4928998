// The price of an attempt to enhance an item. The client shows it, and the server charges it.
#pragma once

#include <cstdint>

// The table has one fee for all equipment of a colour, which fits the middle level of that colour. The fee for other
// levels follows what an hour of hunting brings there, so that lower equipment costs less.
constexpr int64_t EnhancingFee(int64_t ofTable, int level) {
    constexpr int Tier = 10;
    // From must agree with the levels at which the ranks of equipment begin in Harvolen_ItemInfo.
    constexpr struct {
        int From, Middle; // levels: where the colour begins, and for which the table's fee is right
    } colours[]{{110, 130}, {70, 85}, {40, 50}};
    const int64_t tier = level / Tier * Tier;
    for (const auto& colour : colours)
        if (tier >= colour.From) return ofTable * tier * tier / (colour.Middle * colour.Middle);
    return ofTable;
}
