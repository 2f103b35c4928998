// Guardians, tablets and other pieces that quests of the story give to a character.
#pragma once

namespace Server {

class GameServer;
class Session;

enum class StoryGift { AtOnce, AtItsEnd }; // whether the gift comes with the start of a quest or with its reward
void GiveForStory(GameServer& server, Session& session, int quest, StoryGift when);

} // namespace Server
