// What players ask for by numbers where characters grow: spirits, tablets, relics, fortunes and books. The server
// answers with the same numbers.
#pragma once

#include <cstdint>

// Guardians and transforms have the same indexes, so whoever means one names its kind, too.
namespace SpiritKind {
enum : int32_t { Guardian = 1, Transform = 2 };
} // namespace SpiritKind

// Which are used: CP_SINSUSELECT for guardians, CP_SinSu_Summon for both.
namespace SpiritCall {
enum : int32_t { Summon = 1, Release = 2, TurnInto = 3, TurnBack = 4, LastOne = 100 };
} // namespace SpiritCall

// The places of the older screen from which guardians are called: CP_SinSu_QuickSlot.
namespace SpiritPlace {
enum : int32_t { Put = 1, EmptyAll = 100 };
} // namespace SpiritPlace

// Whose lines a stone rolls: CP_SinSung_Buyeo, which has a number of its own for transforms.
namespace NatureRoll {
enum : int32_t { Guardian = 1, Transform = 3 };
} // namespace NatureRoll

// How the player takes lines that a stone has rolled: CP_Apply_SinSung_Buyeo.
namespace RollAnswer {
enum : int32_t { Keep = 1, TakeOldBack = 2, Leave = 3 }; // who leaves keeps the old ones, too
} // namespace RollAnswer

// What becomes of a good piece that was drawn: CP_REDRAW.
namespace RedrawAnswer {
enum : int32_t { Keep = 0, Change = 1 };
} // namespace RedrawAnswer

namespace GuardianGrowth { // CP_SINSUGROW
enum : int32_t { GiveExperience = 1, Rise = 2 };
} // namespace GuardianGrowth

namespace TabletGrowth { // CP_MAPAE_UPGRADE
enum : int32_t { Grow = 0, Reset = 2 };
} // namespace TabletGrowth

// What can become of a relic's part that is restored. Outcomes count from 1, and later ones are no worse.
namespace RelicOutcome {
enum : int32_t { OneOfThree = 0, ByChance = 1, Single = 2, OneOfTwo = 3 }; // by chance: three, the better the rarer
} // namespace RelicOutcome

namespace RelicTry { // CP_RELICS_OPEN
enum : int32_t { Restore = 0, FirstClimax = 1, AnotherClimax = 2 };
} // namespace RelicTry

namespace SoulFireTry {                   // CP_SOULFIRE_ENFORCE
enum : int32_t { Raise = 0, Refine = 1 }; // the fire by a step, or a slot by a level
} // namespace SoulFireTry

namespace MeridianAction {                             // CP_GYEONGMAEK
enum : int32_t { Try = 0, Reset = 1, GiveBack = 100 }; // the last for a coupon, after it was lost
} // namespace MeridianAction

namespace FortuneAction { // CP_FORTUNE
enum : int32_t { Draw, Fix, BuyPage, ChangePage, Reset, Look };
} // namespace FortuneAction

// Clones that hunt for the player: CP_CLONE_SUMMON_PROCESS.
namespace CloneCall {
enum : int32_t { Summon = 1, CallBack = 2 };
} // namespace CloneCall

// What a clone is for: stCloneSetting.
namespace CloneRole {
enum : int32_t { Hunts = 1, FightsPlayers = 2, Defends = 3 };
} // namespace CloneRole

// Things that books take in: CP_DogamRegist, CP_SuJibRegist.
namespace BookEntry {
enum : int32_t { One = 0, All = 1 };
} // namespace BookEntry

// Whose reward the monster book gives: CP_MONSTER_DOGAM_REWARD.
namespace RewardOf {
enum : int32_t { OneMonster = 0, WholeGroup = 1 };
} // namespace RewardOf

// Refusals that are no errors: luck was against the player.
namespace Failure {
enum : int32_t { SlotNotRefined = 2001, TabletHasNoLuck = 2002 };
} // namespace Failure

// Centres of training: CP_Training asks, and SP_Training answers by the same number.
namespace TrainingAction {
enum : int32_t { Use = 1, Leave = 2, ToCentre = 3, Bid = 100, Withdraw = 101, Defend = 200 };
} // namespace TrainingAction
// The time in one: also SP_Training.
namespace TrainingTime {
enum : int32_t { Begins = 1, Ends = 2, IsOver = 4, HasLeft = 5, IsOnTheWay = 6 };
} // namespace TrainingTime
// What their owner changes: CP_Training_Setting.
enum class CentreSetting : int32_t {
    Price = 1,
    Deposit = 2,
    ToClan = 3,
    AutoDefence = 4,
    RaiseGrade = 5,
    ResetStats = 6,
    RaiseStat = 7,
    OwnDeposit = 8,
    ToMembers = 9,
    ToMaster = 10
};

// How far a page of the record book is: ui32DataState.
namespace RecordState {
enum : uint32_t { Open, Complete, Rewarded, Inactive };
} // namespace RecordState
