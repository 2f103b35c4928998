// Numbers in messages about dungeons: what is asked for, and how far a dungeon has come.
#pragma once

#include <cstdint>

// What the player does in the tower: CP_INFINITYTOWER_ENTER. The answer repeats the number.
namespace TowerAction {
enum : int32_t {
    Enter = 0, // enters the floor that he has chosen
    Leave = 1,
    Next = 2, // goes on from a floor that he has won
    Again = 3
};
} // namespace TowerAction

// Whether the ranking of the forsaken land is opened there or elsewhere: CP_UNION_DUNGEON_RANKING.
namespace LandRanking {
enum : int32_t { Inside = 0, Outside = 1 };
} // namespace LandRanking

// The state of the damage contest: SP_DPS_DUNGEON_PROCESS.
namespace DamageContest {
enum : int32_t { Waits = 1, Fights = 2, Leaves = 3 };
} // namespace DamageContest

// The rewards of the damage contest: CP_DPS_DUNGEON_REWARD. Result comes by itself, and the player claims the others.
enum class DamageReward : int32_t { Result = 0, Own = 2, Server = 3 };
namespace DamageClaim {
enum : int32_t { All = 0, One = 1 };
} // namespace DamageClaim

// The state of a raid: SP_BOSS_RAID_PROCESS.
namespace BossRaidState {
enum : int32_t { None = 0, Gathers = 1, Fights = 2, IsWon = 3, IsLost = 4, BossComes = 5 };
} // namespace BossRaidState

// Whether a member comes along to his party's dungeon: CP_PARTY_DUNGEON_CONFIRM_RESULT. Only the leader is told HasLeft
// and CantCome. The numbers up to LastRefusal mean the same as CantCome.
namespace ReadyAnswer {
enum : int32_t { Ready = 0, NotReady = 1, HasLeft = 2, CantCome = 3, LastRefusal = 5 };
} // namespace ReadyAnswer

// The result code when the player hasn't scored enough for the next floor of the dungeon of all servers.
constexpr int32_t ScoreIsTooLow = 1313;
// The result code when his combat power is too low for a dungeon of the window.
constexpr int32_t PowerIsTooLow = 1422;

// What the player asks in the training cave (CP_SURYUN_TRY), and what the server tells (SP_SURYUN_TRY).
namespace CaveAction {
enum : int32_t { Enter = 1, Leave = 2, TakeUpAgain = 3, NextFloor = 4, SameFloor = 5 };
} // namespace CaveAction
namespace CaveNews {
enum : int32_t { Entered = 1, Fights = 3, Cleared = 4 };
} // namespace CaveNews
