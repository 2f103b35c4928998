// The places of players among the invented ones.
#pragma once

#include "engine/Containers.h"

enum class enum_RankingType : int32_t;

namespace Server {

class World;
struct Hero;

struct InventedFighter {
    uint32_t Unique = 0;
    std::string Name, Clan;
    int Job = 0, Side = 0; // Side: his faction, a PCPartisan_2914K
    int Points = 0;        // in the ranking of fights between players
    int Level = 0;
};
List<InventedFighter> InventedFighters(); // the best first

struct PaidRanking {
    enum_RankingType Type{};
    const char* Name = nullptr; // in letters to players
};
List<PaidRanking> PaidRankings(); // those that bring rewards each week

// The player's own place, from 1 for the best; 0: he isn't in this ranking.
int PlaceIn(enum_RankingType ranking, Hero& hero, const World& world);
int PlaceOfFighter(int points); // the place in the ranking of fights that so many points bring

} // namespace Server
