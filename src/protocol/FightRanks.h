// What the ranking of fights between players gives. The server lets the players hit harder, and the client's ranking
// says so.
#pragma once

// How much more damage a player does to others, in percent, from this place of the ranking on. The client has a text
// for each of these numbers (UI.PVP.ADDITIONAL.DAMAGE), and a line in PVPBookCon_Ranking.layout for each step.
struct FightRank {
    int First, Percent;
};
inline constexpr FightRank FightRanks[]{{1, 10}, {2, 7}, {3, 5}, {4, 3}, {11, 1}};

constexpr int MoreDamageAtPlace(int place) { // place: from 1
    int percent = FightRanks[0].Percent;
    for (const FightRank& step : FightRanks)
        if (place >= step.First) percent = step.Percent;
    return percent;
}
