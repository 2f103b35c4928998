// Whether a player may attack another one: the client tells why not, and the server refuses. The first question is
// about the two, the second one about where they stand.
#pragma once

#include "protocol/Stated.h"

// What it depends on. WhyNotPlayer in game/rules/AttackRules.cpp fills it in for the client, Field::MayFight in
// server/field/Field_Fight.cpp for the server.
struct PlayersMeeting {
    Stated<bool> WantsToFight; // the attacker has switched fights between players on
    Stated<bool> AreInParty;   // in the same one
    Stated<bool> AreOnOneSide; // they are of the same faction, on disputed ground
};

// The text that tells why he can't; null if he can.
constexpr const char* WhyNoFight(const PlayersMeeting& meeting) {
    if (!meeting.WantsToFight) return "SYSTEM.PKMODE.OFF";
    if (meeting.AreInParty) return "SYSTEM.CANT.ATTACK.PARTY";
    return meeting.AreOnOneSide ? "UI.CAMP.ERROR.MSG3" : nullptr;
}

// Where they stand. IsOnSafeGround in game/rules/AttackRules.cpp fills it in for the client, which only looks at the
// attacker's place and leaves the court to PlayerControl::Attack_new; Field::MayFight for the server.
struct GroundOfFight {
    bool IsSafe = false;    // one of them is on ground that the map calls safe, such as a village
    bool AreInRing = false; // both are in the ring, where everybody can fight
    bool IsCourt = false;   // one of them is in the court of a castle
};

constexpr bool IsSafeGround(const GroundOfFight& ground) {
    return ground.IsCourt || (ground.IsSafe && !ground.AreInRing);
}
