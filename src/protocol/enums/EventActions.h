// Numbers in messages about events: what the player claims, what the server answers, and which number has changed.
#pragma once

#include <cstdint>

// The board of the bingo. A line is a row, a column or one of the two diagonals, and there is a reward for each number
// of lines up to as many as a board has.
namespace BingoBoard {
constexpr int Side = 5, Cells = Side * Side, Lines = 2 * Side + 2;
} // namespace BingoBoard

// The places in the calendar's list of rewards: one for each of its days, then those for days in a row, and a last one
// for all later days.
namespace CalendarRewards {
constexpr int Days = 28, InRow = 5;
constexpr int FirstInRow = Days, LaterDays = FirstInRow + InRow;
} // namespace CalendarRewards

// What a player does in an event or claims from it: CP_Event::iEventType. The comments tell what CP_Event::Place then
// means. Only the gifts of today's bonuses have claims of their own, see TodaysBonus.
namespace EventClaim {
enum enum_EventType : int32_t {
    Payment = 8,               // the reward for a sum that the player has paid: the number of its step
    PlayedTime = 10,           // the step
    Exchange = 22,             // the number of the product
    DrawChosen = 23,           // the reward that he wants on this floor: its row in the table
    Drawn = 24,                // the lot that he opens
    DrawTaken = 25,            // takes the chosen reward
    DrawGoesOn = 26,           // goes on with the next floor
    Mission = 30,              // a mission of the seven days
    MissionPoints = 31,        // the reward for points
    BingoRandom = 50,          // marks any cell
    BingoChoice = 51,          // the cell
    BingoReset = 52,           // begins a new board
    BingoCumReward = 53,       // the reward for bingos on all boards
    Attendance = 100,          // the day; used for all events that reward attendance, and the answer tells which one
    Package = 101,             // the step: its row in the table
    TakePart = 102,            // joins the event for players who have come back
    Level = 212,               // the step
    YutnoriRewarSelect = 216,  // in yut, a board game: the reward for this lap
    YutnoriProcess = 217,      // throws the sticks
    NPCContributionEvent = 231 // the number of the reward
};
// All places are counted from 0, but the message counts some of them from 1.
constexpr int FirstOrder(int32_t claim) {
    return claim == PlayedTime || claim == Attendance ? 1 : 0;
}
} // namespace EventClaim

// What SP_Event answers, but for the gifts of today's bonuses. The answer to a claim has its number, such as
// EventAnswer::Mission, unless it stands here.
namespace EventAnswer {
using namespace EventClaim;
enum : int32_t {
    PlayedTime = 202,
    Exchange = 204,
    YutnoriPlay = 215, // how the sticks have fallen
    // To EventClaim::Attendance, one for each event
    Welcome = 201,
    Fortnight = 211,
    Week = 218,
    Return = 225, // after a long time away
    // Without a claim of its own
    BingoLineReward = 54 // a line is complete and gives its reward
};
} // namespace EventAnswer

// Which number SP_Event_Process tells.
namespace EventNumber {
enum : int32_t {
    MissionCount = 30,
    MissionPoints = 31, // changes when a mission is done
    BingosOnBoard = 55,
    Bingos = 56, // on all boards so far
    BingoResets = 57,
    BingoTickets = 58,
    BingosOnNewBoard = 59,
    HeldForExchange = 60,
    Exchanged = 61,
    HeldForDraw = 62,
    HeldForRoulette = 63,
    Paid = 100,
    PaymentTaken = 101,
    PaymentWaits = 102,
    BoardLaps = 218,
    BoardThrows = 219,
    BoardMoreThrows = 220, // throws that the player has bought
    BoardStation = 222,
    RockPaperScissors = 226 // the player's points for that game
};
} // namespace EventNumber
// The same for events that the server's list no longer has. The client does nothing with them.
namespace OlderEventNumber {
enum : int32_t {
    FirstMission = 1, // each number up to LastMission counts what a mission asks for
    LastMission = 5,
    FirstPayment = 6,
    LastPayment = 9,
    Points = 17,
    AnotherMission = 20
};
} // namespace OlderEventNumber

// The state of the older windows' auction: SP_OLDER_EVENTS::iAuctionState.
namespace LuckyAuction {
enum : int32_t { Announced = 1, Open, SoonOver, Won, Void }; // Void: nobody wins, since too few took part
} // namespace LuckyAuction
// The answer to a player who wants to take part in that auction: SP_AUCTION.
namespace AuctionAnswer {
enum : int32_t { Done, Over, Already, NoTickets };
} // namespace AuctionAnswer
// What SP_AUCTION_STATE tells all players about the auction.
namespace AuctionNews {
enum : int32_t { // each but the last one tells that this state has begun
    StartsSoon = LuckyAuction::Announced,
    Starts = LuckyAuction::Open,
    EndsSoon = LuckyAuction::SoonOver,
    Ends = LuckyAuction::Won,
    WasLastOfDay
};
} // namespace AuctionNews

// What a player sends in rock, paper, scissors: his hand, counted from 0, or one of the decisions here.
namespace MatchDecision {
constexpr int Hands = 3;                       // how many different hands there are
enum : int32_t { Begin = Hands, End, TryOut }; // TryOut: developers see a throw that doesn't count
} // namespace MatchDecision

// The values of EventNumber::PaymentWaits: whether a reward waits for the player.
namespace PaymentReward {
enum : int32_t { None = 1, Waits = 2 };
} // namespace PaymentReward

// The state of a reward in the hunting event: stEventReward::i32RewardState.
namespace HuntReward {
enum : int32_t { Open = 0, Claimed = 1 };
} // namespace HuntReward

// The state of the present floor in the draw event, which stands in EventInfo_1::m_byType.
namespace DrawFloor {
enum : int32_t { Drawing, Won, Received };
} // namespace DrawFloor

// Which character gets the event's rewards for levels. This is iVar1 of that event.
namespace LevelsOf {
enum : int32_t { Nobody, This, Another };
} // namespace LevelsOf

// The kinds of today's bonuses. Claims and answers for the gifts that go with them have the same numbers.
namespace TodaysBonus {
enum : int32_t {
    Str = 203,
    Agi = 206,
    Con = 207,
    Pro = 208,
    Exp = 213,
    Money = 214,
    DropItem = 227,
    BossDropCount = 229,
    DropCount = 230
};
} // namespace TodaysBonus
