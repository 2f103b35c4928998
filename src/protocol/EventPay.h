// How much the rewards of events bring, who has earned them, and how often players can take part. The server pays them
// and tells clients of most; those of the draw, the board game and of payments clients know from their tables.
#pragma once

// What changes the rewards of all events belongs here. For attendances there is AttendancePay.h besides, for season
// passes PassSeason.h instead. usual: the reward's own money, or pieces of a thing
constexpr int PayOfEvent(int usual) {
    return usual;
}

// What each day brings for taking part: tries, throws, points, tickets and beads. What gives more of them in all events
// belongs here. usual: the event's own number
constexpr int TurnsADay(int usual) {
    return usual;
}

// From which level on the event for levels and the packages for growing characters give a reward. What brings all of
// them earlier belongs here. ofReward: the reward's own level
constexpr int LevelForReward(int ofReward) {
    return ofReward;
}
