// Events between two lists of all of them: claims, what they are answered with, and numbers that have changed.
#pragma once

#include <cstdint>

// CP_Event: claims whose answer has another number. The others have that of the answer.
namespace EventClaim {
enum : int32_t {
    PlayedTime = 10,
    Exchange = 22,
    Attendance = 100, // of each event that rewards coming; the answer says which
    TakePart = 102    // in the days for who comes back
};
} // namespace EventClaim

// SP_Event: mostly the number of the claim itself. Bingo and the board game have theirs in enum_EventType.
namespace EventAnswer {
enum : int32_t {
    Payment = 8, // for a step of all that was paid
    DrawChosen = 23,
    Drawn = 24,
    DrawTaken = 25,
    DrawGoesOn = 26, // on the next floor
    Mission = 30,    // of the seven days
    MissionPoints = 31,
    Package = 101,
    Welcome = 201,
    PlayedTime = 202,
    Exchange = 204,
    Fortnight = 211,
    Level = 212,
    Week = 218,
    Return = 225 // after a long time
};
} // namespace EventAnswer

// SP_Event_Process
namespace EventNumber {
enum : int32_t {
    MissionCount = 30,
    MissionPoints = 31, // a mission is done
    BingosOnBoard = 55,
    Bingos = 56, // on all boards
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
    BoardMoreThrows = 220, // bought ones
    BoardStation = 222,
    MatchPoints = 226 // for rock, paper, scissors
};
} // namespace EventNumber

// The auction of the older window, in SP_OLDER_EVENTS.
namespace LuckyAuction {
enum : int32_t { Announced = 1, Open, SoonOver, Won, Void }; // void: too few took part
} // namespace LuckyAuction
// The answer to who would take part in it: SP_AUCTION.
namespace AuctionAnswer {
enum : int32_t { Done, Over, Already, NoTickets };
} // namespace AuctionAnswer
// What SP_AUCTION_STATE tells everybody.
namespace AuctionNews {
enum : int32_t { StartsSoon = 1, Starts, EndsSoon, Ends, WasLastOfDay };
} // namespace AuctionNews

// What a player decides at rock, paper, scissors, beside the hands.
namespace MatchDecision {
enum : int32_t { Hands = 3, Begin = 3, End, TryOut }; // try out: developers see a throw, which counts for nothing
} // namespace MatchDecision

// What EventNumber::PaymentWaits tells.
namespace PaymentReward {
enum : int32_t { None = 1, Waits = 2 };
} // namespace PaymentReward

// The state of what the common hunt gives for a goal or a place: stEventReward.
namespace HuntReward {
enum : int32_t { Open = 0, Claimed = 1 };
} // namespace HuntReward

// The floor of the draw, which is the kind of that event.
namespace DrawFloor {
enum : int32_t { Drawing, Won, Received };
} // namespace DrawFloor

// Which character gets the rewards for levels: the first value of that event.
namespace LevelsOf {
enum : int32_t { Nobody, This, Another };
} // namespace LevelsOf

// Kinds of today's bonuses, which are also those of the claims and answers for their gifts.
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
