// How much the rewards of events bring. The server pays them and tells clients of most; those of the draw, the board
// game and of payments clients know from their tables.
#pragma once

// usual: what the reward has by itself: money, or pieces of a thing.
// What changes the rewards of all events, such as twice as much for a while, belongs here. For attendances there is
// AttendancePay.h besides, for season passes PassSeason.h instead.
constexpr int PayOfEvent(int usual) {
    return usual;
}
