#include "server/dungeons/Courses.h"
#include "protocol/Dungeons.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Quests.h"
#include "server/Channels.h"
#include "server/Table.h"
#include "server/clans/Clan.h"
#include "server/clans/ClanRaid.h"
#include "server/dungeons/BossRaids.h"
#include "server/dungeons/DamageContest.h"
#include "server/dungeons/PanelNews.h"
#include "server/dungeons/PartyDungeon.h"
#include "server/dungeons/Tower.h"
#include "server/dungeons/WaveDungeon.h"
#include "server/items/Bag.h"
#include "server/quests/Missions.h"
#include "server/quests/Quests.h"
#include "server/social/Notices.h"
#include "server/social/Parties.h"

namespace Server::Places {

void Course::CountPlace(GameServer& server, Session& session) {
    Count(*session.Playing, server.world, GoalType::Clear_Dungeon, session.Playing->Self->Dungeon.Place->Map);
}
void Course::HandItems(GameServer& server, Session& session, const List<ItemCount>& items) {
    for (const ItemCount& reward : items) HandItem(*session.Playing, server.world.Items.at(reward.Item), reward.Count);
}

namespace {
Visit& VisitOf(const Session& session) {
    return session.Playing->Self->Dungeon;
}
// Sends the monsters away, so that the winner is left in peace.
void KeepPeace(GameServer& server, Session& session) {
    server.FieldOf(session).Rest();
}

// Whether two players still fight in the same place.
bool AreTogether(const Session& one, const Session& other) {
    const Visit &own = VisitOf(one), &beside = VisitOf(other);
    return one.Channel == other.Channel && own.Place == beside.Place && !own.IsOver() && !beside.IsOver();
}
bool HasStruck(const Session* one) {
    return VisitOf(*one).Damage != 0;
}
// Adds kills to the visits of those of `others` who are in the same place.
void ShareWith(const GameServer& server, const Session& session, int kills, const List<Session*>& others) {
    if (VisitOf(session).IsOver()) return;
    session.Playing->Self->Of<RaidEnd>().At = server.Now();
    for (const Session* other : others) {
        if (other == &session || !AreTogether(session, *other)) continue;
        Visit& beside = VisitOf(*other);
        beside.Progress += kills;
        beside.BossFell |= VisitOf(session).BossFell;
        beside.HasNews = true;
        other->Playing->Self->Of<RaidEnd>().At = server.Now();
    }
}
void ShareWithAll(GameServer& server, Session& session, int kills) {
    List<Session*> all = server.Clients(); // also who rises or comes back just now, and still loads the map
    all.RemoveAll([](const Session* one) { return !one->Playing; });
    ShareWith(server, session, kills, all);
}
// All who have struck somebody there win together.
void ShareWithFighters(GameServer& server, Session& session, int kills) {
    List<Session*> fighters = server.Players();
    fighters.RemoveAll([](const Session* one) { return !HasStruck(one); });
    ShareWith(server, session, kills, fighters);
}

// --- The dungeons of the window. A visit only ends when its time is over, so the most to win is the fall of the boss

void CelebrateBoss(GameServer& server, Session& session) {
    Visit& visit = VisitOf(session);
    if (!visit.BossFell) return;
    visit.BossFell = false; // the boss can come back during the visit
    Course::CountPlace(server, session);
    TellOne(session, NoticeLook::Celebration, "보스를 쓰러뜨렸습니다!");
}

// --- Daily dungeons. The winner is led out, but first has time to pick up what lies there

void StayInDaily(GameServer& server, Session& session) {
    if (LetWinnerStay(server, session)) KeepPeace(server, session);
}
void ResumeDaily(GameServer& server, Session& session) {
    Reach(server, session, Moment::Resumes);
}
// When he leaves, the client asks for the reward, or tells him that there is none. It does the same for party dungeons.
void GoOutOfDaily(GameServer&, Session& session) {
    const Visit& visit = VisitOf(session);
    if (visit.IsWon()) session.Playing->Self->Of<Won>().Keys[visit.WayIn()] = visit.Key;
    session.Send(SP_DAILY_DUNGEON_OUT());
}

// --- Party dungeons. All who are there win together

void ShareWithParty(GameServer& server, Session& session, int kills) {
    List<Session*> party; // also who rises or comes back just now, and still loads the map
    for (const uint32_t member : PartyOf(session))
        if (Session* other = server.SessionOf(member)) party.Add(other);
    ShareWith(server, session, kills, party);
}
// The player first says how many tickets he uses for the reward.
void KeepReward(GameServer&, Session& session, const List<ItemCount>&) {
    const Visit& visit = VisitOf(session);
    session.Playing->Self->Of<Won>().Keys[visit.WayIn()] = visit.Key;
}
void GoOutOfParty(GameServer&, Session& session) {
    session.Send(SP_PARTY_DUNGEON_OUT());
}

// --- The tower. For quests all floors count as one place

void TryTower(GameServer& server, Session& session) {
    CountMission(*session.Playing, server.world, enum_Achievement_Goal::Try_TrainingCave);
}
void CountClimb(GameServer& server, Session& session) {
    const Visit& visit = VisitOf(session);
    CountFloor(*session.Playing->Self);
    Count(*session.Playing, server.world, GoalType::Clear_Dungeon, Find(server, Way::Tower)->Map);
    const bool isTop = !Find(server, Way::Tower, visit.Number(), visit.Floor() + 1);
    if (isTop) TellTower(server, session, {}); // then the client offers no next floor
}

// --- Valleys. All who are there fill one gauge and win together. A harder valley also counts as the easier ones

void JoinGauge(GameServer& server, Session& session) {
    int& progress = VisitOf(session).Progress;
    for (const Session* other : server.Players())
        if (AreTogether(session, *other)) progress = std::max(progress, VisitOf(*other).Progress);
}
void CountValleys(GameServer& server, Session& session) {
    const Visit& visit = VisitOf(session);
    Course::CountPlace(server, session);
    for (int floor = 1; floor < visit.Floor(); ++floor)
        if (const DungeonKind* easier = Find(server, static_cast<Way>(visit.WayIn()), visit.Number(), floor))
            Count(*session.Playing, server.world, GoalType::Clear_Dungeon, easier->Map);
}
void RewardHelp(GameServer& server, Session& session, const List<ItemCount>& items) {
    constexpr int ClearStone = 3101;
    Course::HandItems(server, session, items);
    HandItem(*session.Playing, server.world.Items.at(ClearStone), 1 + BoostingOf(session.Playing->Self->Channel));
}

// --- Raids of a clan. All who are there win together, whoever has struck the boss: it doesn't come back for the
// others. Clans that have called the same boss meet there

// The boss waits until all had time to get ready.
void LetBossWait(GameServer& server, Session& session, Moment moment) {
    constexpr int TimeToGetReady = 10;
    Visit& visit = VisitOf(session);
    Field& field = server.FieldOf(session);
    if (moment == Moment::Begins && !std::exchange(visit.HasBegun, true))
        if (const int wait = field.DelayBoss(TimeToGetReady)) PauseFor(server, *session.Playing->Self, wait);
    if (moment == Moment::Resumes) field.CallBoss(*session.Playing);
}
void RewardClanRaid(GameServer& server, Session& session, const List<ItemCount>& items) {
    if (EarnsRaid(server, *session.Playing->Self)) Course::HandItems(server, session, items);
    WinRaid(server, session);
}

// --- Raids on a boss

// Gives the rewards that the client's table has for the player's rank.
void RewardRank(GameServer& server, Session& session) {
    enum { Kind, Item, Count, Columns }; // the columns of each reward
    Player& player = *session.Playing;
    const Visit& visit = player.Self->Dungeon;
    const int rank = RankInRaid(server, session);
    const Table::Row* row = nullptr;
    for (const Table::Row& each : server.world.ClientTable("BossRaidRewardInfo").Rows())
        if (each.Int("boosting") == BoostingOf(player.Self->Channel) && each.Int("raid") == visit.Number() &&
            each.Int("floor") == visit.Floor() && each.Int("best rank") <= rank && rank <= each.Int("worst rank"))
            row = &each;
    if (!row) return;
    for (int column = row->Place("kind"); row->Has(column + Count); column += Columns)
        if (enum_CoinType{row->Int(column + Kind)} == enum_CoinType::Item)
            HandItem(player, server.world.Items.at(row->Int(column + Item)), row->Int(column + Count));
}
void RewardRaid(GameServer& server, Session& session, const List<ItemCount>& items) {
    Course::HandItems(server, session, items);
    RewardRank(server, session);
    TellRaids(server, session);
}

// --- The contest of damage. Whoever never begins it has no score

void EndContest(GameServer& server, Session& session) {
    if (VisitOf(session).HasBegun) EndDamage(server, *session.Playing);
}
void LeaveContest(GameServer&, Session& session) {
    const Visit& visit = VisitOf(session);
    if (visit.HasBegun && !visit.IsOver()) CountDamage(*session.Playing->Self);
}

// --- Waves

void EndWaves(GameServer& server, Session& session) {
    RecordWaves(server, *session.Playing->Self);
    if (!VisitOf(session).IsWon()) TellOne(session, NoticeLook::Bad, "시간 안에 몬스터를 모두 막지 못했습니다.");
}
void LeaveWaves(GameServer& server, Session& session) {
    if (!VisitOf(session).IsOver()) RecordWaves(server, *session.Playing->Self);
}

// --- The lawless zone and the forsaken land. Their rankings are those of a day, so the next visit goes on with the
// kills of this one. In the forsaken land a kill counts for more in later sections

void KeepKillsOfDay(GameServer&, Session& session, Moment) {
    const Visit& visit = VisitOf(session);
    session.Playing->Self->Of<KillsToday>().ByPlace[visit.Place->Type] = visit.Progress;
}
int WorthInSection(const GameServer& server, const Visit& visit) {
    for (const Table::Row& row : server.world.ClientTable("ForsakenLandInfo").Rows())
        if (row.Int("section") == visit.Section) return std::max(row.Int("elite") / PointsOfKill, 1);
    return 1;
}

const std::map<Type, Course> Courses{
    {Type::Dungeon, {.GoOn = CelebrateBoss}},
    {Type::Daily,
     {.Tell = &PanelNews::TellDailyDungeon,
      .Rest = StayInDaily,
      .LeavesOnceWon = true,
      .PickedUp = ResumeDaily,
      .Leave = GoOutOfDaily}},
    {Type::Party,
     {.ShareKills = ShareWithParty,
      .Tell = &PanelNews::TellPartyDungeon,
      .Reward = KeepReward,
      .Rest = KeepPeace,
      .LeavesOnceWon = true,
      .PickedUp = LeadOutOfParty,
      .Leave = GoOutOfParty}},
    {Type::Infinity,
     {.Enter = TryTower,
      .TellEntry = &PanelNews::TellTimeInTower,
      .Tell = &PanelNews::TellTowerFloor,
      .CountVictory = CountClimb,
      .Rest = KeepPeace,
      .LeavesOnceWon = true}},
    {Type::Cooper,
     {.Enter = JoinGauge,
      .ShareKills = ShareWithAll,
      .Tell = &PanelNews::TellSharedGauge,
      .CountVictory = CountValleys,
      .Reward = RewardHelp}},
    {Type::MunpaRaid,
     {.ShareKills = ShareWithAll,
      .OnMoment = LetBossWait,
      .TellEntry = &PanelNews::TellTimeInClanRaid,
      .Tell = &PanelNews::TellClanRaid,
      .Reward = RewardClanRaid}},
    {Type::BossRaid,
     {.CountsOnceWon = true,
      .ShareKills = ShareWithFighters,
      .RanksAll = true,
      .TellEntry = &PanelNews::TellGathering,
      .Tell = &PanelNews::TellBossRaid,
      .Reward = RewardRaid}},
    {Type::DPS, {.Tell = &PanelNews::TellDamage, .End = EndContest, .Leave = LeaveContest}},
    {Type::Ranking,
     {.GoOn = BringWave,
      .OnMoment = GoOnWithWaves,
      .Tell = &PanelNews::TellWaves,
      .End = EndWaves,
      .Leave = LeaveWaves}},
    {Type::Lawnessless, {.OnMoment = KeepKillsOfDay, .Tell = &PanelNews::TellLawlessScore}},
    {Type::ForsakenLandDungeon,
     {.WorthOfKill = WorthInSection, .OnMoment = KeepKillsOfDay, .Tell = &PanelNews::TellForsakenLand}},
    {Type::MunpaDungeon, {.TellEntry = &PanelNews::TellTimeInClanDungeon}},
    // the dungeons below the castles, too, but only who fights for a castle is told of a battle
    {Type::Castle, {.TellEntry = &PanelNews::TellBattle, .Tell = &PanelNews::TellCastleRanking}},
    {Type::WorldHunting, {.Tell = &PanelNews::TellHunt}},
    {Type::IntegrationWorldHunting, {.Tell = &PanelNews::TellHunt}},
    {TypeOfClanContest, {.Tell = &PanelNews::TellClanContest}},
};
} // namespace

bool WinsRaidWith(const Session& slayer, const Session& other) {
    const DungeonKind* place = VisitOf(slayer).Place;
    if (!place || !AreTogether(slayer, other)) return false;
    return place->Type == Type::MunpaRaid || (place->Type == Type::BossRaid && HasStruck(&other));
}

const Course& CourseOf(const DungeonKind& place) {
    static const Course Usual;
    const auto own = Courses.find(place.Type);
    return own == Courses.end() ? Usual : own->second;
}

} // namespace Server::Places
