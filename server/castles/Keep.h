// The battle for this server's castle, as the newer castle window has it. Who fells its keep has the castle until
// somebody else does; its two towers bring points. Those that nobody plays come with soldiers every three minutes, and
// want it back while a player's clan has it.
#pragma once

#include "server/Feature.h"

#include <array>

namespace Server::Castles {

// Of the two towers, the keep, and a whole building, in hundredths of a per cent.
std::array<int, 4> LivesOfKeep(GameServer& server, const Session& session);
uint32_t KeepReturnsAt(GameServer& server, const Session& session); // 0 while it stands
uint32_t HolderOfKeep(GameServer& server, const Session& session);  // a player's clan, or 0 for its lords
bool IsKeepFoughtSince(GameServer& server, const Session& session, uint32_t time);
int PointsIn(GameServer& server, const Session& session, uint32_t clan);   // this battle
constexpr std::array PointsOfOthers{220, 90};                              // clans that nobody plays
int RankAtKeep(GameServer& server, const Session& session, uint32_t clan); // by its points; 0 without any

} // namespace Server::Castles
