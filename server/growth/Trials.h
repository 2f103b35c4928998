// What operators give themselves to try what takes others a long time, by orders in the chat.
#pragma once

#include "server/Keeping.h"

namespace Server {

class GameServer;
class Session;
class World;
struct OwnedItem;

// Holds until the next sign-in, so that nobody goes on with it by mistake.
struct Trial {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    int Exp = 0, Drops = 0;  // percent more
    int Haste = 0;           // slain monsters return in a half, a third or a quarter of the time
    bool EndsQuests = false; // one kill or thing is enough for each goal
};

// --- Growth as a whole. Each stands beside its own kind of growth. The client is told, but of eight stones, which it
// forgets by itself.

void OpenMeridians(GameServer& server, Session& session, int points); // so many of each; 0 closes all (Meridians.cpp)
void ForgetEightStones(GameServer& server, Session& session);         // (EightStones.cpp)
void ForgetSpirits(GameServer& server, Session& session);             // guardians and transforms (Guardians.cpp)

// All stones in it get that strength, 0 to 10, as far as each can; an empty socket gets one first. 0 takes them out
// (items/Stones.cpp).
void StrengthenStones(const World& world, OwnedItem& item, int strength);

} // namespace Server
