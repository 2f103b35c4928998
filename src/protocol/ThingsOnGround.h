// Whether a player may take a thing that lies on the ground, for the client and the server. Whose it is, and for how
// long, the server decides when it falls: Field::LayDown in server/field/Field_Kills.cpp.
#pragma once

#include "protocol/Stated.h"

// What it depends on. PlayerControl::BelongsToOthers in world/control/ fills it in for the client, Field::WhyNotPickUp
// in server/field/Field_Kills.cpp for the server.
struct ThingOnGround {
    Stated<bool> IsFree;      // it is his own, or nobody's
    Stated<bool> IsOfParty;   // it belongs to a member of his party
    Stated<bool> PartyShares; // the leader wants the members to take each other's things
};

constexpr bool MayTake(const ThingOnGround& thing) {
    return thing.IsFree || (thing.IsOfParty && thing.PartyShares);
}
