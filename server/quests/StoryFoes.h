// Monsters that appear for quests of the story.
#pragma once

namespace Server {

class GameServer;
class Session;

// In some quests players question several people and then accuse one of lying. `talk` is the talk that has just ended.
// If it accused the wrong person, somebody comes to laugh at the player.
void LaughAtGuess(GameServer& server, Session& session, int talk);

} // namespace Server
