// The raids on bosses.
#pragma once

#include "server/Feature.h"

namespace Server::Places {

void TellRaids(GameServer& server, Session& session); // how many he can still win today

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
