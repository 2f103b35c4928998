// Parties: which players play together.
#pragma once

#include "engine/Containers.h"
#include "server/Called.h"

namespace Server {

class GameServer;
class Session;
struct Hero;

// Shows the companions whom nobody plays (dungeons/Followers.h) in the list of the player's party. If he has no party,
// one is made for them, which ends with them.
void ListCompanions(GameServer& server, Session& session);

// The characters of the player's party, the leader first; empty without a party.
List<uint32_t> PartyOf(const Session& session);
// Whether his party shares what it gets: things, see protocol/ThingsOnGround.h, and what a kill pays, see
// Field::PayKill.
bool SharesThings(const Session& session);
// Null without a party, or while the leader isn't in the game.
Session* LeaderOf(const GameServer& server, const Session& session);
// The party that keeps his place for a character whose client or connection was lost; empty without one.
List<uint32_t> PartyThatWaitsFor(Hero& away);
// The players of the party who are in the game now and aren't loading a map, including the player himself. Without a
// party it is only him.
List<Session*> PlayingMembers(const GameServer& server, Session& session);

// A function that is called for each member after a change of the party, its leader or a member's level. For a player
// without a party it is called after his own new levels.
class EachPartyChange : public Called<EachPartyChange, GameServer&, Session&> {
public:
    using Called::Called;
};

} // namespace Server
