// The lists of friends, of requests and of those to watch: who stands in them, and how many can.
#pragma once

#include "engine/Containers.h"

struct FriendData_New;

namespace FriendLists {
using People = Dictionary<uint32_t, std::shared_ptr<FriendData_New>>;

constexpr int MostFriends = 50, MostRequests = 20, MostWatched = 20, MostBlocked = 20;

// The id under which the list holds the name, in whatever case; 0 when it doesn't.
uint32_t Find(const People& people, const std::string& name);
} // namespace FriendLists
