// The places of players, among each other and among the invented ones.
#pragma once

#include "engine/Containers.h"

enum class enum_RankingType : int32_t;

namespace Server {

class GameServer;
struct Hero;

struct InventedFighter {
    uint32_t Unique = 0;
    std::string Name, Clan;
    int Job = 0, Side = 0; // Side: his faction, a PCPartisan_2914K
    int Points = 0;        // in the ranking of fights between players
    int Level = 0;
};
List<InventedFighter> InventedFighters(); // the best first

struct RewardedPlace {
    enum_RankingType Ranking{};
    const char* Name = ""; // of the ranking
    int Place = 0;         // from 1 for the best; 0: he isn't in this ranking
};
// the player's own in all rankings with rewards
List<RewardedPlace> RewardedPlaces(const GameServer& server, const Hero& hero);

} // namespace Server
