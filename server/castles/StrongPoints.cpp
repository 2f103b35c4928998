/*
 * Keeps who holds each strong point and who has declared for it, and carries out the master's
 * orders there. A won point is recorded for the whole server by channel and castle, while a claim
 * lies with the master of the clan that made it. Declare writes a claim, ClaimsOn gathers them in
 * the order of declaration, and Take ends them when it records a winner. Where no player's clan
 * has a part, OwnerOf and AttackerOf fill in invented clans, so there is an owner and an attacker
 * to show.
 */
#include "server/castles/StrongPoints.h"
#include "protocol/Castles.h"
#include "protocol/enums/CastleActions.h"
#include "server/castles/HeldCastles.h"
#include "server/castles/Orders.h"
#include "server/castles/Siege.h"
#include "server/castles/StrongPointsHeld.h"
#include "server/castles/Taxes.h"
#include "server/castles/War.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"
#include "server/clans/Membership.h"
#include "server/social/Notices.h"

namespace Server::StrongPoints {

namespace {
const Invented::Clan& FirstLordsOf(int castle) {
    return castle == All[0] ? Invented::BirdClan : Invented::TortoiseClan;
}

auto& PointsOf(const GameServer& server) {
    return server.accounts.Common.Of<StrongPointsHeld>().Won;
}
} // namespace

// --- Who holds the strong points, and who wants them

Point* HeldByPlayers(const GameServer& server, int channel, int castle) {
    auto& points = PointsOf(server);
    const auto held = points.find({channel, castle});
    // A record can also name an invented clan, or one that PlayedClan doesn't find. Neither counts
    // as held by players.
    return held != points.end() && PlayedClan(server, held->second.Clan) ? &held->second : nullptr;
}
Point* HeldBy(const GameServer& server, const Hero& hero, int castle) {
    Point* point = HeldByPlayers(server, hero.Channel, castle);
    return point && BannerOf(hero) == point->Clan ? point : nullptr;
}
List<Claim> ClaimsOn(const GameServer& server, int channel) {
    List<Claim> claims;
    for (const auto& [clan, master] : LedClansOn(server, channel))
        if (StrongPointClaim& claim = master->Of<StrongPointClaim>(); claim.Castle != 0) claims.Add({clan, &claim});
    // AttackerOf and BegunClaimFor take the first match, so the clan that declared first has
    // precedence. What points into the master's own data: writing through it changes the claim
    // itself.
    claims.Sort([](const Claim& a, const Claim& b) { return a.What->DeclaredAt < b.What->DeclaredAt; });
    return claims;
}
Claim ClaimOf(const GameServer& server, const Hero& hero) {
    if (!hero.OwnClan) return {};
    const List<Claim> claims = ClaimsOn(server, hero.Channel);
    for (const Claim& claim : claims)
        if (claim.Of == hero.OwnClan) return claim;
    // Without a claim of their own, members of a clan that holds a claimed point get the claim
    // against them, so attackers and defenders find the same fight. A clan in both positions gets
    // its own attack.
    for (const Claim& claim : claims)
        if (HeldBy(server, hero, claim.What->Castle)) return claim;
    return {};
}
Claim BegunClaimFor(const GameServer& server, int channel, int castle) {
    for (const Claim& claim : ClaimsOn(server, channel))
        if (claim.What->Castle == castle && server.Clock() >= claim.What->Start()) return claim;
    return {};
}
void Take(const GameServer& server, int channel, int castle, ClanBanner winner) {
    // This creates an empty record if the point was never won. Earned has to be paid out before
    // the assignment below, which replaces the whole record, tax and defences included.
    Point& point = PointsOf(server)[{channel, castle}];
    // the former owner gets the taxes that weren't handed out
    if (const auto before = PlayedClan(server, point.Clan)) before->Give(point.Earned);
    point = {.Clan = winner, .Daily = AttacksAfter(server.Clock())};
    point.BringTaxes();
    // Each claim on this point ends, the winner's as well. ClaimsOn returns a list of its own, so
    // emptying claims doesn't disturb the loop.
    for (const Claim& claim : ClaimsOn(server, channel)) {
        if (claim.What->Castle != castle) continue;
        // The copy is needed because the emptied claim has lost its start and its payment. A claim
        // that has begun gets nothing back; one still ahead gets the full sum, without the loss
        // that Withdraw takes.
        const StrongPointClaim over = std::exchange(*claim.What, {});
        // a declaration whose time hadn't come yet is paid back
        if (over.Start() > server.Clock()) claim.Of->Give(over.Paid);
    }
}

// --- What the master can do

namespace {
int Declare(GameServer& server, Session& session, const CP_CastleProcess& request) {
    Hero& hero = *session.Playing->Self;
    if (!hero.LeadsClan()) return ENUM_ALL_ERROR_MUNPA_ERROR_POWER;
    StrongPointClaim& claim = hero.Of<StrongPointClaim>();
    if (claim.Castle != 0 || HeldBy(server, hero, request._i32CastleIndex)) return ENUM_ALL_ERROR_FAILED;
    const Funds paid{.Coins = request._i64Value1, .Rubies = request._i32Value2};
    // Payment comes after the other checks and before the claim is written, so a refusal leaves no
    // claim and a claim is never unpaid.
    if (const int reason = PayDeclaration(server, session, paid)) return reason;
    claim = {.Castle = request._i32CastleIndex, .DeclaredAt = server.Clock(), .Paid = paid};
    return SUCCESS;
}
int Withdraw(GameServer& server, Session& session, const CP_CastleProcess& request) {
    Hero& hero = *session.Playing->Self;
    StrongPointClaim& claim = hero.Of<StrongPointClaim>();
    if (!hero.LeadsClan() || claim.Castle != request._i32CastleIndex || server.Clock() >= claim.Start())
        return ENUM_ALL_ERROR_FAILED;
    // The claim is emptied in the same step that reads Paid, so a second request finds nothing to
    // pay back. PaidBack rounds the loss down: if LostOfDeclaration were 10, 1005 coins would
    // return 905.
    PayIntoClan(server, *hero.OwnClan, PaidBack(std::exchange(claim, {}).Paid));
    return SUCCESS;
}
void TellMembers(GameServer& server, const Clan& clan) {
    for (Session* each : MembersThere(server, clan)) Tell(server, *each);
}
int SetTax(GameServer& server, Session& session, const CP_CastleProcess& request) {
    Hero& hero = *session.Playing->Self;
    if (const int reason = WhyNotOrder(server, hero, request._i32CastleIndex)) return reason;
    // HeldBy gives null for a point that the clan doesn't hold, so this line depends on
    // WhyNotOrder having refused such a request.
    HeldBy(server, hero, request._i32CastleIndex)->Tax = CastleTax::Trade.In(request._i32Value3);
    TellMembers(server, *hero.OwnClan);
    return SUCCESS;
}
int ShareOut(GameServer& server, Session& session, const CP_CastleProcess& request) {
    Hero& hero = *session.Playing->Self;
    const int castle = request._i32CastleIndex;
    if (const int reason = WhyNotOrder(server, hero, castle)) return reason;
    const int result = HandOutTaxes(server, session, request, HeldBy(server, hero, castle)->Earned);
    if (result == SUCCESS) TellMembers(server, *hero.OwnClan);
    return result;
}
void GoToPoint(GameServer& server, Session& session, const CP_CastleProcess& request, SP_CastleProcess& answer) {
    Hero& hero = *session.Playing->Self;
    const int castle = request._i32CastleIndex;
    // Moving, defending and attacking all arrive here. The side follows from the clan found for
    // this player and castle, not from the action he asked for.
    const ClanBanner clan = ClanToFightFor(server, hero, castle);
    if (clan == ClanBanner::None || !session.Playing->IsAlive() || hero.Dungeon.Place)
        return session.Send(answer, CastleRefusal::NoBattle);
    session.Send(answer);
    GoThere(server, session, castle, clan, static_cast<int>(request._i64Value1));
}
} // namespace

CastleOwner OwnerOf(const GameServer& server, int channel, int castle) {
    const auto& points = PointsOf(server);
    const auto held = points.find({channel, castle});
    // The first lords stand in when the point was never won, or when its recorded clan is found
    // neither among players' clans nor invented ones. Defences come from the record in either of
    // the last two cases.
    const Invented::Clan* lords = &FirstLordsOf(castle);
    int defences = 0;
    if (held != points.end()) {
        defences = held->second.Defences;
        if (const auto clan = PlayedClan(server, held->second.Clan))
            return {clan->Banner(), clan->Name, clan->Master().Name, clan->Mark, defences};
        if (const Invented::Clan* winner = InventedClan(held->second.Clan)) lords = winner;
    }
    return {lords->Banner, lords->Name, lords->Master, MarkOfInvented(lords->Name), defences};
}
ClanBanner AttackerOf(const GameServer& server, int channel, int castle) {
    for (const Claim& claim : ClaimsOn(server, channel))
        if (claim.What->Castle == castle) return claim.Of->Banner();
    // Castle 2 belongs to BirdClan at first. With no claim on it, a player's clan that holds it is
    // attacked by BirdClan, and BirdClan itself by TigerClan.
    const ClanBanner owner = OwnerOf(server, channel, castle).Banner;
    // clans that have lost it want it back
    if (const ClanBanner lords = FirstLordsOf(castle).Banner; lords != owner) return lords;
    // the clan that holds neither strong point at first
    return Invented::TigerClan.Banner;
}

void Tell(GameServer& server, Session& session) {
    for (const int castle : All) {
        const CastleOwner owner = OwnerOf(server, session.Channel, castle);
        const Point* held = HeldByPlayers(server, session.Channel, castle);
        SP_CastleInfo news;
        news._CastleInfo._iCastleIndex = castle;
        news._CastleInfo._i32DefenceTradeTax = held ? held->Tax : Point().Tax;
        if (held) { // money that has come in
            news._CastleInfo._iWinRewardGold = static_cast<int>(held->Earned.Rubies);
            news._CastleInfo._iWinRewardMoney = held->Earned.Coins;
        }
        news._CastleInfo._iContinueConquer = owner.Defences;
        news._CastleInfo._ui32GuildUnique = NumberOf(owner.Banner);
        news._CastleInfo._strGuildName = owner.Name;
        news._CastleInfo._strOwnerCharName = owner.Master;
        news._CastleInfo._iGuildSymbolindex = owner.Mark;
        session.Send(news);
    }
}
// Lists who wants the strong point. The first one fights: the player's own clan, or that of another player. An invented
// clan is only listed when no player's clan wants it.
void TellChallengers(GameServer& server, Session& session, int castle) {
    SP_CastleChallengeInfo answer;
    answer.iCastleID = castle;
    const auto& own = session.Playing->Self->OwnClan;
    List<Claim> claims = ClaimsOn(server, session.Channel);
    claims.RemoveAll([&](const Claim& claim) { return claim.What->Castle != castle; });
    // True sorts before false, so the player's own clan comes first and isn't the one cut off when
    // the list below is full.
    claims.Sort([&](const Claim& a, const Claim& b) { return (a.Of == own) > (b.Of == own); });
    int count = 0;
    for (const Claim& claim : claims) {
        if (count == answer.m_CastleChallengeInfoList.Count()) break;
        answer.m_CastleChallengeInfoList[count++] =
            ChallengerWith(NamesOf(*claim.Of), claim.Of->Members.Count(), claim.Of->Exp, claim.What->Paid);
    }
    if (const Invented::Clan* other = InventedClan(AttackerOf(server, session.Channel, castle)); other && count == 0) {
        constexpr int Members = 12, Exp = 0;
        answer.m_CastleChallengeInfoList[count++] =
            ChallengerWith(NamesOf(*other), Members, Exp, {.Coins = CastleAction::LeastPaid});
    }
    RankChallengers(answer, count);
    session.Send(answer);
}

// The claim moves on with its DeclaredAt, so the fight keeps its time. If no master follows, the
// clan gets the full payment back.
static const EachNewMaster claimPassesOn([](GameServer&, Hero& from, Clan& clan, Hero* to) {
    const StrongPointClaim claim = std::exchange(from.Of<StrongPointClaim>(), {});
    if (claim.Castle == 0) return;
    if (to)
        to->Of<StrongPointClaim>() = claim;
    else
        clan.Give(claim.Paid);
});

// The fights go on first, then their fighters are told how they stand.
static const EachSecondForAll pointFights(FollowPointFights);
static const EachSecond strongPoints(FollowPoints), pointFighters(FollowPointFighter);

} // namespace Server::StrongPoints

namespace Server {
// The handlers for declaring, withdrawing, taxes and payments return a result. GoToPoint is given
// the answer and sends it itself, before the player is moved.
const CastleOrders OrdersAtPoints{
    {CastleAction::Declare, StrongPoints::Declare},       {CastleAction::Withdraw, StrongPoints::Withdraw},
    {CastleAction::SetTaxes, StrongPoints::SetTax},       {CastleAction::PayToOne, StrongPoints::ShareOut},
    {CastleAction::PayToMembers, StrongPoints::ShareOut}, {CastleAction::Move, StrongPoints::GoToPoint},
    {CastleAction::Defend, StrongPoints::GoToPoint},      {CastleAction::Attack, StrongPoints::GoToPoint},
};
} // namespace Server
