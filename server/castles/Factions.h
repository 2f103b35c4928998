// The factions that players go with.
#pragma once

namespace Server {

class Session;

void JoinFaction(Session& session, int side); // he goes with that one from now on

} // namespace Server
