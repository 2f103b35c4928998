// For tests of fights with bosses of the player's own level, in the gear of that level.
#pragma once

#include "Fighter.h"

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
    fmt::print("{:3} {:20} job {} {:12} {:9} after {:3} s, {:3} % of {} left\n", level, what, job,
               manner == StepsAside ? "steps aside" : "stands still", end, fight.Seconds, fight.PercentLeft,
               fight.WholeLife);
}
