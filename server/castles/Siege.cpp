// What can be ordered at this server's castle. The master of a clan declares war, which begins minutes later: see
// War.h. The winner can ask for allies and sets the castle's taxes. Who holds the castle is in SiegeOwners.cpp, what
// clients are told of it in SiegeLists.cpp, and how players come there in SiegeWays.cpp.
#include "server/castles/Siege.h"
#include "protocol/Castles.h"
#include "protocol/enums/CastleActions.h"
#include "server/Feature.h"
#include "server/castles/Allies.h"
#include "server/castles/HeldCastles.h"
#include "server/castles/Orders.h"
#include "server/castles/Taxes.h"
#include "server/castles/War.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"
#include "server/shops/MarketPages.h"
#include "tables/castles/TextData_CastleInfo.h"

namespace Server {

// Only the coins count towards the least amount; rubies can't make up for too few. The clan is
// charged once that is checked, so a caller has to make its own checks before it calls this.
int PayDeclaration(const GameServer& server, Session& session, const Funds& paid) {
    if (paid.Coins < CastleAction::LeastPaid) return CastleRefusal::TooLittlePaid;
    return PayByClan(server, *session.Playing->Self, paid) ? SUCCESS : ENUM_ALL_ERROR_MUNPA_ERROR_MONEY;
}

namespace {
int Declare(GameServer& server, Session& session, const CP_CastleProcess& request) {
    Hero& hero = *session.Playing->Self;
    const Funds paid{.Coins = request._i64Value1, .Rubies = request._i32Value2};
    Siege& siege = hero.Of<Siege>();
    if (!hero.LeadsClan()) return ENUM_ALL_ERROR_MUNPA_ERROR_POWER;
    if (!siege.IsNone()) return ENUM_ALL_ERROR_FAILED;
    // Paying comes after the other checks, since nothing here would give the money back if one of
    // them failed later.
    if (const int reason = PayDeclaration(server, session, paid)) return reason;
    // These three belong together: TimesOf reckons the start of the war from the declaration, and
    // the sum paid is what a withdrawal starts from.
    siege.Stands = Siege::Standing::Wants;
    siege.DeclaredAt = server.Clock();
    siege.Paid = paid;
    AnnounceWar(server, session);
    PrepareTrial(server, session.Channel);
    return SUCCESS;
}
// Serves both PayToOne and PayToMembers. Which of them it was shows only in the request, which is
// passed on whole.
int HandOut(GameServer& server, Session& session, const CP_CastleProcess& request) {
    Hero& hero = *session.Playing->Self;
    if (const int reason = WhyNotOrder(server, hero, OlderCastle::Main)) return reason;
    return HandOutTaxes(server, session, request, hero.Of<Siege>().Earned);
}
int Withdraw(GameServer& server, Session& session, const CP_CastleProcess&) {
    Hero& hero = *session.Playing->Self;
    const Siege& siege = hero.Of<Siege>();
    if (!hero.LeadsClan() || !siege.Wants()) return ENUM_ALL_ERROR_FAILED;
    // The war is called off before anything is paid back, so one that has begun leaves the clan's
    // funds as they are. What goes back is what PaidBack makes of the sum.
    const std::optional<Funds> paid = CallOffWar(server, session);
    if (!paid) return ENUM_ALL_ERROR_FAILED; // the war has begun
    PayIntoClan(server, *hero.OwnClan, PaidBack(*paid));
    return SUCCESS;
}
int SetTaxes(GameServer& server, Session& session, const CP_CastleProcess& request) {
    Hero& hero = *session.Playing->Self;
    if (const int reason = WhyNotOrder(server, hero, OlderCastle::Main)) return reason;
    Siege& siege = hero.Of<Siege>();
    // One number of the request carries all three rates; each part of CastleTax takes its own out
    // of it.
    siege.Trade = CastleTax::Trade.In(request._i32Value3);
    siege.Region = CastleTax::Region.In(request._i32Value3);
    siege.Training = CastleTax::Training.In(request._i32Value3);
    TellTaxRates(server, session); // everybody else on the server hears of them within a second
    return SUCCESS;
}
void TellTaxes(GameServer& server, Session& session, const CP_Castle_Tax_UI&) {
    Hero& hero = *session.Playing->Self;
    const Siege& siege = SiegeOf(server, hero);
    SP_Castle_Tax_UI answer;
    // Other members see the sums of their clan's siege as well, but only the master of the clan
    // that holds the castle is told that he owns it.
    answer._i32Owner = hero.LeadsClan() && siege.Holds() ? 1 : 0;
    answer._i32TradingTax = TaxesOn(server, hero.Channel).Trade;
    answer._i32RegionTax = TaxOnPurchases(server, hero);
    answer._i32UsableGoldTax = siege.Earned.Rubies;
    answer._i32UsableMoneyTax = siege.Earned.Coins;
    answer._i64DefenceRewardGold = TextData_CastleInfo::DefenceGold;
    answer._i64DefenceRewardMoney = TextData_CastleInfo::DefenceCoins;
    answer._i32GuildMembers = hero.OwnClan ? hero.OwnClan->Members.Count() : 0;
    session.Send(answer);
}
const Answers<TellTaxes> taxesOfCastle(Stage::Playing);
} // namespace

// Functions that return a result stand beside those that send their own answer, as CastleOrder
// takes either. An action that is missing here is still looked up in the table for works.
const CastleOrders OrdersAtCastle{
    {CastleAction::Declare, Declare},
    {CastleAction::Withdraw, Withdraw},
    {CastleAction::SetTaxes, SetTaxes},
    {CastleAction::PayToOne, HandOut},
    {CastleAction::PayToMembers, HandOut},
    {CastleAction::ListAllies, Allies::Tell},
    {CastleAction::ListAlliedMembers, Allies::TellMembers},
    {CastleAction::AskForSupport, Allies::Ask},
    {CastleAction::TakeSupportBack, Allies::TakeBack},
    {CastleAction::Move, GoToCastle},
    {CastleAction::Defend, GoToCastle},
    {CastleAction::DefendInside, GoToCastle},
    {CastleAction::Attack, GoToCastle},
    {CastleAction::ComeBack, ReturnToCastle},
    {CastleAction::Escape, EscapeFromCastle},
};

} // namespace Server
