// For tests that fight bosses of one's own level in its gear, in both ways: who stands still, as automatic hunting
// does, loses; who steps aside from what they announce wins, unless he has bad luck.
#pragma once

#include "Fighter.h"

// Each class has its turn, from that behind the given one on.
class ClassesInTurn {
public:
    explicit ClassesInTurn(PCJob before = PCJob::Gunner) : last(ToInt(before)) {}
    int Next() { return last = last % static_cast<int>(TheWorld().Jobs.size()) + 1; }

private:
    int last;
};

inline void TellFight(int level, const std::string& what, int job, bool stepsAside, const Fighter::Outcome& fight) {
    const char* end = fight.IsWon ? "wins" : fight.FoeHasGone ? "loses him" : "falls";
    fmt::print("{:3} {:20} job {} {:12} {:9} after {:3} s, {:3} % of {} left, companions lay {} %\n", level, what, job,
               stepsAside ? "steps aside" : "stands still", end, fight.Seconds, fight.PercentLeft, fight.WholeLife,
               fight.PercentLain);
}

// The outcome of a fight, or of the next one when the first is lost.
template <typename Fight>
Fighter::Outcome InTwoTries(const Fight& fight) {
    const Fighter::Outcome first = fight(StepsAside);
    return first.IsWon ? first : fight(StepsAside);
}
