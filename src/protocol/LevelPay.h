// What rewards bring at a level, for the client, which shows it, and the server. All is measured by what hunting brings
// there; docs/curve.md tells the whole.
#pragma once

#include "protocol/enums/Quests.h"

#include <algorithm>
#include <cstdint>

// Levels whose weapon takes some evenings: letters and the tracker name the next one as a goal for the week.
constexpr int LevelsToLongFor[]{50, 70, 100, 110, 120, 130, 140, 150};

constexpr int FirstGrownLevel = 10; // the story leads through those before

constexpr int64_t CoinsOfHour(int level) {
    return level < FirstGrownLevel ? 500 + 500 * level : int64_t{80} * level * level;
}
constexpr int64_t CoinsOfHunting(int level, int minutes) {
    return CoinsOfHour(level) * minutes / 60;
}
// needed: what it takes to rise from that level.
constexpr int64_t ExpOfHunting(int level, int64_t needed, int minutes) {
    constexpr int QuartersOfMinute = 4;
    const int quartersOfLevel = std::max(level, FirstGrownLevel) + 6; // a whole level takes so long
    return needed * minutes * QuartersOfMinute / quartersOfLevel;
}

// Coins of missions that begin anew: the tables tell those of a beginner. The others belong to a level.
constexpr int64_t CoinsOfMission(enum_Achievement_Type type, int64_t coins, int level) {
    constexpr int Beginner = 3;
    return type == enum_Achievement_Type::Character
               ? coins
               : coins * CoinsOfHour(std::max(level, Beginner)) / CoinsOfHour(Beginner);
}

struct LevelPay {
    int64_t Exp = 0, Coins = 0;
};
// Quests that are done once, requests and gifts bring what is told, and to the grown at least some minutes of their
// hunting: few for what comes every day, and where a walk and a press are all that is asked.
constexpr int MinutesOfWork = 8, MinutesOfRequest = 5, MinutesOfGift = 2, MinutesOfErrand = 2;
constexpr bool IsErrand(GoalType goal) {
    return goal == GoalType::Nothing || goal == GoalType::Move || goal == GoalType::Talk || goal == GoalType::Use;
}
// The first grown levels are shorter than such work: it grows with them, so that no quest skips some at once.
constexpr int MinutesOfQuest(int level, bool isErrand) {
    constexpr int LevelsOfMinute = 2;
    return isErrand ? MinutesOfErrand
                    : std::clamp(MinutesOfErrand + (level - FirstGrownLevel) / LevelsOfMinute, MinutesOfErrand,
                                 MinutesOfWork);
}
constexpr LevelPay PayAtLevel(LevelPay told, int level, int64_t needed, int minutes = MinutesOfWork) {
    if (level < FirstGrownLevel) return told;
    return {told.Exp == 0 ? 0 : std::max(told.Exp, ExpOfHunting(level, needed, minutes)),
            told.Coins == 0 ? 0 : std::max(told.Coins, CoinsOfHunting(level, minutes))};
}
// The level by which a request of a board is paid: the player's, until he has outgrown what it asks by ten.
constexpr int LevelsOfGround = 10;
constexpr int LevelOfRequest(int own, int asked) {
    return std::min(own, std::max(asked, FirstGrownLevel) + LevelsOfGround);
}
// Whoever has outgrown his prey learns less from it, in percent, so that it isn't the quicker way.
constexpr int LearnedFrom(int prey, int own) {
    constexpr int Outgrown = 15, Least = 10, EachLevel = 5;
    return std::clamp(100 - EachLevel * (own - prey - Outgrown), Least, 100);
}
constexpr int64_t CoinsAtLevel(int64_t told, int level) { // gifts
    return PayAtLevel({.Coins = told}, level, 0, MinutesOfGift).Coins;
}
