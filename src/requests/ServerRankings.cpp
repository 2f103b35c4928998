/*
 * Keeps the last ranking of each type and asks the server again only when it is too old or has
 * never come. Ask starts the time, SetRanking stores the answer and then fires Came, so handlers
 * already find the new ranking through Known.
 */
#include "requests/ServerRankings.h"

#include "game/GameMain.h"
#include "protocol/Events.h"
#include "requests/NetworkMain.h"

void ServerRankings::Ask(enum_RankingType type) {
    constexpr float FiveMinutes = 300;
    // try_emplace leaves an existing entry alone, so the five minutes of an earlier request go on.
    Freshness& fresh = requested.try_emplace(type, FiveMinutes).first->second;
    if (!fresh.IsOver() && Known(type)) return;
    fresh.Begin();
    Game().networkMain->SendRequestRanking(ToInt(type));
}
const ServerRankings::Ranking* ServerRankings::Known(enum_RankingType type) const {
    return rankings.Find(type);
}

void ServerRankings::SetRanking(const SP_RANKING& answer) {
    const enum_RankingType type{answer._iType};
    Ranking ranking;
    ranking.Own = std::make_shared<stRankingInfo>(answer._myRank);
    // Entries whose dwcharunique is 0 are empty places of the list.
    for (const stRankingInfo& rank : answer._powerRankList)
        if (rank.dwcharunique != 0) ranking.Ranks.Add(std::make_shared<stRankingInfo>(rank));
    rankings.Set(type, std::move(ranking));
    Came.Fire(type);
}
