// Friends, players that somebody watches, and blocked players.
#pragma once

#include "protocol/Social.h"

namespace Server {

class GameServer;
class Session;
struct Hero;

void ListFriends(GameServer& server, Session& session, const CP_Friend_List& = {});
void TellFriend(const GameServer& server, const Hero& to, int news, const Hero& of); // news: a value of FriendNews
void TellOfPresence(const GameServer& server, const Hero& hero, bool hasCome);
// Blocked players can't whisper to each other, write letters or become friends.
bool Blocks(const Hero& one, const Hero& other);
// Ends all friendships of a character that is deleted or moves to another server.
void LeaveFriends(const GameServer& server, Hero& hero);

} // namespace Server
