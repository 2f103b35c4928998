// Moving a character to another server, which the cash shop sells.
#pragma once

namespace Server {

class GameServer;
class Session;

// Whether the window that leads to the purchase would let it: there is a free place, and nothing holds it here.
bool MayMoveTo(GameServer& server, const Session& session, int number);

} // namespace Server
