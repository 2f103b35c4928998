// The level of the monsters in places that grow with the player or his party. The level 0 says that they are as usual.
#pragma once

#include "server/Feature.h"

namespace Server::Places {

// the level to which the place grows for a player of this level
int GrownLevelFor(const World& world, const DungeonKind& place, int level);
// the level that he would meet if he entered now
int GrownLevelOnEntry(GameServer& server, Session& session, const DungeonKind& place);
void GrowFor(GameServer& server, Session& session, const DungeonKind& place); // sets the level for a visit that begins
int GrownLevelNow(Hero& hero);                                                // the level in his present visit
// the stronger monsters of a place that has grown to this level, by NPC
const std::map<int, NpcKind>& FoesGrownTo(const World& world, const DungeonKind& place, int level);

} // namespace Server::Places
