// What an attempt to enhance costs, for the client, which shows it, and the server.
#pragma once

#include <cstdint>

// The table has one fee for each colour of gear, which several tiers share: that of the middle one. The others pay by
// what an hour of hunting brings at their level, so that the first of a colour isn't as dear as the last.
constexpr int64_t EnhancingFee(int64_t told, int level) {
    constexpr int Tier = 10;
    constexpr struct {
        int From, Middle; // levels
    } colours[]{{110, 130}, {70, 85}, {40, 50}};
    const int64_t tier = level / Tier * Tier;
    for (const auto& colour : colours)
        if (tier >= colour.From) return told * tier * tier / (colour.Middle * colour.Middle);
    return told;
}
