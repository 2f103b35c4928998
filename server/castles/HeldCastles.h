// What is alike at all kinds of castles: who holds one, what he may do with it, and whether it is fought for.
// Castles are numbered as in the older windows; the one that only the newer window has is OlderCastle::Keep.
#pragma once

#include "protocol/enums/CastleNumbers.h"

namespace Server {

class GameServer;
struct Hero;

bool HoldsOlder(const GameServer& server, Hero& hero, int castle); // whether his clan holds it
int WhyNotOrder(const GameServer& server, Hero& hero, int castle); // why he can't give orders there, or SUCCESS
bool IsFoughtFor(GameServer& server, Hero& hero, int castle);      // in a battle in which he has a part

} // namespace Server
