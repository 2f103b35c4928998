// How blows are seen: who swings, flies and shakes, when, and what follows from who hit whom.
#pragma once

#include "engine/Math.h"
#include "handlers/combat/Shared.h"

// One hit of a swing, or the extra damage that comes with it.
struct Blow {
    enum : int { Hit, Refused, Missed }; // outcomes; higher ones are misses, too

    HitWord Word;
    uint32_t Who, Target;
    Int3 Tile; // of the target
    uint32_t Damage, Kind;
    bool IsCritical;
    float Delay; // seconds until it begins
};

// Shows a hit, and gives the seconds until the last hit on a main target lands: `before` when this one changes nothing
// about it. A target besides the main one is struck by the same swing.
float ShowHit(const Blow& blow, int hp, bool isMain, float before);
void ShowExtraDamage(const Blow& blow);
