// The battle for this server's castle in the newer castle window. Whoever fells the keep has the castle until somebody
// else fells it; the two towers bring points. Every three minutes soldiers come whom nobody plays: against a player's
// clan that holds the keep, or to defend it.
#pragma once

#include "server/Feature.h"
#include "server/clans/ClanBanner.h"

#include <array>
#include <map>

namespace Server::Castles {

// What is left of each building, in hundredths of a percent: the two towers, the keep, and a fourth one, which this
// castle doesn't have and which counts as whole.
void FillLivesOfKeep(GameServer& server, const Session& session, WireArray<int, 4>& lives);
uint32_t KeepReturnsAt(GameServer& server, const Session& session); // 0 while it stands
// the players' clan that holds it; None: its invented lords do
ClanBanner HolderOfKeep(GameServer& server, const Session& session);
bool IsKeepFoughtSince(GameServer& server, const Session& session, uint32_t time);
int PointsOfOwnClan(GameServer& server, const Session& session); // in this battle; 0 without a clan
constexpr std::array PointsOfOthers{220, 90};                    // what the invented clans have
// the clans that other players lead there, with their points
std::map<ClanBanner, int> PointsOfRivals(GameServer& server, const Session& session);
int RankAtKeep(GameServer& server, const Session& session); // of his clan by its points, from 1; 0 when it has none

} // namespace Server::Castles
