// The invented players who stand in the rankings. They are also hunted, and stand in the book of fights.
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
    uint32_t ClanNumber = 0;
};
constexpr int RankedPeople = 14, OtherPeople = 32;
Contender FirstPerson(int i);          // of the ranked ones, the best first
Contender OtherPerson(int i);          // of Invented::People: for lists that the ranked ones don't fill
int SideOfClan(std::string_view clan); // the faction of a ranked one's clan, a PCPartisan_2914K

// Every third one is in the game, and the others left some hours ago, in all lists.
constexpr int EachOnline = 3;
constexpr bool IsOnline(int person) {
    return person % EachOnline == 0;
}
uint32_t LeftAt(int person, uint32_t now);

// Where they were seen last, on the map of the open field.
constexpr int OpenField = 101;
Spot LastSeen(int person);

// --- To where somebody is, invented or not

int PayWayTo(GameServer& server, Session& session, uint32_t who, int price); // why not, or SUCCESS
void GoTo(GameServer& server, Session& session, uint32_t who);               // once that is paid

} // namespace Server
