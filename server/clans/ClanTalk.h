// What invented members say in their clan's chat.
#pragma once

#include <cstdint>

namespace Server {

class GameServer;
class Session;

// Called when the player has written in the clan's chat. Nobody talks in a clan without invented members.
void AnswerInClan(GameServer& server, Session& session);

} // namespace Server
