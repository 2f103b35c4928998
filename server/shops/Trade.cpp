// Buying and selling on the markets. Invented buyers take what players offer for no more than it is worth.
#include "protocol/Castles.h"
#include "protocol/Enums.h"
#include "protocol/ItemRights.h"
#include "protocol/Limits.h"
#include "protocol/enums/Badges.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/MarketActions.h"
#include "server/Feature.h"
#include "server/castles/Siege.h"
#include "server/shops/Market.h"
#include "server/shops/MarketPages.h"
#include "server/social/Switches.h"
#include "tables/ResultCodes.h"

namespace Server {

// Refusals come first, then the bag, then the payment: if the thing doesn't fit, neither the
// diamonds nor the sale have changed.
static int BuyFromMarket(GameServer& server, Session& session, const CP_Trade_Process& request) {
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    Sale* sale = MarketOf(server).Find(request.m_ProductID);
    // Somebody else has bought it; the client then loads the list again.
    if (!sale || sale->IsSold || !sale->IsFoundBy(hero)) return ENUM_ALL_ERROR_FAILED;
    // The end itself is excluded: in the second of EndsAt the sale is already over.
    if (sale->EndsAt <= server.Clock()) return ENUM_ALL_ERROR_TRADE_BUY_TIME;
    // Compares accounts, so another character of the seller can't buy it either.
    if (sale->Seller == session.Account) return ENUM_ALL_ERROR_TRADE_BUY_MINE;
    // Without a password on the sale, whatever the client sends as one is ignored.
    if (!sale->Password.empty() && request.strSpecialPass.Text() != sale->Password)
        return ENUM_ALL_ERROR_TRADE_BUY_FAILD;
    // Asked here so that the payment below, whose result isn't looked at, has enough to take.
    if (!CanPay(hero, Currency::Diamonds, sale->Price)) return ENUM_ALL_ERROR_TRADE_BUY_MONEY;
    const List<OwnedItem> before = hero.Items;
    OwnedItem thing = sale->Thing;
    // A player's thing keeps its number when it changes hands, but an invented one needs a number
    // of its own. It is set on the copy, not on the sale.
    if (sale->IsInvented()) thing.Unique = server.accounts.NumberForItem();
    if (!hero.Carry(thing, server.world.Items.at(thing.Index), server.accounts))
        return ENUM_ALL_ERROR_TRADE_BUY_INVENTORY;
    TellOfBag(*session.Playing, before);
    Pay(player, Currency::Diamonds, sale->Price);
    // Written while the sale still exists: for an invented one, Remove below ends it, and `sale`
    // must not be used after that.
    Trade_Sell_Item log = sale->LogRecord(server.Clock(), Sale::LogOf::Buyer);
    if (sale->IsInvented())
        log.m_ProductID = static_cast<uint32_t>(thing.Unique); // the market's numbers begin anew with the server
    TradesOf(server, session.Account).Note(sale->Zone, log);
    // An invented sale has nobody to pay and simply goes. A player's sale stays, marked as sold,
    // until CollectProceeds removes it.
    if (sale->IsInvented())
        MarketOf(server).Remove(sale->Id);
    else
        sale->Sell(server.Clock());
    return SUCCESS;
}

// --- The player's own sales

// The ticket that a sale with a password uses up; null when the player has none.
static const OwnedItem* TicketForGuarded(const GameServer& server, Hero& hero) {
    return FreeItemFor(hero, server.world, ItemDetailType::SpecialExchange);
}
// Whatever isn't World counts as Local, so an odd number from the client can't become the zone of
// a sale.
static ZoneTab MarketIn(const CP_Trade_Process& request) {
    return ZoneTab{request.m_iWorld} == ZoneTab::World ? ZoneTab::World : ZoneTab::Local;
}
// Only checks and changes nothing. The order decides which reason the player sees if there are
// several. PutUpForSale relies on it for the item, the count and the ticket.
static int ReasonAgainstSale(GameServer& server, Session& session, const CP_Trade_Process& request) {
    Hero& hero = *session.Playing->Self;
    const OwnedItem* item = hero.Find(request.u64ItemUnique);
    if (!item) return ENUM_ALL_ERROR_TRADE_REG_NOT_ITEM;
    const ItemKind& kind = server.world.Items.at(item->Index);
    const ZoneTab market = MarketIn(request);
    // Any type other than WithAll counts as guarded, and so needs a higher rank and a ticket.
    const bool isWorld = market == ZoneTab::World, isGuarded = request._i32TradeType != MarketTrade::WithAll;
    switch (hero.WhatKeeps(*item)) {
    case KeptBy::Lock: return ENUM_ALL_ERROR_TRADE_REG_ITEM_LOCK;
    case KeptBy::Wearing: return ENUM_ALL_ERROR_TRADE_REG_ITEM_EQUIP;
    case KeptBy::Nothing: break;
    }
    if (!MayDeal(item->AsDealt(kind), isWorld ? ItemDeal::TradeInWorld : ItemDeal::Trade))
        return ENUM_ALL_ERROR_TRADE_REG_ITEM_NOT_TRAD;
    if (isWorld && kind.Rank < Limits::LeastWorldRank) return ENUM_ALL_ERROR_TRADE_REG_WORLD_RANK;
    if (isGuarded && kind.Rank < Limits::LeastGuardedRank) return ENUM_ALL_ERROR_TRADE_REG_ITEM_NOT_TRAD;
    // A part of a stack can be sold, but at least one piece.
    if (request.m_itemCount < 1 || request.m_itemCount > item->Count) return ENUM_ALL_ERROR_TRADE_REG_ITEM_COUNT;
    const auto leastPrice = static_cast<uint32_t>(Limits::MarketPrice[ToInt(market)]);
    if (request.m_Price < leastPrice) return ENUM_ALL_ERROR_TRADE_REG_COST_MIN;
    const List<Sale>& own = TradesOf(server, session.Account).Sales;
    // Each market has its own limit. Sales that are sold but not yet collected are still in the
    // list and take up a place.
    if (std::ranges::count(own, ToInt(market), &Sale::Zone) >= Limits::MarketSales)
        return ENUM_ALL_ERROR_TRADE_ALL_FAILD;
    if (isGuarded && !TicketForGuarded(server, hero)) return ENUM_ALL_ERROR_TRADE_REG_TAXCOIN_COUNT;
    return SUCCESS;
}
static int PutUpForSale(GameServer& server, Session& session, const CP_Trade_Process& request) {
    constexpr uint32_t Length = Days::Day, MostPrice = Limits::HighestMarketPrice;
    if (const int reason = ReasonAgainstSale(server, session, request); reason != SUCCESS) return reason;
    // Paid after all other checks, because nothing below refuses the sale or gives the fee back.
    if (request.IsOlderSale() && !Pay(*session.Playing, Currency::Coins, Limits::MarketFeeOfOlder))
        return ENUM_ALL_ERROR_TRADE_REG_NOT_COST;
    const ZoneTab market = MarketIn(request);
    const bool isGuarded = request._i32TradeType != MarketTrade::WithAll;
    Hero& hero = *session.Playing->Self;
    // ReasonAgainstSale has made sure that there is a ticket, hence no test for null. It is spent
    // before `item` is looked up, so that the reference isn't taken from a bag that still changes.
    if (isGuarded) Spend(*session.Playing, TicketForGuarded(server, hero)->Index, 1);

    const List<OwnedItem> before = hero.Items;
    OwnedItem& item = *hero.Find(request.u64ItemUnique);
    Sale sale{.Id = static_cast<uint32_t>(server.accounts.NumberForItem()), .Zone = ToInt(market)};
    // Only a local sale belongs to a server; one on the world market keeps the default.
    if (market == ZoneTab::Local) sale.Channel = hero.Channel;
    // A price above the highest is lowered to it without a message, whereas one below the least
    // has been refused.
    sale.Price = static_cast<int>(std::min(uint32_t{request.m_Price}, MostPrice));
    sale.Tax = WholeFee(server, hero, market);
    sale.EndsAt = server.Clock() + Length;
    if (isGuarded) sale.Password = request.strSpecialPass.Text();
    sale.Seller = session.Account;
    sale.Thing = SplitOff(*session.Playing, item, request.m_itemCount);
    // Selling 4 of 10 leaves a stack of 6, but selling all 10 leaves an empty one, which has to
    // go.
    if (item.Count == 0) hero.Remove(request.u64ItemUnique);
    List<Sale>& own = TradesOf(server, session.Account).Sales;
    // Called before the sale joins the list, so `own` holds just the earlier ones. A result of 0
    // means that no invented buyer will come.
    sale.SellsAt = MarketOf(server).WhenSold(sale, own, hero.Level, server.Clock());
    own.Add(sale);
    TellOfBag(*session.Playing, before);
    return SUCCESS;
}
static int TakeBackSale(GameServer& server, Session& session, uint32_t id) {
    Hero& hero = *session.Playing->Self;
    const Sale* sale = MarketOf(server).Find(id);
    // The account counts, not the character, so a sale can be taken back by another character of
    // the same player. EndsAt isn't looked at: that is how things whose time is over come back.
    if (!sale || sale->Seller != session.Account) return ENUM_ALL_ERROR_TRADE_ITEM_NOW_TRAD;
    if (sale->IsSold) return ENUM_ALL_ERROR_TRADE_ITEM_TRADE_COM;
    if (!server.world.Items.contains(sale->Thing.Index)) return ENUM_ALL_ERROR_TRADE_ALL_FAILD; // see Retired.h
    const List<OwnedItem> before = hero.Items;
    // The sale is removed only once the thing is in the bag. With a full bag it stays on the
    // market, and the player can try again.
    if (!hero.Carry(sale->Thing, server.world.Items.at(sale->Thing.Index), server.accounts))
        return ENUM_ALL_ERROR_TRADE_BUY_INVENTORY;
    TellOfBag(*session.Playing, before);
    MarketOf(server).Remove(id);
    return SUCCESS;
}
static int CollectProceeds(GameServer& server, Session& session, uint32_t id) {
    const Sale* sale = MarketOf(server).Find(id);
    if (!sale || sale->Seller != session.Account || !sale->IsSold) return ENUM_ALL_ERROR_TRADE_REWARD_NOT_COM;
    // Buyers pay in diamonds, but the seller gets silver. Proceeds must be read before Remove,
    // which ends the sale.
    GiveSilver(*session.Playing, sale->Proceeds());
    MarketOf(server).Remove(id);
    return SUCCESS;
}
static void LightDot(Session& session, ZoneTab market) {
    TellBadge(session, market == ZoneTab::Local ? BadgeNews::LocalSale : BadgeNews::WorldSale);
}
// Lets invented buyers take what is due.
static const EachSecondForAll buying([](GameServer& server) {
    // Goes through the accounts and not the sessions, so things also sell while their owner is
    // away. The sale gets the time at which it was due: with SellsAt 100 and the clock at 103, it
    // is sold at 100.
    for (auto& [name, account] : server.accounts.ByName())
        for (Sale& sale : account.Shared.Of<Trades>().Sales)
            if (!sale.IsSold && sale.SellsAt != 0 && sale.SellsAt <= server.Clock()) sale.Sell(sale.SellsAt);
});
// Tells players that somebody has bought something from them.
static const EachSecond selling([](GameServer& server, Session& session) {
    Trades& own = TradesOf(server, session.Account);
    for (Sale& sale : own.Sales) {
        // Clears the mark while reading it, so a sale is announced and logged once. Until its
        // owner has a session, the mark stays and the news waits.
        if (!std::exchange(sale.IsNews, false)) continue;
        // Without a recorded time of sale, the log gets the present one.
        const uint32_t soldAt = sale.SoldAt != 0 ? sale.SoldAt : server.Clock();
        own.Note(sale.Zone, sale.LogRecord(soldAt, Sale::LogOf::Seller));
        SP_Trade_Process news;
        news.m_iWorld = sale.Zone;
        news.m_iType = MarketAction::Sold;
        LightDot(session, ZoneTab{sale.Zone});
        session.Send(news);
    }
});

static void Trade(GameServer& server, Session& session, const CP_Trade_Process& request) {
    // Comes before the lock and the ban, so what ShowMarket answers itself is held up by neither.
    if (ShowMarket(server, session, request)) return;
    SP_Trade_Process answer;
    answer.m_iWorld = request.m_iWorld;
    using enum MarketAction::What;
    int action = request.m_iType;
    // The client gets the plain action back. Nothing is lost by this: buying looks at the sale's
    // own password, and registering at _i32TradeType.
    if (action == BuyGuarded) action = Buy;
    if (action == RegisterGuarded) action = Register;
    answer.m_iType = action;
    // Belongs to the account, so changing the character doesn't get round it.
    const Ban& ban = server.accounts.Of(session.Account).Shared.Of<MarketBan>().Given;
    // An operator can lock the market while players have its window open.
    if (IsWindowLocked(server, static_cast<int>(enum_UICon::UICon_Exchange))) {
        answer.m_iResult = ENUM_ALL_ERROR_TRADE_USE_ERROR;
        return session.Send(answer);
    }
    if (ban.Holds(server.Clock())) {
        answer.m_iResult = ban.IsForGood ? ENUM_ALL_ERROR_TRADE_LOCK : ENUM_ALL_ERROR_TRADE_LOCK_TIME;
        answer._ui32TradeLockTime = ban.EndsAt;
        answer._strTradeLockMsg = ban.Reason;
        return session.Send(answer);
    }
    switch (action) {
    case Register: answer.m_iResult = PutUpForSale(server, session, request); break;
    case TakeBack: answer.m_iResult = TakeBackSale(server, session, request.m_ProductID); break;
    case Buy: answer.m_iResult = BuyFromMarket(server, session, request); break;
    case Collect: answer.m_iResult = CollectProceeds(server, session, request.m_ProductID); break;
    default: answer.m_iResult = ENUM_ALL_ERROR_FAILED; break;
    }
    session.Send(answer);
}

struct ToldOfProceeds {
    static constexpr Lasts Kept = Lasts::UntilSignIn; // a client that has just started doesn't show the dot yet
    bool IsDone = false;
};
// Reminds the player once of proceeds that he hasn't collected. For new sales the client gets a message anyway.
static void TellOfProceeds(GameServer& server, Session& session) {
    // Set even if nothing waits, so later calls in the same stay return at once.
    if (std::exchange(session.Playing->Self->Of<ToldOfProceeds>().IsDone, true)) return;
    const List<Sale>& own = TradesOf(server, session.Account).Sales;
    // One dot for each market, however many sales wait there.
    for (const ZoneTab market : {ZoneTab::Local, ZoneTab::World}) {
        const auto waits = [market](const Sale& sale) {
            return ZoneTab{sale.Zone} == market && sale.IsSold && !sale.IsNews;
        };
        if (std::ranges::any_of(own, waits)) LightDot(session, market);
    }
}

static const Greeting greetingOfTrade([](GameServer& server, Session& session) {
    TellTaxRates(server, session);
    for (ZoneTab market : {ZoneTab::Local, ZoneTab::World}) TellFavorites(server, session, market);
    TellOfProceeds(server, session);
});

static const Answers<Trade> requestsOfTrade(Stage::Playing);

} // namespace Server
