// What SP_Friend tells besides answers to the player's own requests. Those repeat the enum_FriendOrAlert of the
// request.
#pragma once

#include <cstdint>

namespace FriendNews {
enum : int32_t {
    Accepted = 100,
    Asked = 101,
    TakenBack = 102,
    Unfriended = 103,
    FriendLeft = 104, // or a member of the clan. "Left" and "came", here and below, mean the game
    FriendCame = 105, // also one who is in the clan
    WatchedCame = 106,
    WatchedLeft = 107,
    Rejected = 108,
    ClanMemberCame = 110, // one who is no friend
    Expelled = 111        // the player was expelled from his clan
};
} // namespace FriendNews
