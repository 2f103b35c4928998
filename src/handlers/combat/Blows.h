// Shows blows: the swing, the projectile and the victim's reaction, each at its time.
#pragma once

#include "engine/Math.h"
#include "handlers/combat/Shared.h"

// One hit of an attack, or its extra damage.
struct Blow {
    HitWord Word;
    uint32_t Who, Target;
    Int3 Tile; // the tile of the target
    uint32_t Damage, Kind;
    bool IsCritical;
    float Delay; // seconds until this hit begins
};

// An attack hits its main target, and maybe others at the same moment. untilMainLands: the seconds until that moment; a
// hit on the main target sets them, and those on the others wait for them. hp: the life in per cent that the victim's
// bar shows after this hit.
void ShowHit(const Blow& blow, int hp, bool isMain, float& untilMainLands);
void ShowExtraDamage(const Blow& blow);
