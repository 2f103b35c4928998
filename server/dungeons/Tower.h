// The endless tower: how far a player has come there, and what visits need of it.
#pragma once

#include "server/dungeons/Places.h"

struct CP_INFINITYTOWER_INFO;

namespace Server::Places {

struct Climb {
    int Floor = 1;         // the next floor to win
    bool IsRepeat = false; // the floor that he won last wasn't new to him
};
void TellTower(GameServer& server, Session& session, const CP_INFINITYTOWER_INFO&); // tells how far he has come
void CountFloor(Hero& hero);       // notes that he has won the floor of his visit
bool HasWonFloorAgain(Hero& hero); // he had won the last floor before
// what a floor brings; isRepeat: he has won it before, and gets less
VictoryPay PayOfFloor(const World& world, int floor, bool isRepeat);

} // namespace Server::Places
