// Events between two lists of all of them: what a claim is answered with, and numbers that have changed.
#pragma once

#include <cstdint>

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
