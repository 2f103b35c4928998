// What belongs to the growth of a character is given to him by the story, one thing after the other.
#pragma once

namespace Server {

class GameServer;
class Session;

void GiveForStory(GameServer& server, Session& session, int quest); // that he has just taken

} // namespace Server
