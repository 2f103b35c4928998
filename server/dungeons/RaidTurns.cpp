/*
 * Chooses the boss raid that pays double on a day and holds that choice while a player is in a
 * raid. RaidsFor ranks the raids, RaidOn takes one of them by the day's number, and RaidOfDay
 * prefers a number that PromiseRaidOfDay has stored on the hero. The greeting at the end clears
 * that number once he is in no raid.
 */
#include "server/dungeons/RaidTurns.h"
#include "protocol/DungeonHours.h"
#include "server/Days.h"
#include "server/Table.h"
#include "server/dungeons/Places.h"
#include "server/dungeons/RaidSteps.h"

namespace Server {

namespace Places {
List<int> RaidsFor(const World& world, int level, std::optional<uint32_t> weekday) {
    constexpr int TakeTurns = 3;
    std::map<int, int> levels; // by raid: the highest step's level that he can enter
    for (const Table::Row& row : world.ClientTable("BossRaidInfo").Rows())
        if (row.Int("level") <= level && (!weekday || OpensOn(static_cast<uint32_t>(row.Int("days")), *weekday)))
            levels[row.Int("index")] = std::max(levels[row.Int("index")], row.Int("level"));
    List<std::pair<int, int>> highest;
    for (const auto& [raid, least] : levels) highest.Add({least, raid});
    // Pairs compare by level first and then by raid number, so raids of equal level keep a fixed
    // order and the day's pick is the same at each call.
    std::ranges::sort(highest, std::greater<>());
    List<int> raids;
    for (const auto& [least, raid] : highest)
        if (raids.Count() < TakeTurns) raids.Add(raid);
    return raids;
}

static int RaidOn(const World& world, const Hero& hero, uint32_t clock) {
    const uint32_t day = Days::OfPlayers(clock);
    const List<int> raids = RaidsFor(world, hero.Level, Limits::WeekdayAt(Days::StartForPlayers(day)));
    // With three raids, day 20001 takes the first, as 20001 % 3 is 0, and day 20002 the second.
    return raids.Empty() ? 0 : raids[static_cast<int>(day) % raids.Count()];
}
int RaidOfTomorrow(const GameServer& server, const Hero& hero) {
    return RaidOn(server.world, hero, server.Clock() + Days::Day);
}

namespace {
struct PromisedRaid {
    int Index = 0; // today's raid when he entered the one that he is in; 0 outside of raids
};
} // namespace
int RaidOfDay(const GameServer& server, Hero& hero) {
    const int promised = hero.Of<PromisedRaid>().Index;
    return promised != 0 ? promised : RaidOn(server.world, hero, server.Clock());
}
void PromiseRaidOfDay(const GameServer& server, Hero& hero) {
    hero.Of<PromisedRaid>().Index = RaidOn(server.world, hero, server.Clock());
}
bool PaysDouble(const GameServer& server, Hero& hero) {
    return RaidOfDay(server, hero) == hero.Dungeon.Number();
}
static const Greeting endOfPromise([](GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const bool isThere = hero.Dungeon.Place && hero.Dungeon.Place->Type == Type::BossRaid;
    // The exchange runs only when he is outside, so the promise lasts through the raid; the rules
    // are told once, when there was a promise to clear.
    if (!isThere && std::exchange(hero.Of<PromisedRaid>().Index, 0) != 0) TellRules(server, session);
});
} // namespace Places

} // namespace Server
