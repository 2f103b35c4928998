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

static void TellOfSteps(GameServer& server, Session& session) { // the tab shows a dot while a gift can be taken
    const Payments& own = session.Playing->Self->Of<Payments>();
    bool isWaiting = false;
    for (const auto& [step, payment] : server.world.Of<PaymentSteps>().All)
        isWaiting = isWaiting || (payment.Amount <= Paid() && !own.Taken.contains(step));
    TellProgress(session, EventNumber::PaymentWaits, isWaiting ? PaymentReward::Waits : PaymentReward::None);
}

static void TellPayments(GameServer& server, Session& session, SP_EventList& list) {
    const Payments& own = session.Playing->Self->Of<Payments>();
    list.m_AccumulatePaymentEvent = Running(server, EventId::Payments);
    PaymentEvent{list.m_AccumulatePaymentEvent}.Paid = Paid();
    int place = 0;
    for (const auto& [step, payment] : server.world.Of<PaymentSteps>().All)
        list.m_AccumulatePayment_RewardList[place++].bReward = own.Taken.contains(step);
    list._PayBackEventInfo = Running(server, EventId::PaidBack);
    const PayBackEvent back{list._PayBackEventInfo};
    back.Due = own.IsPaidBack ? 0 : PaidBack();
    back.Paid = Paid();
    back.PaidBack = own.IsPaidBack ? PaidBack() : 0;
    TellOfSteps(server, session);
}
static void PayBack(GameServer& server, Session& session, const CP_PAYBACK_REQUEST&) {
    if (std::exchange(session.Playing->Self->Of<Payments>().IsPaidBack, true)) return;
    GiveRubies(*session.Playing, PaidBack());
    ListEvents(server, session); // the client waits for no answer, but shows what the list says
}
static const Answers<PayBack> payBack(Stage::Playing);
static void ClaimPayment(GameServer& server, Session& session, const CP_Event& request) {
    const auto& steps = server.world.Of<PaymentSteps>().All;
    const auto step = steps.find(request.Place());
    if (step == steps.end() || step->second.Amount > Paid()) return RefuseEvent(session, NotReached);
    if (!session.Playing->Self->Of<Payments>().Taken.insert(step->first).second)
        return RefuseEvent(session, AlreadyTaken);
    for (const PaidReward& reward : step->second.Rewards) {
        switch (reward.i32Type) {
        case PaidReward::Coins: GiveMoney(*session.Playing, reward.i32Cnt); break;
        case PaidReward::Gold: GiveRubies(*session.Playing, reward.i32Cnt); break;
        case PaidReward::Silver: GiveSilver(*session.Playing, reward.i32Cnt); break;
        case PaidReward::Item: GiveThings(server, session, reward.i32Index, reward.i32Cnt); break;
        default: break;
        }
    }
    AnswerEvent(session, request.iEventType);
    constexpr int IsPaid = 0;
    TellProgress(session, EventNumber::PaymentTaken, IsPaid, static_cast<uint32_t>(std::distance(steps.begin(), step)));
    TellOfSteps(server, session);
}
static const RunningEvent payments({TellPayments, {EventClaim::Payment}, ClaimPayment});

} // namespace Server
