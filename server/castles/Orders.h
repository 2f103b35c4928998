// What players ask of a castle in the window of sieges and in the older windows: each CastleAction, by
// CP_CastleProcess. Each kind of castle has one table with the functions that answer it. What is alike at several
// castles has a table of its own.
#pragma once

#include "protocol/Forward.h"

#include <map>

namespace Server {

class GameServer;
class Session;

class CastleOrder {
public:
    // Returns why not, or SUCCESS. The answer tells nothing else.
    using Deed = int (*)(GameServer& server, Session& session, const CP_CastleProcess& request);
    // Fills in the answer and sends it.
    using Reply = void (*)(GameServer& server, Session& session, const CP_CastleProcess& request,
                           SP_CastleProcess& answer);
    CastleOrder(Deed deed) : deed(deed) {}
    CastleOrder(Reply reply) : reply(reply) {}

    void Follow(GameServer& server, Session& session, const CP_CastleProcess& request, SP_CastleProcess& answer) const;

private:
    Deed deed = nullptr;
    Reply reply = nullptr;
};
using CastleOrders = std::map<int, CastleOrder>; // by CastleAction

extern const CastleOrders OrdersAtCastle;  // this server's castle (Siege.cpp)
extern const CastleOrders OrdersAtPoints;  // the strong points (StrongPoints.cpp)
extern const CastleOrders OrdersAtCapital; // (OlderCapital.cpp)
extern const CastleOrders OrdersToArmies;  // of this castle and the strong points (SiegeArmies_Orders.cpp)
extern const CastleOrders OrdersForWorks;  // buildings and defenders of all castles (CastleWorks.cpp)

void AnswerOrder(GameServer& server, Session& session, const CP_CastleProcess& request); // finds the function

// --- The ways to this server's castle (SiegeWays.cpp)
// also to another place on its map
void GoToCastle(GameServer& server, Session& session, const CP_CastleProcess& request, SP_CastleProcess& answer);
// after a death
void ReturnToCastle(GameServer& server, Session& session, const CP_CastleProcess& request, SP_CastleProcess& answer);
void EscapeFromCastle(GameServer& server, Session& session, const CP_CastleProcess&, SP_CastleProcess& answer);

} // namespace Server
