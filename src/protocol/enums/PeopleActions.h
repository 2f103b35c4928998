// What players ask of each other, and how those hear of it whom it concerns.
#pragma once

#include <cstdint>

// Of CP_Party. The others are told of it by the same number, in SP_Party_Process.
namespace PartyAction {
enum : int32_t {
    Make = 0,
    Change = 1, // its settings
    Invite = 2,
    TakeBack = 3,     // the invitation
    RefuseMember = 4, // who has applied
    Leave = 5,
    Expel = 6,
    AcceptMember = 7, // who has applied
    Apply = 10,
    Withdraw = 11, // the application
    AcceptInvitation = 12,
    DeclineInvitation = 13,
    HandOver = 14 // to another leader
};
} // namespace PartyAction

// Of SP_Friend, beside the answers, which have the number of their request: enum_FriendOrAlert.
namespace FriendNews {
enum : int32_t {
    First = 100,
    HasAccepted = First,
    HasAsked = 101,
    HasTakenBack = 102, // the request
    HasUnfriended = 103,
    FriendLeft = 104, // the game
    FriendCame = 105,
    WatchedCame = 106,
    WatchedLeft = 107,
    HasRejected = 108,
    ClanMemberCame = 110,
    ExpelledFromClan = 111 // the player himself
};
} // namespace FriendNews
