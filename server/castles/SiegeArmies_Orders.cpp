// What masters order their armies, and volunteers the army in which they fight.
#include "protocol/Castles.h"
#include "protocol/enums/CastleActions.h"
#include "server/Feature.h"
#include "server/castles/Armies.h"
#include "server/castles/Orders.h"
#include "server/castles/Siege.h"
#include "server/castles/StrongPointsHeld.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"

namespace Server {

namespace {
// Carries out the castle orders that the table at the end assigns to each action. Those of masters
// pass WhyNotRaise or WhyNotLead first and then change the army kept for that master and castle.
// Those of volunteers work through Volunteer on the player's own service record. Except for the
// handler that fills in the answer and sends it, each returns SUCCESS or the reason for its
// refusal.
bool IsRecruiting(GameServer& server, Hero& hero, int castle) {
    const SiegePhase phase =
        castle == OlderCastle::Main ? PhaseOf(server, hero) : StrongPoints::PhaseOfPoints(server, hero);
    return phase.State == enum_CastleState::MercenaryRecruit;
}

// --- A clan's master, who can only give orders while armies recruit

int WhyNotRaise(GameServer& server, Hero& master, int castle) {
    if (!master.LeadsClan()) return ENUM_ALL_ERROR_MUNPA_ERROR_POWER;
    // Recruiting alone isn't enough: the master must also lead the fight at this castle.
    const bool isOpen = IsRecruiting(server, master, castle) && LeadsFightFor(server, master, castle);
    return isOpen ? int{SUCCESS} : int{CastleRefusal::NoArmy};
}
int RaiseArmy(GameServer& server, Session& session, const CP_CastleProcess& request) {
    Hero& master = *session.Playing->Self;
    const int castle = request._i32CastleIndex;
    // SUCCESS has to be 0 here and in the other handlers, since any other number counts as a
    // reason to stop.
    if (const int reason = WhyNotRaise(server, master, castle)) return reason;
    Army& army = ArmyFor(master, castle);
    const Funds bounty{.Coins = request._i32Value2, .Rubies = request._i64Value1};
    // Asked before the clan pays, so that a second order for a raised army costs nothing.
    if (IsRaised(server.Clock(), army)) return ENUM_ALL_ERROR_FAILED;
    if (!PayByClan(server, master, bounty)) return ENUM_ALL_ERROR_MUNPA_ERROR_MONEY;
    // Replaces the whole record, so nobody admitted or dismissed in an earlier army is carried
    // over.
    army = {.RaisedAt = server.Clock(), .Bounty = bounty};
    return SUCCESS;
}
// why he can't lead the army that he has raised
int WhyNotLead(GameServer& server, Hero& master, int castle) {
    if (const int reason = WhyNotRaise(server, master, castle)) return reason;
    return IsRaised(server.Clock(), ArmyFor(master, castle)) ? int{SUCCESS} : int{CastleRefusal::NoArmy};
}
int DisbandArmy(GameServer& server, Session& session, const CP_CastleProcess& request) {
    Hero& master = *session.Playing->Self;
    if (const int reason = WhyNotLead(server, master, request._i32CastleIndex)) return reason;
    // The exchange empties the record while it hands over the bounty, so the same bounty can't be
    // returned twice. The lists of admitted and dismissed players go with it.
    PayIntoClan(server, *master.OwnClan, std::exchange(ArmyFor(master, request._i32CastleIndex), {}).Bounty);
    return SUCCESS;
}
int DismissSoldier(GameServer& server, Session& session, const CP_CastleProcess& request) {
    Hero& master = *session.Playing->Self;
    if (const int reason = WhyNotLead(server, master, request._i32CastleIndex)) return reason;
    Army& army = ArmyFor(master, request._i32CastleIndex);
    const uint32_t who = request._i32Value3;
    // Only admitted soldiers can be dismissed here. For anyone else nothing is erased, and the
    // order fails before Dismissed changes.
    if (army.Admitted.erase(who) == 0) return ENUM_ALL_ERROR_FAILED;
    army.Dismissed.insert(who);
    return SUCCESS;
}
// Serves both AdmitVolunteer and RefuseVolunteer, which differ only in the set that receives the
// player's number. Only someone who is waiting now can be answered.
int AnswerVolunteer(GameServer& server, Session& session, const CP_CastleProcess& request) {
    Hero& master = *session.Playing->Self;
    if (const int reason = WhyNotLead(server, master, request._i32CastleIndex)) return reason;
    Army& army = ArmyFor(master, request._i32CastleIndex);
    const uint32_t who = request._i32Value3;
    if (!WaitingFor(army, server.Clock()).contains(who)) return CastleRefusal::IsNotWaiting;
    (request._i32Type == CastleAction::AdmitVolunteer ? army.Admitted : army.Dismissed).insert(who);
    return SUCCESS;
}
void TellWhetherAnyWait(GameServer& server, Session& session, const CP_CastleProcess& request,
                        SP_CastleProcess& answer) {
    Hero& hero = *session.Playing->Self;
    // Looks at the army of the clan's master, so members can ask too. Without a clan the answer is
    // 0, and MasterOf isn't called.
    answer._i32Value2 =
        hero.OwnClan && !WaitingFor(ArmyFor(MasterOf(server, hero), request._i32CastleIndex), server.Clock()).empty();
    session.Send(answer);
}

// --- Volunteers

int ApplyToArmy(GameServer& server, Session& session, const CP_CastleProcess& request) {
    Hero& hero = *session.Playing->Self;
    const int castle = request._i32CastleIndex;
    if (!IsRecruiting(server, hero, castle)) return CastleRefusal::NoArmy;
    // Apply checks the rest: whether the clan has an army here, the level, and whether he is free.
    return Volunteer(server, hero, castle).Apply(ClanBanner{request._i32Value3});
}
int LeaveArmy(GameServer& server, Session& session, const CP_CastleProcess& request) {
    Hero& hero = *session.Playing->Self;
    const int castle = request._i32CastleIndex;
    const Volunteer volunteer(server, hero, castle);
    // Once recruiting is over he can't leave through this order.
    if (!IsRecruiting(server, hero, castle) || volunteer.IsFree()) return CastleRefusal::NoArmy;
    // Service refers to the hero's stored record, so this clears it even through a const
    // Volunteer.
    volunteer.Service = {};
    return SUCCESS;
}
// TakePay doesn't check whether he was paid, so the test of IsPaid must come before it.
int TakeReward(GameServer& server, Session& session, const CP_CastleProcess& request) {
    Volunteer volunteer(server, *session.Playing->Self, request._i32CastleIndex);
    // he may also have been paid without asking
    if (volunteer.Service.IsPaid) return ENUM_ALL_ERROR_QUESTREWARD_RECEIVED_ERROR;
    if (!volunteer.IsBattleOver()) return ENUM_ALL_ERROR_FAILED;
    volunteer.TakePay(*session.Playing);
    return SUCCESS;
}
} // namespace

const CastleOrders OrdersToArmies{
    {CastleAction::RaiseArmy, RaiseArmy},
    {CastleAction::DisbandArmy, DisbandArmy},
    {CastleAction::DismissSoldier, DismissSoldier},
    {CastleAction::AdmitVolunteer, AnswerVolunteer},
    {CastleAction::RefuseVolunteer, AnswerVolunteer},
    {CastleAction::AskForVolunteers, TellWhetherAnyWait},
    {CastleAction::ApplyToArmy, ApplyToArmy},
    {CastleAction::WithdrawFromArmy, LeaveArmy},
    {CastleAction::LeaveArmy, LeaveArmy},
    {CastleAction::TakeReward, TakeReward},
};

} // namespace Server
