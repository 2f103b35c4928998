// Invented players, who fill the rankings, the list of villains and the book of fights.
#pragma once

#include "server/World.h"

namespace Server {

class GameServer;
class Session;

struct Contender {
    uint32_t Unique = 0;
    const char* Name = "";
    int Job = 0;
    const char* Clan = "";
    uint32_t ClanNumber = 0; // 0 without a clan
};
constexpr int RankedPeople = 14, OtherPeople = 32;
Contender RankedPerson(int i); // the best is number 0
Contender OtherPerson(int i);  // people of Invented::People, for lists that need more than the ranked ones
// The villains of all lists are the ranked people.
constexpr int HuntedPeople = RankedPeople;
inline Contender HuntedPerson(int i) {
    return RankedPerson(i);
}
// The faction of one of the clans that everybody knows (Invented::Clans), a PCPartisan_2914K; none without a clan.
int SideOfClan(std::string_view clan);

// In all lists, every third invented player is online. The others left some hours ago.
constexpr int EachOnline = 3;
constexpr bool IsOnline(int person) {
    return person % EachOnline == 0;
}
uint32_t LeftAt(int person, uint32_t now); // when that was; `now` for who is online

// Where on the open field an invented player was last seen.
constexpr int OpenField = 101;            // its map
constexpr int SeenApart = 3 * EachOnline; // of the first so many, those who are online are at different places
Spot LastSeen(int person);

// --- Going to another player, who may be an invented one

// Takes the price and returns SUCCESS, or returns why not.
int PayWayTo(GameServer& server, Session& session, uint32_t who, int price);
void GoTo(GameServer& server, Session& session, uint32_t who); // to be called after that

} // namespace Server
