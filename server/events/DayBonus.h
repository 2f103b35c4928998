// What each day gives to everybody who hunts, and at which hours. Kills are paid by it (field/KillPay.cpp), and the
// page of today's bonuses tells players the same.
#pragma once

#include "protocol/enums/EventActions.h"
#include "server/Days.h"

namespace Server {

struct DayBonus {
    int Kind = 0;    // a value of TodaysBonus: Exp or Money
    int Percent = 0; // by how much more of it monsters give; bonuses of one kind add up
    // Between these hours, on the clock in Korea. What goes on over midnight takes two rows.
    uint32_t From = 0, To = 24;
};
constexpr DayBonus DayBonuses[]{{TodaysBonus::Exp, 50}, {TodaysBonus::Money, 30}};

// All that holds at this time, in percent.
constexpr int BonusAt(uint32_t clock, int kind) {
    const uint32_t hour = Limits::HourAt(clock);
    int percent = 0;
    for (const DayBonus& bonus : DayBonuses)
        if (bonus.Kind == kind && bonus.From <= hour && hour < bonus.To) percent += bonus.Percent;
    return percent;
}

} // namespace Server
