// What the clan that holds a castle builds there: higher levels of its defenders, and four buildings that make all
// members stronger. A clan that loses the castle has all this again when it wins it back.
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
        std::array<int, 4> Buildings{1, 1, 1, 1};
        int Material = 30;       // for buildings
        uint32_t SuppliedOn = 0; // the last day for which material was counted
    };
    std::map<int, Works> ByCastle; // numbered as in the older windows

    void ReadOlder(const Json& from); // older servers have saved a list
};

// the level to which his clan has raised that defender
int DefenderLevel(const GameServer& server, Hero& hero, int castle, int npc);

} // namespace Server
