// What invented members say in their clan's chat.
#pragma once

#include <cstdint>

namespace Server {

class GameServer;
class Session;

// These let them talk to this player, one after the other. Nobody talks in a clan without invented members.
void TalkOfSiege(GameServer& server, Session& session, uint32_t start); // begins when the siege is announced
void TalkOfItsEnd(GameServer& server, Session& session, bool hasWon);
void AnswerInClan(GameServer& server, Session& session); // called when the player has written in the clan's chat

} // namespace Server
