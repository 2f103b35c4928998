// The contest against the dummies: who does them the most harm within a time.
#pragma once

#include "server/Feature.h"

struct SP_Dungeon_Info;

namespace Server::Places {

// What a player has reached against the dummies. Its rewards are fetched one by one; each has its bit.
struct DamageScore {
    int64_t Best = 0, Total = 0;
    int OwnFetched = 0, ServerFetched = 0;
};
void CountDamage(Hero& hero);                             // of the present visit, for its score
void EndDamage(const GameServer& server, Player& player); // the same, with what the result brings
void TellDamageScore(Hero& hero, SP_Dungeon_Info& answer);

} // namespace Server::Places
