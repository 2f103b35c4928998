// The rules of the two factions: who can join, attack whom, and earn contribution. The server has the same rules. The
// answers come from the present state of the game.
//
//     if (const char* refusal = CampRulesCheck::WhyNotJoin(faction)) return ToastWords(refusal);
#pragma once

class Clickable;
class PC;
enum class PCPartisan_2914K : int32_t;

class CampRulesCheck {
public:
    // The key of the message that tells the player why he can't join this faction, or change to it; null if he can.
    static const char* WhyNotJoin(PCPartisan_2914K faction);
    static bool PartisanCheck();                   // whether he belongs to a faction
    static bool CalculateContributionCheckOrder(); // whether his deeds now count for his faction
    // The server has said which clan he belongs to, or that he has none. Until then, the window of factions stays
    // closed.
    static bool MunpaJoinCheck();

    // --- In a disputed zone. Elsewhere, and for targets that aren't players, the first two always allow it
    // Whether somebody of this faction can attack the target: not his own faction.
    static bool DisputeZoneSameCampPK(PCPartisan_2914K faction, const Clickable* target);
    // Whether somebody of this faction can be in a party with the target: only with his own faction.
    static bool DisputeZoneCampParty(PCPartisan_2914K faction, const Clickable* target);
    // A player of the other faction, who can attack and be attacked; false elsewhere. In a siege the sides count.
    static bool IsFoe(const PC& player);
};
