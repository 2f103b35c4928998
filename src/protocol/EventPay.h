// How much the rewards of events bring. The server pays them and tells clients of most; those of the draw, the board
// game and of payments clients know from their tables.
#pragma once

// What changes the rewards of all events belongs here. For attendances there is AttendancePay.h besides, for season
// passes PassSeason.h instead. usual: the reward's own money, or pieces of a thing
constexpr int PayOfEvent(int usual) {
    return usual;
}
