// Friends, players that somebody watches, and blocked players.
#pragma once

#include <cstdint>
#include <functional>

namespace Server {

class GameServer;
class Session;
struct Hero;

void TellFriend(const GameServer& server, const Hero& to, int news, const Hero& of); // news: a value of FriendNews
// Whether others find a character in the game. Lists of friends, members and villains say so, whispers reach only whom
// this finds, and friends hear that he has come.
bool IsThereForOthers(const GameServer& server, const Hero& hero);
// When he has left the game; 0 while he is there for others. The lists of friends and clans tell this.
uint32_t GoneSince(const GameServer& server, const Hero& hero);
// Why somebody hears of a character: it is a friend, he watches it, or it is in his clan and no friend.
enum class Tie { Friend, Watched, Clan };
// Calls `tell` for everybody in the game who hears of this character, and twice for whoever watches a friend or a
// member of his clan. Whatever its friends are to know goes this way, such as that it has come or left.
void ForThoseWhoKnow(const GameServer& server, const Hero& hero, const std::function<void(Session& to, Tie tie)>& tell);
// What a player is told when something doesn't reach the one whom he has sent it: a result code, or for a whisper a bit
// of ChatDetail.
struct Refusal {
    uint32_t Whisper;
    int Letter, Friendship, Party;
};
// Null unless one of two players has blocked the other. Then nothing reaches him that the first one sends to him alone:
// whispers, letters, and wishes to be friends or in one party. What many hear is left out by the client of whoever has
// blocked the speaker; it shows what players say after a fight all the same.
const Refusal* WhyNotReach(const Hero& from, const Hero& to);
// Takes a character that is deleted or moves to another server off all lists of friends, requests and watched players.
void LeaveFriends(GameServer& server, Hero& hero);

} // namespace Server
