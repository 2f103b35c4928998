// Names for the numbered values of events, which mean something else for each kind of event. Each struct here refers to
// a record, be it the one that the server sends or what the client keeps of it (game/records/EventRecords.h):
//
//     const DrawEvent draw{list.m_DrawEvent};
//     draw.Tickets = 3;
#pragma once

#include "protocol/Events.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/Interface.h"

#include <algorithm>
#include <utility>

// --- EventInfo_1

// On which days the player came, and for which of them he has taken the reward: a bit for each day.
struct AttendanceEvent {
    EventInfo_1& Event;
    uint32_t &Reached = Event.dwProgressInfo, &Taken = Event.dwRewardInfo;
    static bool Has(uint32_t days, int day) { return (days >> day & 1) != 0; } // day: counted from 0
    // For players who have come back: they join the event by claiming the first day, so they can always claim it.
    uint32_t ReachedOrFirst() const { return std::max(Reached, 1u); }
};
struct CalendarEvent { // for GameMain::eventAttendInfo
    EventInfo_1& Event;
    uint32_t& DaysInRow = Event.dwProgressInfo;       // on how many days in a row the player came
    int& LastDay = Event.iVar1;                       // the last day on which he came, from 1
    enum : int { HasNewDays, IsStamped, IsComplete }; // HasNewDays: they wait for their stamp
    int& State = Event.iVar2;
};
struct PlayedTimeEvent {
    EventInfo_1& Event;
    uint32_t& Seconds = Event.dwProgressInfo; // how long the player has played today
    bool IsReached(const EventInfo_2& step) const { return int64_t{Seconds} >= step.Needs(); }
    bool IsWaiting(const EventInfo_2& step) const { // a step that needs no time only ends the list
        return step.Needs() > 0 && IsReached(step) && !step.bReward;
    }
};
struct LevelEvent {
    EventInfo_1& Event;
    int& WhoseLevels = Event.iVar1; // a value of LevelsOf
};
// The player collects things and exchanges them for others.
struct ExchangeEvent {
    EventInfo_1& Event;
    int &Thing = Event.iVar1, &Held = Event.iVar2;
};
// The player buys the package once, and then gets a part of it at each step of his growth.
struct PackageEvent {
    EventInfo_1& Event;
    uint32_t &IsBought = Event.dwProgressInfo, &Taken = Event.dwRewardInfo; // Taken: a bit for each step
    bool IsTaken(int step) const { return (Taken >> step & 1) != 0; }
};
struct DrawEvent {
    EventInfo_1& Event;
    uint8_t& State = Event.m_byType;        // a value of DrawFloor
    uint32_t& Floor = Event.dwProgressInfo; // counted from 1
    uint32_t& Reward = Event.dwRewardInfo;  // the row of the chosen reward; 0 until the player has chosen one
    int &Ticket = Event.iVar1, &Tickets = Event.iVar2; // the item that a draw costs, and how many of it the player has
};
struct BonusOfToday {
    EventInfo_1& Event;
    uint8_t& Kind = Event.m_byType; // a value of TodaysBonus
    uint32_t &FromHour = Event.dwProgressInfo, &ToHour = Event.dwRewardInfo;
    int& Amount = Event.iVar1;    // per cent for most kinds
    int& GiftTaken = Event.iVar2; // 1: the player has taken the small gift that comes with the bonus
};
struct PaymentEvent {
    EventInfo_1& Event;
    int& Paid = Event.iVar1;
};
struct SaleEvent { // for list_Event_DiscountSales
    EventInfo_1& Event;
    int &Goods = Event.iVar1, &PercentOff = Event.iVar2; // Goods: their number in the shop
};
struct PayBackEvent {
    EventInfo_1& Event;
    int &Due = Event.iVar1, &Paid = Event.iVar2; // what the player gets back, and for how much he has paid
    uint32_t& PaidBack = Event.dwRewardInfo;
};
struct SevenDaysEvent {
    EventInfo_1& Event;
    uint32_t& LastDay = Event.dwProgressInfo; // the last day that is open, from 0
    int &Goal = Event.iVar1, &Points = Event.iVar2;
};
struct MatchEvent { // the game of rock, paper, scissors
    EventInfo_1& Event;
    uint8_t& iCurDefeatType = Event.m_byType;                                            // see IsLost
    uint32_t &Rules = Event.dwProgressInfo, &iCurChallenge_myPoint = Event.dwRewardInfo; // a MatchDetail; his points
    uint32_t iCurChallenge_Point() const { return static_cast<uint32_t>(MatchDetail::Price.In(Rules)); }
    int &iPlayState = Event.iVar1, &iWinScore = Event.iVar2; // see IsPlaying; wins in a row
    bool IsLost() const { return iCurDefeatType != 0; }      // the player may only take the consolation
    bool IsPlaying() const { return iPlayState == 1; }
};
struct RouletteEvent {
    EventInfo_1& Event;
    uint32_t& Bead = Event.dwRewardInfo; // the item that the player bets
    int &Tries = Event.iVar1, &Beads = Event.iVar2;
};
struct HuntEvent {
    EventInfo_1& Event;
    int& HuntEnd = Event.iVar1; // server time; after it, rewards for the ranking can be taken until the event ends
};

// --- EventInfo_3

struct ExchangeProduct {
    EventInfo_3& Event;
    uint8_t& Number = Event.m_byEventType;
    int &Item = Event.iVar1, &Count = Event.iVar2, &Price = Event.iVar3;
    // How often the player has exchanged it, and how often he can.
    int &Exchanged = Event.iRewardVar1, &Most = Event.iRewardVar2;
    bool IsLeft() const { return Exchanged < Most; }
};
// Kinds of rewards for the seven days, for missions and for points. They have numbers of their own in place of those of
// enum_CoinType.
namespace WeekReward {
constexpr int Item = 5; // what has another number is an item, too
inline constexpr std::pair<int, enum_CoinType> money[]{
    {2, enum_CoinType::Coin}, {3, enum_CoinType::Pay_Dia}, {4, enum_CoinType::Free_Dia}};
constexpr int NumberOf(enum_CoinType kind) {
    for (const auto& [number, same] : money)
        if (same == kind) return number;
    return Item;
}
constexpr enum_CoinType KindOf(int number) {
    for (const auto& [own, kind] : money)
        if (own == number) return kind;
    return enum_CoinType::Item;
}
} // namespace WeekReward
struct DayMission {
    EventInfo_3& Event;
    int &Kind = Event.iVar1, &Target = Event.iVar2; // Kind: a value of enum_Achievement_Goal; Target: such as a monster
    int &Goal = Event.iVar3, &Reached = Event.iVar4;
    uint8_t& RewardKind = Event.m_byRewardType;                // a WeekReward
    int &Item = Event.iRewardVar1, &Count = Event.iRewardVar2; // the reward
    Bool8& IsTaken = Event.bReward;
    bool IsWaiting() const { return Goal > 0 && Reached >= Goal && !IsTaken; }
};
struct BingoEvent {
    EventInfo_3& Event;
    // How many tickets were earned today, and the most for a day.
    int &i32Earn_Ticket_Count = Event.iVar1, &MostTickets = Event.iRewardVar1;
    // How many lines are complete on this board, and in all.
    int &i32Bingo_Count = Event.iVar2, &i32Bingo_Accumulate_Count = Event.iVar4;
    int &i32Bingo_Reset_Count = Event.iVar3, &MostResets = Event.iRewardVar2;
};
