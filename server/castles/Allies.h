// The clans nearby that want no castle themselves. Whoever holds one can ask them for help in its next war; they think
// it over, each by its own reasons, and those who agree come to fight.
#pragma once

#include <cstdint>

namespace Server {

class Field;
class GameServer;
class Session;
struct Hero;

namespace Allies {
void Tell(Session& session); // which ones there are, and how he stands with them
void TellMembers(Session& session, uint32_t clan);
int Ask(const GameServer& server, Session& session, uint32_t clan); // why not, or SUCCESS
int TakeBack(Session& session, uint32_t clan);                      // the same

// They come before the south gate. How many clans those are; the next war finds none of them.
int Come(const GameServer& server, Field& field, Hero& owner);
} // namespace Allies

} // namespace Server
