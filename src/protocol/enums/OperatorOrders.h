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

// Where an order says nothing else, iIndex is the one number that it needs, such as how much money.
namespace OperatorOrder {
enum : int32_t {
    OnOwnScreen = -1, // the client has already carried the order out
    GiveItem = 1,     // iIndex: the item; iCnt: how many
    Warp = 2,         // iIndex: the map; iCnt, iCnt2: the tile there
    ResetGrowth = 3,  // with all three numbers 0; others set the character's strength
    ClearBag = 4,
    GiveCoins = 10,
    GoInStory = 11,
    RaiseLevel = 12,
    GiveSilver = 17,
    SetSkillLevel = 18, // iIndex: the skill; iCnt: its level
    GoOnLater = 23,     // iIndex, iCnt, iCnt2: so many days, hours and minutes
    TellTime = 24,
    FeedGuardians = 43, // iCnt: their experience
    Declare = 44,       // declares a siege, or announces a quiz
    BeInvisible = 59,
    CallMonsters = 61, // iIndex: of which kind; iCnt: how many
    GiveTablet = 87,
    MakeVillain = 100,
    PutBuffOn = 223,
    OpenGuide = 245,
    LockWindow = 247,  // iIndex: an enum_UICon; iCnt: 1 locks it, and anything else opens it
    HideFeature = 248, // iIndex: an enum_UI_HIDE; iCnt: 1 hides it, and anything else shows it
    Silence = 249,     // iIndex: for how many minutes, 0 for good; name: whom, and why
    LetSpeak = 250,
    BarFromMarket = 251, // as Silence
    AllowMarket = 252
};
} // namespace OperatorOrder
