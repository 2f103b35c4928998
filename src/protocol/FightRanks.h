// What fights between players bring: a place in their ranking, a grade, or a name as a villain. The server lets the
// players hit harder, and the client's windows say so.
#pragma once

#include <array>

// How much more damage a player does to others, in percent, from this place of the ranking on. The client has a text
// for each of these numbers: UI.PVP.ADDITIONAL.DAMAGE.
struct FightRank {
    int First, Percent;
};
inline constexpr FightRank FightRanks[]{{1, 10}, {2, 7}, {3, 5}, {4, 3}, {11, 1}};
constexpr int LastPlaceInOlderBook = 50; // the last place of which the older book of fights says what it brings

constexpr int MoreDamageAtPlace(int place) { // place: from 1
    int percent = FightRanks[0].Percent;
    for (const FightRank& step : FightRanks)
        if (place >= step.First) percent = step.Percent;
    return percent;
}

// How others see a player by his fights.
namespace FightGrade {
enum : int {
    GreatHero,
    GoodHero,
    LesserHero,
    Ordinary,
    LesserKiller,
    Killer,
    GreatKiller,
    Murderer, // clients show it and bar him from warps, but our server gives it to nobody
    Count
};
// What each grade changes, in percent. The client's texts name these numbers (UIManager.GetPkGradeBuff and
// GetPkGradeDeBuff).
struct Effect {
    int AgainstMonsters = 0;  // how hard heroes hit monsters
    int AttackAndDefence = 0; // of killers, who have less of both
};
inline constexpr std::array<Effect, Count> Effects{{{.AgainstMonsters = 5},
                                                    {.AgainstMonsters = 3},
                                                    {.AgainstMonsters = 1},
                                                    {},
                                                    {.AttackAndDefence = -1},
                                                    {.AttackAndDefence = -3},
                                                    {.AttackAndDefence = -5},
                                                    {.AttackAndDefence = -10}}};
} // namespace FightGrade

// How much harder everybody hits a villain, in percent. step: how bad he is, from 1 to 5
constexpr int MoreDamageToVillain(int step) {
    return 2 * step;
}
