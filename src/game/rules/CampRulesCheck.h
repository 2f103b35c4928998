// The rules of the two factions: who can join, attack whom, and earn contribution. The server has the same rules. The
// answers come from the present state of the game.
//
//     if (const char* refusal = CampRulesCheck::WhyNotJoin(faction)) return ToastWords(refusal);
//     if (!CampRulesCheck::RulesCheck(CampRules::Contents)) return ...;
#pragma once

class Clickable;
class PC;
enum class PCPartisan_2914K : int32_t;

enum class CampRules : int32_t {
    CampJoinAndChange = 0, // may he join this faction, or change to it? WhyNotJoin also says why not
    DisputeZone = 1,       // may a member of this faction attack the target (Pk), or stay in a party with him?
    Calculate = 2,         // does he now earn contribution points for his faction?
    Contribution = 3,      // may he see the contribution points?
    Contents = 4           // may he see the pages for members?
};
enum class DisputeZoneType : int32_t { Pk = 0, Party = 1 };

class CampRulesCheck {
public:
    // Whether the player may do something. Only the first two rules use the faction, and only DisputeZone the others.
    static bool RulesCheck(CampRules ruleType, DisputeZoneType DisputeType = DisputeZoneType::Pk,
                           PCPartisan_2914K faction = {}, const Clickable* target = nullptr);
    // The key of the message that tells the player why he can't join this faction, or change to it; null if he can.
    static const char* WhyNotJoin(PCPartisan_2914K faction);
    static bool PartisanCheck(); // whether he belongs to a faction
    // Whether a member of this faction may invite the target to a party: in a disputed zone nobody of the other one.
    static bool DisputeZoneCampParty(PCPartisan_2914K faction, const Clickable* target);

    // How long the factions' week still lasts, as far as the server has told; 0 when it is over, or while none runs.
    static int64_t SecondsOfWeek();
    static constexpr int SecondsToCount = 60; // what the server then needs for the result, before the next week runs
    // False while the week's contribution is being counted. Then nobody can change his faction, the ranking is closed,
    // and nothing is added to it.
    static bool bCampTimeRemaining();
};
