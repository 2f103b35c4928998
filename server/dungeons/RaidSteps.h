// The raids on bosses, and their steps.
#pragma once

#include "server/Feature.h"

namespace Server::Places {

bool IsStepOpen(const GameServer& server, Hero& hero, const DungeonKind& step);
void WinStep(GameServer& server, Session& session);   // the one that he is in
void TellSteps(GameServer& server, Session& session); // and how many he can still win today
void TellRules(GameServer& server, Session& session); // what is different on each of them, and the boss of the day
// One gives twice as much each day: the last ones for his level take turns. On a raid that of the way in counts,
// whatever level and day it has become.
void PromiseRaidOfDay(const GameServer& server, Hero& hero); // until he is out again
bool PaysDouble(const GameServer& server, Hero& hero);       // the raid that he is on

int RankInRaid(GameServer& server, Session& session); // on a boss, by what each has done to it

struct RaidEnd {                                             // on a boss, who has fallen for all that have fought him
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // the ranking is told and paid at once
    int64_t At = 0;
};

} // namespace Server::Places
