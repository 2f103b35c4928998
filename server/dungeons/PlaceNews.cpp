// Tells the client's panels how a visit goes.
#include "protocol/Castles.h"
#include "protocol/Clans.h"
#include "protocol/Dungeons.h"
#include "protocol/Growth.h"
#include "protocol/RaidSteps.h"
#include "protocol/enums/DungeonActions.h"
#include "server/Table.h"
#include "server/castles/Castles.h"
#include "server/clans/Clan.h"
#include "server/clans/ClanRaid.h"
#include "server/dungeons/DungeonTimes.h"
#include "server/dungeons/PartyDungeon.h"
#include "server/dungeons/Places.h"
#include "server/dungeons/RaidSteps.h"
#include "server/dungeons/Tower.h"
#include "server/dungeons/WaveDungeon.h"
#include "server/items/Bag.h"
#include "server/shops/HuntingTokens.h"

namespace Server {

namespace Places {
namespace {
void TellWhoHelped(GameServer& server, Session& session) {
    const Hero& hero = *session.Playing->Self;
    SP_COOP_BOSS_RANK_LIST ranking;
    int place = 0;
    for (const Fighter& fighter : FightersOf(server, session)) {
        stCoopBossRank& player = ranking._stRankLIst[place++];
        player._strNic = fighter.Name;
        player._ui64Damage = static_cast<uint64_t>(std::max<int64_t>(fighter.Damage, 1));
        if (!fighter.IsOwn) continue;
        if (hero.OwnClan) {
            player._i32MunpaUnique = static_cast<int>(hero.OwnClan->Unique);
            player._stMunpaSimbol = hero.OwnClan->Mark;
        }
        ranking._stMyRank = player;
    }
    AfterTriumph(server, session, [ranking](Session& who) { who.Send(ranking); });
}

// What the panel was told last. When a visit begins or goes on it is told everything anew.
struct ToldPanel {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns;
    bool IsBossThere = false;
    int Wave = 0;
};

// What the panel of a visit is told at one moment.
struct PanelNews {
    GameServer& server;
    Session& session;
    const Moment moment;
    Hero& hero = *session.Playing->Self;
    const Visit& visit = hero.Dungeon;
    const Standing standing = StandingOf(server.world, visit);
    const int needed = visit.Place->Kills;
    // Of the needed kills. The boss is the last one, and others only count up to him.
    const int kills = standing == Standing::IsWon ? needed : standing == Standing::BossIsDue ? needed - 1 : visit.Kills;
    const uint32_t seconds = static_cast<uint32_t>(SecondsLeft(server, hero));
    const bool tellsEnd = moment == Moment::IsOver, tellsVictory = tellsEnd && visit.IsWon();
    const uint32_t pause = static_cast<uint32_t>(PauseLeft(server, hero));

    // --- What it is told before the map is loaded
    void TellTimeInTower();
    void TellTimeInClanDungeon();
    void TellTimeInClanRaid();
    void TellGathering();
    void TellBattle();

    // --- How the visit goes
    void TellDailyDungeon();
    void TellPartyDungeon();
    void TellTowerFloor();
    void TellSharedGauge();
    void TellLawlessScore();
    void TellClanRaid();
    void TellBossRaid();
    void ShowBoss();
    void TellDamage();
    void TellWaves();
    void TellClanContest();
    void TellHunt();
    void TellCastleRanking();
    void TellForsakenLand();
};

void PanelNews::TellBattle() {
    if (Castles::IsInBattle(hero)) Castles::TellBattle(server, session);
}
void PanelNews::TellTimeInTower() {
    SP_INFINITYTOWER_TIME_START time;
    time.ui32Tower_EndTimeStamp = server.Clock() + seconds;
    session.Send(time);
    TellTower(server, session, {});
}
static void TellTimeLeft(Session& session, uint32_t seconds) {
    SP_MUNPA_RAID_DUNGEON_TIME time;
    time._ui32DungeonTime = seconds;
    session.Send(time);
}
void PanelNews::TellTimeInClanDungeon() {
    TellTimeLeft(session, seconds);
}
void PanelNews::TellTimeInClanRaid() {
    TellRaid(server, session);
}
void PanelNews::TellGathering() {
    constexpr uint32_t UntilMapIsThere = 10; // the map is usually loaded sooner
    SP_BOSS_RAID_PROCESS waiting;
    waiting._i32CurrentState = BossRaidState::Gathers;
    waiting._dwRemainTime = UntilMapIsThere;
    session.Send(waiting);
}

static SP_PARTY_DUNGEON_TARGET GoalOf(int kills, int needed) {
    SP_PARTY_DUNGEON_TARGET goal;
    goal.i32TargetIndex = 1; // any monster counts
    goal.i32TargetCount = needed;
    goal.i32CurCount = kills;
    return goal;
}
void PanelNews::TellDailyDungeon() {
    session.Send(GoalOf(kills, needed));
    if (moment == Moment::GoesOn || !visit.IsWon() || pause != 0) return;
    const Table::Row* floor = DailyFloor(server.world, visit);
    SP_DAILY_CLEAR won;                                                        // also sent when he signs in again
    won.i32Result = floor && floor->Int("talk") != 0 ? won.Talks : won.Leaves; // after a talk he is led out, too
    session.Send(won);
}
void PanelNews::TellPartyDungeon() {
    SP_PARTY_DUNGEON_TALK talk;
    talk.i32PartyDungeonIndex = visit.Number();
    talk.i32PartyDungeonDifficulty = visit.Floor();
    talk.type = visit.IsOver() ? talk.BossIsDead : standing == Standing::BossIsDue ? talk.BossComes : talk.Begins;
    int& told = hero.Of<ToldStage>().Type;
    if (told != talk.type) {
        told = talk.type;
        session.Send(talk);
        constexpr int64_t AtOnce = 500;                       // the talk covers the attack buttons as soon as it opens
        if (!visit.IsOver()) session.Playing->Listen(AtOnce); // a player who skips the talk can soon fight
    }
    session.Send(GoalOf(kills, needed)); // the client takes the goal's name from the stage, so that was sent first
    SP_PARTY_DUNGEON_TIME_START time;
    time.ui32DungeonLimitTime = seconds;
    if (moment == Moment::Begins) session.Send(time);
}

void PanelNews::TellTowerFloor() {
    SP_INFINITYTOWER_NPC_COUNT goal;
    goal.i32MaxCount = needed;
    goal.i32CurCount = kills;
    session.Send(goal);
    if (visit.IsCave) {
        SP_SURYUN_TRY progress;
        progress.iType = tellsVictory ? CaveNews::Cleared : CaveNews::Fights;
        progress.iResult = goal.i32CurCount;
        progress.iFloor = visit.Floor();
        session.Send(progress);
    }
    if (!tellsVictory) return;
    SP_INFINITYTOWER_RESULT result;
    result.iFloor = visit.Floor();
    const VictoryPay pay = PayOfVisit(server, hero);
    result.iRewardEXP = pay.Exp;
    for (int i = 0; i < pay.Items.Count() && result.iItemID.Has(i); i++) {
        result.iItemID[i] = pay.Items[i].Item;
        result.iItemCount[i] = pay.Items[i].Count;
    }
    session.Send(result);
}

void PanelNews::TellSharedGauge() {
    SP_COOP_DUNGEON_SCORE score;
    score._i32MaxScore = needed - 1;
    score._i32CurrentScore = std::min(kills, needed - 1);
    score._i32MaxBossCount = 1;
    score._i32CurrentBossCount = visit.IsWon();
    const bool isThere = standing == Standing::BossIsDue;
    const bool wasThere = std::exchange(hero.Of<ToldPanel>().IsBossThere, isThere);
    score._i32Result = tellsVictory ? score.BossIsDown : isThere && !wasThere ? score.BossAppears : score.NoNews;
    session.Send(score);
    if (tellsVictory) TellWhoHelped(server, session);
}

void PanelNews::TellLawlessScore() {
    SP_ANARCHY_SCORE score;
    score._i32Rank = RankToday(visit.Place->Type, kills, server.Clock());
    score._i3Score = PointsOfKill * kills;
    session.Send(score);
}

void PanelNews::TellClanRaid() {
    SP_MUNPA_RAID_TIME_INFO stage;
    stage._i32Type = pause != 0 ? stage.BossComes : stage.BossIsThere;
    stage._dwRaidTime = pause != 0 ? pause : seconds;
    if (moment == Moment::Begins || moment == Moment::Resumes) session.Send(stage);
    SP_BANGPA_RAID_MESSAGE news;
    news._i32Type = news.BossIsDown;
    if (tellsVictory) session.Send(news);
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

void PanelNews::TellDamage() { // the contest begins when the player says so
    SP_DPS_DUNGEON_PROCESS state;
    state._i32TotalDamage = static_cast<int>(visit.Damage);
    const bool waits = !tellsEnd && pause != 0;
    state._dwRemainTime = waits ? pause : seconds;
    state._i32State = tellsEnd ? DamageContest::Leaves : waits ? DamageContest::Waits : DamageContest::Fights;
    if (moment != Moment::Begins) session.Send(state);
    SP_DPS_DUNGEON_RESULT result;
    result._i32Score = state._i32TotalDamage;
    result._i32DungeonIndex = visit.Number();
    if (tellsEnd) session.Send(result);
}

static void OfferCards(Session& session, const List<int>& cards) {
    SP_WAVE_DUNGEON_CARD_INFO offer;
    offer.FillStart(offer._i32Index, cards);
    if (!cards.Empty()) session.Send(offer);
}
static void TellWait(Session& session, uint32_t seconds) { // until the next wave, or until everybody must leave
    SP_WAVE_DUNGEON_READY wait;
    wait._dwTimestamp = seconds;
    session.Send(wait);
}
void PanelNews::TellWaves() {
    if (visit.IsOver()) {
        TellTimeLeft(session, visit.IsWon() ? seconds : 0); // 0: the panel says that no further wave comes
        return TellWait(session, seconds);
    }
    const int current = visit.Wave;
    const bool isNext = std::exchange(hero.Of<ToldPanel>().Wave, current) != current;
    const bool isNews = isNext || moment == Moment::Begins;
    if (isNews && !visit.Cards.contains(current))
        OfferCards(session, Waves::CardsFor(current, server.world.ClientTable("WaveCardInfo")));
    if (pause != 0) {
        if (!isNews) return;
        TellTimeLeft(session, seconds); // the pause and the wave after it
        return TellWait(session, pause);
    }
    if (isNews || moment == Moment::Resumes) {
        TellTimeLeft(session, seconds);
        SP_WAVE_DUNGEON_START wave;
        wave._i32CurrentRound = current;
        wave._i32MaxRound = needed / Waves::Monsters;
        wave._i32RemainNpc = Waves::Left(visit);
        return session.Send(wave);
    }
    SP_WAVE_DUNGEON_PROCESS rest;
    rest._i32RemainNpc = Waves::Left(visit);
    session.Send(rest);
}

void PanelNews::TellHunt() {
    if (moment == Moment::Begins)
        BeginHunt(session);
    else
        FollowHunt(server, session);
}

void PanelNews::TellClanContest() {
    const auto charged = static_cast<uint32_t>(TimeInClanContest(server, hero).Charged);
    SP_WORLDBANGPA_TIMEPROCESS time;
    time._ui32BasicTime_EndStamp = server.Clock() + seconds - charged;
    if (charged != 0) time._ui32ChargeTime_EndStamp = server.Clock() + seconds;
    if (moment == Moment::Begins) session.Send(time);
}

void PanelNews::TellCastleRanking() {
    if (Castles::IsInBattle(hero)) Castles::TellBattleRanking(server, session);
}

void PanelNews::TellForsakenLand() {
    SP_UNION_DUNGEON_MOVE_FLOOR section; // the client may still show the section of an earlier visit
    section.i32Floor = visit.Section;
    if (moment == Moment::Begins) session.Send(section);
    SP_UNION_SCORE score;
    score.i32Rank = RankToday(visit.Place->Type, kills, server.Clock());
    score.i32Score = static_cast<uint32_t>(PointsOfKill * kills);
    score._i32MyFloor = visit.Section;
    session.Send(score);
}

// What the panel is told in each type of place: before the map is loaded, and then how the visit goes. The dungeons
// below the castles are of the type Castle, too, but only who fights for a castle is told of a battle.
struct Panel {
    void (PanelNews::*TellEntry)() = nullptr;
    void (PanelNews::*Tell)() = nullptr;
};
const std::map<Type, Panel> Panels{
    {Type::Daily, {.Tell = &PanelNews::TellDailyDungeon}},
    {Type::Party, {.Tell = &PanelNews::TellPartyDungeon}},
    {Type::Infinity, {&PanelNews::TellTimeInTower, &PanelNews::TellTowerFloor}},
    {Type::Cooper, {.Tell = &PanelNews::TellSharedGauge}},
    {Type::Lawnessless, {.Tell = &PanelNews::TellLawlessScore}},
    {Type::MunpaRaid, {&PanelNews::TellTimeInClanRaid, &PanelNews::TellClanRaid}},
    {Type::BossRaid, {&PanelNews::TellGathering, &PanelNews::TellBossRaid}},
    {Type::DPS, {.Tell = &PanelNews::TellDamage}},
    {Type::Ranking, {.Tell = &PanelNews::TellWaves}},
    {Type::MunpaDungeon, {.TellEntry = &PanelNews::TellTimeInClanDungeon}},
    {Type::Castle, {&PanelNews::TellBattle, &PanelNews::TellCastleRanking}},
    {Type::WorldHunting, {.Tell = &PanelNews::TellHunt}},
    {Type::IntegrationWorldHunting, {.Tell = &PanelNews::TellHunt}},
    {Type::ForsakenLandDungeon, {.Tell = &PanelNews::TellForsakenLand}},
    {ContestOfClans, {.Tell = &PanelNews::TellClanContest}},
};
} // namespace

void TellPanel(GameServer& server, Session& session, Moment moment) {
    const auto panel = Panels.find(session.Playing->Self->Dungeon.Place->Type);
    if (panel == Panels.end()) return;
    const auto tell = moment == Moment::Enters ? panel->second.TellEntry : panel->second.Tell;
    if (!tell) return;
    PanelNews news{server, session, moment};
    (news.*tell)();
}
} // namespace Places

} // namespace Server
