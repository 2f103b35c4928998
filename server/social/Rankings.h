// The places of players among the invented ones, and who is in the rankings that compare players with each other.
#pragma once

#include "engine/Containers.h"

enum class enum_RankingType : int32_t;

namespace Server {

class GameServer;
class World;
struct Hero;

// Everybody whom such a ranking can list: that of the web page, of the factions and of the battles for the capital. It
// depends on each of them who has done enough for it.
List<std::shared_ptr<Hero>> PlayersInRankings(const GameServer& server);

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
List<RewardedPlace> RewardedPlaces(Hero& hero, const World& world); // the player's own in all rankings with rewards

} // namespace Server
