// What players hear of their friends, of whom they watch, and of their clan.
#pragma once

#include "protocol/Social.h"

namespace Server {

class GameServer;
class Session;
struct Hero;

void ListFriends(GameServer& server, Session& session, const CP_Friend_List& = {});
void TellFriend(const GameServer& server, const Hero& to, int news, const Hero& of); // one of FriendNews
void TellOfPresence(const GameServer& server, const Hero& hero, bool hasCome);
bool Blocks(const Hero& one, const Hero& other);         // neither whispers, letters nor friendship go between them
void LeaveFriends(const GameServer& server, Hero& hero); // who is deleted or on another server is out of reach

} // namespace Server
