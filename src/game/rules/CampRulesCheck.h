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
    CampJoinAndChange = 0, // CampJoinAndChangeCheckOrder
    DisputeZone = 1,       // DisputeZoneCheckOrder
    Calculate = 2,         // CalculateContributionCheckOrder
    Contribution = 3,      // ContributionCheckOrder
    Contents = 4           // ContentsCheckOrder
};
enum class DisputeZoneType : int32_t { Pk = 0, Party = 1 };

class CampRulesCheck {
public:
    // --- Questions of other classes
    // The key of the message that tells the player why he can't join this faction, or change to it; null if he can.
    static const char* WhyNotJoin(PCPartisan_2914K faction);
    static bool CalculateContributionCheckOrder(); // whether the player now earns contribution points for his faction
    static bool ContributionCheckOrder();          // whether he may see the contribution points
    static bool ContentsCheckOrder();              // whether he may see the pages for members
    // Whether a member of this faction may attack the target, and invite him to a party. In a disputed zone he can't
    // attack his own faction, nor invite the other one.
    static bool DisputeZoneSameCampPK(PCPartisan_2914K faction, const Clickable* target);
    static bool DisputeZoneCampParty(PCPartisan_2914K faction, const Clickable* target);
    static bool PartisanCheck(); // whether he belongs to a faction
    // A player of the other faction in a disputed zone, who can attack and be attacked. In a siege the sides count.
    static bool IsFoe(const PC& player);

    // --- The same questions by their number. Only some of them use the other arguments
    static bool RulesCheck(CampRules ruleType, DisputeZoneType DisputeType = DisputeZoneType::Pk,
                           PCPartisan_2914K faction = {}, const Clickable* target = nullptr);
    static bool CampJoinAndChangeCheckOrder(PCPartisan_2914K faction); // whether he can join it
    // For DisputeZoneType::Party always true: a party that exists may stay together.
    static bool DisputeZoneCheckOrder(DisputeZoneType DisputeType, PCPartisan_2914K faction, const Clickable* target);

    // --- The single rules that the answers are made of
    static bool CampJoinDispositionCheck(PCPartisan_2914K faction); // it's another faction than his own
    static bool CampSigningUpCheck();                               // he isn't in a party, and MunpaJoinCheck holds
    // How long the factions' week still lasts, as far as the server has told; 0 when it is over, or while none runs.
    static int64_t SecondsOfWeek();
    static constexpr int SecondsToCount = 60; // what the server then needs for the result, before the next week runs
    // False while the week's contribution is being counted. Then nobody can change his faction, the ranking is closed,
    // and nothing is added to it.
    static bool bCampTimeRemaining();
    static bool CalculateCampChange() { return bCampTimeRemaining(); }
    static bool CalculateCampRank() { return CalculateCampChange(); }
    static bool CalculateContribution() { return CalculateCampChange(); }
    static bool CampLordCheck(); // the lord of a faction can't leave it
    // The server checks how long the last change was ago: see ReQuest_Select_Partisan_CoolCheck.
    static bool CampJoinTimeCheck() { return true; }
    static bool DisputeZoneCampChangeCheck(); // false in a disputed zone
    // Members of a clan can't change their faction; players without a faction can always choose one.
    static bool CampRatioCheck();
    static bool TargetContributionCheck() { return true; } // everybody may see the contribution of all players
    // The server has said which clan he belongs to, or that he has none. Until then, the window of factions stays
    // closed.
    static bool MunpaJoinCheck();
};
