#include "server/shops/HuntingTokens.h"

#include "protocol/Dungeons.h"
#include "server/Feature.h"
#include "server/Mornings.h"
#include "server/Table.h"
#include "server/dungeons/Places.h"
#include "server/growth/ZodiacStones.h"

namespace Server {

namespace {
struct TokensToday {
    static constexpr Lasts Kept = Lasts::Today; // each hunting ground gives only so many tokens a day
    std::map<int, int> Earned;                  // by currency
};
struct TokenHunt {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // the hunt itself doesn't outlast the server either
    int Kills = 0;                                           // how many kills of this hunt were counted
};

// The hunting ground where the hero is; null if he isn't in one.
const Table::Row* GroundOf(const GameServer& server, const Hero& hero) {
    return hero.Dungeon.Place && hero.Dungeon.WayIn() == DungeonKind::Window
               ? server.world.ClientTable("WorldHuntingInfo").Find({{"dungeon", hero.Dungeon.Number()}})
               : nullptr;
}

void EarnTokens(const GameServer& server, Session& session) {
    constexpr int ForEach = 3;
    constexpr int ShardsForEach = 10; // of zodiac stones, which come with the tokens
    Hero& hero = *session.Playing->Self;
    const Table::Row* ground = GroundOf(server, hero);
    if (!ground) return;
    const int currency = ground->Int("currency");
    int& today = hero.Of<TokensToday>().Earned[currency];
    const int earned = std::min(ForEach, ground->Int("dailyLimit") - today);
    if (earned <= 0) return;
    today += earned;
    hero.Of<HuntingTokens>().Of(currency) += earned;
    TellTokens(session);
    GainShards(session, ShardsForEach);
}

void AnswerTokens(GameServer&, Session& session, const CP_WORLD_DUNGEON_COST_INFO&) {
    TellTokens(session);
}
const Answers<AnswerTokens> requestsOfHuntingTokens(Stage::Playing);

const DailyGreeting greetingOfHuntingTokens([](GameServer&, Session& session) { TellTokens(session); });
} // namespace

void TellTokens(Session& session) {
    Hero& hero = *session.Playing->Self;
    for (const int currency : {HuntingTokens::OfClouds, HuntingTokens::OfSunset}) {
        SP_WORLD_DUNGEON_COST_INFO tokens;
        tokens.i32GoodsType = currency;
        // What he has earned today; the client knows the daily limit.
        tokens.i32WorldDailyCostLimit = hero.Of<TokensToday>().Earned[currency];
        tokens.i32UserWorldCost = hero.Of<HuntingTokens>().Of(currency);
        session.Send(tokens);
    }
}

static void TellStock(Session& session) { // tells how much of today's tokens is left on his ground, in percent
    Hero& hero = *session.Playing->Self;
    const Table::Row* ground = GroundOf(session.server, hero);
    const int most = ground ? ground->Int("dailyLimit") : 0;
    SP_WORLD_DUNGEON_COST left;
    left.i32MapIndex = hero.Map;
    if (most > 0)
        left.i3WorldHuntCostPercent = 100 - 100 * hero.Of<TokensToday>().Earned[ground->Int("currency")] / most;
    session.Send(left);
}
void BeginHunt(Session& session) {
    Hero& hero = *session.Playing->Self;
    hero.Of<TokenHunt>().Kills = hero.Dungeon.Progress;
    TellStock(session);
    TellTokens(session); // the client can show the tokens from now on
}
void FollowHunt(const GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    for (int& counted = hero.Of<TokenHunt>().Kills; counted < hero.Dungeon.Progress; ++counted)
        EarnTokens(server, session);
    TellStock(session);
}

} // namespace Server
