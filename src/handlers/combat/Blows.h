// Shows blows: the swing, the projectile and the victim's reaction, each at its time.
#pragma once

#include "engine/Math.h"
#include "handlers/combat/Shared.h"

// One hit of an attack, or its extra damage.
struct Blow {
    HitWord Word;
    uint32_t Who, Target;
    Int3 Tile;       // the tile of the target
    uint32_t Damage; // a DamageDetail
    uint32_t Kind;   // a row of the table of attacks, TextData_AttackInfo
    bool IsCritical;
    float Delay; // seconds until this hit begins
};

// The seconds until others beside the main target are hit, and until extra damage begins. Nothing: as after the main
// hit before, since this one isn't shown as a blow.
using UntilOthersFollow = std::optional<float>;

// An attack hits its main target, and maybe others beside it at the same moment. hp: the life in per cent that the
// victim's bar shows after this hit.
UntilOthersFollow ShowMainHit(const Blow& blow, int hp);
void ShowHitBeside(const Blow& blow, int hp, float untilMainLands);
void ShowExtraDamage(const Blow& blow);
