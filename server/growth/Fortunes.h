// Pages of fortunes that go with a set of equipment.
#pragma once

namespace Server {

class GameServer;
class Session;

void ChangeFortunesWithSet(GameServer& server, Session& session);

} // namespace Server
