#include "server/castles/StrongPoints.h"
#include "protocol/Castles.h"
#include "protocol/ClanMarks.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/Hud.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/clans/Clan.h"

namespace Server::StrongPoints {

namespace {
using Days::Minute, Days::Hour, Days::Day;
constexpr int Tower = 979, Soldiers = 989;
constexpr Spot BesideTower{44, 61}, OfAttackers{33, 61}, OfDefenders{50, 61};

struct StrongPointsHeld { // by server of the list and castle; those that no player's clan has won aren't there
    struct Point {
        uint32_t Clan = 0;
        int Defences = 0;
    };
    std::map<std::pair<int, int>, Point> Won;
};
auto& PointsOf(const GameServer& server) {
    return server.accounts.Common.Of<StrongPointsHeld>().Won;
}

struct StrongPointClaim { // of a clan; it lies with its master
    int Castle = 0;       // 0: none
    uint32_t DeclaredAt = 0;
    int64_t Coins = 0;
    int Rubies = 0;

    uint32_t Chosen() const { return DeclaredAt + 10; }
    uint32_t Recruits() const { return Chosen() + 2; }
    uint32_t Waits() const { return Recruits() + Minute; }
    uint32_t Start() const { return Waits() + 15; }
    uint32_t End() const { return Start() + 10 * Minute; }
};
struct Claim {
    std::shared_ptr<Clan> Of;
    StrongPointClaim* What;
};
List<Claim> ClaimsOn(const GameServer& server, int channel) {
    List<Claim> claims;
    for (const auto& clan : server.accounts.Clans) {
        const auto master = clan->Members.Empty() ? nullptr : server.accounts.Numbered(clan->Master().Unique);
        if (!master || master->Channel != channel) continue;
        if (StrongPointClaim& claim = master->Of<StrongPointClaim>(); claim.Castle != 0) claims.Add({clan, &claim});
    }
    return claims;
}
// That he fights for, with the clan that has made it: his own, or one that wants what his clan has. None for others.
Claim ClaimOf(const GameServer& server, const Hero& hero) {
    if (!hero.OwnClan) return {};
    const List<Claim> claims = ClaimsOn(server, hero.Channel);
    for (const Claim& claim : claims)
        if (claim.Of == hero.OwnClan) return claim;
    for (const Claim& claim : claims)
        if (OwnerOf(server, hero.Channel, claim.What->Castle).Clan == hero.OwnClan->Unique) return claim;
    return {};
}

// --- Its phases, which clients reckon from the end of a battle that would last an hour

struct Phase {
    enum_CastleState State = enum_CastleState::Peace;
    uint32_t Until = 0;
};
Phase PhaseFor(const GameServer& server, const Hero& hero) {
    using enum enum_CastleState;
    const uint32_t now = server.Clock();
    const Claim claim = ClaimOf(server, hero);
    if (!claim.What) return hero.LeadsClan() ? Phase{ChallengeRequest, now + Day + 4 * Hour} : Phase{};
    const StrongPointClaim& what = *claim.What;
    if (now < what.Chosen()) return {ChallengeRequest, what.Chosen() + 16 * Hour};
    if (now < what.Recruits()) return {ChallengeSelect, what.Recruits() + 2 * Hour};
    if (now < what.Waits()) return {MercenaryRecruit, what.Waits() + 75 * Minute};
    return {now < what.Start() ? WarWait : War, what.Start() + Hour};
}
struct ToldPoints {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    enum_CastleState State = enum_CastleState::None;
    List<uint32_t> Owners;
};
void Announce(Session& session, uint32_t what) {
    constexpr uint32_t OfStrongPoints = 2;
    SP_CastleSchedules news;
    news.uVar = OfStrongPoints;
    news.uVarT = what;
    session.Send(news);
}
void FollowPoints(GameServer& server, Session& session) {
    enum { Soon = 1, Starts = 2 };
    Hero& hero = *session.Playing->Self;
    ToldPoints& told = hero.Of<ToldPoints>();
    if (const Claim claim = ClaimOf(server, hero); claim.What && server.Clock() >= claim.What->End()) {
        auto& points = PointsOf(server);
        if (const auto held = points.find({hero.Channel, claim.What->Castle}); held != points.end())
            ++held->second.Defences;
        *claim.What = {}; // it has stayed with its owner
    }
    const Phase phase = PhaseFor(server, hero);
    if (const auto before = std::exchange(told.State, phase.State); before != phase.State) {
        SP_CastleSchedules news; // of the first kind of castles
        news.uVar = static_cast<uint32_t>(phase.State) << 4;
        news.uVarT = phase.Until;
        session.Send(news);
        if (phase.State == enum_CastleState::WarWait) Announce(session, Soon);
        if (phase.State == enum_CastleState::War) Announce(session, Starts);
    }
    const List<uint32_t> owners{OwnerOf(server, hero.Channel, 2).Clan, OwnerOf(server, hero.Channel, 3).Clan};
    const bool isFirst = told.Owners.Empty();
    if (std::exchange(told.Owners, owners) != owners && !isFirst) Tell(server, session);
}

// --- The fight

struct PointFighter {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // as the fight
    int Castle = 0;
};
struct PointFight {
    uint32_t War = 0, OverAt = 0, SteppedAt = 0;
};
struct PointFights {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns;
    std::map<std::pair<int, int>, PointFight> On; // by server of the list and castle
};

void Win(GameServer& server, Session& session, int castle, const std::shared_ptr<Clan>& winner) {
    PointsOf(server)[{session.Channel, castle}] = {winner->Unique, 0};
    for (const Claim& claim : ClaimsOn(server, session.Channel))
        if (claim.What->Castle == castle) *claim.What = {};
    SP_CASTLE_UICON news;
    news._strGuildName = winner->Name;
    for (Session* each : server.Players()) {
        if (each->Channel != session.Channel || each->Playing->Battle != session.Playing->Battle) continue;
        news.iCastleType = static_cast<int>(each->Playing->Self->OwnClan == winner ? Siege_State::CastleTower_Broken
                                                                                   : Siege_State::CastleStolen);
        each->Send(news);
    }
}
void FollowFight(GameServer& server, Session& session) {
    constexpr uint32_t Farewell = 8;
    const int castle = session.Playing->Battle == 0 ? 0 : FoughtFor(*session.Playing->Self);
    if (castle == 0) return;
    const uint32_t now = server.Clock();
    PointFight& fight = server.Of<PointFights>().On[{session.Channel, castle}];
    const Claim claim = ClaimOf(server, *session.Playing->Self);
    const bool isFought = claim.What && claim.What->Castle == castle;
    if (!isFought && fight.OverAt == 0) fight.OverAt = now + Farewell; // the time is over
    if (fight.OverAt != 0) {
        if (now >= fight.OverAt) LeaveCastle(server, session);
        return;
    }
    if (std::exchange(fight.SteppedAt, now) == now) return;
    Field& field = server.FieldOf(session);
    const uint32_t owner = OwnerOf(server, session.Channel, castle).Clan;
    const bool isOfPlayers = server.ClanOf(owner) != nullptr;
    if (std::exchange(fight.War, claim.What->DeclaredAt) != claim.What->DeclaredAt) {
        field.TakeFallen(Tower, Tower);
        field.Raise(Tower, isOfPlayers ? owner : 0);
        isOfPlayers ? field.Raze(Soldiers) : field.Raise(Soldiers, 0, BesideTower);
    }
    for (const Field::Fall& fall : field.TakeFallen(Tower, Tower)) {
        const auto hero = server.accounts.Numbered(fall.By);
        if (!hero || !hero->OwnClan) continue;
        fight.OverAt = now + Farewell;
        Win(server, session, castle, hero->OwnClan);
    }
}
const EachSecond phases(FollowPoints), fights(FollowFight);

// --- What the master does

int Declare(GameServer& server, Session& session, const CP_CastleProcess& request) {
    Hero& hero = *session.Playing->Self;
    const int64_t coins = request._i64Value1, rubies = request._i32Value2;
    if (!hero.LeadsClan()) return ENUM_ALL_ERROR_MUNPA_ERROR_POWER;
    StrongPointClaim& claim = hero.Of<StrongPointClaim>();
    const bool isOwn = OwnerOf(server, hero.Channel, request._i32CastleIndex).Clan == hero.OwnClan->Unique;
    if (claim.Castle != 0 || isOwn || coins < 0 || rubies < 0 || coins + rubies == 0) return ENUM_ALL_ERROR_FAILED;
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
    hero.OwnClan->Give({before.Coins - before.Coins / 10, before.Rubies - before.Rubies / 10});
    session.Send(hero.OwnClan->Treasury());
    return SUCCESS;
}
} // namespace

CastleOwner OwnerOf(const GameServer& server, int channel, int castle) {
    const auto& points = PointsOf(server);
    if (const auto held = points.find({channel, castle}); held != points.end())
        if (const auto clan = server.ClanOf(held->second.Clan))
            return {clan->Unique, clan->Name, clan->Master().Name, clan->Mark, held->second.Defences};
    const Invented::Clan& lords = Invented::Clans[castle == 2 ? 2 : 0];
    return {lords.Unique, lords.Name, lords.Master, MarkOfInvented(lords.Name)};
}

void Tell(GameServer& server, Session& session) {
    constexpr int Tax = 3;
    for (const int castle : {2, 3}) {
        const CastleOwner owner = OwnerOf(server, session.Channel, castle);
        SP_CastleInfo news;
        news._CastleInfo._iCastleIndex = castle;
        news._CastleInfo._i32DefenceTradeTax = Tax;
        news._CastleInfo._iContinueConquer = owner.Defences;
        news._CastleInfo._ui32GuildUnique = owner.Clan;
        news._CastleInfo._strGuildName = owner.Name;
        news._CastleInfo._strOwnerCharName = owner.Master;
        news._CastleInfo._iGuildSymbolindex = owner.Mark;
        session.Send(news);
    }
}
// Nobody but players wants them.
void TellChallengers(GameServer& server, Session& session, int castle) {
    SP_CastleChallengeInfo answer;
    answer.iCastleID = castle;
    int rank = 0;
    for (const Claim& claim : ClaimsOn(server, session.Channel)) {
        if (claim.What->Castle != castle || rank == answer.m_CastleChallengeInfoList.Count()) continue;
        CastleChallengeInfo& clan = answer.m_CastleChallengeInfoList[rank];
        clan.iRank = ++rank;
        clan.m_MunpaSimpleInfo.uMUnique = claim.Of->Unique;
        clan.m_MunpaSimpleInfo.strName = claim.Of->Name;
        clan.m_MunpaSimpleInfo.strMasterName = claim.Of->Master().Name;
        clan.m_MunpaSimpleInfo.iMarkIDX = NumberOfMark(claim.Of->Mark);
        clan.iMunpaMemberCnt = claim.Of->Members.Count();
        clan.iChallengeDeposit_Coin = static_cast<int>(claim.What->Coins);
        clan.iChallengeDeposit_Dia = claim.What->Rubies;
    }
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
    case CastleAction::Defend:
    case CastleAction::Attack: {
        const Claim claim = ClaimOf(server, hero);
        const bool isOpen = claim.What && claim.What->Castle == castle && server.Clock() >= claim.What->Start();
        if (!isOpen || !session.Playing->IsAlive() || hero.Dungeon.Place) {
            answer._i32Result = CastleAction::NoBattle;
            break;
        }
        server.Of<PointFights>().On[{session.Channel, castle}].OverAt = 0;
        session.Send(answer);
        server.LoadMap(session, CastleMap, claim.Of == hero.OwnClan ? OfAttackers : OfDefenders);
        hero.Of<PointFighter>().Castle = castle;
        return;
    }
    default: answer._i32Result = CastleAction::NoArmy; // nobody is hired for them
    }
    session.Send(answer);
}

int FoughtFor(Hero& hero) {
    if (hero.Map != CastleMap) Leave(hero);
    return hero.Of<PointFighter>().Castle;
}
void Leave(Hero& hero) {
    hero.Of<PointFighter>() = {};
}

void PassOn(const GameServer&, Hero& from, Clan& clan, Hero* to) {
    const StrongPointClaim claim = std::exchange(from.Of<StrongPointClaim>(), {});
    if (claim.Castle == 0) return;
    if (to)
        to->Of<StrongPointClaim>() = claim;
    else
        clan.Give({claim.Coins, claim.Rubies});
}

} // namespace Server::StrongPoints
