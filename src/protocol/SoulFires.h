// Soul fires: how their slots are numbered, what they give while they burn, and which of them the player has switched
// on. Fires are numbered from 1.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/GrowthLimits.h"

// A slot of a soul fire: each stands for a step of the fire, and is refined level by level once the fire is complete.
struct FireSlot {
    int Fire = 1, Step = 1; // numbered from 1, as in tables and messages

    int Place() const { return Step - 1; } // among the slots of its fire, from 0
    // Among those of all fires, from 0: so SP_SOULFIRE_INFO lists their levels.
    int Index() const { return (Fire - 1) * Limits::RoomForFireSteps + Place(); }
};

// What the stats of a burning fire depend on. FireNow in ui/buffs/AdditionalEffects_Growth.cpp fills it in for the
// client, FireOf in server/growth/SoulFire.cpp for the server.
struct BurningFire {
    using Gains = List<std::pair<int, int>>; // each stat with its value; a stat of 0 is an empty place

    Gains OfStep;        // what the tables have for its present step
    List<Gains> OfSlots; // the same for the level of each slot that was refined
};
// What it gives: the server counts stats by this, and the client lists them.
inline BurningFire::Gains StatsOfFire(const BurningFire& fire) {
    BurningFire::Gains gains = fire.OfStep;
    for (const BurningFire::Gains& slot : fire.OfSlots) gains.AddRange(slot);
    return gains;
}

// Which fires are switched on: PlayData::_SoulFireDetail has a bit for each.
namespace SoulFires {
constexpr int Bit(int fire) {
    return 1 << (fire - 1);
}
constexpr bool IsOn(int detail, int fire) {
    return (detail & Bit(fire)) != 0;
}
constexpr int Switched(int detail, int fire) {
    return detail ^ Bit(fire);
}
} // namespace SoulFires
