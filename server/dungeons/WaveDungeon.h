// The dungeon whose monsters come in waves. Each wave brings a reward, once a week.
#pragma once

#include "protocol/PackedDetails.h"
#include "server/Feature.h"
#include "server/Table.h"

namespace Server::Places {

enum class Moment;

struct Waves {
    uint32_t Week = 0;
    std::map<int, int> Paid; // by floor: for how many waves he was rewarded this week
    int64_t BeganAt = 0;     // when the first wave of his last visit began
    void BeginWeek() { Paid.clear(); }

    static constexpr int Monsters = 3; // in each wave
    static int Beaten(const Visit& visit) { return visit.Progress / Monsters; }
    // The wave that is due. It is Visit::Wave, but for the moment between the last kill of a wave and the announcement
    // of the next one.
    static int Due(const Visit& visit) { return Beaten(visit) + 1; }
    static int Left(const Visit& visit) { return Monsters - visit.Progress % Monsters; } // how many of it still live
    // the row of a wave in the dungeon where he is
    static const Table::Row* Find(const GameServer& server, const Hero& hero, int wave);
    // The cards of which he can take one in a wave: three of those that the table has up to that wave. With more of
    // them, waves take turns.
    static List<int> CardsFor(int wave, const Table& table);
};
Waves& WavesOf(const GameServer& server, Hero& hero);
struct WaveRecord { // how far somebody has come, for the ranking
    int Best = 0;   // a packed WaveScore; 0: none
};

// pays for the waves that were won, and begins the next one
void GoOnWithWaves(GameServer& server, Session& session, Moment moment);
void RecordWaves(const GameServer& server, Hero& hero); // notes the waves that were won in the present visit
// brings the monsters of the present wave to the player; called again when another player has killed them
void BringWave(GameServer& server, Session& session);

} // namespace Server::Places
