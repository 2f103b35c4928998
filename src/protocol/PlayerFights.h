// Whether a player may attack another one, as far as that depends on the two: the client tells why not, and the server
// refuses. Where they stand is another question.
#pragma once

// What it depends on. WhyNotPlayer in game/rules/AttackRules.cpp fills it in for the client, Field::MayFight in
// server/field/Field_Fight.cpp for the server.
struct PlayersMeeting {
    bool WantsToFight = false; // the attacker has switched fights between players on
    bool AreInParty = false;   // in the same one
    bool AreOnOneSide = false; // they are of the same faction, on disputed ground
};

// The text that tells why he can't; null if he can. A new condition belongs here.
constexpr const char* WhyNoFight(const PlayersMeeting& meeting) {
    if (!meeting.WantsToFight) return "SYSTEM.PKMODE.OFF";
    if (meeting.AreInParty) return "SYSTEM.CANT.ATTACK.PARTY";
    return meeting.AreOnOneSide ? "UI.CAMP.ERROR.MSG3" : nullptr;
}
