// Switches to the pages of fortunes that the player has chosen for his preset of equipment.
#pragma once

namespace Server {

class GameServer;
class Session;

void ChangeFortunesWithSet(GameServer& server, Session& session);

} // namespace Server
