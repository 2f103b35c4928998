// The contest against the dummies: how much damage a player can do to them within a time.
#pragma once

#include "server/Feature.h"

struct SP_Dungeon_Info;

namespace Server::Places {

// A player's score against the dummies. Both Fetched have a bit for each reward that was fetched.
struct DamageScore {
    int64_t Best = 0, Total = 0;
    int OwnFetched = 0, ServerFetched = 0;
};
void CountDamage(Hero& hero);                             // adds the damage of the present visit to the score
void EndDamage(const GameServer& server, Player& player); // does the same, and gives the rewards of the result
void TellDamageScore(Hero& hero, SP_Dungeon_Info& answer);

} // namespace Server::Places
