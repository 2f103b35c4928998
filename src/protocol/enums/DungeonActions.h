// What requests of dungeons ask for by a number, and how far those that change their state have come.
#pragma once

#include <cstdint>

// CP_INFINITYTOWER_ENTER; the answer names it again.
namespace TowerAction {
enum : int32_t {
    Enter = 0, // the chosen floor
    Leave = 1,
    Next = 2, // from a floor that was won
    Again = 3
};
} // namespace TowerAction

// From where the ranking of the forsaken land is asked for: CP_UNION_DUNGEON_RANKING
namespace LandRanking {
enum : int32_t { Inside = 0, Outside = 1 };
} // namespace LandRanking

// SP_DPS_DUNGEON_PROCESS: the contest of damage
namespace DamageContest {
enum : int32_t { Waits = 1, Fights = 2, Leaves = 3 };
} // namespace DamageContest

// CP_DPS_DUNGEON_REWARD. What its result brings comes by itself.
enum class DamageReward : int32_t { Result = 0, Own = 2, Server = 3 };
namespace DamageClaim {
enum : int32_t { All = 0, One = 1 };
} // namespace DamageClaim

// SP_BOSS_RAID_PROCESS
namespace BossRaidState {
enum : int32_t { None = 0, Gathers = 1, Fights = 2, IsWon = 3, IsLost = 4, BossComes = 5 };
} // namespace BossRaidState

// Whether somebody comes along to the dungeon of his party: CP_PARTY_DUNGEON_CONFIRM_RESULT. The last two only its
// leader is told.
namespace ReadyAnswer {
enum : int32_t { Ready = 0, NotReady = 1, HasLeft = 2, CantCome = 3 };
} // namespace ReadyAnswer

// The next floor of the dungeon of all servers isn't open to who has fought too little.
constexpr int32_t ScoreIsTooLow = 1313;

// A try of the training cave: CP_SURYUN_TRY asks, SP_SURYUN_TRY tells.
namespace CaveAction {
enum : int32_t { Enter = 1, Leave = 2, TakeUpAgain = 3, NextFloor = 4, SameFloor = 5 };
} // namespace CaveAction
namespace CaveNews {
enum : int32_t { Entered = 1, Fights = 3, Cleared = 4 };
} // namespace CaveNews
