// Numbers in messages about names, mails, friends, blocked players, villains, and leaving the game for a while.
#pragma once

#include <cstdint>

// Steps of changing a character's name: CP_ChangeName. The server first checks the name, then the player confirms it.
namespace Renaming {
enum : int32_t { Check = -1, Confirm = 0, Cancel = 1 };
} // namespace Renaming

namespace RenameAnswer { // SP_ChangeName
enum : int32_t { IsFree, IsProhibited, IsTaken, IsChanged, IsTooEarly, IsRefused = 9 };
} // namespace RenameAnswer

namespace MailTaking { // CP_Mail
enum : int32_t { One = 1, All = 2 };
} // namespace MailTaking

namespace VillainNews { // SP_VILLAIN_APPEAR
enum : int32_t { Appeared = 1, Became = 2, IsNoMore = 3 };
} // namespace VillainNews

// The character can hunt on while its player is away: CP_Auto_Client.
namespace OfflinePlay {
enum : int32_t { Begin = 0, ResultSeen = 1, AskForTime = 2 };
} // namespace OfflinePlay

// Where the player goes when he leaves the field: CP_RETURN_CHARSELECT.
namespace ReturnTo {
enum : int32_t { Characters = 0, Desktop = 1, Servers = 2 };
} // namespace ReturnTo

// The rankings of the web service.
enum class WebRankType : int32_t { Fights = 1, LevelOfAll = 3, FightsLastWeek = 5, FightsThisWeek = 6 };

// What CP_UserBlock asks for. The answer repeats the number.
namespace BlockAction {
enum : int32_t { Block = 1, Release = 2 };
} // namespace BlockAction

// What SP_Friend tells besides answers to the player's own requests. Those repeat the enum_FriendOrAlert of the
// request.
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
