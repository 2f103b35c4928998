// Which members of a clan are players, and invitations to clans. Other members are invented.
#pragma once

#include "engine/Containers.h"

#include <string>

namespace Server {

class GameServer;
class Session;
struct Clan;
struct Hero;

List<Session*> MembersThere(const GameServer& server, const Clan& clan);        // those who are in the game now
std::shared_ptr<Hero> PlayedMaster(const GameServer& server, const Clan& clan); // null when the master is invented

struct LedClan {
    std::shared_ptr<Clan> Of;
    std::shared_ptr<Hero> Master;
};
// clans whose masters are players on that server of the list
List<LedClan> LedClansOn(const GameServer& server, int channel);

// An invited player can join the clan at once, even if it takes nobody else.
void InviteToClan(Session& session, const Clan& clan, const std::string& words);
// The number of the clan with that name if it has invited the player; 0 when it hasn't.
uint32_t InvitationFrom(const GameServer& server, Hero& hero, const std::string& clan);

} // namespace Server
