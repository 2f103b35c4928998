// What the two factions allow. Whatever has to keep to their rules asks here, and the server goes by the same ones.
// Each question is answered from the state of the game at that moment.
//
//     if (!CampRulesCheck::RulesCheck(CampRules::DisputeZone, DisputeZoneType::Pk, ownFaction, &target)) return ...;
//
// The key of the message is told by `WhyNotJoin`, since a player can do something about most of its reasons.
#pragma once

class Clickable;
enum class PCPartisan_2914K : int32_t;

enum class CampRules : int32_t {
    CampJoinAndChange = 0, // going with that faction from now on
    DisputeZone = 1,       // in a disputed zone: attacking that one, or being in one party with him
    Calculate = 2,         // whether what the player does counts for his faction
    Contribution = 3,      // whether he may look at what it has brought
    Contents = 4           // what there is for members
};
enum class DisputeZoneType : int32_t { Pk = 0, Party = 1 };

class CampRulesCheck {
public:
    static bool RulesCheck(CampRules ruleType, DisputeZoneType DisputeType = DisputeZoneType::Pk,
                           PCPartisan_2914K faction = {}, const Clickable* target = nullptr);
    static const char* WhyNotJoin(PCPartisan_2914K faction); // null when he may

    // --- Groups of rules
    static bool CampJoinAndChangeCheckOrder(PCPartisan_2914K faction);
    static bool DisputeZoneCheckOrder(DisputeZoneType DisputeType, PCPartisan_2914K faction, const Clickable* target);
    static bool CalculateContributionCheckOrder();
    static bool ContributionCheckOrder();
    static bool ContentsCheckOrder();

    // --- Joining and changing
    static bool CampJoinDispositionCheck(PCPartisan_2914K faction); // it is another one than his
    static bool CampSigningUpCheck();                               // he decides for himself: in no party
    static bool CalculateCampChange();                              // not while the week is being counted
    static bool CampLordCheck();                                    // a lord can't leave
    // The server keeps that time, see ReQuest_Select_Partisan_CoolCheck.
    static bool CampJoinTimeCheck() { return true; }
    static bool DisputeZoneCampChangeCheck(); // not amid the fights
    static bool CampRatioCheck();             // a clan keeps to one; the first is free for all

    // --- In a disputed zone nobody attacks his own faction, and invitations don't cross the factions.
    static bool DisputeZoneSameCampPK(PCPartisan_2914K faction, const Clickable* target);
    static bool DisputeZoneCampParty(PCPartisan_2914K faction, const Clickable* target);

    // --- Contribution
    static bool CalculateCampRank();                       // the ranking of the week is open
    static bool CalculateContribution();                   // and takes what is done now
    static bool PartisanCheck();                           // he has a faction
    static bool TargetContributionCheck() { return true; } // everybody sees everybody's
    static bool MunpaJoinCheck();                          // the server has told of his clan, or that he has none
};
