/*
 * Translates named orders into the action number and three general values of CastleProcess_2914kM,
 * which sends them. Order is the one way out, and a value that an order doesn't name goes out as
 * zero. Answers come back through the handler lists Done and ArmyDone, which are defined here but
 * called elsewhere.
 */
#include "requests/CastleOrders.h"

#include "game/GameMain.h"
#include "protocol/enums/CastleActions.h"
#include "requests/NetworkMain.h"

namespace {
// Only First has 64 bits, so large sums of coins belong there. Designated initializers must keep
// the order First, Second, Third.
struct Values { // of CP_CastleProcess
    int64_t First = 0;
    int Second = 0;
    uint32_t Third = 0;
};
void Order(int action, int castle, const Values& values = {}) {
    Game().networkMain->CastleProcess_2914kM(action, castle, values.First, values.Second, values.Third);
}
} // namespace

// constinit has both lists ready before any dynamic initialization, so static objects in other
// files can register whatever the order of initialization.
constinit Handlers<int, int> CastleOrders::Done;
constinit Handlers<int, int, int> CastleOrders::ArmyDone;

void CastleOrders::Declare(int castle, int64_t coins, int diamonds) {
    Order(CastleAction::Declare, castle, {.First = coins, .Second = diamonds});
}
void CastleOrders::Withdraw(int castle) {
    Order(CastleAction::Withdraw, castle);
}

// --- Allies

static void AskAbout(int action, int castle, uint32_t clan) {
    // Second is signed. The cast keeps all 32 bits, so an id above 2147483647 travels as a
    // negative number and can be turned back.
    Order(action, castle, {.Second = static_cast<int>(clan)});
}
void CastleOrders::ListAllies(int castle) {
    Order(CastleAction::ListAllies, castle);
}
void CastleOrders::ListAlliedMembers(int castle, uint32_t clan) {
    AskAbout(CastleAction::ListAlliedMembers, castle, clan);
}
void CastleOrders::AskForSupport(int castle, uint32_t clan) {
    AskAbout(CastleAction::AskForSupport, castle, clan);
}
void CastleOrders::TakeSupportBack(int castle, uint32_t clan) {
    AskAbout(CastleAction::TakeSupportBack, castle, clan);
}

// --- The way there

void CastleOrders::Move(int castle, int place) {
    Order(CastleAction::Move, castle, {.First = place});
}
void CastleOrders::MoveToCamp(int castle, int camp) {
    // The camp goes into both values, while Move leaves Second at zero.
    Order(CastleAction::Move, castle, {.First = camp, .Second = camp});
}
void CastleOrders::ComeBack(int castle, int place) {
    Order(CastleAction::ComeBack, castle, {.First = place, .Second = place});
}
void CastleOrders::Escape(int castle) {
    Order(CastleAction::Escape, castle);
}
void CastleOrders::GoBy(int castle, int way) {
    // The way is itself the action, not a value of one.
    Order(way, castle);
}

// --- The owner of a castle

void CastleOrders::SetTaxes(int castle, int trade, int region, int training) {
    Order(CastleAction::SetTaxes, castle, {.Third = CastleTax::Packed(trade, region, training)});
}
void CastleOrders::PayTaxes(int castle, Payee payee, int64_t coins, int diamonds) {
    // The payee decides two things, the action and the third value. Master and Clan share PayToOne
    // and differ only in that value; the two ways of sharing among members do the same with
    // PayToMembers.
    const auto pay = [&](int action, uint32_t how) { Order(action, castle, {coins, diamonds, how}); };
    switch (payee) {
    case Payee::Master: return pay(CastleAction::PayToOne, TaxReceiver::Master);
    case Payee::Clan: return pay(CastleAction::PayToOne, TaxReceiver::Clan);
    case Payee::EachAlike: return pay(CastleAction::PayToMembers, TaxShare::Equal);
    case Payee::EachByContribution: return pay(CastleAction::PayToMembers, TaxShare::ByContribution);
    }
}
void CastleOrders::RaiseDefender(int castle, int npc) {
    Order(CastleAction::RaiseDefender, castle, {.Second = npc});
}

// --- Armies

void CastleOrders::RaiseArmy(int castle, int coins, int diamonds) {
    // Diamonds come first here, the reverse of Declare: 500 coins and 20 diamonds give First = 20
    // and Second = 500.
    Order(CastleAction::RaiseArmy, castle, {.First = diamonds, .Second = coins});
}
void CastleOrders::DisbandArmy(int castle) {
    Order(CastleAction::DisbandArmy, castle);
}
void CastleOrders::DismissSoldier(int castle, uint32_t who) {
    Order(CastleAction::DismissSoldier, castle, {.Third = who});
}
void CastleOrders::AskForVolunteers(int castle) {
    Order(CastleAction::AskForVolunteers, castle);
}
void CastleOrders::AnswerVolunteer(int castle, uint32_t who, bool isAdmitted) {
    Order(isAdmitted ? CastleAction::AdmitVolunteer : CastleAction::RefuseVolunteer, castle, {.Third = who});
}
void CastleOrders::ApplyToArmy(int castle, uint32_t army, bool hasAgreed) {
    Order(CastleAction::ApplyToArmy, castle, {.First = hasAgreed ? 1 : 0, .Third = army});
}
void CastleOrders::WithdrawFromArmy(int castle, uint32_t army) {
    Order(CastleAction::WithdrawFromArmy, castle, {.Third = army});
}
void CastleOrders::LeaveArmy(int castle, uint32_t army) {
    Order(CastleAction::LeaveArmy, castle, {.Third = army});
}
void CastleOrders::TakeReward(int castle) {
    Order(CastleAction::TakeReward, castle);
}
