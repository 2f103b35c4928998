// What invented members say in their clan's chat.
#pragma once

#include <cstdint>
#include <string>

namespace Server {

class GameServer;
class Session;

// Called when the player has written in the clan's chat. Nobody talks in a clan without invented members.
void AnswerInClan(GameServer& server, Session& session);
// The member says it a second later. Whoever is away comes into the game for it, and stays.
void SayInClan(const GameServer& server, Session& session, uint32_t member, const std::string& words);

} // namespace Server
