#include "requests/ServerRankings.h"

#include "engine/Clock.h"
#include "game/state/OwnState.h"
#include "protocol/Events.h"
#include "requests/NetworkMain.h"

namespace {
struct ToldRankings {
    Dictionary<enum_RankingType, ServerRankings::Ranking> All;
    Dictionary<enum_RankingType, float> FreshUntil; // the real time until which each isn't asked for again
};
} // namespace

void ServerRankings::Ask(enum_RankingType type) {
    constexpr float FiveMinutes = 300;
    float& freshUntil = OwnState<ToldRankings>().FreshUntil.Ensure(type);
    if (Clock::RealTime() <= freshUntil && Known(type)) return;
    freshUntil = Clock::RealTime() + FiveMinutes;
    Game().networkMain->SendRequestRanking(ToInt(type));
}
const ServerRankings::Ranking* ServerRankings::Known(enum_RankingType type) {
    return OwnState<ToldRankings>().All.Find(type);
}

void ServerRankings::SetRanking(const SP_RANKING& answer) {
    Ranking ranking;
    ranking.Own = std::make_shared<stRankingInfo>(answer._myRank);
    for (const stRankingInfo& rank : answer._powerRankList)
        if (rank.dwcharunique != 0) ranking.Ranks.Add(std::make_shared<stRankingInfo>(rank));
    const enum_RankingType type{answer._iType};
    OwnState<ToldRankings>().All.Set(type, std::move(ranking));
    Came.Fire(type);
}

void ServerRankings::Forget() {
    OwnState<ToldRankings>() = {};
}
