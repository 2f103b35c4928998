// What masters order their armies, and volunteers the army in which they fight.
#include "protocol/Castles.h"
#include "protocol/enums/CastleActions.h"
#include "server/Feature.h"
#include "server/castles/Armies.h"
#include "server/castles/Siege.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"

namespace Server {

static int RaiseArmy(const GameServer& server, Session& session, Army& army, const Funds& bounty) {
    Clan& clan = *session.Playing->Self->OwnClan;
    if (IsRaised(server.Clock(), army)) return ENUM_ALL_ERROR_FAILED;
    if (!clan.Pay(bounty)) return ENUM_ALL_ERROR_MUNPA_ERROR_MONEY;
    TellTreasury(server, clan);
    army = {.RaisedAt = server.Clock(), .Bounty = bounty};
    return SUCCESS;
}
// An order of a clan's master to his army. He can only give orders while the army recruits.
static int OrderAsMaster(const GameServer& server, Session& session, const CP_CastleProcess& request, Army& army,
                         bool isRecruiting) {
    Hero& hero = *session.Playing->Self;
    const uint32_t who = request._i32Value3;
    if (!hero.LeadsClan()) return ENUM_ALL_ERROR_MUNPA_ERROR_POWER;
    if (!isRecruiting) return CastleRefusal::NoArmy;
    if (request._i32Type == CastleAction::RaiseArmy)
        return RaiseArmy(server, session, army, {.Coins = request._i32Value2, .Rubies = request._i64Value1});
    if (!IsRaised(server.Clock(), army)) return CastleRefusal::NoArmy;
    switch (request._i32Type) {
    case CastleAction::DismissSoldier:
        if (army.Admitted.erase(who) == 0) return ENUM_ALL_ERROR_FAILED;
        army.Dismissed.insert(who);
        return SUCCESS;
    case CastleAction::AdmitVolunteer:
    case CastleAction::RefuseVolunteer:
        if (!WaitingFor(army, server.Clock()).contains(who)) return CastleRefusal::IsNotWaiting;
        (request._i32Type == CastleAction::AdmitVolunteer ? army.Admitted : army.Dismissed).insert(who);
        return SUCCESS;
    case CastleAction::DisbandArmy:
        hero.OwnClan->Give(army.Bounty);
        TellTreasury(server, *hero.OwnClan);
        army = {};
        return SUCCESS;
    default: return ENUM_ALL_ERROR_FAILED;
    }
}
int OrderArmy(GameServer& server, Session& session, const CP_CastleProcess& request, SP_CastleProcess& answer) {
    Hero& hero = *session.Playing->Self;
    const int castle = request._i32CastleIndex;
    if (!HasArmies(castle)) return CastleRefusal::NoArmy;
    Volunteer volunteer(server, hero, castle);
    const SiegePhase phase =
        castle == OlderCastle::Main ? PhaseOf(server, hero) : StrongPoints::PhaseOfPoints(server, hero);
    const bool isRecruiting = phase.State == enum_CastleState::MercenaryRecruit;
    if (CastleAction::IsOfMaster(request._i32Type))
        return OrderAsMaster(server, session, request, ArmyFor(hero, castle), isRecruiting);
    switch (request._i32Type) {
    case CastleAction::AskForVolunteers:
        answer._i32Value2 =
            hero.OwnClan && !WaitingFor(ArmyFor(MasterOf(server, hero), castle), server.Clock()).empty();
        return SUCCESS;
    case CastleAction::ApplyToArmy:
        return isRecruiting ? volunteer.Apply(ClanBanner{request._i32Value3}) : int{CastleRefusal::NoArmy};
    case CastleAction::WithdrawFromArmy:
    case CastleAction::LeaveArmy:
        if (!isRecruiting || volunteer.IsFree()) return CastleRefusal::NoArmy;
        volunteer.Service = {};
        return SUCCESS;
    case CastleAction::TakeReward:
        // he may also have been paid without asking
        if (volunteer.Service.IsPaid) return ENUM_ALL_ERROR_QUESTREWARD_RECEIVED_ERROR;
        if (!volunteer.IsBattleOver()) return ENUM_ALL_ERROR_FAILED;
        volunteer.TakePayWithNotice(*session.Playing);
        return SUCCESS;
    default: return ENUM_ALL_ERROR_FAILED;
    }
}

} // namespace Server
