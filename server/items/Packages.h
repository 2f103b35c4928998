// Things that others come out of: packages with all that they hold, boxes with what their owner chooses, and surprises
// with whatever is drawn.
#pragma once

#include "server/World.h"

namespace Server {

class GameServer;
class Session;

struct Packages {
    explicit Packages(const World& world);
    std::map<std::pair<int, int>, List<Choice>> All; // by package and class
};

// Several alike at once. They stay shut when the bag doesn't take all that is in them.
void OpenPackages(GameServer& server, Session& session, OwnedItem& package, int count);
void OpenSurprises(GameServer& server, Session& session, OwnedItem& box, int count);

} // namespace Server
