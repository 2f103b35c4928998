// The season of a pass. Only while it goes on, the client shows the pass, and the server counts its missions and gives
// its rewards.
#pragma once

#include <cstdint>

struct PassSeason {
    int Number = 0;              // a player begins each season anew; what he hasn't taken in the one before is lost
    uint32_t Start = 0, End = 0; // server times; an End of 0: it doesn't end

    constexpr bool IsOn(uint32_t now) const { return Start < now && (End == 0 || now < End); }
};
// The present season. ofTable: the one that Harvolen_PassPeriodInfo has. That the next one follows by itself, for
// example, would be a rule that belongs here; what opens its grades is bought as often as their goods say.
constexpr PassSeason SeasonNow(const PassSeason& ofTable, uint32_t /*now*/) {
    return ofTable;
}
// How many points a mission gives to its pass; ofTable: what Harvolen_PassMissionInfo says. More of them at some times,
// such as in the last week of the season, would be a rule that belongs here.
constexpr int PointsOfMission(int ofTable, const PassSeason& /*season*/, uint32_t /*now*/) {
    return ofTable;
}
// How many pieces of its thing a reward of the pass has; ofTable: what Harvolen_PassRewardInfo says. More of them at
// the last steps, for example, would be a rule that belongs here.
constexpr int PiecesOfReward(int ofTable, int /*step*/) {
    return ofTable;
}
