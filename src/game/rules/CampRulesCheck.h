// The rules of the two factions: who can join, attack whom, and earn contribution. The server has the same rules. The
// answers come from the present state of the game.
//
//     if (const char* refusal = CampRulesCheck::WhyNotJoin(faction)) return ToastWords(refusal);
//     if (!CampRulesCheck::ContentsCheckOrder()) return ...;
#pragma once

class Clickable;
class PC;
enum class PCPartisan_2914K : int32_t;

// The questions of RulesCheck, with the operation that answers each.
enum class CampRules : int32_t {
    CampJoinAndChange = 0, // WhyNotJoin
    DisputeZone = 1,       // DisputeZoneSameCampPK
    Calculate = 2,         // CalculateContributionCheckOrder
    Contribution = 3,      // ContributionCheckOrder
    Contents = 4           // ContentsCheckOrder
};
enum class DisputeZoneType : int32_t { Pk = 0, Party = 1 };

class CampRulesCheck {
public:
    // The key of the message that tells the player why he can't join this faction, or change to it; null if he can.
    static const char* WhyNotJoin(PCPartisan_2914K faction);
    static bool PartisanCheck();                   // whether he belongs to a faction
    static bool CalculateContributionCheckOrder(); // whether he now earns contribution points for it
    static bool ContributionCheckOrder();          // whether he may see the contribution points
    static bool ContentsCheckOrder();              // whether he may see the pages for members

    // Whether a member of this faction may attack the target, and invite him to a party. In a disputed zone he can't
    // attack his own faction, nor invite the other one.
    static bool DisputeZoneSameCampPK(PCPartisan_2914K faction, const Clickable* target);
    static bool DisputeZoneCampParty(PCPartisan_2914K faction, const Clickable* target);
    // A player of the other faction in a disputed zone, who can attack and be attacked. In a siege the sides count.
    static bool IsFoe(const PC& player);

    // How long the factions' week still lasts, as far as the server has told; 0 when it is over, or while none runs.
    static int64_t SecondsOfWeek();
    static constexpr int SecondsToCount = 60; // what the server then needs for the result, before the next week runs
    // False while the week's contribution is being counted. Then nobody can change his faction, the ranking is closed,
    // and nothing is added to it.
    static bool bCampTimeRemaining();

    // The same questions by their number. Only some of them use the other arguments. For DisputeZoneType::Party the
    // answer is always true: a party that exists may stay together.
    static bool RulesCheck(CampRules ruleType, DisputeZoneType DisputeType = DisputeZoneType::Pk,
                           PCPartisan_2914K faction = {}, const Clickable* target = nullptr);
};
