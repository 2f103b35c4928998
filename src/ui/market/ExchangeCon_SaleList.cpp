/*
 * Shows the market's page for one item and turns the server's pages of present or past sales into
 * rows. Both views share the same storage: dicExchangeItem holds the sales by product ID, and
 * Lst_ExchangeItem holds their IDs in row order. A first page empties this storage and further
 * pages add to it, after which the scrolling list calls SetListItem to fill its rows. Each row
 * runs a clock that reports an ended sale back to the panel. Chosen sales are in MultyBuyList and
 * also carry a flag, and both must change together.
 */
#include "ui/market/ExchangeCon_SaleList.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/items/DoubledItems.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Shops.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/FollowingText.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/market/ExchangeCon_MultiBuy.h"
#include "ui/market/ExchangeItemData_New.h"
#include "ui/market/MarketTexts.h"
#include "ui/market/UICon_Exchange.h"
#include "ui/stones/EmblemIcon.h"

COMPONENT(ListItem_Exchange_Sale, ListItem,
          FIELDS(ItemIcon, Text_Name, Text_ItemOption, Text_TotalDia, Text_EachDia, Text_Time, Obj_Checkmark,
                 _Obj_SpecialExchangeFlag, emblemSlotIcon),
          ACTIONS(ClickListItem, ClickMultiBuy, TimeProcess))
COMPONENT(ExchangeCon_SaleList, UICon,
          FIELDS(_infinitScroll, _infinitScroll_Before, _Obj_CurSaleList, _Obj_HistoryList, Obj_MultyBuyCheck,
                 Text_MultyBuy, Text_ShowMode, Image_MultyBuyButton),
          ACTIONS(ClickMultyBuyCheck, ClickMultyBuy, ClickChangeShomode, ClickBeforeList))

constexpr int MostTogether = 10;

// --- Opening and closing

ExchangeCon_SaleList::ExchangeCon_SaleList() : Beforemode(Mode::marketList), curmode(Mode::marketList) {}

void ExchangeCon_SaleList::Initialized(const Ref<UICon_Exchange>& parent) {
    _parent = parent;
    // SetListItem fills the rows of either list, so it has to tell from Beforemode which kind of
    // sale it handles.
    _infinitScroll->UICon = _infinitScroll_Before->UICon = this;
}
void ExchangeCon_SaleList::Open() {
    Object().SetActive(true);
}
void ExchangeCon_SaleList::Close() {
    _infinitScroll->ResetLine();
    _infinitScroll_Before->ResetLine();
    Object().SetActive(false);
}
// ClearMultyBuy comes last so that it counts zero rows and hides the check mark for "all chosen".
// The chosen sales are still alive at that point, because MultyBuyList holds its own shared
// pointers to them.
void ExchangeCon_SaleList::ClearListItem() {
    dicExchangeItem.Clear();
    Lst_ExchangeItem.Clear();
    ClearMultyBuy();
}

// --- Pages

void ExchangeCon_SaleList::SetShowModeText(Mode mode) {
    const bool isMarket = mode == Mode::marketList;
    // The text belongs to the page that a click would lead to, not to the one that is shown.
    Text_ShowMode->SetText(Words(isMarket ? "UI.Exchange.Past.Record" : "UI.EXCHANGE.CUR.SELL.LIST"));
    ShowPart(Image_MultyBuyButton, isMarket);
}
void ExchangeCon_SaleList::ShowMode(Mode mode) {
    // Both are set when an answer arrives, so curmode agrees with the screen again even if the
    // player had asked for the other page meanwhile.
    curmode = Beforemode = mode;
    SetShowModeText(mode);
    ShowPart(_Obj_CurSaleList, mode == Mode::marketList);
    ShowPart(_Obj_HistoryList, mode == Mode::Histroy);
}
// The two containers must hold the same IDs. Callers rule out zero and repeated IDs first, as the
// list itself would accept a second row for the same sale.
void ExchangeCon_SaleList::Take(const Sale& sale) {
    dicExchangeItem.Add(sale->m_ProductID, sale);
    Lst_ExchangeItem.Add(sale->m_ProductID);
}

void ExchangeCon_SaleList::ShowRows(InfinitScroll& rows, bool isFurtherPage) {
    if (isFurtherPage)
        rows.RefillInPlace(Lst_ExchangeItem.Count());
    else
        rows.ScrollListSet(Lst_ExchangeItem.Count());
}
void ExchangeCon_SaleList::GetExchangeListResult(std::span<const Trade_Item_New> _Item, int cur) {
    const bool isFurtherPage = cur > 1;
    ShowMode(Mode::marketList);
    if (!isFurtherPage) {
        ClearListItem();
        // An item without sales gives an empty page or a first record with ID 0. LastIndex then
        // comes from the parent, so that ClickChangeShomode still has an index to ask with.
        const bool isAny = !_Item.empty() && _Item[0].m_ProductID != 0;
        LastIndex = isAny ? _Item[0].m_ItemInfo.iIndex : _parent->CurProcess;
    }
    for (const Trade_Item_New& record : _Item) {
        // Pages can overlap when sales change between two requests. If page 1 brought the IDs 5
        // and 6 and page 2 brings 6 and 7, the rows are 5, 6, 7.
        if (record.m_ProductID == 0 || dicExchangeItem.Contains(record.m_ProductID)) continue;
        const Sale sale = std::make_shared<ExchangeItemData_New>(record);
        Take(sale);
        ReportIfOwned(sale->livedata->index, sale->livedata->unique, PROTOCOL::SM_TRADE_PRODUCT_LIST, "ExchangeList");
    }
    ShowRows(*_infinitScroll, isFurtherPage);
    // More rows can change whether all are chosen: with 3 of 3 chosen, a further page with 2 new
    // sales takes the check mark away.
    ChangeMultyBuyText();
}
// Past trades fill SoldAt and leave m_dwLimitTime at 0, so code that handles them must not read
// the latter as an end time. LastIndex stays as it was, which lets the player switch back to the
// same item.
void ExchangeCon_SaleList::GetIndexHistory(std::span<const Trade_Sell_Item> list, int cur) {
    const bool isFurtherPage = cur > 1;
    ShowMode(Mode::Histroy);
    if (!isFurtherPage) ClearListItem();
    for (const Trade_Sell_Item& record : list) {
        if (record.m_ProductID == 0 || dicExchangeItem.Contains(record.m_ProductID)) continue;
        const Sale sale = std::make_shared<ExchangeItemData_New>();
        sale->m_ProductID = record.m_ProductID;
        sale->SoldAt = record.m_ui32LogTime;
        sale->m_Price = record.m_Price;
        sale->_i32TradeType = record._i32TradeType;
        // SetListItem and the row's Set use livedata without checking it, so it has to be there
        // before the sale is taken in.
        sale->livedata = std::make_shared<ItemLiveData_New>(record.m_ItemInfo);
        Take(sale);
    }
    ShowRows(*_infinitScroll_Before, isFurtherPage);
}

void ExchangeCon_SaleList::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_Exchange_Sale>();
    const Sale sale = Lst_ExchangeItem.Has(listArr) ? dicExchangeItem.Get(Lst_ExchangeItem[listArr]) : nullptr;
    // Set relies on this check: it dereferences the sale, its livedata and the item's table row.
    // Positions past the end of the list are hidden here as well.
    if (!row || !sale || !TextDataHolder::GetTextData_ItemInfo().Find(sale->livedata->index))
        return ShowPart(listItem, false);
    row->ListArr = listArr;
    // Beforemode is used rather than curmode, because curmode may already name the page that is
    // still awaited while the stored sales belong to the old one.
    row->Set(sale, Beforemode == Mode::Histroy);
    // The selection is kept as a product ID and not as a row, since a row can be filled with
    // another sale later.
    FrameSale(row, SeletedProductId == row->ProductID);
}
// The pages of present sales come by themselves (UICon_Exchange::ExchangeListResult), unless one was lost. Those of
// past trades are asked for here.
void ExchangeCon_SaleList::ListEndReached(int) {
    _parent->UpPage();
}
void ExchangeCon_SaleList::ClickListItem(const Ref<SceneObject>& listItem) {
    if (const auto row = listItem->GetComponent<ListItem_Exchange_Sale>(); row && row->exchangeItemData_New)
        SeletedProductId = row->exchangeItemData_New->m_ProductID;
}

// Only the wish changes here; Beforemode follows in ShowMode when the answer comes. A second click
// during the wait is ignored. If nothing is awaited any more and the page still hasn't changed,
// the same click asks again.
void ExchangeCon_SaleList::ClickChangeShomode() {
    const Mode other = Beforemode == Mode::marketList ? Mode::Histroy : Mode::marketList;
    const bool isOnItsWay = curmode == other && Requests::IsAwaited(CP_Trade_Process::ProtocolId);
    if (isOnItsWay) return;
    curmode = other;
    if (other == Mode::Histroy)
        _parent->ClickItemIndexHistory(LastIndex);
    else
        _parent->ClickItemIndexResult(LastIndex);
}
void ExchangeCon_SaleList::ClickBeforeList() {
    _parent->ClickBeforeMode();
}

// --- Sales that are over

Ref<ListItem_Exchange_Sale> ExchangeCon_SaleList::RowOf(uint32_t sale) const {
    // Hidden rows are skipped because they keep the ProductID of the sale they showed last. Null
    // means that the sale has no visible row among the present sales, which is normal for one that
    // is scrolled away.
    for (const Ref<ListItem>& each : _infinitScroll->list_ListItem)
        if (const auto row = each.As<ListItem_Exchange_Sale>();
            row && row->ProductID == sale && row->Object().ActiveSelf())
            return row;
    return nullptr;
}
void ExchangeCon_SaleList::SearchListItemTimeOut(const ExchangeItemData_New& data) {
    // The ID goes on as a copy. Removing the sale can refill the very row whose clock called this,
    // and data may be gone afterwards.
    if (CountDown::IsOver(data.m_dwLimitTime)) DeleteListItem(data.m_ProductID);
}
void ExchangeCon_SaleList::DeleteListItem(uint32_t Puachase_uinque) {
    // This local pointer keeps the sale alive while it is taken out of the choice, the dictionary
    // and the list.
    const Sale sale = dicExchangeItem.Get(Puachase_uinque);
    if (!sale) return;
    TryOutMultyBuy(sale);
    dicExchangeItem.Remove(Puachase_uinque);
    Lst_ExchangeItem.Remove(Puachase_uinque);
    // TryOutMultyBuy updates the text only for a chosen sale, and does so before the row count
    // drops. With 2 of 3 chosen, the end of the third makes it 2 of 2, and the check mark must
    // appear.
    ChangeMultyBuyText();
    _infinitScroll->ChangeDataCnt(Lst_ExchangeItem.Count());
}

// --- Buying several

void ExchangeCon_SaleList::Mark(const Sale& sale, bool isChosen) {
    // The flag in the sale is what lasts. The row is updated only if it is visible; otherwise Set
    // reads the flag when the sale gets a row again.
    sale->IsMultyBuyList = isChosen;
    if (const auto row = RowOf(sale->m_ProductID)) ShowPart(row->Obj_Checkmark, isChosen);
}
void ExchangeCon_SaleList::TryJoinMultyBuy(const Sale& newOne) {
    // A guarded sale needs a password, so it can only be bought singly from the details.
    if (newOne->IsGuarded())
        return GameScreen::Toast(GameMain::GetAutoTranslate("ExchangeCon_SaleList.TryJoinMultyBuy.40.60"));
    // A full choice and a sale that was chosen before get the same message. With 10 chosen, an
    // eleventh is refused.
    if (MultyBuyList.Count() >= MostTogether || MultyBuyList.Contains(newOne))
        return ToastWords("UI.EXCHANGE.ERROR.MSG.8");
    MultyBuyList.Add(newOne);
    Mark(newOne, true);
    ChangeMultyBuyText();
}
void ExchangeCon_SaleList::TryOutMultyBuy(const Sale& newOne) {
    // A sale that wasn't chosen ends here, which lets DeleteListItem call this for whatever it
    // removes.
    if (!MultyBuyList.Remove(newOne)) return;
    Mark(newOne, false);
    ChangeMultyBuyText();
}
void ExchangeCon_SaleList::ClearMultyBuy() {
    // Marks are removed directly instead of through TryOutMultyBuy, which would take sales out of
    // the list during the loop over it.
    for (const Sale& sale : MultyBuyList) Mark(sale, false);
    MultyBuyList.Clear();
    ChangeMultyBuyText();
}
void ExchangeCon_SaleList::ChangeMultyBuyText() {
    const int count = MultyBuyList.Count(), rows = Lst_ExchangeItem.Count();
    Text_MultyBuy->SetText(Words("UI.Exchange.Purchase.Multiple") + " " + PlacesText(count, MostTogether));
    // The check mark stands for every loaded row being chosen: 4 of 4 shows it, 10 of 25 doesn't.
    // The test for rows keeps 0 of 0 from counting as all.
    ShowPart(Obj_MultyBuyCheck, rows > 0 && count >= rows);
    SetUsable(Image_MultyBuyButton, count > 0);
}
void ExchangeCon_SaleList::ClickMultyBuyCheck() {
    // Even a single chosen sale makes this click clear the choice. From an empty choice it tries
    // the first rows, all 4 of 4 or the first 10 of 25, and TryJoinMultyBuy turns away guarded
    // ones.
    if (!MultyBuyList.Empty()) return ClearMultyBuy();
    for (int i = 0; i < std::min(Lst_ExchangeItem.Count(), MostTogether); ++i)
        TryJoinMultyBuy(dicExchangeItem[Lst_ExchangeItem[i]]);
}
void ExchangeCon_SaleList::ClickMultyBuy() {
    if (MultyBuyList.Empty()) return;
    UIManager::instance->UIClose(enum_UICon::UICon_Item_Detail);
    _parent->_exchangeCon_MultiBuy->Open(MultyBuyList);
}

// --- A sale

void ListItem_Exchange_Sale::Set(const Sale& Data, bool IsHistory) {
    // Needs a sale with livedata whose item is in the table; SetListItem makes sure of that before
    // the call.
    const ItemLiveData_New& item = *Data->livedata;
    const auto& row = *TextDataHolder::GetTextData_ItemInfo().Find(item.index);
    _IsHistory = IsHistory;
    exchangeItemData_New = Data;
    ProductID = Data->m_ProductID;
    Object().SetActive(true);
    ItemIcon->SetItemIcon(Data->livedata);
    // The function captures its own share of the sale, because it may run again after this call
    // has returned.
    ShowFollowing(Text_TotalDia, Refresh::Coins, [Data, IsHistory] {
        return MarketTexts::Price(*Data, IsHistory ? MarketTexts::For::Others : MarketTexts::For::Buyer);
    });
    ShowPart(Text_EachDia, !row.IsEquipment());
    Text_EachDia->SetText(MarketTexts::PriceOfOne(Data->m_Price, item.qtx));
    Text_Name->SetText(GameNames::RankedItem(item.index, 0, item.boundType));
    Text_ItemOption->SetText(MarketTexts::Effect(row, item.reinforcement, item._iQuelity));
    ShowPart(Obj_Checkmark->Parent(), !IsHistory); // past sales can't be chosen
    ShowPart(Obj_Checkmark, Data->IsMultyBuyList);
    const ItemInfo_New& record = item._ItemInfo_New;
    const bool hasEmblems = item.unique != 0 && record.IsValidEmblemData();
    if (hasEmblems && emblemSlotIcon) emblemSlotIcon->SetIcon(record);
    ShowPart(emblemSlotIcon, hasEmblems && record.AnyEmblemOpened());
    ShowPart(_Obj_SpecialExchangeFlag, Data->IsGuarded());
    ShowTime();
    // Rows are reused, so the clock of the previous sale is stopped before a new one starts.
    // ShowTime has already written the time, as the first tick comes a second later.
    DeleteListItem();
    Repeat("TimeProcess", 1, 1);
}
void ListItem_Exchange_Sale::ShowTime() {
    if (_IsHistory) return Text_Time->SetText(MarketTexts::Since(exchangeItemData_New->SoldAt));
    const uint32_t end = exchangeItemData_New->m_dwLimitTime;
    CountDown::Write(Text_Time, CountDown::SecondsUntil(end), MarketTexts::Until(end));
}
void ListItem_Exchange_Sale::TimeProcess() {
    // The time is written before the check, since the check can remove the sale and give this row
    // another one. Past sales stop before it because their m_dwLimitTime is 0.
    ShowTime();
    if (_IsHistory) return;
    if (const auto market = MarketWindow()) market->_exchangeCon_Sale->SearchListItemTimeOut(*exchangeItemData_New);
}
void ListItem_Exchange_Sale::DeleteListItem() {
    CancelDelayed("TimeProcess");
}
void ListItem_Exchange_Sale::ClickListItem() {
    const auto market = MarketWindow();
    if (!market || !ItemIcon->LiveData) return;
    if (_IsHistory) // a past sale can't be bought
        market->OpenDetail(enum_UICon_Item_DetailOpenType::Exchange_Index, ItemIcon->LiveData, nullptr);
    else
        market->OpenDetail(enum_UICon_Item_DetailOpenType::Exchange_Sale, ItemIcon->LiveData, exchangeItemData_New);
    // The panel notes the product ID, from which SetListItem restores the frame whenever the sale
    // is put into a row again.
    market->_exchangeCon_Sale->ClickListItem(&Object());
    UIManager::instance->Select_ListItem(&Object());
}
void ListItem_Exchange_Sale::ClickMultiBuy() {
    const auto market = MarketWindow();
    if (!market) return;
    ExchangeCon_SaleList& list = *market->_exchangeCon_Sale;
    // The row doesn't touch its own check mark. The panel does that through Mark, so a refused
    // sale stays unmarked.
    if (exchangeItemData_New->IsMultyBuyList)
        list.TryOutMultyBuy(exchangeItemData_New);
    else
        list.TryJoinMultyBuy(exchangeItemData_New);
}
