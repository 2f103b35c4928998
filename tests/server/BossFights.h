// For tests of fights with bosses of the player's own level, in the gear of that level. A player who stands still, as
// automatic hunting does, loses; one who steps aside from announced attacks wins, unless he has bad luck.
#pragma once

#include "Fighter.h"

// The level at which players usually fight on the ground for `level`.
inline int LevelOfFighters(int level) {
    return std::min(level + 3, TheWorld().MaxLevel());
}

// Gives one class after the other, and after the last one the first again.
class ClassesInTurn {
public:
    explicit ClassesInTurn(PCJob first = PCJob::SwordsMan) : next(ToInt(first)) {}
    int Next() { return std::exchange(next, next % static_cast<int>(TheWorld().Jobs.size()) + 1); }

private:
    int next;
};

inline void TellFight(int level, const std::string& what, int job, Manner manner, const Fighter::Outcome& fight) {
    const char* end = fight.IsWon ? "wins" : fight.FoeHasGone ? "loses him" : "falls";
    fmt::print("{:3} {:20} job {} {:12} {:9} after {:3} s, {:3} % of {} left, companions lay {} %\n", level, what, job,
               manner == StepsAside ? "steps aside" : "stands still", end, fight.Seconds, fight.PercentLeft,
               fight.WholeLife, fight.PercentLain);
}

// The outcome of a fight, or of a second try when the first one is lost.
template <typename Fight>
Fighter::Outcome InTwoTries(const Fight& fight) {
    const Fighter::Outcome first = fight();
    return first.IsWon ? first : fight();
}
