// How visits of places begin, go on and end.
#include "server/dungeons/Places.h"
#include "protocol/Dungeons.h"
#include "protocol/Items.h"
#include "protocol/Limits.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Quests.h"
#include "server/Channels.h"
#include "server/Days.h"
#include "server/Table.h"
#include "server/clans/Clan.h"
#include "server/dungeons/DamageContest.h"
#include "server/dungeons/RaidSteps.h"
#include "server/dungeons/WaveDungeon.h"
#include "server/items/Bag.h"
#include "server/quests/Missions.h"
#include "server/quests/Quests.h"
#include "server/social/Orders.h"
#include "server/social/Parties.h"

namespace Server {

namespace Places {
static const DungeonKind* WithKey(const GameServer& server, const std::array<int, 3>& key) {
    const auto found = server.world.Dungeons.find(key);
    return found == server.world.Dungeons.end() ? nullptr : &found->second;
}
const DungeonKind* Find(const GameServer& server, Way way, int number, int floor) {
    return WithKey(server, {way, number, floor});
}
Sections::Sections(const World& world) {
    for (const Table::Row& row : world.OwnTable("sections").Rows())
        Entrances[{row.Int("map"), row.Int("section")}] = {row.Int("x"), row.Int("y")};
}
int EntriesLeft(Hero& hero, const DungeonKind& place) {
    Entries& own = hero.Of<Entries>();
    const int more = place.Type == Type::Ranking ? own.MoreWaves : 0;
    return std::max(place.Entries + more - own.Used[place.Type], 0);
}

int LevelOf(const World& world, const DungeonKind& place) {
    int level = place.Level;
    for (const Place& there : world.Maps.at(place.Map).Places)
        if (const NpcKind& kind = place.Met(world.Npcs.at(there.Npc)); kind.IsMonster)
            level = std::max(level, kind.Level);
    return level;
}

const DungeonKind* LastWon(const GameServer& server, Session& session, Way way) {
    const auto& won = session.Playing->Self->Of<Won>().Keys;
    const auto last = won.find(way);
    return last == won.end() ? nullptr : WithKey(server, last->second);
}

// What the client's table promises for the place in the ranking. Its rows name the worst place first.
static void RewardRaid(GameServer& server, Player& player) {
    constexpr int Columns = 3; // of each reward: its kind, the item and how many
    const Visit& visit = player.Self->Dungeon;
    const int rank = RankInRaid(server, player.Link);
    const int times = RaidOfDay(server, *player.Self) == visit.Number() ? 2 : 1;
    const Table::Row* row = nullptr;
    for (const Table::Row& each : server.world.ClientTable("BossRaidRewardInfo").Rows())
        if (each.Int("boosting") == BoostingOf(player.Self->Channel) && each.Int("raid") == visit.Number() &&
            each.Int("floor") == visit.Floor() && each.Int("best rank") <= rank && rank <= each.Int("worst rank"))
            row = &each;
    if (!row) return;
    for (int column = row->Place("kind"); row->Has(column + 2); column += Columns)
        if (enum_CoinType{row->Int(column)} == enum_CoinType::Item)
            HandItem(player, server.world.Items.at(row->Int(column + 1)), times * row->Int(column + 2));
}

// Who wins a daily dungeon is led out; before, there is time to pick up what lies about.
bool HasLootThere(GameServer& server, Session& session) {
    return server.FieldOf(session).HasLootOf(*session.Playing);
}
void GiveTimeForLoot(GameServer& server, Session& session) {
    constexpr int TimeToPickUp = 15; // seconds
    PauseFor(server, *session.Playing->Self, TimeToPickUp);
    TellOne(session, NoticeLook::Celebration, "던전을 클리어했습니다! 떨어진 전리품을 챙기세요.");
}

static void CountVictory(const GameServer& server, Player& player) {
    const Visit& visit = player.Self->Dungeon;
    const DungeonKind& first = visit.WayIn() == Tower ? *Find(server, Tower, 1, 1) : *visit.Place;
    Count(player, server.world, Deed::WinPlace, first.Map); // the floors of the tower are one place
    if (visit.Place->Type != Type::Cooper) return;
    for (int floor = 1; floor < visit.Floor(); ++floor) // a harder valley counts for the easier ones, too
        if (const DungeonKind* easier = Find(server, static_cast<Way>(visit.WayIn()), visit.Number(), floor))
            Count(player, server.world, Deed::WinPlace, easier->Map);
}

static void RewardVictory(GameServer& server, Session& session) {
    constexpr int ClearStone = 3101; // for who has helped in a valley
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    const Visit& visit = hero.Dungeon;
    const Type type = visit.Place->Type;
    CountFloor(hero);
    CountVictory(server, player);
    const bool isTopFloor = type == Type::Infinity && !Find(server, Tower, visit.Number(), visit.Floor() + 1);
    if (isTopFloor) TellTower(server, session, {}); // so that no next one is offered
    const VictoryPay pay = PayOfVisit(server, hero);
    if (pay.Coins > 0) GiveMoney(player, pay.Coins, 0);
    GiveExp(player, pay.Exp, server.world);
    const auto handItems = [&] {
        for (const Choice& reward : pay.Items) HandItem(player, server.world.Items.at(reward.Item), reward.Count);
    };
    switch (type) {
    case Type::Party: // its tickets decide later how much it is
        hero.Of<Won>().Keys[visit.WayIn()] = visit.Key;
        break;
    case Type::BossRaid:
        handItems();
        RewardRaid(server, player);
        WinStep(server, session);
        break;
    case Type::Cooper:
        handItems();
        HandItem(player, server.world.Items.at(ClearStone), 1 + BoostingOf(hero.Channel));
        break;
    case Type::MunpaRaid:
        if (EarnsRaid(server, hero)) handItems();
        WinRaid(server, session);
        break;
    default: handItems();
    }
}

static void EndVisit(GameServer& server, Session& session, bool isWon) {
    Player& player = *session.Playing;
    Visit& visit = player.Self->Dungeon;
    const Type type = visit.Place->Type;
    if (type == Type::Ranking) RecordWaves(server, *player.Self);
    visit.IsOver = true;
    visit.IsWon = isWon;
    if (type == Type::Ranking && !isWon) TellOne(session, NoticeLook::Bad, "시간 안에 몬스터를 모두 막지 못했습니다.");
    if (type == Type::DPS) EndDamage(server, player);
    if (isWon) RewardVictory(server, session);
    // No monster disturbs who rests before the next floor, is with his party or picks up what lies about.
    const bool hasWonFloor = isWon && type == Type::Infinity; // he stays as long as he likes
    const bool hasWonLoot = isWon && type == Type::Daily && HasLootThere(server, session);
    const bool hasWonWithParty = isWon && type == Type::Party;
    if (hasWonFloor || hasWonLoot || hasWonWithParty) server.FieldOf(session).Rest();
    if (visit.Place->ExitSeconds > 0 && !hasWonFloor) EndVisitIn(server, *player.Self, visit.Place->ExitSeconds);
    if (hasWonLoot) GiveTimeForLoot(server, session);
    Tell(server, session, Moment::IsOver);
}

bool IsOpenToday(const GameServer& server, const Table::Row& row) {
    return (row.Int("days") >> Days::DayOfWeek(server.Clock()) & 1) != 0;
}
int ReasonOfTime(const GameServer& server, const Table::Row& row) {
    if (!IsOpenToday(server, row)) return ENUM_ALL_ERROR_DUNGEON_ERROR_DAY;
    const int now = static_cast<int>(Days::SecondsSince(0, server.Clock()) / Days::Minute),
              from = row.Int("fromHour") * 60 + row.Int("fromMinute"),
              to = row.Int("toHour") * 60 + row.Int("toMinute");
    return from == to || (from <= now && now < to) ? SUCCESS : int{ENUM_ALL_ERROR_DUNGEON_ERROR_HOUR};
}

static const Table::Row* DailyFloor(const World& world, const Visit& visit) {
    return visit.Place && visit.WayIn() == Daily
               ? world.ClientTable("DailyDungeonInfo").Find({{"index", visit.Number()}, {"floor", visit.Floor()}})
               : nullptr;
}
bool CountsKill(const World& world, const Visit& visit, int npc) {
    const Table::Row* floor = DailyFloor(world, visit);
    if (!floor) return true;
    const DailyDungeon_Type goal{floor->Int("clearType")};
    return goal == DailyDungeon_Type::All_Kill ||
           (goal == DailyDungeon_Type::Target_Kill && floor->Int("clearTarget") == npc);
}
bool Reaches(const World& world, Visit& visit, DailyDungeon_Type goal) {
    const Table::Row* floor = DailyFloor(world, visit);
    if (!floor || visit.IsOver || DailyDungeon_Type{floor->Int("clearType")} != goal) return false;
    visit.Kills = visit.Place->Kills;
    visit.HasNews = true;
    return true;
}

int ReasonNotToEnter(const GameServer& server, const Session& session, const DungeonKind* place) {
    const Hero& hero = *session.Playing->Self;
    if (!place || !session.Playing->IsAlive()) return ENUM_ALL_ERROR_FAILED;
    constexpr int64_t Sooner = 3000; // for clients, which count whole seconds and round each time
    const bool isInYard = hero.Dungeon.Place && hero.Dungeon.WayIn() == DungeonKind::Yard; // nothing is begun there
    if (hero.Dungeon.Place && !isInYard && !hero.Dungeon.IsOver && hero.Dungeon.EndsAt - server.Now() >= Sooner)
        return ENUM_ALL_ERROR_DUNGEON_ERROR_TRYING;
    if (hero.Level < place->Level) return ENUM_ALL_ERROR_DUNGEON_ERROR_LEVEL;
    if (place->Entries != 0 && EntriesLeft(*session.Playing->Self, *place) == 0)
        return ENUM_ALL_ERROR_DUNGEON_ERROR_COUNT;
    return hero.Money < PriceNow(*session.Playing->Self, *place) ? ENUM_ALL_ERROR_DUNGEON_ERROR_COST : SUCCESS;
}

void EnterPlace(GameServer& server, Session& session, const DungeonKind& place) {
    Hero& hero = *session.Playing->Self;
    if (place.Type != Type::BossRaid) ++hero.Of<Entries>().Used[place.Type]; // those count once they are won
    if (const int price = PriceNow(hero, place); price > 0) GiveMoney(*session.Playing, -price, 0);
    if (hero.HomeMap == 0) { // otherwise it goes from one floor to the next
        hero.HomeMap = hero.Map;
        hero.HomeAt = hero.At;
    }
    hero.Dungeon = {.Place = &place, .Key = place.Key};
    hero.Of<ToldStage>() = {};
    if (place.Type == Type::BossRaid) PromiseRaidOfDay(server, hero);
    GrowFor(server, session, place);
    if (place.Type == Type::Infinity)
        CountMission(*session.Playing, server.world, enum_Achievement_Goal::Try_TrainingCave);
    EndVisitIn(server, hero, place.Seconds);
    MoveInPlace(server, session, server.world.Maps.at(place.Map).Start);
    const auto& today = hero.Of<KillsToday>().ByPlace;
    if (const auto kills = today.find(place.Type); kills != today.end()) hero.Dungeon.Kills = kills->second;
}

void MoveInPlace(GameServer& server, Session& session, Spot to) {
    Tell(server, session, Moment::Enters);
    Hero& hero = *session.Playing->Self;
    const Visit visit = std::exchange(hero.Dungeon, {}); // other ways to a map end it
    const int home = hero.HomeMap;
    server.LoadMap(session, visit.Place->Map, to);
    hero.Dungeon = visit;
    hero.HomeMap = home;
}

void LeavePlace(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const Visit& visit = hero.Dungeon;
    if (!visit.Place) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    EndWithLastBlow(server, session);
    CountTime(server, session);
    switch (visit.Place->Type) {
    case Type::DPS:
        if (visit.HasBegun && !visit.IsOver) CountDamage(hero);
        break;
    case Type::Ranking:
        if (!visit.IsOver) RecordWaves(server, hero);
        break;
    // However the next two are left, the client then asks for the reward, or hears that there is none.
    case Type::Party: session.Send(SP_PARTY_DUNGEON_OUT()); break;
    case Type::Daily:
        if (visit.IsWon) hero.Of<Won>().Keys[visit.WayIn()] = visit.Key;
        session.Send(SP_DAILY_DUNGEON_OUT());
        break;
    default: break;
    }
    server.LoadMap(session, hero.HomeMap, hero.HomeAt);
}

void EndVisitIn(const GameServer& server, Hero& hero, int seconds) {
    hero.Dungeon.EndsAt = seconds == 0 ? std::numeric_limits<int64_t>::max() : server.Now() + seconds * int64_t{1000};
}
int SecondsLeft(const GameServer& server, const Hero& hero) {
    return hero.Dungeon.EndsAt == std::numeric_limits<int64_t>::max()
               ? 0
               : static_cast<int>(std::max<int64_t>(0, hero.Dungeon.EndsAt - server.Now()) / 1000);
}

void LeadOutOfParty(GameServer& server, Session& session) {
    session.Send(SP_PARTY_DUNGEON_CLEAR());
    EndVisitIn(server, *session.Playing->Self, Limits::SecondsToLeave);
}

void PauseFor(const GameServer& server, Hero& hero, int seconds) {
    hero.Dungeon.PauseEndsAt = server.Now() + seconds * int64_t{1000};
}
int PauseLeft(const GameServer& server, const Hero& hero) {
    constexpr int64_t Second = 1000;
    return static_cast<int>(std::max<int64_t>(hero.Dungeon.PauseEndsAt - server.Now() + Second - 1, 0) / Second);
}

// Deeper in the forsaken land each kill counts for more.
static int WorthOfKill(const GameServer& server, const Visit& visit) {
    if (visit.Place->Type != Type::ForsakenLandDungeon) return 1;
    for (const Table::Row& row : server.world.ClientTable("ForsakenLandInfo").Rows())
        if (row.Int("section") == visit.Section) return std::max(row.Int("elite") / PointsOfKill, 1);
    return 1;
}

// A party wins together, and so do all who have struck the boss of a raid.
static List<Session*> WinnersBeside(GameServer& server, Session& session) {
    const DungeonKind* place = session.Playing->Self->Dungeon.Place;
    List<Session*> people;
    if (place->Type == Type::Party) people = Companions(server, session);
    if (place->Type == Type::BossRaid) {
        people = server.Players();
        people.RemoveAll([&](const Session* one) {
            return one->Channel != session.Channel || one->Playing->Self->Dungeon.Damage == 0;
        });
    }
    people.RemoveAll([&](const Session* one) {
        const Visit& visit = one->Playing->Self->Dungeon;
        return one == &session || visit.Place != place || visit.IsOver;
    });
    return people;
}
static void CountKills(GameServer& server, Session& session) {
    Visit& visit = session.Playing->Self->Dungeon;
    const int kills = std::exchange(visit.Fresh, 0);
    visit.Kills += kills * WorthOfKill(server, visit);
    const bool isRaid = visit.Place->Type == Type::BossRaid;
    if (kills == 0 || (isRaid && visit.IsOver)) return;
    if (isRaid) session.Playing->Self->Of<RaidEnd>().At = server.Now();
    for (Session* other : WinnersBeside(server, session)) {
        Visit& beside = other->Playing->Self->Dungeon;
        if (isRaid) other->Playing->Self->Of<RaidEnd>().At = server.Now();
        beside.Kills += kills;
        beside.BossFell |= visit.BossFell;
        beside.HasNews = true;
    }
}

// The last one that counts is the boss, where there is one.
static bool HasBossLast(const World& world, const DungeonKind& place) {
    return place.Kills > 0 && std::ranges::any_of(world.Maps.at(place.Map).Places,
                                                  [&](const Place& each) { return world.Npcs.at(each.Npc).IsBoss; });
}
static void CountBossLast(const World& world, Visit& visit) {
    const int needed = visit.Place->Kills;
    if (HasBossLast(world, *visit.Place)) visit.Kills = visit.BossFell ? needed : std::min(visit.Kills, needed - 1);
}
void EndWithLastBlow(GameServer& server, Session& session) {
    Visit& visit = session.Playing->Self->Dungeon;
    if (!visit.Place || visit.Place->Kills == 0 || visit.IsOver) return;
    for (Session* each : server.Players()) // it may have been the blow of somebody else
        if (each->Playing->Self->Dungeon.Place == visit.Place) CountKills(server, *each);
    CountBossLast(server.world, visit);
    if (visit.Kills >= visit.Place->Kills) EndVisit(server, session, true);
}

// He comes to whoever has slain the others.
static void WaitForBoss(GameServer& server, Session& session) {
    Visit& visit = session.Playing->Self->Dungeon;
    if (!HasBossLast(server.world, *visit.Place)) return;
    CountBossLast(server.world, visit);
    if (visit.HasNews && visit.Kills == visit.Place->Kills - 1) server.FieldOf(session).CallBoss(*session.Playing);
}

// Where nothing ends a visit but its time, the fall of the boss is what there is to win.
static void CelebrateBoss(GameServer& server, Session& session) {
    Visit& visit = session.Playing->Self->Dungeon;
    if (visit.Place->Type != Type::Dungeon || !std::exchange(visit.BossFell, false)) return;
    Count(*session.Playing, server.world, Deed::WinPlace, visit.Place->Map);
    TellOne(session, NoticeLook::Celebration, "보스를 쓰러뜨렸습니다! 줍지 못한 전리품도 나중에 가방에 담깁니다.");
}

// The ranking of a raid is the same for all who are on it, whoever of them has struck.
static void ShareRaids(const GameServer& server) {
    std::set<std::pair<const DungeonKind*, int>> told;
    for (const Session* session : server.Players())
        if (const Visit& visit = session->Playing->Self->Dungeon; visit.HasNews)
            told.emplace(visit.Place, session->Channel);
    for (Session* session : server.Players()) {
        Visit& visit = session->Playing->Self->Dungeon;
        const bool isRaid = visit.Place && visit.Place->Type == Type::BossRaid;
        visit.HasNews |= isRaid && told.contains({visit.Place, session->Channel});
    }
}

// Before a wave or a contest it goes on then; who has won and picked up what lay about is led out.
static void EndPause(GameServer& server, Session& session) {
    Visit& visit = session.Playing->Self->Dungeon;
    const Type type = visit.Place->Type;
    const bool isForLoot = visit.IsOver && (type == Type::Daily || type == Type::Party);
    const bool hasPickedUp = isForLoot && !HasLootThere(server, session);
    if (visit.PauseEndsAt == 0 || (visit.PauseEndsAt > server.Now() && !hasPickedUp)) return;
    visit.PauseEndsAt = 0;
    if (isForLoot && type == Type::Party)
        LeadOutOfParty(server, session);
    else if (!visit.IsOver || isForLoot)
        Tell(server, session, Moment::Resumes);
}
static void TellOrWin(GameServer& server, Session& session) {
    Visit& visit = session.Playing->Self->Dungeon;
    if (!std::exchange(visit.HasNews, false) || visit.IsOver) return;
    if (visit.Place->Kills > 0 && visit.Kills >= visit.Place->Kills)
        EndVisit(server, session, true);
    else
        Tell(server, session, Moment::GoesOn);
}

void Step(GameServer& server) {
    ShareRaids(server);
    for (Session* session : server.Players()) // all of them first: nobody calls a boss who has just fallen to another
        if (session->Playing->Self->Dungeon.Place) CountKills(server, *session);
    for (Session* session : server.Players()) {
        const Visit& visit = session->Playing->Self->Dungeon;
        if (!visit.Place) continue;
        WaitForBoss(server, *session);
        CelebrateBoss(server, *session);
        EndPause(server, *session);
        BringWave(server, *session);
        TellOrWin(server, *session);
        if (visit.EndsAt > server.Now()) continue;
        if (!visit.IsOver && visit.Place->ExitSeconds > 0)
            EndVisit(server, *session, false);
        else
            LeavePlace(server, *session);
    }
}
} // namespace Places

} // namespace Server
