// What players ask of their party: CP_Party. The others are told of it by the same number, in SP_Party_Process.
#pragma once

#include <cstdint>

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
// What members leave to who leads the party, beside its settings and its target.
constexpr bool IsForLeader(int32_t action) {
    return action == Invite || action == AcceptMember || action == Expel || action == HandOver;
}
} // namespace PartyAction

// What the others hear of a member: SP_Party_Info.
namespace PartyNews {
enum : int32_t { Life = 1, Mana = 2, BuffGained = 3, BuffLost = 4, LifeAndMana = 5 };
}

// The leader calls the party to a dungeon of the older screen: CP_PARTYDUNGEON, and SP_PARTYDUNGEON tells of it.
namespace DungeonCall {
enum : int32_t { Start = 0, Ready = 1, NotReady = 2, HasBegun = 3, Called = 5 };
} // namespace DungeonCall
