// The market, for buyers. Own sales aren't taken yet.
#include "server/GameServer.h"
#include "server/Market.h"
#include "server/Player.h"
#include "tables/ResultCodes.h"

namespace Server {

// Creates the market on first use and serves the buyers' side of trading from it. Trade sorts a
// request by its type: most types only read pages, prices or past purchases, while a purchase goes
// through BuyFromMarket, which checks the sale and the purse, hands over the item, takes the
// silver and removes the sale. What was bought is kept in purchases under the account, and both
// the account's own trades and the price log are read from there. Favorites stand apart, with one
// list for each pair of account and zone.
Market& GameServer::OpenMarket() {
    if (!market) market = std::make_shared<Market>(world, Clock());
    return *market;
}

// Every check comes before the first change, so a refused purchase leaves purse, bag and market as
// they were.
int GameServer::BuyFromMarket(Session& session, const CP_Trade_Process& request) {
    Player& player = *session.Playing;
    const Sale* sale = OpenMarket().Find(request.m_ProductID);
    // A sale is over at the very second of EndsAt, and an unknown number gets the same answer as a
    // sale that has ended.
    if (!sale || sale->EndsAt <= Clock()) return ENUM_ALL_ERROR_TRADE_BUY_TIME;
    // The check depends on the sale and not on the type of the request, so a plain Buy of a
    // guarded sale needs the password too.
    if (sale->IsGuarded && request.strSpecialPass.Text() != Market::Password) return ENUM_ALL_ERROR_FAILED;
    if (player.Self->Silver < sale->Price) return ENUM_ALL_ERROR_TRADE_BUY_MONEY;
    // Handing over the item can still fail for want of room, so it comes before the silver is
    // taken.
    if (!GiveItem(player, world.Items.at(sale->Item), sale->Count, accounts.NextItem()))
        return ENUM_ALL_ERROR_TRADE_BUY_INVENTORY;
    GiveSilver(player, -sale->Price);
    Trade_Sell_Item trade;
    // The sale is copied into the trade before Remove at the end takes it from the market that the
    // pointer leads into.
    const Trade_Item_New record = sale->Record();
    trade.m_ProductID = record.m_ProductID;
    trade.m_ui32LogTime = Clock();
    trade.m_Price = record.m_Price;
    trade._i32TradeType = record._i32TradeType;
    trade.m_ItemInfo = record.m_ItemInfo;
    // The newest purchase goes to the front, so the first page of OwnTrades begins with it.
    purchases[session.Account].Insert(0, trade);
    OpenMarket().Remove(sale->Id);
    return SUCCESS;
}

void GameServer::Trade(Session& session, const CP_Trade_Process& request) {
    // The names after Sales count on from 20: Kinds is 21, PriceForSale 22, and so on to FindItem,
    // 26. Inserting a name shifts the ones behind it.
    enum : int { Buy = 2, OwnSales = 10, Sales = 20, Kinds, PriceForSale, PriceForDetails, OwnTrades, Log, FindItem };
    constexpr int BuyGuarded = 61;
    Market& sales = OpenMarket();
    const Trade_Item_New summary = sales.Summary(request.m_iWorld, request.m_iItemIndex);
    switch (request.m_iType) {
    case OwnSales: return session.Send(SP_Trade_My_ProductList());
    case Sales: return session.Send(sales.SalesOf(request));
    case Kinds: return session.Send(sales.KindsOf(request));
    case PriceForSale:
    case PriceForDetails: {
        SP_TRADE_PRICE_INFO answer;
        answer._i32ItemIndex = request.m_iItemIndex;
        answer._i32Type = request.m_iType;
        answer._fLowPrice = static_cast<float>(summary.m_Price);
        // Only the lowest price comes from the market and the others are derived from it: 1000
        // gives 1100 as the last price and 1250 as the average.
        answer._fLastPrice = answer._fLowPrice * 1.1f;
        answer._fAverageMonth = answer._fLowPrice * 1.25f;
        return session.Send(answer);
    }
    case OwnTrades: {
        SP_Trade_Sell_List answer;
        const List<Trade_Sell_Item>& own = purchases[session.Account];
        answer.m_iWorld = request.m_iWorld;
        answer.m_iCurPage = std::max(request.m_iRequestPageNum, 1);
        // Rounds up to whole pages: one purchase more than PageLength makes two pages, and no
        // purchases still make one.
        answer.m_iLastPage = std::max((own.Count() + Market::PageLength - 1) / Market::PageLength, 1);
        // The place is reckoned in 64 bits, because a large page number from the client would
        // overflow an int. Places past the end of the list leave their entries blank.
        for (int i = 0; i < Market::PageLength; ++i)
            if (const int64_t place = int64_t{answer.m_iCurPage - 1} * Market::PageLength + i; own.Has(place))
                answer.m_ProductList[i] = own[place];
        return session.Send(answer);
    }
    case Log: {
        SP_Trade_Index_Log_List answer;
        answer.m_iWorld = request.m_iWorld;
        answer._i32ItemIndex = request.m_iItemIndex;
        answer.m_iCurPage = answer.m_iLastPage = 1;
        int place = 0;
        // The log gathers the purchases of all accounts, grouped by account. Once the single page
        // is full, further trades are left out.
        for (const auto& [account, trades] : purchases)
            for (const Trade_Sell_Item& trade : trades)
                if (trade.m_ItemInfo.iIndex == request.m_iItemIndex && answer.m_ProductList.Has(place))
                    answer.m_ProductList[place++] = trade;
        return session.Send(answer);
    }
    case FindItem: {
        SP_TRADE_PRODUCT_ITEMINDEX answer;
        answer.m_iWorld = request.m_iWorld;
        answer.m_ProductList = summary;
        return session.Send(answer);
    }
    default: break;
    }
    SP_Trade_Process answer;
    answer.m_iWorld = request.m_iWorld;
    // The client is answered with Buy for a guarded purchase as well; other types that come this
    // far keep their number and are refused.
    answer.m_iType = request.m_iType == BuyGuarded ? static_cast<int>(Buy) : request.m_iType;
    answer.m_iResult = answer.m_iType == Buy ? BuyFromMarket(session, request) : ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
    accounts.Save();
}

void GameServer::SetFavorite(Session& session, const CP_SET_TRADE_FAVORITE& request) {
    constexpr int Add = 1;
    SP_SET_TRADE_FAVORITE answer;
    answer._i32Zone = request._i32Zone;
    List<int>& known = favorites[{session.Account, request._i32Zone}];
    // Taking the item out first prevents duplicates and frees its place, so adding a known
    // favorite again moves it to the end even when the list was full. A type other than Add ends
    // here, as a removal.
    known.Remove(request._i32IntemIndex);
    // Count() is the place the new item would take, so nothing is added once the answer has no
    // such place.
    if (request._i32Type == Add && answer._i32TradeFavoriteList.Has(known.Count())) known.Add(request._i32IntemIndex);
    for (int i = 0; i < known.Count(); ++i) answer._i32TradeFavoriteList[i] = known[i];
    session.Send(answer);
}
void GameServer::TellOfFavorite(Session& session, const CP_TRADE_FAVORITE_INFO& request) {
    SP_TRADE_PRODUCT_ITEMINDEX answer;
    answer.m_iType = 1;
    answer.m_iWorld = request._i32World;
    answer.m_ProductList = OpenMarket().Summary(request._i32World, request._i32FavoriteItemIndex);
    session.Send(answer);
}

} // namespace Server
