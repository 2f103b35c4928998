// Everything that the markets show: sales, kinds of items, prices, past trades, favourites and recommendations.
#include "server/shops/MarketPages.h"
#include "protocol/Castles.h"
#include "protocol/Enums.h"
#include "protocol/Limits.h"
#include "protocol/MarketPrices.h"
#include "protocol/enums/MarketActions.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/Pages.h"
#include "server/castles/Taxes.h"
#include "server/shops/Market.h"
#include "tables/ResultCodes.h"

namespace Server {

struct OpenMarket {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // the sales of players are kept with their accounts
    std::shared_ptr<Market> Own;
};
// The invented sales get their ends from the clock of the first call, not from the start of the
// server. The market keeps references to the world and the accounts, so both must outlive it.
Market& MarketOf(GameServer& server) {
    std::shared_ptr<Market>& market = server.Of<OpenMarket>().Own;
    if (!market) market = std::make_shared<Market>(server.world, server.accounts, server.Clock());
    return *market;
}

// Gives the stored trades, not a copy: what SetFavorite changes through this reference is changed
// for the account.
Trades& TradesOf(GameServer& server, const std::string& account) {
    return server.accounts.Of(account).Shared.Of<Trades>();
}

// The clan that holds the castle sets it for the market of its server; for that of all servers the table Define has a
// tax, which comes on top of the basic fee.
int WholeFee(const GameServer& server, const Hero& hero, ZoneTab market) {
    // The hero's channel matters just for the market of his server; the fee of the world market is
    // the same for all heroes.
    if (market == ZoneTab::World) return MarketFee::Basic(market) + server.world.Define("iTax_World_Basic");
    return TaxesOn(server, hero.Channel).Trade;
}

static void SendOwnSales(GameServer& server, Session& session, int market) {
    SP_Trade_My_ProductList answer;
    answer.m_iWorld = market;
    answer._i32MaxTradeCount = Limits::MarketSales;
    int place = 0;
    // Goes through the account's own list instead of OnSale, so the seller also sees what is sold
    // or has ended. The place moves on just for sales of this market, which leaves no gaps between
    // them.
    for (const Sale& sale : TradesOf(server, session.Account).Sales)
        if (sale.Zone == market) answer.m_MyItemList[place++] = sale.OwnRecord(server.Clock());
    session.Send(answer);
}
// The lowest price comes from what this buyer can find now, the last price and the average from
// past trades. PastOf fills up a short history with invented trades, so there can be prices even
// if no player has traded the item.
static SP_TRADE_PRICE_INFO UsualPrice(const GameServer& server, Market& sales, const Hero& buyer,
                                      const CP_Trade_Process& request) {
    SP_TRADE_PRICE_INFO answer;
    answer._i32ItemIndex = request.m_iItemIndex;
    answer._i32Type = request.m_iType;
    answer._fLowPrice =
        static_cast<float>(sales.LowestForOne(request.m_iWorld, request.m_iItemIndex, buyer, server.Clock()));
    const List<Trade_Sell_Item> past = sales.PastOf(request.m_iWorld, request.m_iItemIndex, server.Clock());
    const auto ofOne = [](const Trade_Sell_Item& trade) {
        return static_cast<float>(PriceOfPiece(trade.m_Price, trade.m_ItemInfo._ui32Count));
    };
    // PastOf sorts the newest first, so the first trade is the last one made.
    if (!past.Empty()) answer._fLastPrice = ofOne(past.First());
    constexpr uint32_t Month = 30 * Days::Day;
    List<Trade_Sell_Item> ofMonth = past;
    ofMonth.RemoveAll([&](const Trade_Sell_Item& trade) { return server.Clock() - trade.m_ui32LogTime > Month; });
    // Each trade adds its share of the average: pieces at 10, 20 and 60 diamonds give 3.33 + 6.67
    // + 20 = 30. Stacks of any size weigh the same. Without trades the loop doesn't run, so
    // nothing is divided by zero.
    for (const Trade_Sell_Item& trade : ofMonth)
        answer._fAverageMonth += ofOne(trade) / static_cast<float>(ofMonth.Count());
    return answer;
}

// The request's type chooses the answer. For a type that isn't listed here nothing is sent, and
// false leaves the request to the caller.
bool ShowMarket(GameServer& server, Session& session, const CP_Trade_Process& request) {
    Market& sales = MarketOf(server);
    const Hero& buyer = *session.Playing->Self;
    using enum MarketAction::What;
    switch (request.m_iType) {
    case OwnSales: SendOwnSales(server, session, request.m_iWorld); return true;
    case SalesOfItem:
        session.Send(request.IsOlderSearch() ? sales.SearchInOlder(request, buyer, server.Clock())
                                             : sales.SalesOf(request, buyer, server.Clock()));
        return true;
    case Kinds: session.Send(sales.KindsOf(request, buyer, server.Clock())); return true;
    case PriceForSale:
    // Both questions get the same prices; the type goes back in the answer and tells them apart.
    case PriceForDetails: session.Send(UsualPrice(server, sales, buyer, request)); return true;
    case OwnTrades: {
        SP_Trade_Sell_List answer;
        // LogOf takes every number but that of the local market for the world market.
        const List<Trade_Sell_Item>& own = TradesOf(server, session.Account).LogOf(request.m_iWorld);
        answer.m_iWorld = request.m_iWorld;
        FillPage(answer, answer.m_ProductList, request.m_iRequestPageNum, own);
        session.Send(answer);
        return true;
    }
    case LogOfItem: {
        SP_Trade_Index_Log_List answer;
        answer.m_iWorld = request.m_iWorld;
        answer._i32ItemIndex = request.m_iItemIndex;
        FillPage(answer, answer.m_ProductList, request.m_iRequestPageNum,
                 sales.PastOf(request.m_iWorld, request.m_iItemIndex, server.Clock()));
        session.Send(answer);
        return true;
    }
    case FindItem: {
        SP_TRADE_PRODUCT_ITEMINDEX answer;
        answer.m_iWorld = request.m_iWorld;
        // If nobody sells the item, the summary still names it, with a count and a price of 0.
        answer.m_ProductList = sales.Summary(request.m_iWorld, request.m_iItemIndex, buyer, server.Clock());
        session.Send(answer);
        return true;
    }
    default: return false;
    }
}
void TellFavorites(GameServer& server, Session& session, ZoneTab market) {
    SP_SET_TRADE_FAVORITE answer;
    answer._i32Zone = ToInt(market);
    int place = 0;
    // The set gives the items by rising number, not in the order in which they were marked.
    // SetFavorite adds no more than Limits::MarketFavorites.
    for (int item : TradesOf(server, session.Account).Favorites[ToInt(market)])
        answer._i32TradeFavoriteList[place++] = item;
    session.Send(answer);
}
static void SetFavorite(GameServer& server, Session& session, const CP_SET_TRADE_FAVORITE& request) {
    const ZoneTab market{request._i32Zone};
    const int item = request._i32IntemIndex;
    // This comes before the lookup, because Favorites[] would make an entry in the account for any
    // number that the client sends.
    if (market != ZoneTab::Local && market != ZoneTab::World) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    std::set<int>& known = TradesOf(server, session.Account).Favorites[ToInt(market)];
    // Every type other than Add removes. The item isn't looked up in the world for that, so a
    // favourite that no longer exists there can still be taken off.
    if (request._i32Type != MarketFavorite::Add)
        known.erase(item);
    else if (known.size() < Limits::MarketFavorites && server.world.Items.contains(item))
        known.insert(item);
    // Sent even if nothing was changed, as when the list is full or the item unknown, so that the
    // client shows what is really kept.
    TellFavorites(server, session, market);
}
static void TellOfFavorite(GameServer& server, Session& session, const CP_TRADE_FAVORITE_INFO& request) {
    SP_TRADE_PRODUCT_ITEMINDEX answer;
    // FindItem in ShowMarket answers with the same message and summary; this type marks it as news
    // of a favourite.
    answer.m_iType = MarketKindNews::OfFavorite;
    answer.m_iWorld = request._i32World;
    answer.m_ProductList = MarketOf(server).Summary(request._i32World, request._i32FavoriteItemIndex,
                                                    *session.Playing->Self, server.Clock());
    session.Send(answer);
}

namespace {
// What the client was last told. It starts at 0, so changedTaxes also tells the rates to somebody
// who hasn't asked yet, unless they are all 0.
struct ToldTaxes {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    uint32_t All = 0; // as SP_Tax has them
};
} // namespace
// Joins four rates into one number, so a single comparison notices a change in any of them.
// TellTaxRates and changedTaxes must both use it, or they would disagree about what is new.
static uint32_t TaxesFor(const GameServer& server, const Hero& hero) {
    return SP_Tax::Trade.Of(WholeFee(server, hero, ZoneTab::Local)) | SP_Tax::Region.Of(TaxOnPurchases(server, hero)) |
           SP_Tax::Training.Of(TaxesOn(server, hero.Channel).Training) |
           SP_Tax::WorldTrade.Of(WholeFee(server, hero, ZoneTab::World));
}
void TellTaxRates(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    SP_Tax answer;
    answer.uiTax = TaxesFor(server, hero);
    // Without this, changedTaxes would find a difference and send the same rates again each time
    // it runs.
    hero.Of<ToldTaxes>().All = answer.uiTax;
    session.Send(answer);
}
// The taxes change when their owner sets them, and when another clan takes the castle.
static const EachSecond changedTaxes([](GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    // Comparing with what he was told catches a change whatever its cause, so code that changes a
    // tax needn't tell the players.
    if (hero.Of<ToldTaxes>().All != TaxesFor(server, hero)) TellTaxRates(server, session);
});
// The list's number says what the kinds are: the plain market for recommendations, OtherMarketList
// added for the newest. FirstKinds gives two kinds at most; places without one keep their default
// record.
static void TellKinds(Session& session, int list, const List<Trade_Item_New>& kinds) {
    SP_TRADE_Recommandation_ItemIndex news;
    news.m_iWorld = list;
    int place = 0;
    for (const Trade_Item_New& kind : kinds) news.m_ProductList[place++] = kind;
    session.Send(news);
}
// The client asks for the taxes when it opens the markets. It also needs the recommendations and the newest things
// then.
static void OpenMarketPage(GameServer& server, Session& session, const CP_Tax&) {
    Market& sales = MarketOf(server);
    const Hero& buyer = *session.Playing->Self;
    // Makes four messages, two for each market, before the taxes follow.
    for (ZoneTab each : {ZoneTab::Local, ZoneTab::World}) {
        const int market = ToInt(each);
        TellKinds(session, market, sales.Recommended(market, buyer, server.Clock()));
        TellKinds(session, OtherMarketList + market, sales.Newest(market, buyer, server.Clock()));
    }
    // The client has asked, so it gets the rates even if they are the same as before.
    TellTaxRates(server, session);
}
// Needs a character in play, since the handler reads session.Playing.
static const Answers<OpenMarketPage> taxes(Stage::Playing);

static const Answers<SetFavorite, TellOfFavorite> requestsOfFavorites(Stage::Playing);

} // namespace Server
