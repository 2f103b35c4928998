// Which members of a clan are players. The others are invented.
#pragma once

#include "engine/Containers.h"

namespace Server {

class GameServer;
class Session;
struct Clan;
struct Hero;

List<Session*> MembersThere(const GameServer& server, const Clan& clan); // those who are in the game now
// Tells them what the clan's money is now. Every request that changes it does so; of the rest clients learn when a page
// asks.
void TellTreasury(const GameServer& server, const Clan& clan);
std::shared_ptr<Hero> PlayedMaster(const GameServer& server, const Clan& clan); // null when the master is invented

struct LedClan {
    std::shared_ptr<Clan> Of;
    std::shared_ptr<Hero> Master;
};
// clans whose masters are players on that server of the list
List<LedClan> LedClansOn(const GameServer& server, int channel);

} // namespace Server
