#include "server/castles/StrongPoints.h"
#include "protocol/Castles.h"
#include "protocol/ClanMarks.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/SiegeHours.h"
#include "protocol/enums/SiegeNews.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/castles/CastleWorks.h"
#include "server/castles/Guards.h"
#include "server/castles/Siege.h"
#include "server/castles/Taxes.h"
#include "server/castles/War.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"
#include "server/social/Orders.h"
#include "tables/castles/TextData_CastleInfo.h"

namespace Server::StrongPoints {

namespace {
using Days::Minute, Days::Hour, Days::Day;
constexpr Spot AtGate{36, 61}, BesideTower{44, 61}, OfAttackers{33, 61}, OfDefenders{50, 61};
constexpr uint32_t Length = 10 * Minute; // of a fight

const Invented::Clan& FirstLordsOf(int castle) {
    return Invented::Clans[castle == Both[0] ? 2 : 0];
}

// --- Who holds them, and what that brings

struct StrongPointsHeld { // by server of the list and castle; those that still have their first lords aren't there
    struct Point {
        uint32_t Clan = 0;
        int Defences = 0;
        uint32_t Since = 0;   // each day from then on brings a battle
        uint32_t Battles = 0; // those that are over
        int Tax = 3;          // percent
        int64_t Coins = 0, Rubies = 0;

        void BringTaxes() {
            Coins += 1'200'000 * Tax;
            Rubies += 80 * Tax;
        }
        void Defend() {
            ++Battles;
            ++Defences;
            BringTaxes();
        }
    };
    std::map<std::pair<int, int>, Point> Won;
};
using Point = StrongPointsHeld::Point;
auto& PointsOf(const GameServer& server) {
    return server.accounts.Common.Of<StrongPointsHeld>().Won;
}
Point* HeldByPlayers(const GameServer& server, int channel, int castle) { // null when it isn't
    auto& points = PointsOf(server);
    const auto held = points.find({channel, castle});
    return held != points.end() && PlayedClan(server, held->second.Clan) ? &held->second : nullptr;
}
Point* HeldBy(const GameServer& server, const Hero& hero, int castle) { // by his clan
    Point* point = HeldByPlayers(server, hero.Channel, castle);
    return point && hero.OwnClan && hero.OwnClan->Unique == point->Clan ? point : nullptr;
}

// The battle of a day.
constexpr uint32_t Recruiting = 2 * Minute;
uint32_t StartOfDay(const Point& point, uint32_t now) { // of its battle
    return now - (now - point.Since) % Day + Recruiting + WaitForWar;
}
SiegePhase PhaseOfDay(const GameServer& server, const Point& point) {
    using enum enum_CastleState;
    const uint32_t now = server.Clock(), start = StartOfDay(point, now);
    if (point.Battles >= (now - point.Since) / Day || now >= start + Length) return {Peace, 0};
    if (now + WaitForWar < start) return {MercenaryRecruit, start + SiegeHours::BattleBegins};
    return now < start ? SiegePhase{WarWait, start + SiegeHours::BattleBegins} : SiegePhase{War, start + Length};
}
void EndDays(const GameServer& server, Point& point) { // nobody has seen these battles
    constexpr uint32_t End = Recruiting + WaitForWar + Length;
    if (point.Since == 0) point.Since = server.Clock();
    const uint32_t since = server.Clock() - point.Since;
    while (since >= End && point.Battles < (since - End) / Day) point.Defend();
}

// --- Who wants them

struct StrongPointClaim { // of a clan; it lies with its master
    int Castle = 0;       // 0: none
    uint32_t DeclaredAt = 0;
    int64_t Coins = 0;
    int Rubies = 0;

    uint32_t Chosen() const { return DeclaredAt + ToChallenge; }
    uint32_t Recruits() const { return Chosen() + ToChoose; }
    uint32_t Waits() const { return Recruits() + Minute; }
    uint32_t Start() const { return Waits() + WaitForWar; }
    uint32_t End() const { return Start() + Length; }
};
struct Claim {
    std::shared_ptr<Clan> Of;
    StrongPointClaim* What = nullptr;
};
List<Claim> ClaimsOn(const GameServer& server, int channel) {
    List<Claim> claims;
    for (const auto& [clan, master] : LedClansOn(server, channel))
        if (StrongPointClaim& claim = master->Of<StrongPointClaim>(); claim.Castle != 0) claims.Add({clan, &claim});
    return claims;
}
// That he fights for, with the clan that has made it: his own, or one that wants what his clan has. None for others.
Claim ClaimOf(const GameServer& server, const Hero& hero) {
    if (!hero.OwnClan) return {};
    const List<Claim> claims = ClaimsOn(server, hero.Channel);
    for (const Claim& claim : claims)
        if (claim.Of == hero.OwnClan) return claim;
    for (const Claim& claim : claims)
        if (HeldBy(server, hero, claim.What->Castle)) return claim;
    return {};
}
Claim BegunFor(const GameServer& server, int channel, int castle) { // the first whose time has come; or none
    Claim first;
    for (const Claim& claim : ClaimsOn(server, channel))
        if (claim.What->Castle == castle && server.Clock() >= claim.What->Start() &&
            (!first.What || claim.What->DeclaredAt < first.What->DeclaredAt))
            first = claim;
    return first;
}

// --- The fight

struct PointFighter {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // as the fight
    int Castle = 0;
    uint32_t Clan = 0; // for which he fights
    int Bar = 0;       // what is left of the tower, as he has been told
};
struct PointFight {
    uint32_t Attackers = 0, Soldiers = 0; // clans; the latter of the soldiers there, when nobody plays it
    uint32_t Start = 0, OverAt = 0, SteppedAt = 0;
    bool HasBegun = false;

    bool DoSoldiersAttack() const { return Soldiers != 0 && Soldiers == Attackers; } // else they defend
    bool IsUnderWay(uint32_t now) const { return Start != 0 && OverAt == 0 && now < Start + Length; }
};
struct PointFights {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns;
    std::map<std::pair<int, int>, PointFight> On; // by server of the list and castle
};
PointFight& FightFor(GameServer& server, int channel, int castle) {
    return server.Of<PointFights>().On[{channel, castle}];
}
} // namespace

bool HasEndedSince(GameServer& server, int channel, int castle, uint32_t since) {
    const PointFight& fight = FightFor(server, channel, castle);
    return fight.OverAt != 0 && fight.Start >= since;
}
static SiegePhase PhaseOfClaim(const StrongPointClaim& claim, uint32_t now) {
    using enum enum_CastleState;
    if (now < claim.Chosen()) return {ChallengeRequest, claim.Chosen() + SiegeHours::DeclaringEnds};
    if (now < claim.Recruits()) return {ChallengeSelect, claim.Recruits() + SiegeHours::RecruitingBegins};
    if (now < claim.Waits()) return {MercenaryRecruit, claim.Waits() + SiegeHours::RecruitingEnds};
    if (now < claim.Start()) return {WarWait, claim.Start() + SiegeHours::BattleBegins};
    return {War, claim.End()};
}
// None while nobody fights for it.
static std::optional<SiegePhase> PhaseOfHeld(const GameServer& server, const Point& held, const PointFight& fight) {
    using enum enum_CastleState;
    const uint32_t now = server.Clock();
    if (fight.IsUnderWay(now) && now < fight.Start) return SiegePhase{WarWait, fight.Start + SiegeHours::BattleBegins};
    if (fight.IsUnderWay(now)) return SiegePhase{War, fight.Start + Length};
    const SiegePhase ofDay = PhaseOfDay(server, held);
    return ofDay.State == Peace ? std::nullopt : std::optional(ofDay);
}
// The battle of a volunteer; one that is over gives way to one ahead. None for others.
static std::optional<SiegePhase> PhaseOfVolunteer(GameServer& server, Hero& hero) {
    std::optional<SiegePhase> served;
    for (const int castle : Both)
        if (const auto phase = PhaseOfService(server, hero, castle); phase && (!served || phase->State > served->State))
            served = phase;
    return served;
}
SiegePhase PhaseOfPoints(GameServer& server, Hero& hero) {
    using enum enum_CastleState;
    constexpr uint32_t UntilPeace = Day + 4 * Hour;
    const uint32_t now = server.Clock();
    if (const Claim claim = ClaimOf(server, hero); claim.What) return PhaseOfClaim(*claim.What, now);
    for (const int castle : Both)
        if (const Point* held = HeldBy(server, hero, castle))
            if (const auto phase = PhaseOfHeld(server, *held, FightFor(server, hero.Channel, castle))) return *phase;
    if (hero.LeadsClan()) return {ChallengeRequest, now + UntilPeace};
    if (const auto phase = PhaseOfVolunteer(server, hero)) return *phase;
    return {MercenaryRecruit, NextBattleFor(Both[0], now) - WaitForWar + SiegeHours::RecruitingEnds};
}
// Of his clan, which holds that castle, or as a volunteer.
static std::optional<Fight> FightAheadFor(GameServer& server, Hero& hero, int castle) {
    const Point* held = HeldBy(server, hero, castle);
    if (!held) {
        const auto times = TimesOfService(server, hero, castle);
        return times ? std::optional(Fight{castle, times->Start, times->End}) : std::nullopt;
    }
    const PointFight& current = FightFor(server, hero.Channel, castle);
    if (current.IsUnderWay(server.Clock())) return Fight{castle, current.Start, current.Start + Length};
    if (PhaseOfDay(server, *held).State == enum_CastleState::Peace) return std::nullopt;
    const uint32_t ofDay = StartOfDay(*held, server.Clock());
    return Fight{castle, ofDay, ofDay + Length};
}
std::optional<Fight> FightAhead(GameServer& server, Hero& hero) {
    if (const Claim claim = ClaimOf(server, hero); claim.What && server.Clock() < claim.What->End())
        return Fight{claim.What->Castle, claim.What->Start(), claim.What->End()};
    std::optional<Fight> first;
    for (const int castle : Both)
        if (const auto fight = FightAheadFor(server, hero, castle); fight && (!first || fight->Start < first->Start))
            first = fight;
    return first;
}

namespace {
struct ToldPoints {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    enum_CastleState State = enum_CastleState::None;
    uint32_t RecruitsUntil = 0; // whoever joins an army has a battle of his own ahead
    bool IsCountedDown = false; // the start
    int CalledTo = 0;           // where he can go and fight
    struct Owner {
        uint32_t Clan, Battles; // that it has stood; each brings taxes
        bool operator==(const Owner&) const = default;
    };
    List<Owner> Owners; // of each point
};
// What is over, and nobody was there: it has stayed with its owner.
void SettleUnseen(GameServer& server, Hero& hero) {
    if (const Claim claim = ClaimOf(server, hero); claim.What && server.Clock() >= claim.What->End()) {
        if (Point* held = HeldByPlayers(server, hero.Channel, claim.What->Castle)) ++held->Defences;
        *claim.What = {};
    }
    for (const int castle : Both)
        if (Point* held = HeldByPlayers(server, hero.Channel, castle))
            if (!FightFor(server, hero.Channel, castle).IsUnderWay(server.Clock())) EndDays(server, *held);
}
void TellPhase(GameServer& server, Session& session) {
    constexpr uint32_t CountDown = 5;
    Hero& hero = *session.Playing->Self;
    ToldPoints& told = hero.Of<ToldPoints>();
    const SiegePhase phase = PhaseOfPoints(server, hero);
    const bool isWaiting = phase.State == enum_CastleState::WarWait;
    const uint32_t recruitsUntil = phase.State == enum_CastleState::MercenaryRecruit ? phase.Until : 0;
    const bool isNews = phase.State != told.State || recruitsUntil != told.RecruitsUntil;
    told.State = phase.State;
    told.RecruitsUntil = recruitsUntil;
    if (isNews) {
        SP_CastleSchedules news; // of the first kind of castles
        news.uVar = ScheduleDetail::State.Of(static_cast<int>(phase.State));
        news.uVarT = phase.Until;
        session.Send(news);
        if (isWaiting) TellSiegeNews(session, SiegeNews::OfStrongPoints, SiegeNews::Soon);
    }
    const bool isNear = isWaiting && phase.Until <= server.Clock() + SiegeHours::BattleBegins + CountDown;
    if (isNear && !told.IsCountedDown) TellSiegeNews(session, SiegeNews::OfStrongPoints, SiegeNews::StartsForOwner);
    told.IsCountedDown = isNear;
}
void TellOwners(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    List<ToldPoints::Owner> owners;
    for (const int castle : Both) {
        const Point* held = HeldByPlayers(server, hero.Channel, castle);
        owners.Add({OwnerOf(server, hero.Channel, castle).Clan, held ? held->Battles : 0});
    }
    ToldPoints& told = hero.Of<ToldPoints>();
    if (told.Owners == owners) return;
    const bool isFirst = told.Owners.Empty();
    told.Owners = owners;
    // At first only who is back in the fight has to know them: the tower's bar names it by its owner.
    if (!isFirst || FoughtFor(hero) != 0) Tell(server, session);
}
void FollowPoints(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    if (hero.Map != CastleMap) Leave(hero); // whichever way he has gone
    SettleUnseen(server, hero);
    TellPhase(server, session);
    TellOwners(server, session);
}

void Take(const GameServer& server, int channel, int castle, uint32_t winner) {
    Point& point = PointsOf(server)[{channel, castle}];
    if (const auto before = PlayedClan(server, point.Clan)) before->Give({point.Coins, point.Rubies}); // nobody else's
    point = {.Clan = winner, .Since = server.Clock()};
    point.BringTaxes();
    for (const Claim& claim : ClaimsOn(server, channel)) {
        if (claim.What->Castle != castle) continue;
        const StrongPointClaim over = std::exchange(*claim.What, {});
        if (over.Start() > server.Clock()) claim.Of->Give({over.Coins, over.Rubies}); // it couldn't come yet
    }
}
void End(GameServer& server, Session& session, int castle, PointFight& fight, uint32_t winner) {
    constexpr uint32_t Farewell = 8;
    const bool isTaken = winner != OwnerOf(server, session.Channel, castle).Clan;
    if (isTaken) {
        Take(server, session.Channel, castle, winner);
    } else if (Point* held = HeldByPlayers(server, session.Channel, castle)) {
        if (PhaseOfDay(server, *held).State != enum_CastleState::Peace) held->Defend();
    }
    SP_CASTLE_UICON news;
    news._strGuildName = OwnerOf(server, session.Channel, castle).Name;
    for (Session* each : server.Players()) {
        if (each->Channel != session.Channel || each->Playing->Battle != session.Playing->Battle) continue;
        const bool hasWon = ClanFor(*each->Playing->Self) == winner;
        news.iCastleType = static_cast<int>(!hasWon   ? Siege_State::CastleStolen
                                            : isTaken ? Siege_State::CastleTower_Broken
                                                      : Siege_State::CastleDefence_Win);
        each->Send(news);
    }
    fight.OverAt = server.Clock() + Farewell;
}
// Everybody takes his place around the tower.
void Begin(Field& field, const CastleDefence& defence, const PointFight& fight, uint32_t owner) {
    field.TakeFallen(Tower, Tower);
    defence.Fortify();
    field.Raise(Tower, owner);
    for (const int npc : {Soldiers, Garrison}) field.Raze(npc);
    if (fight.Soldiers != 0) field.Raise(fight.DoSoldiersAttack() ? Soldiers : Garrison, fight.Soldiers, BesideTower);
    for (int npc = GateArchers; npc <= EscortWarriors; ++npc) field.Raze(npc); // soldiers defend invented clans
    if (!defence.IsOwnerPlayed()) return;
    defence.PostGuards(Post::AtGate, AtGate, owner);
    defence.PostGuards(Post::Within, BesideTower, owner);
}
// A second of the soldiers' attack, unless guards hold them off.
void StrikeTower(const GameServer& server, Field& field, const CastleDefence& defence) {
    constexpr int EachBlow = 3, Percent = 2; // of the tower's life
    if (defence.HoldOff(Post::AtGate) || defence.HoldOff(Post::Within)) return;
    const int pause =
        EachBlow + defence.LevelOf(_TextData_CastleInfo::GuardianTower) / 3; // what is raised holds longer
    if (server.Clock() % static_cast<uint32_t>(pause) == 0) field.Batter(Tower, Percent);
}
// What is left of the tower.
void TellBar(GameServer& server, Session& session, const PointFight& fight) {
    SP_Special_Npc_HpBar_UI bar;
    bar.iPer = fight.HasBegun ? server.FieldOf(session).PercentOf(Tower) : 0;
    int& told = session.Playing->Self->Of<PointFighter>().Bar;
    if (told == bar.iPer) return;
    told = bar.iPer;
    session.Send(bar);
}
// A second of it, for all who are there.
void StepFight(GameServer& server, Session& session, int castle, PointFight& fight) {
    Field& field = server.FieldOf(session);
    const uint32_t owner = OwnerOf(server, session.Channel, castle).Clan;
    const auto clan = server.ClanOf(owner);
    const auto master = clan ? PlayedMaster(server, *clan) : nullptr;
    const CastleDefence defence(server, field, master.get(), castle);
    if (!fight.HasBegun) {
        fight.HasBegun = true;
        Begin(field, defence, fight, owner);
    }
    if (fight.DoSoldiersAttack()) {
        if (field.PercentOf(Soldiers) == 0) return End(server, session, castle, fight, owner);
        StrikeTower(server, field, defence);
    }
    if (const List<Field::Fall> falls = field.TakeFallen(Tower, Tower); !falls.Empty()) {
        const auto hero = server.accounts.Numbered(falls.First().By);
        return End(server, session, castle, fight, hero ? ClanFor(*hero) : fight.Attackers);
    }
    if (server.Clock() >= fight.Start + Length) End(server, session, castle, fight, owner);
}
void FollowFight(GameServer& server, Session& session) {
    const int castle = session.Playing->Battle == 0 ? 0 : FoughtFor(*session.Playing->Self);
    if (castle == 0) return;
    const uint32_t now = server.Clock();
    PointFight& fight = FightFor(server, session.Channel, castle);
    TellBar(server, session, fight);
    if (fight.OverAt != 0) {
        if (now >= fight.OverAt) LeaveCastle(server, session);
        return;
    }
    if (now < fight.Start || fight.SteppedAt == now) return; // stepped for another player
    fight.SteppedAt = now;
    StepFight(server, session, castle, fight);
}
const EachSecond phases(FollowPoints), fights(FollowFight);

// The clan for which he could fight there by now; 0 none.
uint32_t ClanToFightFor(GameServer& server, Hero& hero, int castle) {
    const uint32_t own = hero.OwnClan ? hero.OwnClan->Unique : 0;
    if (const Point* held = HeldBy(server, hero, castle)) {
        const enum_CastleState ofDay = PhaseOfDay(server, *held).State;
        const bool isFought = BegunFor(server, hero.Channel, castle).What ||
                              FightFor(server, hero.Channel, castle).IsUnderWay(server.Clock()) ||
                              ofDay == enum_CastleState::WarWait || ofDay == enum_CastleState::War;
        return isFought ? own : 0;
    }
    const Claim claim = ClaimOf(server, hero);
    if (claim.What && claim.Of == hero.OwnClan && claim.What->Castle == castle)
        return server.Clock() >= claim.What->Start() ? own : 0;
    return IsCalled(server, hero, castle) ? HiredBy(server, hero, castle) : 0;
}
// Whoever can go there by now hears it.
void CallToFight(GameServer& server, Session& session) {
    constexpr uint32_t CountDownEnds = 4; // seconds after the start: its last words are read first
    Hero& hero = *session.Playing->Self;
    if (const auto ahead = FightAhead(server, hero); ahead && server.Clock() < ahead->Start + CountDownEnds) return;
    const int castle = FightNow(server, hero);
    ToldPoints& told = hero.Of<ToldPoints>();
    const bool isNews = castle != told.CalledTo;
    told.CalledTo = castle;
    if (!isNews || castle == 0 || hero.Map == CastleMap) return;
    TellOne(session, NoticeLook::Siege, "거점 전투가 시작됩니다. '공성전'을 눌러 싸우러 가세요.");
}
const EachSecond calls(CallToFight);

// For the first who comes there, to fight for that clan.
PointFight NewFight(GameServer& server, int channel, int castle, uint32_t clan) {
    constexpr uint32_t ToPrepare = 10;
    const uint32_t owner = OwnerOf(server, channel, castle).Clan;
    PointFight fight;
    if (const Claim claim = BegunFor(server, channel, castle); claim.What) {
        fight.Start = claim.What->Start();
        fight.Attackers = claim.Of->Unique;
    } else {
        fight.Start = server.Clock() + ToPrepare;
        fight.Attackers = clan == owner ? AttackerOf(server, channel, castle) : clan;
    }
    const uint32_t foes = clan == owner ? fight.Attackers : owner;
    fight.Soldiers = PlayedClan(server, foes) ? 0 : foes;
    return fight;
}
void GoThere(GameServer& server, Session& session, int castle, uint32_t clan) {
    PointFight& fight = FightFor(server, session.Channel, castle);
    const uint32_t owner = OwnerOf(server, session.Channel, castle).Clan;
    if (!fight.IsUnderWay(server.Clock())) fight = NewFight(server, session.Channel, castle, clan);
    HideWar(session); // that for the castle, with its gates
    server.LoadMap(session, CastleMap, clan == owner ? OfDefenders : OfAttackers);
    session.Playing->Self->Of<PointFighter>() = {.Castle = castle, .Clan = clan};
}

// --- What the master does

int Declare(GameServer& server, Session& session, const CP_CastleProcess& request) {
    Hero& hero = *session.Playing->Self;
    const int64_t coins = request._i64Value1, rubies = request._i32Value2;
    if (!hero.LeadsClan()) return ENUM_ALL_ERROR_MUNPA_ERROR_POWER;
    StrongPointClaim& claim = hero.Of<StrongPointClaim>();
    if (claim.Castle != 0 || HeldBy(server, hero, request._i32CastleIndex) || rubies < 0) return ENUM_ALL_ERROR_FAILED;
    if (coins < CastleAction::LeastPaid) return CastleAction::TooLittlePaid;
    if (!hero.OwnClan->Pay({coins, rubies})) return ENUM_ALL_ERROR_MUNPA_ERROR_MONEY;
    claim = {request._i32CastleIndex, server.Clock(), coins, static_cast<int>(rubies)};
    session.Send(hero.OwnClan->Treasury());
    return SUCCESS;
}
int Withdraw(GameServer& server, Session& session, int castle) {
    Hero& hero = *session.Playing->Self;
    StrongPointClaim& claim = hero.Of<StrongPointClaim>();
    if (!hero.LeadsClan() || claim.Castle != castle || server.Clock() >= claim.Start()) return ENUM_ALL_ERROR_FAILED;
    const StrongPointClaim before = std::exchange(claim, {});
    hero.OwnClan->Give(PaidBack({before.Coins, before.Rubies}));
    session.Send(hero.OwnClan->Treasury());
    return SUCCESS;
}
void TellMembers(GameServer& server, const Clan& clan) {
    for (Session* each : MembersThere(server, clan)) Tell(server, *each);
}
int SetTax(GameServer& server, Session& session, const CP_CastleProcess& request) {
    const Hero& hero = *session.Playing->Self;
    Point* held = HeldBy(server, hero, request._i32CastleIndex);
    if (!held) return CastleAction::NotHeld;
    if (!hero.LeadsClan()) return ENUM_ALL_ERROR_MUNPA_ERROR_POWER;
    held->Tax = PercentSet(request, Tax::Trade);
    TellMembers(server, *hero.OwnClan);
    return SUCCESS;
}
int ShareOut(GameServer& server, Session& session, const CP_CastleProcess& request) {
    const Hero& hero = *session.Playing->Self;
    Point* held = HeldBy(server, hero, request._i32CastleIndex);
    if (!held) return CastleAction::NotHeld;
    const int result = HandOutTaxes(server, session, request, held->Coins, held->Rubies);
    if (result == SUCCESS) TellMembers(server, *hero.OwnClan);
    return result;
}
} // namespace

CastleOwner OwnerOf(const GameServer& server, int channel, int castle) {
    const auto& points = PointsOf(server);
    const auto held = points.find({channel, castle});
    const Invented::Clan* lords = &FirstLordsOf(castle);
    int defences = 0;
    if (held != points.end()) {
        defences = held->second.Defences;
        if (const auto clan = PlayedClan(server, held->second.Clan))
            return {clan->Unique, clan->Name, clan->Master().Name, clan->Mark, defences};
        if (const Invented::Clan* winner = InventedClan(held->second.Clan)) lords = winner;
    }
    return {lords->Unique, lords->Name, lords->Master, MarkOfInvented(lords->Name), defences};
}
uint32_t AttackerOf(const GameServer& server, int channel, int castle) {
    for (const Claim& claim : ClaimsOn(server, channel))
        if (claim.What->Castle == castle) return claim.Of->Unique;
    const uint32_t owner = OwnerOf(server, channel, castle).Clan;
    if (const uint32_t lords = FirstLordsOf(castle).Unique; lords != owner) return lords; // they want it back
    return Invented::Clans[1].Unique;
}

void Tell(GameServer& server, Session& session) {
    for (const int castle : Both) {
        const CastleOwner owner = OwnerOf(server, session.Channel, castle);
        const Point* held = HeldByPlayers(server, session.Channel, castle);
        SP_CastleInfo news;
        news._CastleInfo._iCastleIndex = castle;
        news._CastleInfo._i32DefenceTradeTax = held ? held->Tax : Point().Tax;
        if (held) { // with what has come in
            news._CastleInfo._iWinRewardGold = static_cast<int>(held->Rubies);
            news._CastleInfo._iWinRewardMoney = held->Coins;
        }
        news._CastleInfo._iContinueConquer = owner.Defences;
        news._CastleInfo._ui32GuildUnique = owner.Clan;
        news._CastleInfo._strGuildName = owner.Name;
        news._CastleInfo._strOwnerCharName = owner.Master;
        news._CastleInfo._iGuildSymbolindex = owner.Mark;
        session.Send(news);
    }
}
// The first in the list is the one that fights: his own clan, then those of other players, and without them invented
// ones.
void TellChallengers(GameServer& server, Session& session, int castle) {
    SP_CastleChallengeInfo answer;
    answer.iCastleID = castle;
    const auto& own = session.Playing->Self->OwnClan;
    List<Claim> claims = ClaimsOn(server, session.Channel);
    claims.RemoveAll([&](const Claim& claim) { return claim.What->Castle != castle; });
    claims.Sort([&](const Claim& a, const Claim& b) { return (a.Of == own) > (b.Of == own); });
    int count = 0;
    for (const Claim& claim : claims) {
        if (count == answer.m_CastleChallengeInfoList.Count()) break;
        CastleChallengeInfo& clan = answer.m_CastleChallengeInfoList[count++];
        clan.m_MunpaSimpleInfo.uMUnique = claim.Of->Unique;
        clan.m_MunpaSimpleInfo.strName = claim.Of->Name;
        clan.m_MunpaSimpleInfo.strMasterName = claim.Of->Master().Name;
        clan.m_MunpaSimpleInfo.iMarkIDX = NumberOfMark(claim.Of->Mark);
        clan.iMunpaMemberCnt = claim.Of->Members.Count();
        clan.iMunpaExp = claim.Of->Exp;
        clan.iChallengeDeposit_Coin = static_cast<int>(claim.What->Coins);
        clan.iChallengeDeposit_Dia = claim.What->Rubies;
    }
    if (const Invented::Clan* other = InventedClan(AttackerOf(server, session.Channel, castle)); other && count == 0) {
        CastleChallengeInfo& clan = answer.m_CastleChallengeInfoList[count++];
        clan.m_MunpaSimpleInfo.uMUnique = other->Unique;
        clan.m_MunpaSimpleInfo.strName = other->Name;
        clan.m_MunpaSimpleInfo.strMasterName = other->Master;
        clan.m_MunpaSimpleInfo.iMarkIDX = NumberOfMark(MarkOfInvented(other->Name));
        clan.iMunpaMemberCnt = 12;
        clan.iChallengeDeposit_Coin = CastleAction::LeastPaid;
    }
    RankChallengers(answer, count);
    session.Send(answer);
}

void Serve(GameServer& server, Session& session, const CP_CastleProcess& request) {
    Hero& hero = *session.Playing->Self;
    const int castle = request._i32CastleIndex;
    SP_CastleProcess answer;
    answer._i32Type = request._i32Type;
    answer._i32CastleIndex = castle;
    switch (request._i32Type) {
    case CastleAction::Declare: answer._i32Result = Declare(server, session, request); break;
    case CastleAction::Withdraw: answer._i32Result = Withdraw(server, session, castle); break;
    case CastleAction::SetTaxes: answer._i32Result = SetTax(server, session, request); break;
    case CastleAction::PayToOne:
    case CastleAction::PayToMembers: answer._i32Result = ShareOut(server, session, request); break;
    case CastleAction::Move:
    case CastleAction::Defend:
    case CastleAction::Attack: {
        const uint32_t clan = ClanToFightFor(server, hero, castle);
        if (clan == 0 || !session.Playing->IsAlive() || hero.Dungeon.Place) {
            answer._i32Result = CastleAction::NoBattle;
            break;
        }
        session.Send(answer);
        return GoThere(server, session, castle, clan);
    }
    default: ServeArmy(server, session, request, answer);
    }
    session.Send(answer);
}

int FightNow(GameServer& server, Hero& hero) {
    if (const int castle = FoughtFor(hero)) return castle;
    const auto open = std::ranges::find_if(Both, [&](int castle) { return ClanToFightFor(server, hero, castle) != 0; });
    return open == std::end(Both) ? 0 : *open;
}
int SideAt(GameServer& server, Hero& hero, int castle) {
    const bool defends = ClanToFightFor(server, hero, castle) == OwnerOf(server, hero.Channel, castle).Clan;
    return defends ? WarFighter::Defends : WarFighter::Attacks;
}

int FoughtFor(Hero& hero) {
    return hero.Map == CastleMap ? hero.Of<PointFighter>().Castle : 0;
}
uint32_t ClanFor(Hero& hero) {
    return FoughtFor(hero) == 0 ? 0 : hero.Of<PointFighter>().Clan;
}
void Leave(Hero& hero) {
    hero.Of<PointFighter>() = {};
}

void PassOn(Hero& from, Clan& clan, Hero* to) {
    const StrongPointClaim claim = std::exchange(from.Of<StrongPointClaim>(), {});
    if (claim.Castle == 0) return;
    if (to)
        to->Of<StrongPointClaim>() = claim;
    else
        clan.Give({claim.Coins, claim.Rubies});
}

} // namespace Server::StrongPoints
