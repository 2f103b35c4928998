// The game server's rankings of players: battle power, fights, the season and levels, with the player's own rank in
// each. WebRankings are others, from the web service.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "protocol/Forward.h"

enum class enum_RankingType : int32_t;

class ServerRankings {
public:
    struct Ranking {
        List<std::shared_ptr<stRankingInfo>> Ranks;
        std::shared_ptr<stRankingInfo> Own; // the player's own; its dwcharunique is 0 if he has no rank
    };
    static void Ask(enum_RankingType type);             // unless the last answer is less than five minutes old
    static const Ranking* Known(enum_RankingType type); // null before the answer
    static void SetRanking(const SP_RANKING& answer);
    static void Forget(); // called when the player leaves his character

    static inline Handlers<enum_RankingType> Came;
};
