// The raids on bosses have steps, and winning one opens the next. On later steps the boss has more life and more moves,
// and rests less (field/BossMoves.cpp). world/raidsteps.txt has the gift for the first victory on each step, and the
// record to beat.
#include "protocol/RaidSteps.h"
#include "protocol/DungeonHours.h"
#include "protocol/Dungeons.h"
#include "protocol/enums/DungeonActions.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/Invented.h"
#include "server/Table.h"
#include "server/dungeons/Grown.h"
#include "server/dungeons/PanelNews.h"
#include "server/dungeons/RaidSteps.h"
#include "server/dungeons/RaidTurns.h"
#include "server/items/Bag.h"
#include "server/social/Notices.h"
#include "server/social/Parties.h"

namespace Server {

namespace Places {
namespace {
struct RaidsWon {
    std::map<PlaceKey, int> Seconds; // the seconds of his quickest fight, by step
};
struct PromisedRaid {
    int Index = 0; // 0 outside of raids
};
int OwnSeconds(Hero& hero, const DungeonKind& step) {
    const auto& won = hero.Of<RaidsWon>().Seconds;
    const auto found = won.find(step.Key);
    return found == won.end() ? 0 : found->second;
}
const Table::Row& RowOf(const GameServer& server, const DungeonKind& step) {
    const Table::Row* row = server.world.OwnTable("raidsteps").Find({{"raid", step.Number()}, {"floor", step.Floor()}});
    if (!row) throw std::runtime_error(fmt::format("raidsteps.txt lacks {} {}", step.Number(), step.Floor()));
    return *row;
}
std::string HolderOf(const DungeonKind& step) {
    return Invented::People[static_cast<size_t>(step.Number() * 3 + step.Floor()) % std::size(Invented::People)];
}
} // namespace

// Whether the player can enter this step. He needn't win the step before when he has outgrown it.
bool IsStepOpen(const GameServer& server, Hero& hero, const DungeonKind& step) {
    constexpr int Outgrown = 20; // levels
    const DungeonKind* before = Find(server, Way::BossRaid, step.Number(), step.Floor() - 1);
    return !before || OwnSeconds(hero, *before) != 0 || hero.Level >= before->Level + Outgrown;
}

// The fight counts from his coming, or from the first blow at the boss if that was earlier. So nobody gets a quick time
// by joining late.
static int SecondsOfFight(GameServer& server, Session& session) {
    const DungeonKind& step = *session.Playing->Self->Dungeon.Place;
    const int64_t since = server.FieldOf(session).FoughtSince(server.world.Maps.at(step.Map).Places[0].Npc);
    const int own = step.Seconds - SecondsLeft(server, *session.Playing->Self);
    return std::max({1, own, since == 0 ? 0 : static_cast<int>((server.Now() - since) / 1000)});
}

void WinStep(GameServer& server, Session& session) {
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    const DungeonKind& step = *hero.Dungeon.Place;
    const Table::Row& row = RowOf(server, step);
    const int seconds = SecondsOfFight(server, session), before = OwnSeconds(hero, step), record = row.Int("record");
    const bool isFirst = before == 0, hadRecord = !isFirst && before < record;
    const bool isRecord = seconds < record && !hadRecord; // only the first time counts
    hero.Of<RaidsWon>().Seconds[step.Key] = isFirst ? seconds : std::min(before, seconds);
    if (const int gifts = (isFirst ? 1 : 0) + (isRecord ? 1 : 0); gifts > 0) {
        HandItem(player, server.world.Items.at(row.Int("item")), gifts * row.Int("count"));
        hero.Dungeon.Spoils[row.Int("item")] += gifts * row.Int("count");
    }
    if (isRecord) TellOne(session, NoticeLook::Celebration, "최고 기록을 깼습니다! 이제 내 이름이 올라갑니다.");
    if (isFirst && Find(server, Way::BossRaid, step.Number(), step.Floor() + 1))
        TellOne(session, NoticeLook::Celebration, "다음 층이 열렸습니다! 더 강한 보스가 기다립니다.");
    TellSteps(server, session);
}

List<Fighter> FightersOf(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    List<Fighter> fighters{{hero.Name, hero.Dungeon.Damage, true}};
    for (const Session* other : server.Players()) {
        Hero& beside = *other->Playing->Self;
        if (other == &session || other->Channel != session.Channel || beside.Dungeon.Place != hero.Dungeon.Place)
            continue;
        const bool fellToBoth = hero.Dungeon.BossFell && hero.Of<RaidEnd>().At == beside.Of<RaidEnd>().At;
        if (fellToBoth || !beside.Dungeon.IsOver()) fighters.Add({beside.Name, beside.Dungeon.Damage});
    }
    for (const Field::Companion& each : server.FieldOf(session).CompanionsOf(*session.Playing))
        fighters.Add({each.Self->Name, each.Damage});
    std::ranges::stable_sort(fighters, std::ranges::greater(), &Fighter::Damage);
    return fighters;
}
int RankInRaid(GameServer& server, Session& session) {
    const List<Fighter> fighters = FightersOf(server, session);
    return 1 + static_cast<int>(std::ranges::find(fighters, true, &Fighter::IsOwn) - fighters.begin());
}

List<int> RaidsFor(const World& world, int level, std::optional<uint32_t> weekday) {
    constexpr int TakeTurns = 3;
    std::map<int, int> levels; // by raid: the highest step's level that he can enter
    for (const Table::Row& row : world.ClientTable("BossRaidInfo").Rows())
        if (row.Int("level") <= level && (!weekday || OpensOn(static_cast<uint32_t>(row.Int("days")), *weekday)))
            levels[row.Int("index")] = std::max(levels[row.Int("index")], row.Int("level"));
    List<std::pair<int, int>> highest;
    for (const auto& [raid, least] : levels) highest.Add({least, raid});
    std::ranges::sort(highest, std::greater<>());
    List<int> raids;
    for (const auto& [least, raid] : highest)
        if (raids.Count() < TakeTurns) raids.Add(raid);
    return raids;
}
static int RaidOn(const World& world, const Hero& hero, uint32_t clock) {
    const uint32_t day = Days::OfPlayers(clock);
    const List<int> raids = RaidsFor(world, hero.Level, Days::DayOfWeek(Days::StartForPlayers(day)));
    return raids.Empty() ? 0 : raids[static_cast<int>(day) % raids.Count()];
}
static int RaidOfDay(const GameServer& server, Hero& hero) {
    const int promised = hero.Of<PromisedRaid>().Index;
    return promised != 0 ? promised : RaidOn(server.world, hero, server.Clock());
}
void PromiseRaidOfDay(const GameServer& server, Hero& hero) {
    hero.Of<PromisedRaid>().Index = RaidOn(server.world, hero, server.Clock());
}
bool PaysDouble(const GameServer& server, Hero& hero) {
    return RaidOfDay(server, hero) == hero.Dungeon.Number();
}

void TellRules(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    SP_BOSS_RAID_RULES news;
    news.i32Today = RaidOfDay(server, hero);
    news.i32Tomorrow = RaidOn(server.world, hero, server.Clock() + Days::Day);
    if (const Visit& visit = hero.Dungeon; visit.Place && visit.Place->Type == Type::BossRaid) {
        news.i32HereRaid = visit.Number();
        news.i32HereFloor = visit.Floor();
    }
    int place = 0;
    for (const Table::Row& row : server.world.OwnTable("raidsteps").Rows()) {
        if (!news.stRules.Has(place)) break;
        stRaidRules& told = news.stRules[place++];
        told.i32Raid = row.Int("raid");
        told.i32Floor = row.Int("floor");
        const List<int> rules = row.Ints("rules");
        for (int i = 0; i < rules.Count() && told.i32Skills.Has(i); i++)
            if (rules[i] != 0)
                told.i32Skills[i] = server.world.OwnTable("raidrules").Find({{"rule", rules[i]}})->Int("skill");
    }
    session.Send(news);
}

void TellSteps(GameServer& server, Session& session) {
    TellRules(server, session);
    Hero& hero = *session.Playing->Self;
    SP_BOSS_RAID_STEPS news;
    int place = 0;
    for (const auto& [key, step] : server.world.Dungeons) {
        if (step.WayIn() != Way::BossRaid || !news.stSteps.Has(place)) continue;
        const Table::Row& row = RowOf(server, step);
        stRaidStep& told = news.stSteps[place++];
        told.i32Raid = step.Number();
        told.i32Floor = step.Floor();
        told.i32IsOpen = IsStepOpen(server, hero, step);
        told.i32OwnSeconds = OwnSeconds(hero, step);
        told.i32Record = row.Int("record");
        told.i32GiftItem = row.Int("item");
        told.i32GiftCount = row.Int("count");
        told.strHolder = HolderOf(step);
        told.i16GrownTo = static_cast<int16_t>(GrownLevelOnEntry(server, session, step));
        if (told.i32OwnSeconds == 0 || told.i32OwnSeconds >= told.i32Record) continue;
        told.i32Record = told.i32OwnSeconds;
        told.strHolder = hero.Name;
    }
    session.Send(news);
    SP_BOSS_RAID_INFO entries;
    if (const DungeonKind* raid = Find(server, Way::BossRaid)) { // all raids share these entries
        entries.i32RemainEnterCount = EntriesLeft(hero, *raid);
        entries.i32DefaultEnterCount = raid->Entries;
    }
    session.Send(entries);
}

// --- What the panel is told

void PanelNews::TellGathering() {
    constexpr uint32_t UntilMapIsThere = 10; // the map is usually loaded sooner
    SP_BOSS_RAID_PROCESS waiting;
    waiting._i32CurrentState = BossRaidState::Gathers;
    waiting._dwRemainTime = UntilMapIsThere;
    session.Send(waiting);
}
// Shows the boss with the client's camera, and ends the waiting.
void PanelNews::ShowBoss() {
    constexpr uint32_t ShownFor = 2; // seconds
    const List<Place>& places = server.world.Maps.at(visit.Place->Map).Places;
    if (places.Empty()) return;
    SP_BOSS_RAID_PROCESS entry;
    entry._i32CurrentState = BossRaidState::BossComes;
    entry._dwRemainTime = seconds;
    entry._i32UseCnt = FightersOf(server, session).Count();
    entry._MonsterIndex = static_cast<int>(server.FieldOf(session).Find(*session.Playing, places[0].Npc));
    if (entry._MonsterIndex != 0) session.Send(entry);
    entry._i32CurrentState = BossRaidState::Gathers;
    entry._dwRemainTime = ShownFor;
    session.Send(entry);
}
// Lists the fighters by rank. The player has a place of his own beside the list.
static void ListFighters(SP_BOSS_RAID_PROCESS& state, const List<Fighter>& fighters) {
    int64_t all = 0;
    int others = 0;
    for (int i = 0; i < fighters.Count(); ++i) {
        const Fighter& fighter = fighters[i];
        all += fighter.Damage;
        if (fighter.IsOwn) {
            state.stMyRank._i32Rank = i + 1;
            state.stMyRank.i64Damage = fighter.Damage;
        } else if (state.stRank.Has(others)) {
            state.stRank[others]._i32Rank = i + 1;
            state.stRank[others].strName = fighter.Name;
            state.stRank[others].i64Damage = fighter.Damage;
            ++others;
        }
    }
    state.i32TotalDamamge = all;
}
static SP_BOSS_RAID_SPOILS SpoilsOf(const World& world, const Visit& visit) {
    List<ItemCount> spoils;
    for (const auto& [item, count] : visit.Spoils) spoils.Add({item, count});
    spoils.Sort([&](const ItemCount& a, const ItemCount& b) {
        return world.Items.at(a.Item).Rank > world.Items.at(b.Item).Rank;
    });
    SP_BOSS_RAID_SPOILS news;
    for (int i = 0; i < std::min<int>(spoils.Count(), news.stSpoils.Count()); ++i)
        news.stSpoils[i] = {spoils[i].Item, spoils[i].Count};
    return news;
}
void PanelNews::TellBossRaid() {
    SP_BOSS_RAID_PROCESS state;
    state._i32CurrentState = !tellsEnd       ? BossRaidState::Fights
                             : visit.IsWon() ? BossRaidState::IsWon
                                             : BossRaidState::IsLost;
    state._dwRemainTime = seconds;
    const List<Fighter> fighters = FightersOf(server, session);
    state._i32UseCnt = fighters.Count();
    if (moment == Moment::Begins) {
        TellRules(server, session);
        ShowBoss();
    }
    ListFighters(state, fighters);
    session.Send(state);
    if (!tellsEnd) return;
    SP_BOSS_RAID_CLEAR result;
    result._i32Index = visit.Number();
    result._i32Floor = visit.Floor();
    result._i32Rank = state.stMyRank._i32Rank;
    const int64_t all = std::max(int64_t{state.i32TotalDamamge}, int64_t{1});
    result._i32Contribution = static_cast<int>((visit.Damage * 1000 + all / 2) / all); // in thousandths, rounded
    result._i32Type = visit.IsWon() ? result.IsWon : result.IsLost;
    if (!visit.IsWon()) return session.Send(result);
    SP_BOSS_RAID_PAY pay;
    pay.i32IsDoubled = PaysDouble(server, hero);
    AfterTriumph(server, session, [pay, spoils = SpoilsOf(server.world, visit), result](Session& who) {
        who.Send(pay);
        who.Send(spoils);
        who.Send(result);
    });
}

static const EachPartyChange bossesOfParty(TellSteps); // the bosses grow with the party's level
static const Greeting endOfPromise([](GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const bool isThere = hero.Dungeon.Place && hero.Dungeon.Place->Type == Type::BossRaid;
    if (!isThere && std::exchange(hero.Of<PromisedRaid>().Index, 0) != 0) TellRules(server, session);
});

} // namespace Places

} // namespace Server
