// Quests, missions and requests of the content that several tests use. A fixture takes over the names that it needs,
// such as by "using enum QuestNumbers::Quest".
#pragma once

namespace QuestNumbers {
enum Quest : int {
    // The story begins with a talk, five hares, and six of their skins.
    Talk = 1,
    Hares = 2,
    Skins = 3,
    // Side quests.
    Tusks = 1001,   // from level 2 on
    Clothes = 1002, // from level 4 on
    Patrol = 1003,  // after the sixth quest of the story
    // Special quests, one after the other, from level 8 on.
    Special = 2001,
    NextSpecial = 2002
};
enum Mission : int {
    // Those of the day. The last one is to finish the others.
    Hunt = 1,
    Attendance = 2,
    Spoils = 3,
    Supplies = 4,
    AllOfToday = 6,
    OfWeek = 101,
    // Of the character: the second one follows the first.
    Fights = 1101,
    MoreFights = 1102
};
enum Request : int { // all that the board of region 0 offers, and one of region 1
    HareRequest = 101,
    TuskRequest = 102,
    WolfRequest = 103,
    BanditRequest = 104,
    DogRequest = 106,
    PeltRequest = 107,
    FoxRequest = 202
};
constexpr int NotCountedYet = -1; // the progress of a request before anything counts, which players see as 0
} // namespace QuestNumbers
