// Rankings that the web service works out. They tell more than those of the game server: kills and deaths, the marks of
// clans, single weeks, and the players of all servers.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "protocol/enums/PeopleActions.h"

class Json;
enum class enum_RankingType : int32_t;

struct WebRank {
    uint32_t CharUnique = 0;
    int Place = 0;
    static constexpr int New = 1000;
    int Gained = 0; // places, or New
    int Job = 0, Side = 0, ClanMark = 0;
    std::string Name, Clan;
    int Score = 0, Kills = 0, Deaths = 0;
};
struct WebRanking {
    List<WebRank> Ranks;
    int Score = 0, Kills = 0, Deaths = 0; // the player's own
    uint32_t DecisionRankTimeStamp = 0;   // when the week of all ends
};

class WebRankings {
public:
    // Asks for a ranking; one that has just come isn't asked for again. The page also wants to know which of the game's
    // rankings it belongs to.
    static void GetRankData_Web(enum_RankingType stype, WebRankType type);
    static const WebRanking* Known(WebRankType type) { return known.Find(type); } // null before the answer
    static void Forget();                                                         // with the character

    static inline Handlers<WebRankType> Came;

private:
    static void GetDataResult(WebRankType type, const Json& answer);
    static inline Dictionary<WebRankType, WebRanking> known;
    static inline Dictionary<WebRankType, float> freshUntil; // in real time
};
