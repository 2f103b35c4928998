// The levels to which the clan that holds a castle raises its defenders. A clan that loses the castle has them again
// when it wins it back.
#pragma once

#include "protocol/enums/CastleNumbers.h"
#include "server/Keeping.h"

namespace Server {

class GameServer;
struct Hero;

struct CastleWorks {
    struct Works {
        // the level of each defender, in the order of the client's table CastleInfo
        std::array<int, 10> Defenders{1, 1, 1, 1, 1, 1, 1, 1, 1, 1};
    };
    std::map<int, Works> ByCastle; // numbered as in the older windows

    void ReadOlder(const Json& from); // older servers have saved a list
};

// the level to which his clan has raised that defender
int DefenderLevel(const GameServer& server, Hero& hero, int castle, int npc);

} // namespace Server
