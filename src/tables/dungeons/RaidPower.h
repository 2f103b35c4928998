// The combat power that players should have for a step of a raid: as much as on the hunting ground for the boss's
// level, and more on later steps.
#pragma once

#include <algorithm>
#include <utility>
#include <vector>

// The level of the boss. `grownTo`: the level to which the server has raised it; 0: it is as usual.
constexpr int LevelOfRaidBoss(int grownTo, int leastLevelOfPlayers, int usualLevel) {
    return grownTo > 0 ? grownTo : std::max(leastLevelOfPlayers, usualLevel);
}

// The power that is recommended for the highest ground up to a level; 0: none is. `grounds`: the level and the
// recommended power of each.
inline int PowerForGrounds(int level, const std::vector<std::pair<int, int>>& grounds) {
    std::pair highest(0, 0);
    for (const auto& ground : grounds)
        if (ground.first <= level && ground.second > 0) highest = std::max(highest, ground);
    return highest.second;
}

// `power` is right for the first step. Later steps need more, depending on the boss's life: a ninth more for twice the
// life that he has on the first step, two ninths more for three times that life, and so on.
constexpr int PowerOnStep(int power, int life, int firstLife) {
    constexpr int Part = 9, Round = 100;
    if (firstLife <= 0 || life <= firstLife) return power;
    const int more = power * (life - firstLife) / firstLife / Part;
    return (power + more) / Round * Round;
}
