// Clans nearby that don't want the castle themselves. The castle's owner can ask them for help, and those that he has
// asked come to fight in the next war.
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
int Ask(GameServer&, Session& session, const CP_CastleProcess& request);
int TakeBack(GameServer&, Session& session, const CP_CastleProcess& request);

// The allies come to life before the south gate. For the next war they must be asked again.
void Come(const GameServer& server, Field& field, Hero& owner);
} // namespace Allies

} // namespace Server
