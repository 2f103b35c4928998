// What operators can order in the older chat. CP_GM_Msg carries these numbers in the same field as those of the newer
// console (OperatorOrders.h), where most of them mean something else.
#pragma once

#include <cstdint>

enum class OlderOrder : int32_t {
    TellPlayers = 0, // how many are online
    GiveCoins = 1,
    GiveItem = 2,
    GiveEightStone = 3,
    Warp = 4,
    GoInStory = 5,
    SwitchFights = 6, // between players
    RestartQuest = 7,
    RaiseLevel = 8,
    Test = 9,
    MultiplyExp = 10,
    ResetSpecialAreas = 15, // the time in them
    ResetLongPlay = 16,     // the event for it
    Formula = 20,

    // --- Strong points
    BidForPoint = 21,
    ChooseAttacker = 22,
    EndBids = 23,
    BeginBattle = 24,
    ChooseOwner = 25,
    WarpToPoint = 26,
    StrengthenPoint = 27,
    PrepareBattle = 28,

    GoOn = 29, // to the next phase, or to a time of the server
    BeInvisible = 30,
    SetMinutes = 31,
    RepeatServerSiege = 34, // between servers
    GoToWorldServer = 36,
    GiveGuardian = 41,
    GiveFame = 42,
    SummonPlayer = 43,
    BeginQuiz = 44,
    Fifty = 50, // typed as "50"; it has no other name, and no server does anything for it
    GoOnWithAuction = 51,
    OpenTrainingCave = 52,
    BeInvulnerable = 53,
    ShowRankings = 91,
    MakeVillain = 100
};
