// Numbers in messages about guardians, tablets, relics, fortunes, books and the like. The server's answers use the same
// numbers.
#pragma once

#include "protocol/enums/Shops.h"

#include <cstdint>

// Guardians and transforms are both numbered from the same start, so messages also tell which kind is meant.
namespace SpiritKind {
enum : int32_t { Guardian = 1, Transform = 2 };
} // namespace SpiritKind

// What the player does with a guardian (CP_SINSUSELECT), or with a guardian or transform (CP_SinSu_Summon).
namespace SpiritCall {
enum : int32_t { Summon = 1, Release = 2, TurnInto = 3, TurnBack = 4, LastOne = 100 };
} // namespace SpiritCall

// What the player does with the slots for guardians on the older screen: CP_SinSu_QuickSlot.
namespace SpiritPlace {
enum : int32_t { Put = 1, EmptyAll = 100 };
} // namespace SpiritPlace

// For whom a stone draws new lines: CP_SinSung_Buyeo. Its number for transforms isn't that of SpiritKind.
namespace NatureRoll {
enum : int32_t { Guardian = 1, Transform = 3, TransformInAnswer = 4 }; // the last one only comes from some servers
// Whom an answer is about: mostly it names a SpiritKind, but for transforms some servers send a number from here.
constexpr enum_SinsungType KindIn(int32_t answer) {
    switch (answer) {
    case SpiritKind::Guardian: return enum_SinsungType::Sinsu;
    case SpiritKind::Transform:
    case Transform:
    case TransformInAnswer: return enum_SinsungType::Transform;
    default: return enum_SinsungType::None;
    }
}
} // namespace NatureRoll

// What the player does with the lines that a stone has drawn: CP_Apply_SinSung_Buyeo.
namespace RollAnswer {
// Keep takes the new lines; with both others, the old ones stay
enum : int32_t { Keep = 1, TakeOldBack = 2, Leave = 3 };
} // namespace RollAnswer

// Whether the player keeps a good result, or has it drawn again: CP_REDRAW.
namespace RedrawAnswer {
enum : int32_t { Keep = 0, Change = 1 };
} // namespace RedrawAnswer

namespace GuardianGrowth { // CP_SINSUGROW
enum : int32_t { GiveExperience = 1, Rise = 2 };
} // namespace GuardianGrowth

namespace TabletGrowth { // CP_MAPAE_UPGRADE
enum : int32_t { Grow = 0, Reset = 2 };
} // namespace TabletGrowth

// Which stats a part of a relic can get when it is restored. The possible results are numbered from 1, and later ones
// are at least as good.
namespace RelicOutcome {
// ByChance: one of three, of which better ones are rarer
enum : int32_t { OneOfThree = 0, ByChance = 1, Single = 2, OneOfTwo = 3 };
} // namespace RelicOutcome

namespace RelicTry { // CP_RELICS_OPEN
enum Kind : int32_t { Restore = 0, FirstClimax = 1, AnotherClimax = 2 };
} // namespace RelicTry

namespace SoulFireTry {                   // CP_SOULFIRE_ENFORCE
enum : int32_t { Raise = 0, Refine = 1 }; // Raise: the fire rises by a step; Refine: a slot rises by a level
} // namespace SoulFireTry

namespace MeridianAction {                             // CP_GYEONGMAEK
enum : int32_t { Try = 0, Reset = 1, GiveBack = 100 }; // GiveBack: a coupon brings lost progress back
// Whether coupons bring back the meridians of this tab.
constexpr bool IsGivenBack(int tab) {
    constexpr int YangOfLegs = 3, ExtraordinaryYang = 5;
    return tab != YangOfLegs && tab != ExtraordinaryYang;
}
} // namespace MeridianAction

namespace FortuneAction { // CP_FORTUNE
enum : int32_t { Draw, Fix, BuyPage, ChangePage, Reset, Look };
} // namespace FortuneAction

// The two boards of eight stones, of which one counts: CP_EightStone_Set. Their places follow each other in one list.
namespace StoneBoard {
enum : int32_t { Black = 0, White = 1 };
constexpr int Count = 2, Places = 8; // Places: of each board, one for each direction
constexpr int FirstPlace(int board) {
    return board == Black ? 0 : Places;
}
} // namespace StoneBoard

// Clones that hunt for the player: CP_CLONE_SUMMON_PROCESS.
namespace CloneCall {
enum : int32_t { Summon = 1, CallBack = 2 };
} // namespace CloneCall

// What a clone does: stCloneSetting.
namespace CloneRole {
enum : int32_t { Hunts = 1, FightsPlayers = 2, Defends = 3 };
constexpr int Last = Defends;
} // namespace CloneRole

// Whether one item or all items are entered in a book: CP_DogamRegist, CP_SuJibRegist.
namespace BookEntry {
enum : int32_t { One = 0, All = 1 };
} // namespace BookEntry

// Which reward of the monster book is claimed: CP_MONSTER_DOGAM_REWARD.
namespace RewardOf {
enum : int32_t { OneMonster = 0, WholeGroup = 1 };
} // namespace RewardOf

// Result codes of tries that had no luck. They aren't errors.
namespace Failure {
enum : int32_t { SlotNotRefined = 2001, TabletHasNoLuck = 2002 };
} // namespace Failure

// What the player does at a training centre: CP_Training. SP_Training answers with the same number.
namespace TrainingAction {
enum : int32_t { Use = 1, Leave = 2, ToCentre = 3, Bid = 100, Withdraw = 101, Defend = 200 };
constexpr bool IsOfAuction(int32_t type) { // all others are about the player's own time there, as a TrainingTime is
    return type >= Bid;
}
} // namespace TrainingAction
// What SP_Training tells about the player's time in a training centre.
namespace TrainingTime {
enum : int32_t { Begins = 1, Ends = 2, IsOver = 4, HasLeft = 5, IsOnTheWay = 6 };
} // namespace TrainingTime
// Whether a training centre is up for auction, or its clan can defend it: SP_Training_Detail.
namespace CentrePhase {
enum : uint32_t { Quiet, Bidding, Defence };
} // namespace CentrePhase
// What the owner of a training centre changes: CP_Training_Setting.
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

// The state of a page of the record book: sChronicleDataPacked::ui32DataState.
namespace RecordState {
enum : uint32_t { Open, Complete, Rewarded, Inactive };
} // namespace RecordState
