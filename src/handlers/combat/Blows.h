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

// A swing strikes its main target, and maybe others beside it, who show it together. Gives the seconds until then: a
// hit on the main target sets them, the others follow `untilMainLands`.
float ShowHit(const Blow& blow, int hp, bool isMain, float untilMainLands);
void ShowExtraDamage(const Blow& blow);
