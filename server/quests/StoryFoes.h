#pragma once

namespace Server {

class GameServer;
class Session;

// Whoever has heard all that there is to know, and then that line, has pointed at the wrong one.
void LaughAtGuess(GameServer& server, Session& session, int talk);

} // namespace Server
