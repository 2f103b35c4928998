// What operators can order: CP_GM_Msg carries the order, and SP_GM_Msg tells what was done. The orders of testers are
// in TesterOrders.h, those of the older chat in OlderOrders.h. Numbers that only the console's table uses have no names
// here. New orders begin at 253.
#pragma once

#include <cstdint>

// Whose number an order has.
enum class OrderList : uint16_t {
    Console,   // an OperatorOrder or a TesterOrder
    OlderChat, // an OlderOrder
    None       // the operator has typed a word that his chat doesn't know
};

namespace OperatorOrder {
enum : int32_t {
    OnOwnScreen = -1, // the client has already carried the order out
    GiveItem = 1,
    Warp = 2,
    ResetGrowth = 3, // with all three numbers 0; others set the character's strength
    ClearBag = 4,
    GiveCoins = 10,
    GoInStory = 11,
    RaiseLevel = 12,
    GiveSilver = 17,
    SetSkillLevel = 18,
    GoOnLater = 23,
    TellTime = 24,
    FeedGuardians = 43,
    Declare = 44, // declares a siege, or announces a quiz
    BeInvisible = 59,
    CallMonsters = 61,
    GiveTablet = 87,
    MakeVillain = 100,
    PutBuffOn = 223,
    OpenGuide = 245,
    LockWindow = 247,
    HideFeature = 248,
    Silence = 249,
    LetSpeak = 250,
    BarFromMarket = 251,
    AllowMarket = 252
};
} // namespace OperatorOrder
