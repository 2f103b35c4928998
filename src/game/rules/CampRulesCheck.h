// What the two factions allow. Whatever has to keep to their rules asks here, and the server goes by the same ones.
// Each question is answered from the state of the game at that moment.
//
//     if (const char* refusal = CampRulesCheck::WhyNotJoin(faction)) return ToastWords(refusal);
//     if (!CampRulesCheck::DisputeZoneSameCampPK(own->partisan_2914K, &target)) return ...;
#pragma once

class Clickable;
enum class PCPartisan_2914K : int32_t;

enum class CampRules : int32_t { CampJoinAndChange = 0, DisputeZone = 1, Calculate = 2, Contribution = 3, Contents = 4 };
enum class DisputeZoneType : int32_t { Pk = 0, Party = 1 };

class CampRulesCheck {
public:
    // --- What others ask
    static const char* WhyNotJoin(PCPartisan_2914K faction); // the key of the message; null when he may
    // In a disputed zone nobody attacks his own faction, and invitations to a party don't cross the factions.
    static bool DisputeZoneSameCampPK(PCPartisan_2914K faction, const Clickable* target);
    static bool DisputeZoneCampParty(PCPartisan_2914K faction, const Clickable* target);
    static bool CalculateContributionCheckOrder(); // what the player does counts for his faction
    static bool ContributionCheckOrder();          // he may look at what that has brought
    static bool ContentsCheckOrder();              // he may see what there is for members
    static bool PartisanCheck();                   // he has a faction

    // --- The same questions by number. Only those about a faction or somebody else read the other arguments.
    static bool RulesCheck(CampRules ruleType, DisputeZoneType DisputeType = DisputeZoneType::Pk,
                           PCPartisan_2914K faction = {}, const Clickable* target = nullptr);
    static bool CampJoinAndChangeCheckOrder(PCPartisan_2914K faction);
    // Party: whether one that has come together may stay so, which it always may.
    static bool DisputeZoneCheckOrder(DisputeZoneType DisputeType, PCPartisan_2914K faction, const Clickable* target);

    // --- The rules that the answers are made of
    static bool CampJoinDispositionCheck(PCPartisan_2914K faction); // it is another one than his
    static bool CampSigningUpCheck();                               // he decides for himself: in no party
    static bool CalculateCampChange();                              // not while the week is being counted
    static bool CampLordCheck();                                    // a lord can't leave
    // The server keeps that time, see ReQuest_Select_Partisan_CoolCheck.
    static bool CampJoinTimeCheck() { return true; }
    static bool DisputeZoneCampChangeCheck(); // not amid the fights
    static bool CampRatioCheck();             // a clan keeps to one; the first is free for all
    static bool CalculateCampRank();          // the ranking of the week is open
    static bool CalculateContribution();      // and takes what is done now
    static bool TargetContributionCheck() { return true; } // everybody sees everybody's
    static bool MunpaJoinCheck();                          // the server has told of his clan, or that he has none
};
