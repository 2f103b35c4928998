// How much rewards pay at a level. The client shows it, and the server pays it. Rewards are measured by what hunting
// brings at that level; docs/curve.md explains how.
#pragma once

#include "protocol/HuntingGrounds.h"
#include "protocol/enums/Quests.h"

#include <algorithm>
#include <cstdint>

constexpr int FirstGrownLevel = 10; // below it, the story leads the player, and its rewards don't grow with his level

// --- What hunting brings

constexpr int64_t CoinsOfHour(int level) {
    return level < FirstGrownLevel ? 500 + 500 * level : int64_t{80} * level * level;
}
constexpr int64_t CoinsOfHunting(int level, int minutes) {
    return CoinsOfHour(level) * minutes / 60;
}
// The experience that hunting brings in these minutes. `needed` is what it takes to rise from this level to the next.
constexpr int64_t ExpOfHunting(int level, int64_t needed, int minutes) {
    constexpr int QuartersOfMinute = 4;
    const int quartersOfLevel = std::max(level, FirstGrownLevel) + 6; // quarters of a minute that the whole level takes
    return needed * minutes * QuartersOfMinute / quartersOfLevel;
}

// --- Quests, requests and gifts. They pay what the table says, but from FirstGrownLevel on at least what some minutes
// of hunting bring.

struct LevelPay {
    int64_t Exp = 0, Coins = 0;
};
// How many minutes that is. It's little for daily rewards, and for errands that only need a walk.
constexpr int MinutesOfWork = 8, MinutesOfRequest = 5, MinutesOfGift = 2, MinutesOfErrand = 2;

// `told` is what the table says. Where it says 0, nothing is paid.
constexpr LevelPay PayAtLevel(LevelPay told, int level, int64_t needed, int minutes = MinutesOfWork) {
    if (level < FirstGrownLevel) return told;
    return {told.Exp == 0 ? 0 : std::max(told.Exp, ExpOfHunting(level, needed, minutes)),
            told.Coins == 0 ? 0 : std::max(told.Coins, CoinsOfHunting(level, minutes))};
}
constexpr int64_t CoinsAtLevel(int64_t told, int level) { // for gifts
    return PayAtLevel({.Coins = told}, level, 0, MinutesOfGift).Coins;
}

constexpr bool IsErrand(GoalType goal) {
    return goal == GoalType::Nothing || goal == GoalType::Move || goal == GoalType::Talk || goal == GoalType::Use;
}
// How many minutes of hunting a quest pays at this level. At first it's fewer than MinutesOfWork, because the early
// levels are so short that one quest would skip several.
constexpr int MinutesOfQuest(int level, bool isErrand) {
    if (isErrand) return MinutesOfErrand;
    constexpr int LevelsOfMinute = 2;
    const int minutes = MinutesOfErrand + (level - FirstGrownLevel) / LevelsOfMinute;
    return std::clamp(minutes, MinutesOfErrand, MinutesOfWork);
}

// The level at which a request from a board is paid: the player's own, but at most LevelsOfGround above the level that
// the request is for.
constexpr int LevelOfRequest(int own, int asked) {
    return std::min(own, std::max(asked, FirstGrownLevel) + LevelsOfGround);
}

// The level at which a quest is paid. `asked` is the level that it asks for, or 0.
constexpr int LevelOfQuest(QuestType_New type, int own, int asked) {
    return type == QuestType_New::Main ? own : LevelOfRequest(own, asked); // the story grows with the player
}

// What the pay of a quest depends on. PayOf in game/rules/OwnPay.cpp fills it in for the client, PayFor in
// server/quests/Quests.cpp for the server; everything else asks these two.
struct PaidQuest {
    QuestType_New Type{};
    LevelPay Told;         // what the table says
    int Own = 1;           // the player's level
    int Asked = 0;         // the level that the quest asks for, or 0
    bool IsErrand = false; // all of its goals are errands
    bool IsRepeatable = false;
};
// neededAt: returns what it takes to rise from a level to the next one
constexpr LevelPay PayOfQuest(const PaidQuest& quest, auto neededAt) {
    if (quest.IsRepeatable) return quest.Told; // by level it would bring more than hunting
    const int level = LevelOfQuest(quest.Type, quest.Own, quest.Asked);
    return PayAtLevel(quest.Told, level, neededAt(level), MinutesOfQuest(level, quest.IsErrand));
}
// The same for a request from a board.
constexpr LevelPay PayOfRequest(LevelPay told, int own, int asked, auto neededAt) {
    const int level = LevelOfRequest(own, asked);
    return PayAtLevel(told, level, neededAt(level), MinutesOfRequest);
}

// --- Missions, skills and weapons

struct MissionPay {
    int64_t Coins = 0;
    int Rubies = 0; // diamonds, as if they were bought; the table calls them gold
    int Silver = 0; // diamonds, as if they were earned
    int Pieces = 0; // of its item; for equipment its step
};
// All that a mission or an achievement pays; `told` is what the table says. Repeated missions have there what a
// beginner gets, and their coins grow with the level. Missions of the type Character are done once at a certain level.
// What nobody has claimed is paid by this rule, too, but on the day after.
constexpr MissionPay PayOfMission(enum_Achievement_Type type, MissionPay told, int level) {
    constexpr int Beginner = 3;
    if (type != enum_Achievement_Type::Character)
        told.Coins = told.Coins * CoinsOfHour(std::max(level, Beginner)) / CoinsOfHour(Beginner);
    return told;
}
// How much a skill learns from killing this prey, in percent. It's less when the player's level is far above that of
// the prey, so that weak prey isn't the quickest way to train.
constexpr int LearnedFrom(int prey, int own) {
    constexpr int Outgrown = 15, Least = 10, EachLevel = 5;
    return std::clamp(100 - EachLevel * (own - prey - Outgrown), Least, 100);
}
// The levels of weapons that take several evenings to earn. Letters name the next one as a goal for the week.
constexpr int LevelsToLongFor[]{50, 70, 100, 110, 120, 130, 140, 150};
