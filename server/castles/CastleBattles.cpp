// The battles for the castles: the way there, who holds them and their towers meanwhile, and how they end.
#include "protocol/enums/CastleBattles.h"
#include "protocol/Castles.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/Castles.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/castles/Beasts.h"
#include "server/castles/Declaration.h"
#include "server/castles/Keep.h"
#include "server/castles/Siege.h"
#include "server/castles/Towers.h"
#include "server/castles/War.h"
#include "server/clans/Clan.h"
#include "server/dungeons/Places.h"

namespace Server::Castles {

namespace {
bool IsInside(const Hero& hero, int castle) {
    return IsInBattle(hero) && hero.Dungeon.Number() == castle;
}

// --- How they end

// Who has won the castle of this server: his clan, or anybody else. That of all goes to a server (Towers.h).
constexpr int OwnClan = OwnServer, OtherClan = OwnClan + 1;

// By now, wherever the master is, also signed out. The castle stays as it was when nobody of his clan has been there.
int WinnerOfKeep(GameServer& server, const Session& session) {
    Hero& hero = *session.Playing->Self;
    if (!IsKeepFoughtSince(server, session, OfClan(server, hero).DeclaredAt))
        return IsInside(hero, OfTheServer) && HoldsCastle(server, hero, OfTheServer) ? OwnClan : Nobody;
    return hero.OwnClan && HolderOfKeep(server, session) == hero.OwnClan->Unique ? OwnClan : OtherClan;
}
int WinnerOf(GameServer& server, const Session& session, int castle) {
    if (castle == OfTheServer) return WinnerOfKeep(server, session);
    const bool isOwnClanThere = std::ranges::any_of(FightersFor(server, session, castle), [&](const Session* each) {
        return each == &session || OfOneClan(*session.Playing->Self, *each->Playing->Self);
    });
    return isOwnClanThere ? WinnerNow(server, session) : Nobody;
}
// For who has declared it, or leads its army. False when nothing is to be settled any more.
bool Settle(Hero& master, int castle, int winner) {
    Declaration& siege = master.Of<Declaration>();
    if (!siege.IsOpen(castle)) return false;
    siege.Close(castle);
    const bool isHis = castle == OfTheServer || master.LeadsClan(); // who leads no clan fights for others
    if (isHis && winner != Nobody) siege.Of(castle).Settle(winner == OwnClan);
    siege.Ended = {.Castle = castle, .Winner = winner};
    return true;
}
// With the time, or when a master goes before and leaves nobody of his clan there; the client hears of it outside, as
// windows close on the way.
void EndBattle(GameServer& server, Session& session, int castle) {
    Hero& hero = *session.Playing->Self;
    const int winner = WinnerOf(server, session, castle);
    if (castle == OfServers && IsInside(hero, castle) && hero.Of<Declaration>().ArmyAt != 0)
        RecordBattle(server, session, winner);
    Settle(hero, castle, winner);
}
// A master who isn't there himself hears at once how it has ended.
void EndForMaster(GameServer& server, const Session& follower, int castle) {
    Hero& hero = *follower.Playing->Self;
    Hero& master = MasterOf(server, hero);
    const bool endsItHimself = server.SessionOf(master.Unique) && IsInside(master, castle);
    if (&master == &hero || endsItHimself) return;
    if (Settle(master, castle, WinnerOf(server, follower, castle)))
        master.Of<Declaration>().Ended.HearsAt = server.Clock();
}

// --- What clients hear of them

// A master leads his own server's.
template <typename Record>
void NameTeams(Record& record, const Hero& hero, bool followsMaster) {
    record._strMunpaName_1 =
        hero.OwnClan && (hero.LeadsClan() || followsMaster) ? hero.OwnClan->Name : OwnArmy.Leader.Name;
    record._strMunpaName_2 = Armies[1].Leader.Name;
    record._strMunpaName_3 = Armies[2].Leader.Name;
}
void TellResultOfKeep(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const bool isWon = HoldsCastle(server, hero, OfTheServer);
    SP_TAVRIN_CASTLE_BATTLE_END result;
    const int rank = RankAtKeep(server, session, hero.OwnClan->Unique); // not by who has the castle
    result.i32CastleBattleRanking = rank != 0 ? rank : isWon ? 1 : 2;
    result.i32CastleIndex = OfTheServer;
    const Invented::Clan& lords = LordsFor(server, hero);
    result._wcOwnerClanName = isWon ? hero.OwnClan->Name : lords.Name;
    result._wcOwnerCharName = isWon ? hero.OwnClan->Master().Name : lords.Master;
    session.Send(result);
}
void TellResultOfServers(GameServer& server, Session& session, const EndedBattle& battle) {
    SP_WORLD_TAVRIN_CASTLE_BATTLE_END result;
    result._i32WinerServer = battle.Winner;
    auto lives = LivesOfTowers(server, session);
    if (battle.Winner != Nobody) // his friends have felled the others
        for (int team = 0; team < Servers; ++team)
            if (team != battle.Winner) lives[static_cast<size_t>(team)] = 0;
    result._i32TowerPercent_1 = lives[0];
    result._i32TowerPercent_2 = lives[1];
    result._i32TowerPercent_3 = lives[2];
    NameTeams(result, *session.Playing->Self, battle.HasFollowed);
    session.Send(result);
}
void TellResult(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    EndedBattle& battle = hero.Of<Declaration>().Ended;
    if (hero.Dungeon.Place || battle.Castle == 0 || server.Clock() < battle.HearsAt) return;
    const EndedBattle told = std::exchange(battle, {});
    if (told.Castle == OfServers)
        TellResultOfServers(server, session, told);
    else if (hero.OwnClan)
        TellResultOfKeep(server, session);
    TellCastles(server, session, {});
}
void TellLate(GameServer& server, Session& session) {
    if (session.Playing->Self->Of<Declaration>().Ended.HearsAt != 0) TellResult(server, session);
}

// --- Their course

// The phases that the client knows, while something is ahead.
struct ToldCourses {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    int OfServer = 0, OfServers = 0;
    bool IsAdmitted = false;
    bool operator==(const ToldCourses&) const = default;
};
// Who fights for his clan, in a battle that was on when he heard of it last.
bool HasEndedFor(const Hero& follower, int castle, int toldPhase, const Course& now) {
    const int battle = castle == OfTheServer ? static_cast<int>(CASTLE_TIME_STATE::CTS_BATTLE)
                                             : static_cast<int>(WORLD_CASTLE_TIME_STATE::WORLD_BATTLE_START);
    return !follower.LeadsClan() && IsInside(follower, castle) && toldPhase == battle && !now.IsBattle;
}
void FollowCourses(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    Declaration& siege = hero.Of<Declaration>();
    ToldCourses& told = hero.Of<ToldCourses>();
    if (siege.Paid != 0 && siege.DeclaredAt == 0) siege.DeclaredAt = server.Clock(); // without a time it begins now
    const Course ofServer = CourseOf(server, hero, OfTheServer), ofServers = CourseOf(server, hero, OfServers);
    if (HasEndedFor(hero, OfTheServer, told.OfServer, ofServer) ||
        HasEndedFor(hero, OfServers, told.OfServers, ofServers)) {
        EndForFollower(server, session);
        return Places::LeavePlace(server, session);
    }
    for (const auto& [castle, course] : {std::pair(OfTheServer, ofServer), {OfServers, ofServers}}) {
        if (!course.IsBattle || server.Clock() < course.End()) continue;
        EndBattle(server, session, castle);
        if (IsInside(hero, castle)) return Places::LeavePlace(server, session);
        return TellResult(server, session);
    }
    const ToldCourses now{OfClan(server, hero).Paid != 0 || ofServer.IsBattle ? ofServer.Phase : 0,
                          ArmyOf(server, hero) != 0 ? ofServers.Phase : 0, IsAdmitted(server, siege)};
    if (told == now) return;
    told = now;
    TellCastles(server, session, {});
}

// --- The way there

// Of the towers, and behind them the beast.
void FillLives(GameServer& server, const Session& session, auto& slots, const Beast& beast) {
    const auto towers = LivesOfTowers(server, session);
    for (size_t i = 0; i < towers.size(); ++i) slots[static_cast<int64_t>(i)] = towers[i];
    slots[Servers] = beast.Life;
}
// How the battle stands, as it is told on the way in.
SP_TAVRIN_CASTLE_BATTLEMAP BattleFor(GameServer& server, const Session& session, int castle) {
    const Course course = CourseOf(server, *session.Playing->Self, castle);
    SP_TAVRIN_CASTLE_BATTLEMAP battle;
    battle.i32CastleIndex = castle;
    battle.ui32BattleStartTimeStmap = course.Start;
    battle.ui32BattleEndTimeStmap = course.End();
    battle.i32CastWarpCoolTime = 10'000;
    if (castle == OfTheServer) {
        battle.ui32CastleTopDestroyTime = KeepReturnsAt(server, session);
        FillLivesOfKeep(server, session, battle.byDoorNpcHPpercent);
    } else {
        const Beast beast = BeastIn(server, session, OfServers);
        battle.ui32CastleTopDestroyTime = beast.FellAt;
        FillLives(server, session, battle.byDoorNpcHPpercent, beast);
    }
    return battle;
}
int ReasonAgainstBattle(GameServer& server, Session& session, int castle, const DungeonKind* place) { // or SUCCESS
    const bool isOn = CourseOf(server, *session.Playing->Self, castle).IsBattle;
    if (!isOn && !server.IsOperator(session)) return CastleAction::NoBattle; // operators look at places
    return Places::ReasonNotToEnter(server, session, place);
}
// To one of the places inside that the client lists, counted from 1.
void WarpInBattle(GameServer& server, Session& session, int castle, int number) {
    int listed = 0;
    for (const Table::Row& row : server.world.ClientTable("CastleWarpInfo").Rows()) {
        if (row.Int("castle") != castle) continue;
        ++listed;
        if (listed != number) continue;
        const List<int> tile = row.Ints("place");
        return Places::MoveInPlace(server, session, {tile[0], tile[1]});
    }
}
void GoToBattle(GameServer& server, Session& session, const CP_TAVRIN_CASTLE_BATTLEMAP& request) {
    const int castle = request.i32CastleIndex;
    SP_TAVRIN_CASTLE_BATTLEMAP answer = BattleFor(server, session, castle);
    answer.i32Type = request.i32Type;
    if (request.i32Type == BattleMove::Enter) {
        const DungeonKind* place = Places::Find(server, Places::Battle, castle, 1);
        answer.i32Result = ReasonAgainstBattle(server, session, castle, place);
        if (answer.i32Result != SUCCESS) return session.Send(answer);
        return Places::EnterPlace(server, session, *place); // that tells it
    }
    const bool isThere = IsInBattle(*session.Playing->Self);
    session.Send(answer, isThere ? SUCCESS : ENUM_ALL_ERROR_FAILED);
    if (!isThere) return;
    if (request.i32Type == BattleMove::Leave) return LeaveBattle(server, session);
    WarpInBattle(server, session, castle, request.i32WarpIndex);
}

// A master goes before the end: those of his clan who are there fight on, and he can come back to them.
bool IsLeftToOthers(GameServer& server, const Session& session, int castle) {
    const Hero& hero = *session.Playing->Self;
    if (!hero.LeadsClan() || (castle == OfServers && IsDecided(server, session))) return false;
    return std::ranges::any_of(FightersFor(server, session, castle), [&](const Session* each) {
        return each != &session && OfOneClan(hero, *each->Playing->Self);
    });
}

const Answers<TellTowers, GoToBattle> battles(Stage::Playing);
const Greeting result(TellResult);
const EachSecond following(FollowCourses), late(TellLate);
} // namespace

bool IsInBattle(const Hero& hero) {
    return hero.Dungeon.Place && hero.Dungeon.WayIn() == DungeonKind::Battle;
}
List<Session*> FightersFor(const GameServer& server, const Session& session, int castle) {
    List<Session*> fighters;
    for (Session* each : server.Players())
        if (each->Channel == session.Channel && each->At == Stage::Playing && each->Playing->Battle == castle)
            fighters.Add(each);
    return fighters;
}
void TellBattle(GameServer& server, Session& session) {
    session.Send(BattleFor(server, session, session.Playing->Self->Dungeon.Number()));
}
void TellTowers(GameServer& server, Session& session, const CP_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST&) {
    SP_TAVRIN_WORLD_CASTLE_JOIN_CNT_BROADCAST people;
    NameTeams(people, *session.Playing->Self, FollowsMaster(server, *session.Playing->Self));
    for (int i = 0; i < 3; i++) {
        people.i32MunpaEnter[i] = Armies[i].Fighters;
        people.i32ArmyEnter[i] = Armies[i].Volunteers;
    }
    session.Send(people);
    SP_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST towers;
    const Beast beast = BeastIn(server, session, OfServers);
    FillLives(server, session, towers.byDoorNpcHPpercent, beast);
    towers.i32BuffNpcDeadTimestamp = static_cast<int>(beast.FellAt);
    session.Send(towers);
}
bool HoldsNow(GameServer& server, const Session& session) {
    Hero& hero = *session.Playing->Self;
    if (!IsInside(hero, OfTheServer)) return HoldsCastle(server, hero, OfTheServer);
    return hero.OwnClan && HolderOfKeep(server, session) == hero.OwnClan->Unique;
}

void EndForFollower(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const int castle = hero.Dungeon.Number();
    EndForMaster(server, session, castle);
    Declaration& siege = hero.Of<Declaration>();
    siege.Ended = {.Castle = castle, .HasFollowed = true};
    if (castle == OfTheServer) {
        const bool keepsIt = FightsByItself(server, hero); // nobody else does so for his clan
        if (keepsIt) siege.Of(castle).Settle(WinnerOf(server, session, castle) == OwnClan);
        return;
    }
    siege.Ended.Winner = WinnerNow(server, session);
    RecordBattle(server, session, siege.Ended.Winner);
    siege.ArmyAt = 0; // he may have applied to another one before
}
void LeaveBattle(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const int castle = hero.Dungeon.Number();
    if (CourseOf(server, hero, castle).IsBattle) {
        const bool goesOn = IsLeftToOthers(server, session, castle);
        if (!goesOn) EndBattle(server, session, castle);
        if (goesOn && castle == OfServers) RecordBattle(server, session, Nobody);
    }
    constexpr uint32_t Farewell = 12; // the others fight on
    EndedBattle& battle = hero.Of<Declaration>().Ended;
    if (battle.Castle == OfServers && battle.Winner != OwnServer) battle.HearsAt = server.Clock() + Farewell;
    Places::LeavePlace(server, session);
}

} // namespace Server::Castles
