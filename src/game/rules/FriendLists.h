// The lists of friends, of friend requests, of watched and of blocked players: their sizes, their order, and how to
// find a name.
#pragma once

#include "engine/Containers.h"

struct FriendData_New;

namespace FriendLists {
using People = Dictionary<uint32_t, std::shared_ptr<FriendData_New>>; // by the character's unique

// How many people fit into a player's lists, for the client and the server. Requests: whom he has asked, and as many
// who have asked him.
namespace Room {
constexpr int Friends = 50, Requests = 20, Watched = 20, Blocked = 20;
} // namespace Room

// The uniques of these people in the order in which every window lists them: the one who was added first comes first.
List<uint32_t> InOrder(const People& people);
// The unique of the player with this name in the list, in upper or lower case; 0 if he isn't there.
uint32_t Find(const People& people, const std::string& name);
} // namespace FriendLists
