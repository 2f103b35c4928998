// The monster book: what is handed in for each monster, and the kills of the season.
#pragma once

#include "server/Player.h"

namespace Server {

void TellMonsterBook(Hero& hero, const World& world, SP_MyCharacterInfo_New& to);
// A monster was killed; enough of them raise its group, which may bring items.
void CountForSeason(Player& player, const World& world, int npc, uint64_t& nextItem);

} // namespace Server
