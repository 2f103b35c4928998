// The raids on bosses, and the steps of each raid.
#pragma once

#include "server/Feature.h"

namespace Server::Places {

bool IsStepOpen(const GameServer& server, Hero& hero, const DungeonKind& step);
void WinStep(GameServer& server, Session& session);   // notes that he has won the step that he is in
void TellRaids(GameServer& server, Session& session); // the rules, the steps, and how many he can still win today
void TellRules(GameServer& server, Session& session); // the rules of each step, and which raid gives twice as much

// --- Who fights there

// A player on the same raid, or a companion whom nobody plays.
struct Fighter {
    std::string Name;
    int64_t Damage = 0;
    bool IsOwn = false; // the player himself
};
// The player and all who fight there with him, ranked by their damage. Players who have won an earlier fight can still
// be there and don't count.
List<Fighter> FightersOf(GameServer& server, Session& session);
int RankInRaid(GameServer& server, Session& session); // his rank among them

struct RaidEnd { // when the boss has fallen, which is the same for all who have fought it
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // the ranking is told and the rewards are given right then
    int64_t At = 0;
};

} // namespace Server::Places
