/*
 * Fills a scrolling list with the player's own trades, one page of the server's answer at a time.
 * Open empties the store and asks for page 1, Get adds what has come, and filling the last row
 * asks for the page after it, so the list grows while the player scrolls. The trades are stored by
 * product ID, with a separate list for their order, and the rows are filled from both.
 */
#include "ui/market/ExchangeCon_History.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/market/MarketRequest.h"
#include "ui/market/MarketTexts.h"
#include "ui/market/UICon_Exchange.h"

COMPONENT(ListItem_Exchange_History, ListItem,
          FIELDS(_Text_Type, _Text_Name, _Text_Price, _Text_Each_Price, _Text_Calculate_Price, _Image_Calculate_Price,
                 _Text_Time, _itemicon),
          ACTIONS(ClickListItem, TimeProcess))
COMPONENT(ExchangeCon_History, UICon, FIELDS(_infinitScroll, _Obj_ListNone), ACTIONS())

void ExchangeCon_History::Open() {
    // The store is emptied below, so rows from an earlier visit are hidden until Get fills the
    // list again.
    for (const Ref<ListItem>& row : _infinitScroll->list_ListItem) ShowPart(row, false);
    Lst_trade_Sell_Items.Clear();
    Dic_TradeSell.Clear();
    _iCurPage = _LastPage = 0;
    Object().SetActive(true);
    if (const auto market = MarketWindow()) market->RequestGetExchangeItemList(1, MarketRequest::OwnTrades, true);
}
void ExchangeCon_History::Close() {
    Object().SetActive(false);
}

void ExchangeCon_History::Get(int iCurPage, int iLastPage, std::span<const Trade_Sell_Item> trades) {
    _iCurPage = iCurPage;
    _LastPage = iLastPage;
    // Only page 0 empties the store here. Page 1 relies on Open having done so, and later pages
    // are appended.
    if (iCurPage == 0) {
        Lst_trade_Sell_Items.Clear();
        Dic_TradeSell.Clear();
    }
    for (const Trade_Sell_Item& trade : trades) {
        // An ID of 0 ends the page: nothing behind it is read, even if the span is longer.
        if (trade.m_ProductID == 0) break;
        // A new trade has moved the others on, so the last ones of a page come again with the next page.
        if (Dic_TradeSell.Contains(trade.m_ProductID)) continue;
        Dic_TradeSell.Add(trade.m_ProductID, trade);
        Lst_trade_Sell_Items.Add(trade.m_ProductID);
    }
    // Page 1 sets the list up; a later page only gives it a new length and the speed saved in
    // AskForMore. If 50 trades are stored and page 2 brings 50 of which 2 are repeated, the new
    // length is 98.
    if (iCurPage <= 1) {
        _infinitScroll->ScrollListSet(Lst_trade_Sell_Items.Count());
    } else {
        _infinitScroll->ChangeDataCnt(Lst_trade_Sell_Items.Count());
        _infinitScroll->ScrollRect->SetVelocity(TempVelocity);
    }
    ShowPart(_Obj_ListNone, Lst_trade_Sell_Items.Empty());
}

// The last row asks for the next page.
void ExchangeCon_History::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_Exchange_History>();
    if (!Lst_trade_Sell_Items.Has(listArr)) return ShowPart(row, false);
    row->ListArr = listArr;
    row->Set(Dic_TradeSell[Lst_trade_Sell_Items[listArr]]);
    if (listArr + 1 == Lst_trade_Sell_Items.Count()) AskForMore();
}
// The list rests until the page has come. Then it goes on scrolling as fast as before.
void ExchangeCon_History::AskForMore() {
    const auto market = MarketWindow();
    if (!market || _iCurPage >= _LastPage) return;
    // The speed is saved only after the request was accepted. If a refused second call saved it
    // too, it would store the zero of the resting list, and scrolling wouldn't go on when the page
    // comes.
    if (!market->RequestGetExchangeItemList(_iCurPage + 1, MarketRequest::OwnTrades, false)) return;
    TempVelocity = _infinitScroll->ScrollRect->Velocity();
    _infinitScroll->ScrollRect->SetVelocity({});
}

// --- A trade

void ListItem_Exchange_History::Set(const Trade_Sell_Item& Data) {
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    const auto item = std::make_shared<ItemLiveData_New>(Data.m_ItemInfo);
    const auto* info = items.Find(item->index);
    // Rows are used again for other trades, so this has to show a row as well as hide it.
    Object().SetActive(info != nullptr);
    if (!info) return Log::Error("Trade {} was of the unknown item {}", Data.m_ProductID, item->index);
    _itemicon->SetItemIcon(item, enum_ItemIcon_Type::Exchange_History);
    SetTime(Data.m_ui32LogTime);

    _Text_Price->SetText(PriceLook::CostText(Data.m_Price, enum_CostType::TotalDia));
    const bool isEquipment = info->IsEquipment();
    ShowPart(_Text_Each_Price, !isEquipment);
    _Text_Each_Price->SetText(MarketTexts::PriceOfOne(Data.m_Price, item->qtx));

    const bool isSale = Data._i32_Type != 0; // false: the player has bought it
    // The reward exists only for a sale. For a purchase the text is emptied, as the row may still
    // hold that of another trade.
    _Text_Calculate_Price->SetText(isSale ? MoneyText(Data.m_ui32SellReward, enum_CostType::TotalDia) : "");
    ShowPart(_Image_Calculate_Price, isSale);
    _Text_Type->SetText(Words(isSale ? "UI.Exchange.Tap.Sell" : "UI.Exchange.Tap.Buy"));
    _Text_Name->SetText(GameNames::RankedItem(item->index, item->reinforcement, item->boundType));
}

void ListItem_Exchange_History::SetTime(uint32_t uLimitT) {
    uLimitTime = uLimitT;
    // The clock of the row's previous trade is stopped first, or each refill would add one more
    // repetition. The direct call to TimeProcess fills in the time at once instead of after the
    // first wait.
    DeleteListItem();
    Repeat("TimeProcess", 1, 1);
    TimeProcess();
}
void ListItem_Exchange_History::TimeProcess() {
    _Text_Time->SetText(MarketTexts::Since(uLimitTime));
}
void ListItem_Exchange_History::DeleteListItem() {
    CancelDelayed("TimeProcess");
}
void ListItem_Exchange_History::ClickListItem() {
    if (_itemicon->LiveData)
        UIManager::instance->UIOpen_DetailItem(_itemicon->LiveData, enum_UICon_Item_DetailOpenType::Exchange_History);
}
