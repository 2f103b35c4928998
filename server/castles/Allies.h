// Clans nearby that don't want the castle themselves. The castle's owner can ask them for help in the next war. They
// think for a while, each has its own reasons to agree, and those that agree come to fight.
#pragma once

#include <cstdint>

namespace Server {

class Field;
class GameServer;
class Session;
struct Hero;

namespace Allies {
void Tell(Session& session); // tells which clans there are, and whether he has asked them
void TellMembers(Session& session, uint32_t clan);
int Ask(const GameServer& server, Session& session, uint32_t clan); // returns why it can't be asked, or SUCCESS
int TakeBack(Session& session, uint32_t clan);                      // returns why it can't be taken back, or SUCCESS

// The allies come to life before the south gate. Returns how many clans have come. For the next war they must be asked
// again.
int Come(const GameServer& server, Field& field, Hero& owner);
} // namespace Allies

} // namespace Server
