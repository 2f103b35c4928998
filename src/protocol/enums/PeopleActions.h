// What players ask for by numbers about themselves and others: names, letters, and leaving the game for a while.
#pragma once

#include <cstdint>

// A new name is checked before it holds: CP_ChangeName.
namespace Renaming {
enum : int32_t { Check = -1, Confirm = 0, Cancel = 1 };
} // namespace Renaming

namespace RenameAnswer { // SP_ChangeName
enum : int32_t { IsFree, IsProhibited, IsTaken, IsChanged, IsTooEarly, IsRefused = 9 };
} // namespace RenameAnswer

namespace MailTaking { // CP_Mail
enum : int32_t { One = 1, All = 2 };
} // namespace MailTaking

// The answer to whoever has killed the player: CP_Revenge.
namespace KillReply {
enum : int32_t { Revenge, Mockery };
} // namespace KillReply

namespace VillainNews { // SP_VILLAIN_APPEAR
enum : int32_t { Appeared = 1, Became = 2, IsNoMore = 3 };
} // namespace VillainNews

// The character hunts on while its player is away: CP_Auto_Client.
namespace OfflinePlay {
enum : int32_t { Begin = 0, ResultSeen = 1, AskForTime = 2 };
} // namespace OfflinePlay

// Where the way out of the field leads: CP_RETURN_CHARSELECT.
namespace ReturnTo {
enum : int32_t { Characters = 0, Desktop = 1, Servers = 2 };
} // namespace ReturnTo

// The rankings of the web service.
enum class WebRankType : int32_t { Fights = 1, LevelOfAll = 3, FightsLastWeek = 5, FightsThisWeek = 6 };
