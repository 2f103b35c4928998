// The page of today's bonuses. Each of them also gives a small gift, once a day.
#include "server/events/DayBonus.h"
#include "server/events/Gifts.h"

namespace Server {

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
    // Clients take the thing in the answer for a single one.
    const EventInfo_2 gift = isMoney ? RewardOfCoins(session, 3000) : RewardOfThings(EventGift::Meal, 1);
    GiveEventReward(server, session, gift);
    AnswerEvent(session, request.iEventType, isMoney ? gift.Count() : gift.Item());
}
static const RunningEvent
    bonuses({.Tell = TellBonuses, .Claims = {TodaysBonus::Exp, TodaysBonus::Money}, .Claim = ClaimBonus});

} // namespace Server
