// The exchange, which sells things for beads, and today's bonuses, which let monsters give more.
#include "server/events/DayBonus.h"
#include "server/events/Gifts.h"
#include "server/items/Bag.h"

namespace Server {

struct Exchanges {
    static constexpr Lasts Kept = EventsLast;
    std::map<int, int> Made; // how often each product was bought today, by its number
};
// For clients the first product has the number 1.
static constexpr struct {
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
    const ExchangeEvent collected{list.m_ExchangeEvent};
    collected.Thing = FeastBead;
    collected.Held = CountFree(*session.Playing->Self, FeastBead);
    for (int i = 0; i < static_cast<int>(std::size(Products)); ++i) {
        const ExchangeProduct product{list.m_ExchangeProductList[i]};
        product.Number = static_cast<uint8_t>(i + 1);
        product.Item = Products[i].Item;
        product.Count = Products[i].Count;
        product.Price = Products[i].Price;
        product.Exchanged = own.Made[i + 1];
        product.Most = Products[i].Limit;
    }
}
static void Exchange(GameServer& server, Session& session, const CP_Event& request) {
    Exchanges& own = session.Playing->Self->Of<Exchanges>();
    const int number = request.Place();
    if (number < 1 || number > static_cast<int>(std::size(Products))) return RefuseEvent(session);
    const auto& product = Products[number - 1];
    if (own.Made[number] >= product.Limit) return RefuseEvent(session, ENUM_ALL_ERROR_ITEM_USE_MAX_COUNT_ERROR);
    if (!Spend(*session.Playing, FeastBead, product.Price)) return RefuseEvent(session, TooFew);
    ++own.Made[number];
    GiveThings(server, session, product.Item, product.Count);
    const int left = CountFree(*session.Playing->Self, FeastBead);
    AnswerEvent(session, EventAnswer::Exchange, left);
    TellProgress(session, EventNumber::HeldForRoulette, left);
}
// Each of today's bonuses also gives a small gift, once a day.
struct BonusGifts {
    static constexpr Lasts Kept = EventsLast;
    std::set<int> Taken; // the kinds of bonus whose gift was taken
};
static void TellBonuses(GameServer& server, Session& session, SP_EventList& list) {
    const std::set<int>& taken = session.Playing->Self->Of<BonusGifts>().Taken;
    for (int i = 0; i < static_cast<int>(std::size(DayBonuses)); ++i) {
        const DayBonus& today = DayBonuses[i];
        list.m_TodaysBuffList[i] = Running(server, EventId::FirstBonus + static_cast<uint32_t>(i));
        const BonusOfToday bonus{list.m_TodaysBuffList[i]};
        bonus.Kind = static_cast<uint8_t>(today.Kind);
        bonus.FromHour = today.From;
        bonus.ToHour = today.To;
        bonus.Amount = today.Percent;
        bonus.GiftTaken = taken.contains(today.Kind);
    }
}
static void ClaimBonus(GameServer& server, Session& session, const CP_Event& request) {
    if (!session.Playing->Self->Of<BonusGifts>().Taken.insert(request.iEventType).second)
        return RefuseEvent(session, AlreadyTaken);
    const bool isMoney = request.iEventType == TodaysBonus::Money;
    const EventInfo_2 gift = isMoney ? RewardOfCoins(session, 3000) : RewardOf(server, session, 0);
    GiveEventReward(server, session, gift);
    AnswerEvent(session, request.iEventType, isMoney ? gift.Count() : gift.Item());
}
static const RunningEvent exchange({TellExchange, {EventClaim::Exchange}, Exchange});
static const RunningEvent bonuses({TellBonuses, {TodaysBonus::Exp, TodaysBonus::Money}, ClaimBonus});

} // namespace Server
