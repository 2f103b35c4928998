// Stations, which clans hold for a season, as other features need them. They count from 1.
#pragma once

#include <cstdint>
#include <string>

namespace Server {

class GameServer;
struct Hero;

int StationOf(const GameServer& server, const std::string& clan); // the station that the clan holds; 0 none
// whether his clan holds that station, where its members pay less
bool HoldsStation(const GameServer& server, const Hero& hero, int station);
uint32_t StationsEndAt(uint32_t clock);    // when the present season ends
void PassOnStations(Hero& from, Hero& to); // hands what belongs to a master's stations to the next master

} // namespace Server
