// Foes that the story sends to a player.
#pragma once

namespace Server {

class GameServer;
class Session;

// In some quests players question several people, and then tell one of them that he has lied. The talk that has just
// ended tells whom: when that was the wrong one, somebody comes to laugh at the player.
void LaughAtGuess(GameServer& server, Session& session, int talk);

} // namespace Server
