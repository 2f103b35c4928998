// What a soul fire gives while it burns. The server counts stats by this, and the client lists them.
#pragma once

#include "engine/Containers.h"

// What it depends on. FireNow in ui/buffs/AdditionalEffects_Growth.cpp fills it in for the client, FireOf in
// server/growth/SoulFire.cpp for the server.
struct BurningFire {
    using Gains = List<std::pair<int, int>>; // each stat with its value; a stat of 0 is an empty place

    Gains OfStep;        // what the tables have for its present step
    List<Gains> OfSlots; // the same for the level of each slot that was refined
};
// Whatever changes what a fire gives belongs here.
inline BurningFire::Gains StatsOfFire(const BurningFire& fire) {
    BurningFire::Gains gains = fire.OfStep;
    for (const BurningFire::Gains& slot : fire.OfSlots) gains.AddRange(slot);
    return gains;
}
