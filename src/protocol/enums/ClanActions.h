// What CP_Munpa and CP_Munpa_Alliance ask for, what the server tells of it, and what else it tells of a clan by
// numbers.
#pragma once

#include "protocol/enums/Clans.h"

#include <cstdint>

// Elders, too, decide who of the applicants comes in.
constexpr bool AnswersApplicants(MunpaMemberClass rank) {
    return rank != MunpaMemberClass::Member;
}
// Whoever helps to lead speaks for the clan and chooses its friends and foes; the rest is the master's alone.
constexpr bool HelpsToLead(MunpaMemberClass rank) {
    return rank == MunpaMemberClass::Master || rank == MunpaMemberClass::ViceMaster;
}

namespace ClanAction {
enum : int32_t {
    Settings = 0,
    Attend = 1,
    Donate = 2,
    ChangeRank = 4,
    SetWord = 6, // of a member, for all to read
    DonateMany = 7,
    Approve = 100, // who has applied
    Reject = 101,
    Apply = 102,
    Withdraw = 103, // the application
    Joined = 104,
    Expel = 105, // as news: the player himself was expelled
    Rejected = 106,
    HasExpelled = 115, // the answer to who did it
    Dissolve = 1000,
    Leave = 1001
};
} // namespace ClanAction

namespace AllianceRequest {
enum : int32_t {
    Propose = 1,
    TurnDown = 2, // or take the own proposal back
    Accept = 3,
    EndAlliance = 4,
    DeclareEnemy = 10,
    MakePeace = 11,
    TakeBack = 12
};
} // namespace AllianceRequest

namespace AllianceNews {
enum : int32_t {
    HasAsked = 1,
    Allied = 2,
    Withdrawn = 3,
    AllianceEnded = 4,
    Hostile = 10,
    PeaceMade = 11,
    TurnedDown = 12,
    WasAsked = 13
};
} // namespace AllianceNews

// How somebody comes into a clan.
namespace ClanJoining {
enum : int32_t { AtOnce = 0, ByApplication = 1, Nobody = 2 };
} // namespace ClanJoining

// A clan's new name is checked before it holds: CP_MUNPA_NAME_CHANGE.
namespace ClanRenaming {
enum : int32_t { Check = 0, Confirm = 1, Cancel = 2 };
} // namespace ClanRenaming

namespace ClanMission { // CP_MUNPA_QUEST_ACCEPT
enum : int32_t { Accept = 1, GiveUp = 2 };
} // namespace ClanMission

// For the buffs that clans share: CP_BANGPA_BUFF_BID.
namespace BuffBid {
enum : int32_t { Place = 1, Withdraw = 2 };
} // namespace BuffBid

// Reasons that have no text of their own.
namespace ClanRefusal {
enum : int32_t { NoClan = 7, CantBeGiven = 1236, ArmoryIsComplete = 1237, NotEnoughGoods = 1239, TooExpensive = 1244 };
} // namespace ClanRefusal

// What the panel of a raid or a dungeon offers the player.
namespace ClanRaidState {
enum : int32_t { CanBegin = 1, CanEnter = 2, Nothing = 3 };
} // namespace ClanRaidState

// What the clan's history tells.
enum class ClanEvent : int32_t {
    Founded = 1,
    Joined = 2,
    Exiled = 3,
    Left = 4,
    Risen = 5, // to a level
    Allied = 6,
    MadeEnemy = 7,
    AllianceEnded = 8,
    Reconciled = 9,
    RankChanged = 10,
    StationGained = 11,
    StationLost = 12,
    CoinsGiven = 13,
    RubiesGiven = 14
};
