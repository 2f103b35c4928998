// What players do with their party: CP_Party. SP_Party_Process tells the other members with the same number.
#pragma once

#include <cstdint>
#include <optional>

namespace PartyAction {
enum : int32_t {
    Make = 0,
    Change = 1, // changes the party's settings
    Invite = 2,
    TakeBack = 3,     // takes an invitation back
    RefuseMember = 4, // refuses an applicant
    Leave = 5,
    Expel = 6,
    AcceptMember = 7, // accepts an applicant
    Apply = 10,
    Withdraw = 11, // takes the application back
    AcceptInvitation = 12,
    DeclineInvitation = 13,
    HandOver = 14 // makes another member the leader
};
// What only the leader may do. Only he can change the party's target, too.
constexpr bool IsForLeader(int32_t action) {
    return action == Change || action == Invite || action == AcceptMember || action == Expel || action == HandOver;
}
// What answers an invitation or an application, or takes it back: those who are still asked about it needn't be any
// more.
constexpr bool EndsQuestion(int32_t action) {
    return action == TakeBack || action == Withdraw || action == AcceptMember || action == RefuseMember ||
           action == AcceptInvitation || action == DeclineInvitation;
}
} // namespace PartyAction

// What SP_Party_Info tells the others about a member.
namespace PartyNews {
enum : int32_t { Life = 1, Mana = 2, BuffGained = 3, BuffLost = 4, LifeAndMana = 5 };
// The member's life and his energy, in percent, from the message's two values; empty if this news doesn't tell them.
constexpr std::optional<int> LifeIn(int32_t news, int value, int value2) {
    if (news == LifeAndMana) return value;
    return news == Life ? std::optional(value2) : std::nullopt;
}
constexpr std::optional<int> ManaIn(int32_t news, int value2) {
    return news == Mana || news == LifeAndMana ? std::optional(value2) : std::nullopt;
}
} // namespace PartyNews

// How the leader calls the party to a dungeon on the older screen: CP_PARTYDUNGEON. SP_PARTYDUNGEON tells the members.
namespace DungeonCall {
enum : int32_t { Start = 0, Ready = 1, NotReady = 2, HasBegun = 3, Called = 5 };
} // namespace DungeonCall
