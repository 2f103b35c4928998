// Items that contain others. Players get everything from a package, one thing that they choose from a box, and
// something random from a surprise.
#pragma once

#include "server/World.h"

namespace Server {

class GameServer;
class Session;

// One of the things in a package or a box.
struct Choice {
    int Item = 0, Count = 1;
    int Step = 0;         // how far equipment is enhanced
    bool IsBound = false; // players can't pass it on
};

struct Packages {
    explicit Packages(const World& world);
    std::map<std::pair<int, int>, List<Choice>> All; // by package and class
};

// These open several equal packages at once, or none if the bag has no room for all that they contain.
void OpenPackages(GameServer& server, Session& session, const OwnedItem& package, int count);
void OpenSurprises(GameServer& server, Session& session, const OwnedItem& box, int count);

} // namespace Server
