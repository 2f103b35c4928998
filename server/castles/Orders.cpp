/*
 * Answers what players ask of a castle: the castle's number picks the tables, and the first of
 * them that knows the action settles it. The castle's own table comes first, so its entry wins
 * over one for works or armies. An action that none of them knows is refused.
 */
#include "server/castles/Orders.h"
#include "protocol/Castles.h"
#include "protocol/enums/CastleActions.h"
#include "server/Feature.h"
#include "server/castles/Armies.h"

namespace Server {

void CastleOrder::Follow(GameServer& server, Session& session, const CP_CastleProcess& request,
                         SP_CastleProcess& answer) const {
    // Each constructor sets just one of the two pointers. A deed's result is sent here, whereas a
    // reply has to send the answer itself.
    if (deed) return session.Send(answer, deed(server, session, request));
    reply(server, session, request, answer);
}

void AnswerOrder(GameServer& server, Session& session, const CP_CastleProcess& request) {
    const int action = request._i32Type, castle = request._i32CastleIndex;
    const bool isCapital = castle == OlderCastle::OfServers;
    const CastleOrders& own = isCapital ? OrdersAtCapital : StrongPoints::Has(castle) ? OrdersAtPoints : OrdersAtCastle;
    List<const CastleOrders*> tables{&own, &OrdersForWorks};
    if (HasArmies(castle)) tables.Add(&OrdersToArmies);
    SP_CastleProcess answer;
    answer._i32Type = action;
    answer._i32CastleIndex = castle;
    for (const CastleOrders* table : tables)
        if (const auto order = table->find(action); order != table->end())
            return order->second.Follow(server, session, request, answer);
    // the capital's owner gives his orders in the newer window
    session.Send(answer, isCapital ? int{CastleRefusal::NotHeld} : int{ENUM_ALL_ERROR_FAILED});
}
static const Answers<AnswerOrder> ordersAtCastles(Stage::Playing);

} // namespace Server
