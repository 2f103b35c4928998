// The game server's rankings. A window asks for the one that it shows, and hears when one has come. WebRankings.h has
// those of the web service.
//
//     OwnState<ServerRankings>().Ask(enum_RankingType::Power);
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "protocol/Forward.h"
#include "requests/Freshness.h"

#include <map>

enum class enum_RankingType : int32_t;

class ServerRankings {
public:
    struct Ranking {
        List<std::shared_ptr<stRankingInfo>> Ranks;
        std::shared_ptr<stRankingInfo> Own; // the player's own; its dwcharunique is 0 if he has no rank
    };
    void Ask(enum_RankingType type);                   // unless the last answer is less than five minutes old
    const Ranking* Known(enum_RankingType type) const; // null before the answer
    void SetRanking(const SP_RANKING& answer);

    static inline Handlers<enum_RankingType> Came;

private:
    Dictionary<enum_RankingType, Ranking> rankings;
    std::map<enum_RankingType, Freshness> requested;
};
