// Whether a player may take a thing that lies on the ground, for the client and the server. Whose it is, and for how
// long, the server decides when it falls: Field::LayDown in server/field/Field_Kills.cpp.
#pragma once

// What it depends on. PlayerControl::BelongsToOthers in world/control/ fills it in for the client, Field::WhyNotPickUp
// in server/field/Field_Kills.cpp for the server.
struct ThingOnGround {
    bool IsFree = false;      // it is his own, or nobody's
    bool IsOfParty = false;   // it belongs to a member of his party
    bool PartyShares = false; // the leader wants the members to take each other's things
};

constexpr bool MayTake(const ThingOnGround& thing) {
    return thing.IsFree || (thing.IsOfParty && thing.PartyShares);
}
