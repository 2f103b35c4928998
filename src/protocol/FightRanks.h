// What the ranking of fights between players gives. The server lets the players hit harder, and the client's ranking
// says so.
#pragma once

// How much more damage a player does to others, in percent, for his place in the ranking. The client has a text for
// each of these numbers (UI.PVP.ADDITIONAL.DAMAGE).
constexpr int MoreDamageAtPlace(int place) {
    constexpr struct { int Last, Percent; } places[]{{1, 10}, {2, 7}, {3, 5}, {10, 3}};
    for (const auto& upTo : places)
        if (place <= upTo.Last) return upTo.Percent;
    return 1;
}
