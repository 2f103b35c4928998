// Who may buy goods of the cash shop, and from when until when: the client shows why they can't be bought, and the
// server refuses. How often they can be bought is another question.
#pragma once

#include "protocol/Stated.h"

#include <cstdint>

// From when until when goods are sold. SaleTimes() of the goods in tables/shops/TextData_CashShop.cpp fills it in for
// the client, IsSoldNow in server/shops/CashShop.cpp for the server.
struct CashSaleTimes {
    uint32_t Now = 0;            // the server's clock
    uint32_t Start = 0, End = 0; // as Harvolen_CashStoreInfo has them; 0: no end
    bool IsPass = false;         // then the season of the pass decides, which the server knows, and not this end

    constexpr uint32_t EndsAt() const { return End; } // until when windows count; 0: never
    constexpr bool AreOn() const { return Now >= Start && (IsPass || EndsAt() == 0 || Now < EndsAt()); }
};

// The conditions for buying goods. Each has a value.
struct GoodsCondition {
    enum {
        None = 0,
        Level = 1, // the value is the least level, or the highest if it is below 0
        Step = 2,  // the goods that the player must have bought before
        Title = 4, // as Level, but with titles
        StepUp = 5 // no hindrance: the value names the goods that lead on to these
    };
};

// What it depends on. ShowCondition in ui/shops/ListItem_CashShop.cpp fills it in for the client, WhyNotForSale in
// server/shops/CashShop.cpp for the server.
struct CashBuyer {
    Stated<int> Level, Title;
    Stated<bool> HasStepBefore; // whether he has bought the goods before these as often as he may
};

// limit: above 0 the lowest value that is allowed; below 0 the highest, so -30 allows up to 30.
constexpr bool IsWithin(int limit, int own) {
    return limit < 0 ? own <= -limit : own >= limit;
}
constexpr bool MayBuy(const CashBuyer& buyer, int condition, int value) {
    switch (condition) {
    case GoodsCondition::Level: return IsWithin(value, buyer.Level);
    case GoodsCondition::Step: return buyer.HasStepBefore;
    case GoodsCondition::Title: return IsWithin(value, buyer.Title);
    default: return true;
    }
}
