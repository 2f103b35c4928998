// The zodiac stones that a character has equipped. Each preset of equipment has its own.
#pragma once

#include "protocol/Limits.h"

#include <array>

namespace Server {

class GameServer;
class Session;
struct Hero;

using StonesInUse = std::array<int, Limits::ZodiacSlots + 1>; // by animal; the crest is last

StonesInUse StonesOf(Hero& hero);
void UseStones(GameServer& server, Session& session, const StonesInUse& stones); // the caller has to tell the client
void GainShards(Session& session, int count); // of stones, which joining them and raising slots cost

} // namespace Server
