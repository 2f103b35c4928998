// What missions pay, for the client, which shows it, and the server.
#pragma once

#include "protocol/enums/Quests.h"

// The coins of missions that begin anew grow with the level of who does them; the tables tell those of a beginner.
constexpr int CoinsOfMission(enum_Achievement_Type type, int coins, int level) {
    constexpr int LevelsOfBeginner = 5;
    return type == enum_Achievement_Type::Character || level < LevelsOfBeginner ? coins
                                                                                : coins * (level / LevelsOfBeginner);
}
