// Whether a player can get on his mount. The client tells why not, and the server refuses.
#pragma once

#include "protocol/MapRules.h"
#include "protocol/Stated.h"

// What it depends on. WhyNotRide in game/rules/RideRules.cpp fills it in for the client, and the function of that name
// in server/field/Play.cpp for the server; everything else asks these two.
struct RideTerms {
    Stated<bool> IsStunned;
    Stated<bool> HasMount;
    Stated<int> Rank;         // of the tablet whose mount it is
    Stated<enum_Ride> Ground; // the least rank that the place asks for
};

// The text that tells why he can't, where "$" is the rank that the place asks for; null if he can.
constexpr const char* WhyNotRide(const RideTerms& terms) {
    if (terms.IsStunned) return "SYSTEM.PLAYER.CANT.MOVE";
    if (!terms.HasMount) return "SYSTEM.EQUIP.MAPE";
    const enum_Ride least = terms.Ground;
    if (MapRules::AllowsRiding(least, terms.Rank)) return nullptr;
    return least == enum_Ride::None ? "SYSTEM.CANT.RIDING" : "SYSTEM.RIDING.LIMIT_GRADE.VALU";
}
