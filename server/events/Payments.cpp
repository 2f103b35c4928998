// Gifts for money that was paid in the shop, in steps, and an event that gives a part of it back.
#include "protocol/Shops.h"
#include "protocol/enums/EventActions.h"
#include "server/ForTrying.h"
#include "server/Table.h"
#include "server/events/Events.h"
#include "tables/events/EventPageTables.h"

namespace Server {

namespace {
using PaidReward = _TextData_AccumulatePayment::StrData;
struct PaymentSteps {
    struct Step {
        int Amount = 0;
        List<PaidReward> Rewards;
    };
    explicit PaymentSteps(const World& world) {
        for (const Table::Row& row : world.ClientTable("AccumulateChargingEventInfo").Rows()) {
            Step& step = All[row.Int("index")];
            step.Amount = row.Int("payment");
            for (int column = row.Place("kind1"); column <= row.Place("kind4"); column += 3)
                step.Rewards.Add({row.Int(column), row.Int(column + 1), row.Int(column + 2)});
        }
    }
    std::map<int, Step> All;
};
} // namespace

struct Payments {
    static constexpr Lasts Kept = EventsLast;
    std::set<int> Taken; // the steps whose gifts were taken
    bool IsPaidBack = false;
};
// How much the player is taken to have paid. No real money can be paid here, so it is 0 unless all is to be tried. A
// hundredth of it comes back in diamonds.
static int Paid() {
    return ForTrying::IsGiven ? 33'000 : 0;
}
static int PaidBack() {
    return Paid() / 100;
}

static EventInfo_2 RewardOfPayment(const PaidReward& told) {
    EventInfo_2 reward;
    reward.m_byType = static_cast<int>(told.GivenAs());
    reward.iVar1 = told.i32Index;
    reward.iVar2 = told.i32Cnt;
    return reward;
}
static List<EventReward> RewardsForPayments(GameServer& server, Session& session) {
    const Payments& own = session.Playing->Self->Of<Payments>();
    List<EventReward> all;
    for (const auto& [step, payment] : server.world.Of<PaymentSteps>().All) {
        all.Add({.Place = step, .IsReached = payment.Amount <= Paid(), .IsTaken = own.Taken.contains(step)});
        for (const PaidReward& reward : payment.Rewards)
            if (reward.i32Type != PaidReward::None) all.Last().Things.Add(RewardOfPayment(reward));
    }
    return all;
}

static void TellOfSteps(GameServer& server, Session& session) { // the tab shows a dot while a gift can be taken
    const bool isWaiting = std::ranges::any_of(RewardsForPayments(server, session), [](const EventReward& reward) {
        return reward.IsReached && !reward.IsTaken;
    });
    TellProgress(session, EventNumber::PaymentWaits, isWaiting ? PaymentReward::Waits : PaymentReward::None);
}

static void TellPayments(GameServer& server, Session& session, SP_EventList& list) {
    list.m_AccumulatePaymentEvent = Running(server, EventId::Payments);
    PaymentEvent{list.m_AccumulatePaymentEvent}.Paid = Paid();
    int place = 0;
    for (const EventReward& reward : RewardsForPayments(server, session))
        list.m_AccumulatePayment_RewardList[place++].bReward = reward.IsTaken;
    TellOfSteps(server, session);
}
static void TellPayBack(GameServer& server, Session& session, SP_EventList& list) {
    const bool isPaid = session.Playing->Self->Of<Payments>().IsPaidBack;
    list._PayBackEventInfo = Running(server, EventId::PaidBack);
    const PayBackEvent back{list._PayBackEventInfo};
    back.Due = isPaid ? 0 : PaidBack();
    back.Paid = Paid();
    back.PaidBack = isPaid ? PaidBack() : 0;
}
static void PayBack(GameServer& server, Session& session, const CP_PAYBACK_REQUEST&) {
    if (!LetPlay(server, session, EventId::PaidBack)) return;
    if (PaidBack() == 0) return; // nothing counts as paid back then
    if (std::exchange(session.Playing->Self->Of<Payments>().IsPaidBack, true)) return;
    GiveRubies(*session.Playing, PaidBack());
    ListEvents(server, session); // the client waits for no answer, but shows what the list says
}
static const Answers<PayBack> payBack(Stage::Playing);
static void TakeForPayment(GameServer&, Session& session, const EventReward& reward) {
    session.Playing->Self->Of<Payments>().Taken.insert(reward.Place);
}
static void AnswerForPayment(GameServer& server, Session& session, const EventReward& reward) {
    constexpr int IsPaid = 0;
    const auto& steps = server.world.Of<PaymentSteps>().All;
    AnswerEvent(session, EventAnswer::Payment);
    TellProgress(session, EventNumber::PaymentTaken, IsPaid,
                 static_cast<uint32_t>(std::distance(steps.begin(), steps.find(reward.Place))));
    TellOfSteps(server, session);
}
static const RunningEvent paidBack({.Id = EventId::PaidBack, .Tell = TellPayBack});
static const RunningEvent payments({.Id = EventId::Payments,
                                    .Tell = TellPayments,
                                    .Claims = {EventClaim::Payment},
                                    .Rewards = RewardsForPayments,
                                    .Take = TakeForPayment,
                                    .Answer = AnswerForPayment});

} // namespace Server
