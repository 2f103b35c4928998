// What the numbered values of events mean, kind by kind. Each gives names to those of a record:
//
//     const DrawEvent draw{*event};
//     if (draw.Tickets > 0) --draw.Tickets;
#pragma once

#include "game/records/Events.h"

// --- EventData_1

// Days on which the player came, and those whose reward he has taken: a bit for each.
struct AttendanceEvent {
    EventData_1& Event;
    uint32_t &Reached = Event.dwProgressInfo, &Taken = Event.dwRewardInfo;
    static bool Has(uint32_t days, int day) { return (days >> day & 1) != 0; } // from 0
};
struct CalendarEvent { // of GameMain::eventAttendInfo
    EventData_1& Event;
    uint32_t& DaysInRow = Event.dwProgressInfo; // on which the player came
    int& LastDay = Event.iVar1;                 // on which he came, from 1
    int& State = Event.iVar2;                   // 0 while new days wait for their stamp, 1 after it, 2 once it is over
};
struct PlayedTimeEvent {
    EventData_1& Event;
    uint32_t& Seconds = Event.dwProgressInfo; // today
};
struct LevelEvent {
    EventData_1& Event;
    int& WhoseLevels = Event.iVar1; // a LevelsOf
};
// Things are collected, and exchanged for others.
struct ExchangeEvent {
    EventData_1& Event;
    int &Thing = Event.iVar1, &Held = Event.iVar2;
    bool& IsBound = Event.bVar3;
};
// Bought once, and then paid out step by step as the player grows.
struct PackageEvent {
    EventData_1& Event;
    uint32_t &IsBought = Event.dwProgressInfo, &Taken = Event.dwRewardInfo; // a bit for each step
    bool IsTaken(int step) const { return (Taken >> step & 1) != 0; }
};
struct DrawEvent {
    EventData_1& Event;
    uint8_t& State = Event.m_byType;                   // a DrawFloor
    uint32_t& Floor = Event.dwProgressInfo;            // from 1
    uint32_t& Reward = Event.dwRewardInfo;             // its row, once the player has chosen one; 0 before
    int &Ticket = Event.iVar1, &Tickets = Event.iVar2; // the item that a lot costs, and how many there are
    bool& IsBound = Event.bVar3;
};
struct BonusOfToday {
    EventData_1& Event;
    uint8_t& Kind = Event.m_byType; // a TodaysBonus
    uint32_t &FromHour = Event.dwProgressInfo, &ToHour = Event.dwRewardInfo;
    int& Amount = Event.iVar1;    // mostly per cent
    int& GiftTaken = Event.iVar2; // something small comes with each, once
};
struct PaymentEvent {
    EventData_1& Event;
    int& Paid = Event.iVar1;
};
struct PayBackEvent {
    EventData_1& Event;
    int &Due = Event.iVar1, &Paid = Event.iVar2; // what comes back, until it has, and for how much
    uint32_t& PaidBack = Event.dwRewardInfo;
};
struct SevenDaysEvent {
    EventData_1& Event;
    uint32_t& LastDay = Event.dwProgressInfo; // that is open, from 0
    int &Goal = Event.iVar1, &Points = Event.iVar2;
};
struct MatchEvent { // rock, paper, scissors
    EventData_1& Event;
    uint8_t& IsLost = Event.m_byType;
    uint32_t &Price = Event.dwProgressInfo, &Points = Event.dwRewardInfo; // of a game, and what the player has
    int &IsPlaying = Event.iVar1, &Wins = Event.iVar2;                    // in a row
};
struct RouletteEvent {
    EventData_1& Event;
    uint32_t& Bead = Event.dwRewardInfo; // the item that is bet
    int &Tries = Event.iVar1, &Beads = Event.iVar2;
};
struct HuntEvent {
    EventData_1& Event;
    int& HuntEnd = Event.iVar1; // server time; places are rewarded until the event ends
};

// --- EventData_3

struct ExchangeProduct {
    EventData_3& Event;
    uint8_t& Number = Event.m_byEventType;
    int &Item = Event.iVar1, &Count = Event.iVar2, &Price = Event.iVar3;
    bool& IsBound = Event.bVar5;
    int &Exchanged = Event.iRewardVar1, &Most = Event.iRewardVar2; // how often
};
struct DayMission {
    EventData_3& Event;
    int &Kind = Event.iVar1, &Target = Event.iVar2; // an enum_Achievement_Goal
    int &Goal = Event.iVar3, &Reached = Event.iVar4;
    uint8_t& RewardKind = Event.m_byRewardType;
    int &Item = Event.iRewardVar1, &Count = Event.iRewardVar2; // of its reward
    bool &IsBound = Event.bBoundType, &IsTaken = Event.bReward;
    bool IsWaiting() const { return Goal > 0 && Reached >= Goal && !IsTaken; }
};
struct BingoEvent {
    EventData_3& Event;
    int &Tickets = Event.iVar1, &MostTickets = Event.iRewardVar1; // earned today
    int &OnBoard = Event.iVar2, &All = Event.iVar4;               // whole lines
    int &Resets = Event.iVar3, &MostResets = Event.iRewardVar2;
};
