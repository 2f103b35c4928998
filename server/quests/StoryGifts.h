// What belongs to the growth of a character is given to him by the story, one thing after the other.
#pragma once

namespace Server {

class GameServer;
class Session;

enum class StoryGift { AtOnce, AtItsEnd }; // when a quest brings it
void GiveForStory(GameServer& server, Session& session, int quest, StoryGift when);

} // namespace Server
