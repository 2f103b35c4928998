// The board of the event with the throwing sticks. The server moves the piece, and the client shows how it walks.
//
// Stations 1 to 20 lie around the board, with a corner at every fifth. Two shortcuts cross in the middle, station 23.
// The first leads from the first corner to the third: 21, 22, 23, 24, 25. The second leads from the second corner to
// the start: 26, 27, 23, 28, 29.
#pragma once

#include "engine/Containers.h"

namespace YutBoard {

enum Station : int {
    Start = 1,
    FirstCorner = 6,
    SecondCorner = 11,
    ThirdCorner = 16,
    LastOfRing = 20,
    FirstWay = 21,
    BeforeMiddle = 22,
    Middle = 23,
    AfterMiddle = 24,
    EndOfFirstWay = 25,
    SecondWay = 26,
    ToMiddle = 27,
    FromMiddle = 28,
    EndOfSecondWay = 29
};
// How the sticks can fall. The first five lead one to five stations on.
enum Fall : int { One, Two, Three, Four, Five, StepBack };

// The next station. `before`: the station before this one in the same throw; 0 when the throw begins. A throw that
// begins on a corner or in the middle takes the shortcut.
constexpr int After(int station, int before) {
    switch (station) {
    case FirstCorner: return before == 0 ? int{FirstWay} : station + 1;
    case SecondCorner: return before == 0 ? int{SecondWay} : station + 1;
    case Middle: return before == BeforeMiddle ? AfterMiddle : FromMiddle;
    case EndOfFirstWay: return ThirdCorner;
    case ToMiddle: return Middle;
    case LastOfRing:
    case EndOfSecondWay: return Start;
    default: return station + 1;
    }
}
constexpr int Before(int station) {
    switch (station) {
    case Start: return Start;
    case FirstWay: return FirstCorner;
    case SecondWay: return SecondCorner;
    case FromMiddle: return Middle;
    default: return station - 1;
    }
}

// The stations to which a throw leads the piece, one after the other. It stops at the start, which ends the lap.
inline List<int> WayOf(int station, int fall) {
    if (fall == StepBack) return {Before(station)};
    const int steps = fall + 1;
    List<int> way;
    for (int before = 0; way.Count() < steps && (way.Empty() || way.Last() != Start);) {
        const int next = After(station, before);
        before = station;
        station = next;
        way.Add(next);
    }
    return way;
}

} // namespace YutBoard
