// What the cash shop sells, and what is drawn (read in World_Content.cpp).
#pragma once

#include "engine/Containers.h"
#include "server/shops/BuyingLimits.h"

namespace Server {

struct DrawOutcome {
    int Index = 0, Chance = 0; // Index: in the table of its kind; Chance: out of a million
};

// Something in the cash shop. Nobody can buy here what is paid for outside of the game.
struct CashGoods {
    int Price = 0, Currency = 0; // Currency: a GoodsType_Shop
    int Mileage = 0;             // the points that a purchase brings when it is paid in rubies
    TimesLimit Limit;            // how often it can be bought
    std::map<int, int> Items;    // how many of each
    int Kind = 0;                // GachaType of what is drawn
    int Draw = 0, Times = 0;     // a group of draws, and how often it is drawn from
    bool IsPass = false;         // opens a grade of a season pass
    bool MovesToServer = false;  // moves the character to another server
    int ToServer = 0;            // to which one; 0: the buyer chooses it from the list
    bool HasSteps = false;       // hands out its items step by step as levels are reached; see events/OlderEvents.cpp
    bool IsOfBoosting = false;   // is sold only on servers where characters grow faster
    // Who may buy it: a GoodsCondition (protocol/CashSale.h) and its value.
    int Condition = 0, ConditionValue = 0;
    uint32_t SaleStart = 0, SaleEnd = 0; // see CashSaleTimes there

    int Diamonds = 0, Silver = 0, Coins = 0; // the money that a purchase brings at once
    bool HasMoney() const { return Diamonds > 0 || Silver > 0 || Coins > 0; }
};

} // namespace Server
