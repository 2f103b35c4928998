// The battles for the castles: how players come there, what they are told on the way, and when a battle ends by itself.
#include "protocol/enums/CastleBattles.h"
#include "protocol/Castles.h"
#include "protocol/enums/CastleActions.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/castles/CastleBattles.h"
#include "server/castles/Keep.h"
#include "server/castles/Siege.h"
#include "server/castles/Towers.h"
#include "server/castles/War.h"
#include "server/clans/Clan.h"
#include "server/dungeons/Places.h"
#include "server/field/Villains.h"

namespace Server::Castles {

namespace {
// --- Their course

// What a client has been told of the battles ahead.
struct ToldCourses {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    CoursePhase AtHome = CoursePhase::None, AtCapital = CoursePhase::None;
    bool IsInArmy = false; // a volunteer was taken in by the army for the capital
    bool operator==(const ToldCourses&) const = default;
};
// Whether the time of his battle is over. Who has nothing to settle is in the next one's course already.
bool HasEndedFor(Hero& hero, int castle, const Course& now) {
    if (now.Phase == CoursePhase::Over) return true;
    return IsInBattleFor(hero, castle) && !now.IsBattle() && hero.Of<WayToBattle>().CameToBattle;
}
// Each second: leads a player out of a battle whose time is over, or else tells him what has changed of those ahead.
void FollowCourses(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const Course home = CourseOf(server, hero, HomeCastle), capital = CourseOf(server, hero, CastleOfServers);
    for (const auto& [castle, course] : {std::pair(HomeCastle, home), {CastleOfServers, capital}}) {
        if (!HasEndedFor(hero, castle, course)) continue;
        EndBattle(server, session, castle);
        if (IsInBattleFor(hero, castle)) return Places::LeavePlace(server, session);
        return TellResult(server, session);
    }
    const bool takesPartAtHome = DeclarationOf(server, hero).Paid != 0 || home.IsBattle();
    const ToldCourses now{.AtHome = takesPartAtHome ? home.Phase : CoursePhase::None,
                          .AtCapital = ArmySince(server, hero) != 0 ? capital.Phase : CoursePhase::None,
                          .IsInArmy = PartInArmy(server, hero) == ArmyPart::Fights};
    const uint32_t told = hero.Of<ToldCapital>().Start;
    const bool isNextBattle = told != 0 && told != capital.Start; // the one without him is over, too
    if (std::exchange(hero.Of<ToldCourses>(), now) != now || isNextBattle) TellCastles(server, session, {});
}

// --- The way there

// Fills in what is left of the towers, and after them of the beast.
void FillLives(GameServer& server, const Session& session, auto& slots, const Beast& beast) {
    const auto towers = LivesOfTowers(server, session);
    for (size_t i = 0; i < towers.size(); ++i) slots[static_cast<int64_t>(i)] = towers[i];
    slots[Servers] = beast.Life;
}
// How a battle stands, as clients are told on the way in.
SP_TAVRIN_CASTLE_BATTLEMAP BattleFor(GameServer& server, const Session& session, int castle) {
    const Course course = CourseOf(server, *session.Playing->Self, castle);
    SP_TAVRIN_CASTLE_BATTLEMAP battle;
    battle.i32CastleIndex = castle;
    battle.ui32BattleStartTimeStmap = course.Start;
    battle.ui32BattleEndTimeStmap = course.End();
    constexpr int PauseMs = 10'000; // between two moves from place to place
    battle.i32CastWarpCoolTime = PauseMs;
    if (castle == HomeCastle) {
        battle.ui32CastleTopDestroyTime = KeepReturnsAt(server, session);
        FillLivesOfKeep(server, session, battle.byDoorNpcHPpercent);
    } else {
        const Beast beast = BeastIn(server, session, CastleOfServers);
        battle.ui32CastleTopDestroyTime = beast.FellAt;
        FillLives(server, session, battle.byDoorNpcHPpercent, beast);
    }
    return battle;
}
// Moves a player inside a battle to one of the places that the client lists. They are counted from 1.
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
        answer.i32Result = EnterBattle(server, session, castle);
        if (answer.i32Result != SUCCESS) session.Send(answer); // who comes there is told how it stands: TellBattle
        return;
    }
    const bool isThere = IsInBattle(*session.Playing->Self);
    session.Send(answer, isThere ? SUCCESS : ENUM_ALL_ERROR_FAILED);
    if (!isThere) return;
    if (request.i32Type == BattleMove::Leave) return LeaveBattle(server, session);
    WarpInBattle(server, session, castle, request.i32WarpIndex);
}

const Answers<TellTowers, GoToBattle> battles(Stage::Playing);
const EachSecond following(FollowCourses);
} // namespace

bool IsInBattle(const Hero& hero) {
    return hero.Dungeon.Place && hero.Dungeon.WayIn() == DungeonKind::Battle;
}
bool IsInBattleFor(const Hero& hero, int castle) {
    return IsInBattle(hero) && hero.Dungeon.Number() == castle;
}
int EnterBattle(GameServer& server, Session& session, int castle) {
    Hero& hero = *session.Playing->Self;
    if (IsExiled(hero)) return ENUM_ALL_ERROR_WARP_OUT_FAIL;
    const bool isOn = CourseOf(server, hero, castle).IsBattle();
    if (!isOn && !server.IsOperator(session)) return CastleRefusal::NoBattle; // operators can go there at any time
    const DungeonKind* place = Places::Find(server, DungeonKind::Battle, castle);
    if (const int reason = Places::ReasonNotToEnter(server, session, place)) return reason;
    hero.Of<WayToBattle>().CameToBattle = isOn;
    hero.Of<WarFighter>() = {}; // who comes from the siege leaves his side there, or his client takes foes for friends
    if (castle == CastleOfServers) {
        const RoleAtCapital role = RoleOf(server, hero);
        CapitalService& own = hero.Of<CapitalService>();
        own.CameForClan = FightsForClan(role);
        own.Battle = CourseOf(server, hero, castle).Start;
        if (role == RoleAtCapital::Follower) own.AppliedAt = 0; // his clan's army takes the place of the other one
    }
    Places::EnterPlace(server, session, *place);
    return SUCCESS;
}
int HundredthsLeft(const Field& field, int npc) {
    return field.PercentOf(npc) * WholeLife / 100;
}
uint32_t TimeToReturn(const World& world, int npc) {
    const Table::Row* row = world.ClientTable("CastleNpcInfo").Find({{"npc", npc}});
    return row ? static_cast<uint32_t>(row->Int("milliseconds until it comes again") / 1000) : 0;
}
std::array<std::string, std::size(Armies)> LeadersFor(const Hero& hero, bool followsMaster) {
    const bool isOwn = hero.OwnClan && (hero.LeadsClan() || followsMaster);
    return {isOwn ? hero.OwnClan->Name : OwnArmy.Leader.Name, Armies[1].Leader.Name, Armies[2].Leader.Name};
}
List<Session*> FightersFor(const GameServer& server, const Session& session, int castle) {
    List<Session*> fighters;
    for (Session* each : server.Players())
        if (each->Channel == session.Channel && each->Playing->Copy.Castle == castle) fighters.Add(each);
    return fighters;
}
List<BattleUnderWay> BattlesUnderWay(const GameServer& server, int castle) {
    List<BattleUnderWay> battles;
    for (Session* each : server.Players()) {
        const auto isThere = [&](const BattleUnderWay& battle) { return battle.Channel == each->Channel; };
        if (each->Playing->Copy.Castle != castle || battles.Find(isThere)) continue;
        const Course course = CourseOf(server, *each->Playing->Self, castle);
        const bool goesOn = course.HasBegun() && server.Clock() <= course.End(); // what falls in its last second counts
        if (goesOn) battles.Add({each->Channel, course, FightersFor(server, *each, castle)});
    }
    return battles;
}
void TellBattle(GameServer& server, Session& session) {
    session.Send(BattleFor(server, session, session.Playing->Self->Dungeon.Number()));
}
void TellTowers(GameServer& server, Session& session, const CP_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST&) {
    SP_TAVRIN_WORLD_CASTLE_JOIN_CNT_BROADCAST people;
    Hero& hero = *session.Playing->Self;
    const auto leaders = LeadersFor(hero, RoleOf(server, hero) == RoleAtCapital::Follower);
    people._strMunpaName_1 = leaders[0];
    people._strMunpaName_2 = leaders[1];
    people._strMunpaName_3 = leaders[2];
    for (int i = 0; i < Servers; ++i) {
        people.i32MunpaEnter[i] = Armies[i].Fighters;
        people.i32ArmyEnter[i] = Armies[i].Volunteers;
    }
    session.Send(people);
    SP_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST towers;
    const Beast beast = BeastIn(server, session, CastleOfServers);
    FillLives(server, session, towers.byDoorNpcHPpercent, beast);
    towers.i32BuffNpcDeadTimestamp = static_cast<int>(beast.FellAt);
    session.Send(towers);
}
bool HoldsNow(GameServer& server, const Session& session) {
    Hero& hero = *session.Playing->Self;
    if (!IsInBattleFor(hero, HomeCastle)) return HoldsCastle(server, hero, HomeCastle);
    return hero.OwnClan && HolderOfKeep(server, session) == BannerOf(hero);
}

// The clan that holds the home castle, or else the capital, by its number as his client knows it.
static uint32_t HolderNow(GameServer& server, const Session& session, bool isHome) {
    Hero& hero = *session.Playing->Self;
    const bool isOwn = isHome ? HoldsNow(server, session) : HoldsCastle(server, hero, CastleOfServers);
    if (hero.OwnClan && isOwn) return hero.OwnClan->Unique;
    return NumberOf(isHome ? LordsInBattle(hero).Banner : Invented::OwnerOfCapital.Banner);
}
void TellBattleRanking(GameServer& server, Session& session) {
    const Hero& hero = *session.Playing->Self;
    const bool isHome = hero.Dungeon.Number() == HomeCastle;
    SP_TAVRIN_MESSAGE_CASTLE_RANK_BROADCAST ranking;
    ranking.i32CurrentMasterMunpa = static_cast<int>(HolderNow(server, session, isHome));
    // Two invented clans fight, too: the lords of the keep and another one, but not the player's own.
    const Invented::Clan& lords = LordsInBattle(hero);
    const Invented::Clan& other = *std::ranges::find_if(
        Invented::Clans, [&](const Invented::Clan& each) { return &each != &lords && each.Banner != BannerOf(hero); });
    struct Standing {
        int Points;
        uint32_t Clan;
        std::string Name;
    };
    List<Standing> clans{{PointsOfOthers[0], NumberOf(lords.Banner), lords.Name},
                         {PointsOfOthers[1], NumberOf(other.Banner), other.Name}};
    if (const auto& own = hero.OwnClan)
        clans.Add({isHome ? PointsOfOwnClan(server, session) : Places::PointsOfKill * hero.Dungeon.Progress,
                   own->Unique, own->Name});
    if (isHome)
        for (const auto& [clan, points] : PointsOfRivals(server, session))
            clans.Add({points, NumberOf(clan), NameOfClan(server, clan)});
    clans.Sort([](const Standing& a, const Standing& b) { return a.Points > b.Points; });
    for (int place = 0; place < std::min<int>(clans.Count(), ranking.CastleRankInfo.Count()); ++place) {
        stCastleRankInfo& rank = ranking.CastleRankInfo[place];
        rank._i32MunpaUnique = static_cast<int>(clans[place].Clan);
        rank._wcClanName = clans[place].Name;
        rank._i32CastleBattlePoiont = clans[place].Points;
    }
    session.Send(ranking);
}

} // namespace Server::Castles
