// The exchange, which sells things for beads.
#include "protocol/KnownNumbers.h"
#include "server/events/Gifts.h"
#include "server/items/Bag.h"

namespace Server {

// Sells a fixed list of products for beads and limits how often a player can buy each one.
// TellExchange fills the event list with the player's beads, the products and his purchases so
// far; Exchange handles one purchase. Both work on the counts in Exchanges and the same Products,
// whose order gives the numbers that clients send back.
struct Exchanges {
    static constexpr Lasts Kept = EventsLast;
    std::map<int, int> Made; // how often each product was bought today, by its number
};
// For clients the first product has the number 1.
static constexpr struct {
    // Limit counts purchases, not things: FeastStone, number 7, gives 3 for 10 beads up to 5
    // times, so 15 for 50 beads.
    int Item, Count, Price, Limit;
} Products[]{{EventGift::Protection, 1, 30, 3},
             {KnownItem::EnhancingStone, 5, 20, 5},
             {EventGift::LargerLifePotion, 10, 10, 10},
             {EventGift::ShiningReforgingStone, 1, 50, 2},
             {EventGift::Parcel, 1, 80, 1},
             {EventGift::Incense, 1, 150, 1},
             {EventGift::FeastStone, 3, 10, 5},
             {EventGift::Pouch, 1, 15, 5},
             {EventGift::BoardTicket, 1, 20, 5},
             {EventGift::MatchTicket, 1, 20, 5}};

static void TellExchange(GameServer& server, Session& session, SP_EventList& list) {
    Exchanges& own = session.Playing->Self->Of<Exchanges>();
    list.m_ExchangeEvent = Running(server, EventId::Exchange);
    // What is set through this ends up in the list's entry, so Running has to fill that entry
    // first.
    const ExchangeEvent collected{list.m_ExchangeEvent};
    collected.Thing = FeastBead;
    collected.Held = CountFree(*session.Playing->Self, FeastBead);
    for (int i = 0; i < static_cast<int>(std::size(Products)); ++i) {
        const ExchangeProduct product{list.m_ExchangeProductList[i]};
        product.Number = static_cast<uint8_t>(i + 1);
        product.Item = Products[i].Item;
        product.Count = Products[i].Count;
        product.Price = Products[i].Price;
        // A product he hasn't bought yet gets a new entry here, which starts at 0.
        product.Exchanged = own.Made[i + 1];
        product.Most = Products[i].Limit;
    }
}
static void Exchange(GameServer& server, Session& session, const CP_Event& request) {
    Exchanges& own = session.Playing->Self->Of<Exchanges>();
    const int number = request.Place();
    // The number comes from the client, so it is checked before it is used as an index: 0 would
    // read Products[-1].
    if (number < 1 || number > static_cast<int>(std::size(Products))) return RefuseEvent(session);
    const auto& product = Products[number - 1];
    // This comes before Spend, so that a refusal costs no beads. With a limit of 3, the fourth
    // request finds 3 here and is refused.
    if (own.Made[number] >= product.Limit) return RefuseEvent(session, ENUM_ALL_ERROR_ITEM_USE_MAX_COUNT_ERROR);
    if (!Spend(*session.Playing, FeastBead, product.Price)) return RefuseEvent(session, TooFew);
    ++own.Made[number];
    GiveThings(server, session, product.Item, product.Count);
    // Counted after the payment, so the answer and the progress both tell the new amount.
    const int left = CountFree(*session.Playing->Self, FeastBead);
    AnswerEvent(session, EventAnswer::Exchange, left);
    TellProgress(session, EventNumber::HeldForRoulette, left);
}
static const RunningEvent exchange({EventId::Exchange, TellExchange, {EventClaim::Exchange}, Exchange});

} // namespace Server
