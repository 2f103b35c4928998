// What members whom nobody plays say in their clan's chat.
#pragma once

#include <cstdint>

namespace Server {

class GameServer;
class Session;

// All to this player, one after the other; nothing when there are no such members.
void TalkOfSiege(GameServer& server, Session& session, uint32_t start); // from its announcement on
void TalkOfItsEnd(GameServer& server, Session& session, bool hasWon);
void AnswerInClan(GameServer& server, Session& session); // somebody has written there
void SayInClan(const GameServer& server, Session& session, uint32_t member, const char* words); // a moment later

} // namespace Server
