// The ways to this server's castle, on its map, and back to it after a death.
#include "protocol/Castles.h"
#include "protocol/enums/CastleActions.h"
#include "server/castles/Orders.h"
#include "server/castles/StrongPoints.h"
#include "server/castles/War.h"

namespace Server {

// The place in the castle to which somebody wants to go. Newer windows name it by a number, older ones only say what he
// wants to do there.
static int PlaceIn(const CP_CastleProcess& request) {
    switch (request._i32Type) {
    case CastleAction::DefendInside: return CastlePlace::LowerCourt;
    case CastleAction::Defend: return CastlePlace::WhereNeeded;
    case CastleAction::Attack: return CastlePlace::SouthCamp;
    default: return static_cast<int>(request._i64Value1);
    }
}
// Brings a player to the castle's map, or to another place on it. Older windows can't show him a reason why not.
static void BringToCastle(GameServer& server, Session& session, int place, SP_CastleProcess& answer,
                          bool canShowReason) {
    const WayIn way = ComeToWar(server, session, place);
    if (!way.To || way.IsThere) {
        const WayRefusal why = way.IsThere ? WayRefusal::IsThereAlready : way.WhyNot;
        return session.Send(answer, canShowReason ? static_cast<int>(why) : int{ENUM_ALL_ERROR_FAILED});
    }
    session.Send(answer);
    StrongPoints::Leave(*session.Playing->Self);
    server.LoadMap(session, CastleMap, *way.To);
}
void ReturnToCastle(GameServer& server, Session& session, const CP_CastleProcess& request, SP_CastleProcess& answer) {
    if (session.Playing->IsAlive()) return session.Send(answer, static_cast<int>(WayRefusal::NoWay));
    if (session.Playing->Self->Of<WarFighter>().HasToRest(server.Clock()))
        return session.Send(answer, static_cast<int>(WayRefusal::Later));
    if (StrongPoints::IsFighting(server, *session.Playing->Self)) {
        session.Send(answer);
        return StrongPoints::ComeBack(server, session, PlaceIn(request));
    }
    BringToCastle(server, session, PlaceIn(request), answer, true);
}
void GoToCastle(GameServer& server, Session& session, const CP_CastleProcess& request, SP_CastleProcess& answer) {
    if (!session.Playing->IsAlive()) return session.Send(answer, static_cast<int>(WayRefusal::NoWay));
    Hero& hero = *session.Playing->Self;
    const bool isFromNewerWindow = request._i32Type == CastleAction::Move;
    // The same button leads to a strong point if the player has no part in the war for the castle.
    if (isFromNewerWindow && hero.Map != CastleMap && SideOf(server, hero) == WarFighter::Watches)
        if (const int point = StrongPoints::PointToFightFor(server, hero)) {
            CP_CastleProcess there = request;
            there._i32CastleIndex = point;
            return AnswerOrder(server, session, there);
        }
    const bool isAtPoint = isFromNewerWindow && StrongPoints::IsFighting(server, hero);
    if (isAtPoint && StrongPoints::SideAt(server, hero, StrongPoints::FoughtFor(hero)) == WarFighter::Defends) {
        session.Send(answer);
        return StrongPoints::ComeBack(server, session, PlaceIn(request));
    }
    BringToCastle(server, session, PlaceIn(request), answer, isFromNewerWindow);
}
void EscapeFromCastle(GameServer& server, Session& session, const CP_CastleProcess&, SP_CastleProcess& answer) {
    if (session.Playing->Self->Map != CastleMap) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    session.Send(answer);
    LeaveCastle(server, session);
}

} // namespace Server
