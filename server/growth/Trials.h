// What operators can give themselves by orders in the chat, to try what takes players a long time.
#pragma once

#include "server/Keeping.h"

namespace Server {

class GameServer;
class Session;
class World;
struct OwnedItem;

// Lasts until the next sign-in, so that nobody keeps it by mistake.
struct Trial {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    int Exp = 0, Drops = 0;  // in percent, added to the usual amounts
    int TimesSooner = 1;     // slain monsters come back so many times sooner
    bool EndsQuests = false; // one kill or one item is enough for each goal of a quest
};

// --- Changes of a whole kind of growth. The client is told of them, except for eight stones, which it forgets by
// itself.

// Opens so many points of each meridian; 0 closes all (Meridians.cpp).
void OpenMeridians(GameServer& server, Session& session, int points);
void ForgetEightStones(GameServer& server, Session& session); // (EightStones.cpp)
void ForgetSpirits(GameServer& server, Session& session);     // guardians and transforms (Guardians.cpp)

// Sets all stones in the item to a strength from 0 to 10, or to the highest that each can have. Empty sockets get a
// stone first; 0 removes the stones (items/Stones.cpp).
void StrengthenStones(const World& world, OwnedItem& item, int strength);

} // namespace Server
