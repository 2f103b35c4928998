// Numbers in messages about clans, such as CP_Munpa and CP_Munpa_Alliance.
#pragma once

#include "protocol/enums/Clans.h"

#include <array>
#include <cstdint>

// The ranks of a clan, from the highest down.
constexpr std::array ClanRanks{MunpaMemberClass::Master, MunpaMemberClass::ViceMaster, MunpaMemberClass::Elder,
                               MunpaMemberClass::Member};

// Whether a member helps to lead the clan, and hears of what waits for its leaders.
constexpr bool HelpsToLead(MunpaMemberClass rank) {
    return rank == MunpaMemberClass::Master || rank == MunpaMemberClass::ViceMaster;
}
// Whether a member can give another one a new rank, or expel him.
constexpr bool StandsOver(MunpaMemberClass rank, MunpaMemberClass ofOther) {
    return HelpsToLead(rank) && ofOther != MunpaMemberClass::Master;
}
// The higher the rank, the higher the number: 0 for plain members, -1 for a number that no rank has.
constexpr int RankHeight(MunpaMemberClass rank) {
    int height = static_cast<int>(ClanRanks.size()) - 1;
    for (const MunpaMemberClass each : ClanRanks) {
        if (each == rank) break;
        --height;
    }
    return height;
}

// What a member may do for his clan. The client shows its buttons by it, and the server refuses everybody else. Raids
// and dungeons name their ranks in their tables. Castles, stations and training centres belong to the master alone.
enum class ClanRight {
    AnswerApplicants,
    WriteToClans,  // letters to all members of another clan
    WriteTexts,    // the clan's notice, and how it introduces itself
    SetJoining,    // how others can join
    ChooseFriends, // allies and enemies
    RentBuffs,
    RaiseTechniques, // learns them, too
    BidForBuffs,
    OpenArmories,
    ChangeNameAndMark
};
constexpr MunpaMemberClass LowestRankFor(ClanRight right) {
    switch (right) {
    case ClanRight::AnswerApplicants:
    case ClanRight::WriteToClans: return MunpaMemberClass::Elder;
    case ClanRight::WriteTexts:
    case ClanRight::SetJoining:
    case ClanRight::ChooseFriends:
    case ClanRight::RentBuffs: return MunpaMemberClass::ViceMaster;
    case ClanRight::RaiseTechniques:
    case ClanRight::BidForBuffs:
    case ClanRight::OpenArmories:
    case ClanRight::ChangeNameAndMark: break;
    }
    return MunpaMemberClass::Master;
}
constexpr bool MayInClan(MunpaMemberClass rank, ClanRight right) {
    return RankHeight(rank) >= RankHeight(LowestRankFor(right));
}

// What CP_Munpa asks for. In brackets: what its fields uUnique, iVar1 and iVar2 hold. All others are 0.
namespace ClanAction {
enum : int32_t {
    Settings = 0, // [-, a ClanJoining, 1 if the clan takes nobody]
    Attend = 1,
    Donate = 2,     // [-, kind of gift]
    ChangeRank = 4, // [member, MunpaMemberClass]
    SetWord = 6,    // sets the member's words, which the whole clan can read: strMsg
    DonateMany = 7, // [-, kind of gift, how many]
    Approve = 100,  // [applicant] accepts him
    Reject = 101,   // [applicant]
    Apply = 102,    // [clan], with words to it in strMsg
    Withdraw = 103, // [clan] takes the application back
    Expel = 105,    // [member]; when the server sends this, the player himself was expelled
    Dissolve = 1000,
    Leave = 1001,

    // Only sent by the server
    Joined = 104,
    Rejected = 106,
    HasExpelled = 115 // tells whoever has expelled a member that it's done
};
// Whether the client waits for the answer to this action, or this is such an answer.
constexpr bool IsAwaited(int32_t action) {
    switch (action) {
    case ChangeRank:
    case Approve:
    case Reject:
    case Apply:
    case Withdraw:
    case Expel:
    case Joined: // answers Apply, but also comes unasked when a clan takes the player in later
    case HasExpelled: return true;
    default: return false;
    }
}
} // namespace ClanAction

namespace AllianceRequest {
enum : int32_t {
    Propose = 1,
    TurnDown = 2, // refuses a proposal, or takes the own one back
    Accept = 3,
    EndAlliance = 4,
    DeclareEnemy = 10,
    MakePeace = 11,
    TakeBack = 12 // clients send TurnDown instead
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

// Who has proposed an alliance that is still to be answered: MunpaList_Simple.
namespace AllianceProposal {
enum : int32_t { Sent = 0, Received = 1 };
} // namespace AllianceProposal

// How somebody can join a clan.
namespace ClanJoining {
enum : int32_t { AtOnce = 0, ByApplication = 1, Nobody = 2 };
} // namespace ClanJoining

// Steps of giving a clan a new name: CP_MUNPA_NAME_CHANGE. The server first checks the name, then the player confirms
// it.
namespace ClanRenaming {
enum : int32_t { Check = 0, Confirm = 1, Cancel = 2 };
} // namespace ClanRenaming

namespace ClanMission { // CP_MUNPA_QUEST_ACCEPT
enum : int32_t { Accept = 1, GiveUp = 2 };
} // namespace ClanMission

// What a clan does in the auction of buffs: CP_BANGPA_BUFF_BID.
namespace BuffBid {
enum : int32_t { Place = 1, Withdraw = 2 };
} // namespace BuffBid

// Result codes of requests about clans. The others are in ENUM_ALL_ERROR.
namespace ClanRefusal {
enum : int32_t {
    JoinedTooRecently = -11,
    NoClan = 7,
    TooYoungToDissolve = 12,
    CantBeGiven = 1236,
    ArmoryIsComplete = 1237,
    NotEnoughGoods = 1239,
    TooExpensive = 1244,
    HasGivenTooLittle = 1421 // he must have given his clan more before he can enter its dungeon
};
} // namespace ClanRefusal

// What the player can do in the window of a raid or a dungeon. The window of a raid asks for it by the same number.
namespace ClanRaidState {
enum : int32_t {
    Untold = 0, // until the server has sent it
    CanBegin = static_cast<int32_t>(RaidProcess_Type::Summon),
    CanEnter = static_cast<int32_t>(RaidProcess_Type::Join),
    Nothing = 3
};
} // namespace ClanRaidState

// Entries of a clan's history.
enum class ClanEvent : int32_t {
    Founded = 1,
    Joined = 2,
    Exiled = 3,
    Left = 4,
    Risen = 5, // the clan has reached a level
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
