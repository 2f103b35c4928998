// The battle for this server's castle, as the newer castle window has it. Who fells its keep has the castle until
// somebody else does; its two towers bring points. Those that nobody plays come with soldiers every three minutes, and
// want it back while a player's clan has it.
#pragma once

#include "server/Feature.h"

#include <array>

namespace Server::Castles {

// As clients have them, in hundredths of a per cent: of the two towers, of the keep, and of a fourth building, which
// this castle lacks and so is always whole.
void FillLivesOfKeep(GameServer& server, const Session& session, WireArray<int, 4>& lives);
uint32_t KeepReturnsAt(GameServer& server, const Session& session); // 0 while it stands
uint32_t HolderOfKeep(GameServer& server, const Session& session);  // a player's clan, or 0 for its lords
bool IsKeepFoughtSince(GameServer& server, const Session& session, uint32_t time);
int PointsIn(GameServer& server, const Session& session, uint32_t clan);   // this battle
constexpr std::array PointsOfOthers{220, 90};                              // clans that nobody plays
int RankAtKeep(GameServer& server, const Session& session, uint32_t clan); // by its points; 0 without any

} // namespace Server::Castles
