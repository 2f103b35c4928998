// What members give their clan, and what they get for it.
#pragma once

#include "server/clans/Clan.h"

namespace Server {

class GameServer;
class Session;
class World;

// Both answer with the reason why not, or with success.
int AttendClan(Session& session, const World& world, const Clan& clan, Clan::Member& own); // once a day, for a reward
int Donate(GameServer& server, Session& session, int kind, int count);

void TellGifts(Session& session); // what he and all others have given

// For what all members have given in the week that is over.
void RewardWeek(GameServer& server, const Clan& clan);

} // namespace Server
