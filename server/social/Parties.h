// Who plays together.
#pragma once

#include "engine/Containers.h"

namespace Server {

class GameServer;
class Session;

// The characters of its party, the leader first; none without one.
List<uint32_t> PartyOf(const Session& session);
// Those that are in the game now, itself included; it alone without a party.
List<Session*> Companions(const GameServer& server, Session& session);

} // namespace Server
