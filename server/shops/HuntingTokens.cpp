#include "server/shops/HuntingTokens.h"

#include "protocol/Dungeons.h"
#include "server/Feature.h"
#include "server/Mornings.h"
#include "server/Table.h"
#include "server/growth/ZodiacStones.h"

namespace Server {

namespace {
struct TokensToday {
    static constexpr Lasts Kept = Lasts::Today; // the ground gives so many a day
    int Earned = 0;
};
struct TokenHunt {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // a hunt ends with it
    int Kills = 0;                                           // that have brought tokens
};

void EarnTokens(const GameServer& server, Session& session) {
    constexpr int ForEach = 3;
    constexpr int PiecesForEach = 10; // for zodiac stones
    Hero& hero = *session.Playing->Self;
    int& today = hero.Of<TokensToday>().Earned;
    for (const Table::Row& ground : server.world.ClientTable("WorldHuntingInfo").Rows()) {
        const int earned = std::min(ForEach, ground.Int("dailyLimit") - today);
        if (ground.Int("dungeon") != hero.Dungeon.Number() || earned <= 0) continue;
        today += earned;
        hero.Of<HuntingTokens>().Held += earned;
        TellTokens(session);
        GainPieces(session, PiecesForEach);
    }
}

void AnswerTokens(GameServer&, Session& session, const CP_WORLD_DUNGEON_COST_INFO&) {
    TellTokens(session);
}
const Answers<AnswerTokens> requestsOfHuntingTokens(Stage::Playing);

const DailyGreeting greetingOfHuntingTokens([](GameServer&, Session& session) { TellTokens(session); });
} // namespace

void TellTokens(Session& session) {
    Hero& hero = *session.Playing->Self;
    SP_WORLD_DUNGEON_COST_INFO tokens;
    tokens.i32GoodsType = HuntingTokens::Currency;
    tokens.i32WorldDailyCostLimit = hero.Of<TokensToday>().Earned;
    tokens.i32UserWorldCost = hero.Of<HuntingTokens>().Held;
    session.Send(tokens);
}

void TellHunt(const GameServer& server, Session& session, bool isBeginning) {
    constexpr int Stock = 50; // so many kills use it up, which is half of what a day can bring
    Hero& hero = *session.Playing->Self;
    const int kills = hero.Dungeon.Kills;
    int& counted = hero.Of<TokenHunt>().Kills;
    SP_WORLD_DUNGEON_COST rest;
    rest.i32MapIndex = hero.Map;
    rest.i3WorldHuntCostPercent = std::max(0, 100 - 100 * kills / Stock);
    if (isBeginning || counted < Stock) session.Send(rest);
    if (isBeginning) {
        counted = kills;
        TellTokens(session); // the panel is there now
    }
    for (; counted < kills; counted++)
        if (counted < Stock) EarnTokens(server, session);
}

} // namespace Server
