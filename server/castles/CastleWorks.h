// What the clan that holds a castle builds there: levels of its defenders, and four buildings that make all members
// stronger. It stays the clan's, also while somebody else holds the castle.
#pragma once

#include "protocol/Forward.h"

#include <algorithm>
#include <array>

namespace Server {

class GameServer;
class Session;
struct Hero;

// As the older windows number the castles.
constexpr int OwnCastle = 1, CastleOfAllServers = 4;

struct CastleWorks {
    struct Works {
        std::array<int, 10> Defenders{1, 1, 1, 1, 1, 1, 1, 1, 1, 1}; // by the place in the castle's table
        std::array<int, 4> Buildings{1, 1, 1, 1};
        int Material = 30;       // for buildings
        uint32_t SuppliedOn = 0; // the day until which it has come
    };
    static constexpr std::array Numbers{OwnCastle, CastleOfAllServers, 2, 3}; // the last two are strong points
    std::array<Works, 4> Castles;                                             // in this order

    Works& Of(int castle) {
        const auto place = std::ranges::find(Numbers, castle) - Numbers.begin();
        return Castles.at(static_cast<size_t>(place));
    }
};

bool HoldsOlder(const GameServer& server, Hero& hero, int castle); // his clan, as the older windows number it
int DefenderLevel(const GameServer& server, Hero& hero, int castle, int npc); // that his clan has reached
// Orders of the castle's owner, and his questions.
void ServeWorks(GameServer& server, Session& session, const CP_CastleProcess& request);

} // namespace Server
