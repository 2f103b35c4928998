// The endless tower, as visits need it.
#pragma once

#include "server/dungeons/Places.h"

struct CP_INFINITYTOWER_INFO;

namespace Server::Places {

void TellTower(GameServer& server, Session& session, const CP_INFINITYTOWER_INFO&); // tells how far he has come
void CountFloor(Hero& hero);       // notes that he has won the floor of his visit
bool HasWonFloorAgain(Hero& hero); // he had won the last floor before
// what a floor brings; isRepeat: he has won it before, and gets less
VictoryPay PayOfFloor(const World& world, int floor, bool isRepeat);

} // namespace Server::Places
