// What operators and testers can order: CP_GM_Msg carries the order, and SP_GM_Msg tells what was done. Numbers that
// only the console's table uses have no names here. New orders begin at 253.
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

// Orders with which testers change something at once.
enum class TesterOrder : int32_t {
    Reset = 27, // only in the answer: it's asked for as OperatorOrder::ResetGrowth
    QuestsOn,   // one kill or one item is enough for each goal of a quest
    QuestsOff,
    Monsters, // how much sooner slain monsters come back, from 0 (as usual) to 3
    Drops,    // so many percent more
    Exp,      // so many percent more
    Steps,    // enhances all that is worn to this step
    Stones,   // gives the stones in all that is worn this strength
    Set,      // gives the items of the set with this number
    Skills,   // brings all skills to this level
    Meridians // opens so many points of each meridian
};

// What operators can order in the older chat. CP_GM_Msg carries these numbers in the same field as those above, where
// most of them mean something else.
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
