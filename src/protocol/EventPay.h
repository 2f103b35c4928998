// How much the rewards of events bring. The server pays them and tells clients of most; those of the draw, the board
// game and of payments clients know from their tables.
#pragma once

// If it shall depend on more, such as the kind of thing, that becomes a field here.
struct EventPay {
    int Usual = 0; // what the reward has by itself: money, or pieces of a thing
};
// What changes the rewards of all events, such as twice as much for a while, belongs here. For attendances there is
// AttendancePay.h besides, for season passes PassSeason.h instead.
constexpr int PayOfEvent(const EventPay& pay) {
    return pay.Usual;
}
