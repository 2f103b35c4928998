// The two castles that clans fight for: that of the server, and that of servers, for which each of them raises an army.
// What their messages tell by numbers.
#pragma once

#include <cstdint>

constexpr int ServerCastle = 1, CastleOfServers = 2; // their indices, and their kinds in the table

namespace CastleDeclaration {
enum : int32_t { Pay = 0, TakeBack = 1 };
} // namespace CastleDeclaration

// Whether a window shows who has declared.
namespace DeclareList {
enum : int32_t { NoLonger = 0, Follow = 1 };
} // namespace DeclareList

namespace BattleMove {
enum : int32_t { Enter = 0, ToTower = 1, Leave = 2 };
} // namespace BattleMove

// To whom SP_TAVRIN_MESSAGE_BROADCAST speaks.
namespace BattleCall {
enum : int32_t { ToAttackers = 0, ToDefenders = 1 };
} // namespace BattleCall

// What becomes of a castle's towers and beasts.
namespace CastleNpcNews {
enum : int32_t { Comes = 0, Falls = 1 };
} // namespace CastleNpcNews

// How a player stands to the armies of servers.
namespace ArmyStanding {
enum : int32_t {
    RaisesArmy = 0,  // his clan does, and its master sets it up
    IsOfItsClan = 1, // who leaves that to others; it is the same to him
    CanJoin = 2,
    HasJoined = 3,
    HasApplied = 4
};
} // namespace ArmyStanding

// How volunteers come into an army.
namespace ArmyJoining {
enum : int32_t { ByApplication = 0, AtOnce = 1 };
} // namespace ArmyJoining

// What somebody asks who wants to fight in one, and what its master decides about him.
namespace ArmyApplication {
enum : int32_t { Apply = 0, Withdraw = 1 };
} // namespace ArmyApplication
namespace ArmyDecision {
enum : int32_t { TellAll = 0, Refuse = 1, Accept = 2, AcceptAll = 3 };
} // namespace ArmyDecision

// What the owner of a castle can take of what is earned there, in per cent. Servers pay in gold alone.
namespace TariffMoney {
enum : int32_t { Gold = 0, Coins = 1 };
} // namespace TariffMoney
struct TariffLimits {
    int Least, Most;
};
constexpr TariffLimits TariffLimitsOf(int castle, bool inGold) {
    if (castle == CastleOfServers) return inGold ? TariffLimits{8, 15} : TariffLimits{0, 0};
    return inGold ? TariffLimits{3, 10} : TariffLimits{0, 30};
}
