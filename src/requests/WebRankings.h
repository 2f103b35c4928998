// Rankings from the web service. They show more than those of the game server: kills and deaths, the marks of clans,
// single weeks, and players of all servers.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "protocol/enums/PeopleActions.h"
#include "requests/Freshness.h"

class Json;
enum class enum_RankingType : int32_t;

struct WebRank {
    uint32_t CharUnique = 0;
    int Place = 0;
    static constexpr int New = 1000;
    int Gained = 0;        // how many places the player has gained, or New
    int Job = 0, Side = 0; // a PCJob and a PCPartisan_2914K
    int ClanMark = 0;      // the mark's number, see protocol/ClanMarks.h
    std::string Name, Clan;
    int Score = 0, Kills = 0, Deaths = 0;
};
struct WebRanking {
    List<WebRank> Ranks;
    int Score = 0, Kills = 0, Deaths = 0; // the player's own values
    uint32_t DecisionRankTimeStamp = 0;   // the server time at which the week of the ranking ends
};

class WebRankings {
public:
    // Asks for a ranking, unless it has come within the last half minute. The web service also needs to know which
    // ranking of the game it belongs to.
    static void GetRankData_Web(enum_RankingType stype, WebRankType type);
    static const WebRanking* Known(WebRankType type) { return known.Find(type); } // null until the answer has come
    static void Forget(); // called when another character begins to play

    static inline Handlers<WebRankType> Came;

private:
    static void GetDataResult(WebRankType type, const Json& answer);
    static inline Dictionary<WebRankType, WebRanking> known;
    static inline std::map<WebRankType, Freshness> requested;
};
