// The battle for this server's castle in the newer castle window. Whoever fells the keep has the castle until somebody
// else fells it; the two towers bring points. Every three minutes soldiers come whom nobody plays: against a player's
// clan that holds the keep, or to defend it.
#pragma once

#include "server/Feature.h"
#include "server/Invented.h"

#include <array>
#include <map>

namespace Server::Castles {

// What is left of each building, in hundredths of a percent: the two towers, the keep, and a fourth one, which this
// castle doesn't have and which counts as whole.
void FillLivesOfKeep(GameServer& server, const Session& session, WireArray<int, 4>& lives);
uint32_t KeepReturnsAt(GameServer& server, const Session& session); // 0 while it stands
// the player's clan that holds it; 0: its invented lords do
uint32_t HolderOfKeep(GameServer& server, const Session& session);
// Whom clients are told as the castle's lords while no player's clan holds the keep: its first ones. Players of that
// very clan are fighting for it, and so are told others.
const Invented::Clan& LordsOfKeep(const GameServer& server, const Hero& hero);
bool IsKeepFoughtSince(GameServer& server, const Session& session, uint32_t time);
int PointsIn(GameServer& server, const Session& session, uint32_t clan); // the points of a clan in this battle
constexpr std::array PointsOfOthers{220, 90};                            // what the invented clans have
// the clans that other players lead there, with their points
std::map<uint32_t, int> PointsOfRivals(GameServer& server, const Session& session);
int RankAtKeep(GameServer& server, const Session& session); // of his clan by its points, from 1; 0 when it has none

} // namespace Server::Castles
