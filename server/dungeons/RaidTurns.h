// The highest raids on bosses for a player's level take turns: one a day gives twice as much. Their bosses grow with
// the level (Grown.cpp).
#pragma once

#include "server/Feature.h"

namespace Server::Places {

// The raids that take turns for a level, the highest first. weekday: only those that are open then, see OpensOn
List<int> RaidsFor(const World& world, int level, std::optional<uint32_t> weekday = std::nullopt);

// The number of the raid that gives twice as much, 0 for none. For a player in a raid today's doesn't change before he
// leaves, even if a new day begins or his level rises.
int RaidOfDay(const GameServer& server, Hero& hero);
int RaidOfTomorrow(const GameServer& server, const Hero& hero);
void PromiseRaidOfDay(const GameServer& server, Hero& hero); // remembers today's raid until he leaves
bool PaysDouble(const GameServer& server, Hero& hero);       // whether the raid that he is in is today's

} // namespace Server::Places
