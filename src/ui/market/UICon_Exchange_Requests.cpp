// The part of the market that sends requests. It doesn't repeat the last request, unless that got no answer.
#include "ui/market/UICon_Exchange.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/UISoundManager.h"
#include "ui/market/ExchangeCon_ItemList.h"
#include "ui/market/ExchangeCon_Recommand.h"
#include "ui/market/ExchangeCon_SaleList.h"
#include "ui/market/ExchangeCon_Search.h"
#include "ui/market/MarketRequest.h"
#include "ui/market/MarketRules.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

using Category = SearchMainTab_New;

// --- Lists, which come page by page

bool UICon_Exchange::RequestGetExchangeItemList(int page, MarketAction::What Type, bool bRefresh) {
    // Only the two lists of one item depend on CurProcess. The others carry 0, so an item left
    // over from before can't make a repeated request look new.
    const bool isOfItem = Type == MarketRequest::SalesOfItem || Type == MarketRequest::LogOfItem;
    const ListRequest wanted{.Type = Type,
                             .CurSearchZoneTab = ZoneTab,
                             .CurSearchMainTab = SearchMainTab,
                             .CurSearchInnerTab = SearchInnerTab,
                             .CurCurSort = iSortType,
                             .CurCurPage = page,
                             .Item = isOfItem ? CurProcess : 0,
                             .CurSearchString = SearchInputBg->GetText()};
    // Set before the check for a repeat, so UpPage goes on with this type even when nothing is
    // sent.
    LastType = Type;
    if (Type == MarketRequest::Kinds) CurProcess = 0;
    if (!bRefresh && GetIsSameType(wanted)) return false;
    // Noted before the answer comes, so the same call made while waiting is dropped as well.
    asked = wanted;
    if (page == 1) { // nothing of this list has come yet
        // With 0 of 1 pages, UpPage may ask for page 1. That is dropped as a repeat while the
        // request is on its way, but goes out again if it ended without an answer.
        CurPage = 0;
        LastPage = 1;
    }
    Requests::Ask(
        *this, [&] { Send(wanted); },
        [this, wanted](RequestEnd how) {
            // Another list may have been asked for in the meantime. Without the comparison, the
            // late failure of an old request would forget the newer one.
            if (how != RequestEnd::Answered && GetIsSameType(wanted)) asked.reset();
        });
    return true;
}
void UICon_Exchange::UpPage() {
    // LastType is empty while the favourites are shown, so there is nothing to continue then.
    // CurPage doesn't move here, so calling this again before the page has come asks for the same
    // page and is dropped.
    if (LastType && CurPage < LastPage) RequestGetExchangeItemList(CurPage + 1, *LastType, false);
}

// The step filter and the trade toggle are read at the moment of sending and are no part of
// ListRequest. After changing only these, a caller has to pass bRefresh, or the request may pass
// for a repeat.
void UICon_Exchange::Send(const ListRequest& list) const {
    const ExchangeFilter& filter = _exchangeCon_SarchSetting->_ExchangeFilter;
    MarketRequest request{list.Type, list.CurSearchZoneTab};
    request.Category = list.CurSearchMainTab == Category::Null ? 0 : static_cast<uint16_t>(list.CurSearchMainTab);
    // ChooseCategory leaves -1 when no inner tab is chosen, and that goes out as 1. Otherwise the
    // number sent is one higher than the kind, so 4 becomes 5.
    request.DetailType = static_cast<uint16_t>(list.CurSearchInnerTab < 0 ? 1 : list.CurSearchInnerTab + 1);
    request.LeastStep = static_cast<uint8_t>(filter.GetMin());
    request.MostStep = static_cast<uint8_t>(filter.GetMax());
    request.Sort = list.CurCurSort;
    request.Page = list.CurCurPage;
    request.Item = list.Item;
    request.TradeType = _TradeType_Toggle->IsOn() ? MarketTrade::Guarded : MarketTrade::WithAll;
    request.Send();
}

// --- Others

void UICon_Exchange::GetExchangeItemMyList() {
    // Narrows the player's own sales by the text in the search line, while AskOwnSales asks
    // without a text. Neither touches `asked`, so both can be repeated at will.
    MarketRequest request{MarketRequest::OwnSales, ZoneTab};
    request.Search = SearchInputBg->GetText();
    request.Send();
}
void UICon_Exchange::AskOwnSales() {
    MarketRequest{MarketRequest::OwnSales, ZoneTab}.Send();
}
void UICon_Exchange::GetItemMarketPrice(int iItemndex, MarketAction::What type) {
    MarketRequest request{type, ZoneTab};
    request.Item = iItemndex;
    request.Send();
}
void UICon_Exchange::GetFavoriteItemInfo(int itemindex) {
    Game().networkMain->Exchange_Trade_Favorite_Info(ToInt(ZoneTab), itemindex);
}

void UICon_Exchange::ReQuest_Recent_RegistItem() {
    constexpr double Pause = 10;
    const double now = Clock::ExactRealTime();
    const auto lists = {_exchangeCon_Recommand, _exchangeCon_Recent_Regist};
    const bool isLate = now >= _fReQuestTime;
    // Both lists open on each visit, but only a late one leads to a request and so to EndLoading
    // below.
    for (const auto& list : lists) list->Open(ZoneTab, isLate);
    if (!isLate) return;
    // Moved on before the answer, so visits during the wait don't ask again. After a request at
    // 100, visits before 110 only open the lists.
    _fReQuestTime = now + Pause;
    Requests::Ask(
        *this, [] { Game().networkMain->Tax(); },
        [this](RequestEnd how) {
            const bool isAnswered = how == RequestEnd::Answered;
            if (!isAnswered) _fReQuestTime = 0; // so that the next visit asks again at once
            _exchangeCon_Recommand->EndLoading(isAnswered);
            _exchangeCon_Recent_Regist->EndLoading(isAnswered);
        });
}

// --- Sorting and filtering

// The first press on a column sorts with its arrow pointing up, the second one the other way round. column: the place
// of that arrow in _Image_SortBtn.
void UICon_Exchange::SortBy(int column, MarketSort up, MarketSort down) {
    // Pressing one column again and again alternates: from EndsFirst, ClickEachPrice gives
    // DearestEach, then CheapestEach, then DearestEach again. A press on another column begins
    // with that column's `up`.
    const bool isUp = iSortType != up;
    for (int i = 0; i < _Image_SortBtn.Count(); ++i)
        ShowSortArrow(_Image_SortBtn[i], i == column, i != column || !isUp);
    iSortType = isUp ? up : down;
    _exchangeCon_Sale->ClearListItem();
    // The sort order is part of the ListRequest that gets compared, so the changed order counts as
    // a new request without forcing a refresh.
    GetExchangeItemList(MarketRequest::SalesOfItem, false);
}
void UICon_Exchange::ClickRemainTime() {
    SortBy(0, MarketSort::EndsFirst, MarketSort::EndsLast);
}
void UICon_Exchange::ClickEachPrice() {
    SortBy(1, MarketSort::DearestEach, MarketSort::CheapestEach);
}
void UICon_Exchange::ClickSumPrice() {
    SortBy(2, MarketSort::Dearest, MarketSort::Cheapest);
}

void UICon_Exchange::ClickSpecialHelp() {
    UIManager::instance->ConfirmWin_Explain(Words("UI.EXCHANGE.SPECIAL.HELP"), Words("UI.EXCHANGE.SPECIAL"), nullptr);
}
void UICon_Exchange::ClickSpecialTradeList() {
    const bool isOn = _TradeType_Toggle->IsOn();
    UISoundManager::PlayTick(isOn);
    // Where no category is listed, the setting only counts for the next search.
    if (SearchMainTab == Category::Favorite || SearchMainTab == Category::Null) return;
    _exchangeCon_ItemList->ListItemDataReSet(SearchInnerTab);
    // Forced, because the toggle is no part of the ListRequest: the same category would otherwise
    // look like a repeat.
    GetExchangeItemList(MarketRequest::Kinds, true);
}

// --- One item

void UICon_Exchange::Serch_Item_Index(int iIndex) {
    if (OwnCharacter()->level < MarketRules::LeastLevel()) return;
    // Kept for ShowMarket, which looks for the same item again after a change of market.
    _iSerchIndex = iIndex;
    // Has to come before the search: MainTab clears the remembered steps and shows the favourites.
    // These become the first step, so going back from the item leads to them.
    if (ExchangeTab != ::ExchangeTab::Search) MainTab(ToInt(::ExchangeTab::Search));
    if (Serch_Item_Index_Process(iIndex)) Remember([this, iIndex] { return Serch_Item_Index_Process(iIndex); });
}
bool UICon_Exchange::Serch_Item_Index_Process(int iIndex) {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(iIndex);
    if (!row) return false;
    SearchInnerTab = row->iItem_DetailType;
    SetSearchLine(row->GetName(false));
    // With both pages at 1, UpPage asks for nothing more after a search for one item. The request
    // goes out directly, past `asked`, so the same item can be looked for twice in a row.
    LastType = MarketRequest::FindItem;
    CurPage = LastPage = 1;
    MarketRequest request{MarketRequest::FindItem, ZoneTab};
    request.Page = 1;
    request.Item = iIndex;
    request.Send();
    return true;
}

void UICon_Exchange::ClickItemIndexResult(int itemIndex) {
    // Only a step that worked is remembered. It calls ShowSalesOf rather than this method, so
    // running it again from ClickBeforeMode or Refresh_Process doesn't add another step.
    if (ShowSalesOf(itemIndex)) Remember([this, itemIndex] { return ShowSalesOf(itemIndex); });
}
bool UICon_Exchange::ShowSalesOf(int item) {
    if (!TextDataHolder::GetTextData_ItemInfo().Find(item)) return false;
    // Needed before the request, which takes its item from CurProcess.
    CurProcess = item;
    _exchangeCon_Sale->ClearListItem();
    return GetExchangeItemList(MarketRequest::SalesOfItem, true);
}
void UICon_Exchange::ClickItemIndexHistory(int iItemindex) {
    if (ShowHistoryOf(iItemindex)) Remember([this, iItemindex] { return ShowHistoryOf(iItemindex); });
}
bool UICon_Exchange::ShowHistoryOf(int item) {
    CurProcess = item;
    _exchangeCon_Sale->ClearListItem();
    return GetExchangeItemList(MarketRequest::LogOfItem, true);
}

// --- Going back and refreshing

void UICon_Exchange::ClickBeforeMode() {
    List<ToServerAction>& steps = LinkedList_ToServerAction;
    // The last step is what is on screen, so going back needs one more before it.
    if (steps.Count() < 2) return;
    const ToServerAction left = steps.Last();
    steps.RemoveAt(steps.Count() - 1);
    // The step left is taken off first and put back if the earlier one fails, so the list still
    // ends with what is shown. From favourites, kind, sales, going back drops the sales and runs
    // the kind again.
    if (!steps.Last()()) steps.Add(left);
}
static constexpr float RefreshRest = 5; // seconds

void UICon_Exchange::Refresh_Process(bool UserClick) {
    if (LinkedList_ToServerAction.Empty() || !LinkedList_ToServerAction.Last()()) return;
    CloseDetail();
    if (!UserClick) return;
    // Set before the routine starts, as that reads it from its first frame on. A refresh that
    // failed, or that the player didn't ask for, causes no rest.
    refreshRestsUntil = Clock::ExactRealTime() + RefreshRest;
    Start(_IE_Refresh, RefreshCoolTime());
}
Routine UICon_Exchange::RefreshCoolTime() {
    Image_Refresh->TakesTouches = false;
    const auto left = [this] { return static_cast<float>(refreshRestsUntil - Clock::ExactRealTime()); };
    while (left() > 0) {
        // The picture fills up as the rest runs out: with 2 of 5 seconds left it stands at 1 - 2 /
        // 5 = 0.6.
        Image_Refresh->SetFillAmount(1 - left() / RefreshRest);
        co_await NextFrame();
    }
    Image_Refresh->SetFillAmount(1);
    Image_Refresh->TakesTouches = true;
}
