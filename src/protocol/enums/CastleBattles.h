// Numbers in messages about the two castles of the newer window: the server's own castle, and the castle of servers,
// for which each server raises an army.
#pragma once

#include "protocol/enums/CastleNumbers.h"

#include <cstdint>

namespace CastleDeclaration {
enum : int32_t { Pay = 0, TakeBack = 1 };
} // namespace CastleDeclaration

// Whether the client wants to follow the list of clans that have declared war, or no longer.
namespace DeclareList {
enum : int32_t { NoLonger = 0, Follow = 1 };
} // namespace DeclareList

namespace BattleMove {
enum : int32_t { Enter = 0, ToTower = 1, Leave = 2 };
} // namespace BattleMove

// Whether the player can still join a battle.
namespace BattleJoining {
enum : int32_t { CanJoin = 0, TooLate = 1 };
} // namespace BattleJoining

// To which side SP_TAVRIN_MESSAGE_BROADCAST speaks.
namespace BattleCall {
enum : int32_t { ToAttackers = 0, ToDefenders = 1 };
} // namespace BattleCall

// What has happened to a tower or a beast of a castle.
namespace CastleNpcNews {
enum : int32_t { Comes = 0, Falls = 1 };
} // namespace CastleNpcNews

// What the player has to do with the armies of servers.
namespace ArmyStanding {
enum : int32_t {
    RaisesArmy = 0,  // his clan raises an army, and he is its master
    IsOfItsClan = 1, // his clan raises an army, and its master decides
    CanJoin = 2,
    HasJoined = 3,
    HasApplied = 4
};
} // namespace ArmyStanding

// What a player has to do with an army of volunteers.
enum class ArmyPart : int32_t { None = 0, Applied = 1, Fights = 2 };

// How volunteers come into an army.
namespace ArmyJoining {
enum : int32_t { ByApplication = 0, AtOnce = 1 };
} // namespace ArmyJoining

// The part of the taxes that an army's master can promise to volunteers, in percent: a multiple of Step.
namespace ArmyShare {
constexpr int Step = 5, Most = 20;
constexpr bool IsPossible(int percent) {
    return percent > 0 && percent <= Most && percent % Step == 0;
}
} // namespace ArmyShare

// What a volunteer asks of an army, and what the army's master decides about volunteers.
namespace ArmyApplication {
enum : int32_t { Apply = 0, Withdraw = 1 };
} // namespace ArmyApplication
namespace ArmyDecision {
enum : int32_t { TellAll = 0, Refuse = 1, Accept = 2, AcceptAll = 3 };
} // namespace ArmyDecision

// The money of a castle's taxes. The limits tell which percentage the owner can take; the castle of servers takes only
// gold.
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
