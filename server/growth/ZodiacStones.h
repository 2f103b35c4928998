// The zodiac stones in use. Each preset of equipment has its own.
#pragma once

#include <array>

namespace Server {

class GameServer;
class Session;
struct Hero;

using StonesInUse = std::array<int, 13>; // by animal, the crest last

StonesInUse StonesOf(Hero& hero);
void UseStones(GameServer& server, Session& session, const StonesInUse& stones); // the caller tells the client
void GainPieces(Session& session, int count);                                    // for their slots and joining

} // namespace Server
