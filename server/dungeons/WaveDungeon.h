// The dungeon whose monsters come in waves. It pays for each wave, once a week.
#pragma once

#include "protocol/WaveScore.h"
#include "server/Feature.h"
#include "server/Table.h"

namespace Server::Places {

struct Waves {
    static constexpr int Monsters = 3;                                                   // in each
    static const Table::Row* Find(const GameServer& server, const Hero& hero, int wave); // where he is
    uint32_t Week = 0;
    std::map<int, int> Paid; // by floor
    int64_t BeganAt = 0;     // the present visit
    static int Current(const Visit& visit) { return visit.Kills / Monsters + 1; }
    static int Left(const Visit& visit) { return Monsters - visit.Kills % Monsters; }
};
Waves& WavesOf(const GameServer& server, Hero& hero);
struct WaveRecord { // how far somebody has come there, for the ranking
    int Best = 0;   // a WaveScore, packed; 0 without any
};
constexpr int OfferedCards = 3; // in each wave; one can be taken

void RecordWaves(const GameServer& server, Hero& hero); // those that were won in the present visit
void BringWave(GameServer& server, Session& session);   // to who fights it, and again when another has slain them

} // namespace Server::Places
