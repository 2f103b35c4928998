// What an operator orders: CP_GM_Msg carries it, SP_GM_Msg tells what was done. Testers have orders of their own, see
// TesterOrders.h. Numbers that only stand in the tables of the consoles are no names here.
#pragma once

#include <cstdint>

namespace OperatorOrder {
enum : int32_t {
    OnOwnScreen = -1, // the client has done it
    GiveItem = 1,
    Warp = 2,
    ClearBag = 4,
    GiveCoins = 10,
    GoInStory = 11,
    RaiseLevel = 12,
    GiveSilver = 17,
    SetSkillLevel = 18,
    GoOnLater = 23,
    TellTime = 24,
    FeedGuardians = 43,
    Declare = 44, // a siege, or that a quiz begins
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
