// The capital in the older windows of castles: when it is fought for, who wants it, and how players come there.
#include "protocol/Castles.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/SiegeSchedule.h"
#include "server/Feature.h"
#include "server/castles/CastleBattles.h"
#include "server/castles/CastleWorks.h"
#include "server/castles/Orders.h"
#include "server/castles/Siege.h"
#include "server/castles/SiegeArmies.h"
#include "server/clans/Clan.h"

namespace Server::Castles {

namespace {
SiegePhase PhaseOfCapital(const GameServer& server, Hero& hero) {
    // how long players who are in no army yet can always still join, as clients show it
    constexpr uint32_t Recruiting = 45 * Minute;
    const Course course = CourseOf(server, hero, CastleOfServers);
    if (course.HasBegun()) return {enum_CastleState::War, course.End()};
    if (course.Phase == CoursePhase::Closed) return {enum_CastleState::WarWait, course.Start};
    // Masters and those who fight in their clan's army use the newer window for that.
    const bool isOfClan = FightsForClan(RoleOf(server, hero));
    if (isOfClan || course.Phase != CoursePhase::Joining) return {};
    const bool isInNone = ArmySince(server, hero) == 0;
    return {enum_CastleState::MercenaryRecruit, isInNone ? server.Clock() + Recruiting : course.Start, isInNone};
}

struct ToldCapital {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // whoever comes into a map is told
    PhaseNews Phase{OlderCastle::OfServers, SiegeNews::OfServersCastle};
    ArmyPart Part = ArmyPart::None;
};
void TellCapital(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    ToldCapital& told = hero.Of<ToldCapital>();
    told.Phase.Tell(session, PhaseOfCapital(server, hero));
    told.Part = PartInArmy(server, hero);
}
void FollowCapital(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    ToldCapital& told = hero.Of<ToldCapital>();
    if (told.Part != PartInArmy(server, hero)) TellCapital(server, session); // windows then look again
    told.Phase.Follow(session, PhaseOfCapital(server, hero), HoldsCastle(server, hero, CastleOfServers));
}
const Greeting capital(TellCapital);
const EachSecond ofCapital(FollowCapital);
} // namespace

// Lists the armies that want the castle, that of the player's own server first. The owner's own army isn't among them.
void TellArmiesAsChallengers(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const bool isOwn = HoldsCastle(server, hero, CastleOfServers);
    const bool isOfClan = FightsForClan(RoleOf(server, hero));
    const bool isLed = !isOwn && isOfClan && ArmyOfClan(server, hero).RaisedAt != 0;
    SP_CastleChallengeInfo answer;
    answer.iCastleID = OlderCastle::OfServers;
    int rank = 0;
    for (const ArmyOfServer& army : Armies) {
        if (!isOwn && army.Leader.Banner == Invented::OwnerOfCapital.Banner) continue;
        CastleChallengeInfo& clan = answer.m_CastleChallengeInfoList[rank];
        clan.iRank = ++rank;
        clan.m_MunpaSimpleInfo = rank == 1 && isLed ? NamesOf(*hero.OwnClan) : NamesOf(army.Leader);
        clan.iMunpaMemberCnt = army.Fighters + army.Volunteers;
        // less for each rank, so that the points that clients show match the ranks
        clan.iChallengeDeposit_Coin = 30'000'000 / rank;
    }
    session.Send(answer);
}

namespace {
void JoinArmy(GameServer& server, Session& session, const CP_CastleProcess& request, SP_CastleProcess& answer) {
    const bool isLed = ClanBanner{request._i32Value3} == LeaderOfArmy();
    session.Send(answer, isLed ? ChangeArmy(server, *session.Playing->Self, ArmyApplication::Apply)
                               : int{CastleRefusal::NoArmy});
    TellCastles(server, session);
}
void LeaveArmy(GameServer& server, Session& session, const CP_CastleProcess&, SP_CastleProcess& answer) {
    session.Send(answer, ChangeArmy(server, *session.Playing->Self, ArmyApplication::Withdraw));
    TellCastles(server, session);
}
int TellNobodyWaits(GameServer&, Session&, const CP_CastleProcess&) { // masters are asked in the newer window
    return SUCCESS;
}
void GoToCapital(GameServer& server, Session& session, const CP_CastleProcess&, SP_CastleProcess& answer) {
    if (const int reason = EnterBattle(server, session, CastleOfServers)) session.Send(answer, reason);
}
} // namespace

} // namespace Server::Castles

namespace Server {
const CastleOrders OrdersAtCapital{
    {CastleAction::ApplyToArmy, Castles::JoinArmy}, {CastleAction::WithdrawFromArmy, Castles::LeaveArmy},
    {CastleAction::LeaveArmy, Castles::LeaveArmy},  {CastleAction::AskForVolunteers, Castles::TellNobodyWaits},
    {CastleAction::Defend, Castles::GoToCapital},   {CastleAction::Attack, Castles::GoToCapital},
};
} // namespace Server
