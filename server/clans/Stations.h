// Stations, which clans hold for a season, as other features need them. They count from 1.
#pragma once

#include <array>
#include <cstdint>

namespace Server {

class GameServer;
struct Clan;
struct Hero;

// The level of each station, the first one first. It never changes: players can't build the stations up.
constexpr std::array<int, 6> StationLevels{3, 2, 5, 1, 4, 1};

int StationHeldBy(const GameServer& server, const Clan& clan); // the station that the clan holds; 0 none
// whether his clan holds that station, where its members pay less
bool HoldsStation(const GameServer& server, const Hero& hero, int station);
uint32_t StationsEndAt(uint32_t clock); // when the present season ends
// lets a station have brought a new clan something already, so that it can be shared out
void FillStationsForTrying(Hero& master, uint32_t now);

} // namespace Server
