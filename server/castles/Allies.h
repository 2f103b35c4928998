// Clans nearby that don't want the castle themselves. The castle's owner can ask them for help in the next war. They
// think for a while, each has its own reasons to agree, and those that agree come to fight.
#pragma once

#include "protocol/Forward.h"

namespace Server {

class Field;
class GameServer;
class Session;
struct Hero;

namespace Allies {
// --- Orders, see Orders.h
// tells which clans there are, and whether he has asked them
void Tell(GameServer&, Session& session, const CP_CastleProcess&, SP_CastleProcess&);
void TellMembers(GameServer&, Session& session, const CP_CastleProcess& request, SP_CastleProcess&); // those of a clan
int Ask(GameServer& server, Session& session, const CP_CastleProcess& request);
int TakeBack(GameServer&, Session& session, const CP_CastleProcess& request);

// The allies come to life before the south gate. Returns how many clans have come. For the next war they must be asked
// again.
int Come(const GameServer& server, Field& field, Hero& owner);
} // namespace Allies

} // namespace Server
