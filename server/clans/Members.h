// Who of a clan plays. The others are invented.
#pragma once

#include "engine/Containers.h"

#include <string>

namespace Server {

class GameServer;
class Session;
struct Clan;
struct Hero;

List<Session*> MembersThere(const GameServer& server, const Clan& clan);        // in the game now
std::shared_ptr<Hero> PlayedMaster(const GameServer& server, const Clan& clan); // null when nobody plays him

struct LedClan {
    std::shared_ptr<Clan> Of;
    std::shared_ptr<Hero> Master;
};
List<LedClan> LedClansOn(const GameServer& server, int channel); // those whose masters play on that server of the list

// Whoever has been asked can join it at once, whomever else it takes.
void InviteToClan(Session& session, const Clan& clan, const std::string& words);
// The clan of that name, as long as its invitation holds; 0 none.
uint32_t InvitationFrom(const GameServer& server, Hero& hero, const std::string& clan);

} // namespace Server
