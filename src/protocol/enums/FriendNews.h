// What SP_Friend tells beside the answers to the player's own requests (enum_FriendOrAlert).
#pragma once

#include <cstdint>

namespace FriendNews {
enum : int32_t {
    Accepted = 100,
    Asked = 101,
    TakenBack = 102,
    Unfriended = 103,
    FriendLeft = 104, // the game, as those below
    FriendCame = 105,
    WatchedCame = 106,
    WatchedLeft = 107,
    Rejected = 108,
    ClanMemberCame = 110,
    Expelled = 111 // from his clan
};
} // namespace FriendNews
