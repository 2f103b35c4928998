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
#include "ui/framework/UIManager.h"
#include "ui/market/ExchangeCon_ItemList.h"
#include "ui/market/ExchangeCon_Recommand.h"
#include "ui/market/ExchangeCon_SaleList.h"
#include "ui/market/ExchangeCon_Search.h"
#include "ui/market/MarketRequest.h"
#include "ui/market/MarketRules.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

using Category = SearchMainTab_New;

void UICon_Exchange::NoteAsked(int type) {
    if (type == MarketRequest::Kinds) CurProcess = 0;
    asked = {type, ZoneTab, SearchMainTab, SearchInnerTab, iSortType, CurPage, SearchInputBg->GetText()};
}
bool UICon_Exchange::GetExchangeItemList(int Type, bool bRefresh) {
    const ListRequest before = asked;
    NoteAsked(Type);
    if (!bRefresh && GetIsSameType(before)) return false;
    Requests::Ask(
        *this, [&] { Ask(Type); },
        [this, page = CurPage](RequestEnd how) {
            if (how == RequestEnd::Answered || asked.CurCurPage != page) return;
            asked.CurCurPage = -1;
            CurPage = page - 1; // the last page that was received
        });
    return true;
}

void UICon_Exchange::Ask(int type) {
    const bool isOfItem = type == MarketRequest::SalesOfItem || type == MarketRequest::LogOfItem;
    const ExchangeFilter& filter = _exchangeCon_SarchSetting->_ExchangeFilter;
    MarketRequest request{type, ZoneTab};
    request.Category = SearchMainTab == Category::Null ? 0 : static_cast<uint16_t>(SearchMainTab);
    request.DetailType = static_cast<uint16_t>(SearchInnerTab < 0 ? 1 : SearchInnerTab + 1);
    request.LeastStep = static_cast<uint8_t>(filter.GetMin());
    request.MostStep = static_cast<uint8_t>(filter.GetMax());
    request.Sort = static_cast<uint8_t>(iSortType);
    request.Page = CurPage;
    request.Item = isOfItem ? CurProcess : 0;
    request.TradeType = _TradeType_Toggle->IsOn() ? MarketTrade::Guarded : MarketTrade::WithAll;
    request.Send();
}

bool UICon_Exchange::RequestGetExchangeItemList(int page, int Type, bool bRefresh) {
    CurPage = page;
    return GetExchangeItemList(Type, bRefresh);
}
void UICon_Exchange::GetExchangeItemMyList() {
    MarketRequest request{MarketRequest::OwnSales, ZoneTab};
    request.Search = SearchInputBg->GetText();
    request.Send();
}
void UICon_Exchange::AskOwnSales() {
    MarketRequest{MarketRequest::OwnSales, ZoneTab}.Send();
}
void UICon_Exchange::GetItemMarketPrice(int iItemndex, int type) {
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
    for (const auto& list : lists) list->Open(ZoneTab, isLate);
    if (!isLate) return;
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

void UICon_Exchange::UpPage() {
    if (CurPage < LastPage) RequestGetExchangeItemList(CurPage + 1, asked.Type, false);
}

// --- Sorting and filtering

// The first press on a column sorts with its arrow pointing up, the second one the other way round.
enum SortColumn { TimeLeft, PriceOfEach, WholePrice };
void UICon_Exchange::SortBy(int column) {
    using namespace MarketSort;
    struct Codes {
        int Up, Down;
    };
    static constexpr Codes Orders[]{
        {EndsFirst, EndsLast}, {DearestEach, CheapestEach}, {Dearest, Cheapest}}; // by SortColumn
    const bool isUp = iSortType != Orders[column].Up;
    for (const Ref<Image>& arrow : _Image_SortBtn) {
        arrow->SetColor(Color::Gray);
        arrow->Object().SetLocalRotation(Quaternion::Euler(0, 0, 180));
    }
    iSortType = isUp ? Orders[column].Up : Orders[column].Down;
    _Image_SortBtn[column]->SetColor(Color::White);
    if (isUp) _Image_SortBtn[column]->Object().SetLocalRotation(Quaternion());
    CurPage = 1;
    _exchangeCon_Sale->ClearListItem();
    GetExchangeItemList(MarketRequest::SalesOfItem, false);
}
void UICon_Exchange::ClickRemainTime() {
    SortBy(TimeLeft);
}
void UICon_Exchange::ClickEachPrice() {
    SortBy(PriceOfEach);
}
void UICon_Exchange::ClickSumPrice() {
    SortBy(WholePrice);
}

void UICon_Exchange::ClickSpecialHelp() {
    UIManager::instance->ConfirmWin_Explain(Words("UI.EXCHANGE.SPECIAL.HELP"), Words("UI.EXCHANGE.SPECIAL"), nullptr);
}
void UICon_Exchange::ClickSpecialTradeList() {
    const bool isOn = _TradeType_Toggle->IsOn();
    if (isOn) Game().SoundEffect("Sound_UI_Check");
    // The setting is used for the next search.
    if (SearchMainTab == Category::Favorite || SearchMainTab == Category::Null) return;
    _exchangeCon_ItemList->ListItemDataReSet(SearchInnerTab);
    CurPage = 1;
    GetExchangeItemList(MarketRequest::Kinds, true);
}

// --- One item

void UICon_Exchange::Serch_Item_Index(int iIndex) {
    if (Game()._FieldObjectManage->GetMyPC()->level < MarketRules::LeastLevel()) return;
    _iSerchIndex = iIndex;
    if (ExchangeTab != ::ExchangeTab::Search) MainTab(ToInt(::ExchangeTab::Search));
    if (Serch_Item_Index_Process(iIndex)) Remember([this, iIndex] { return Serch_Item_Index_Process(iIndex); });
}
bool UICon_Exchange::Serch_Item_Index_Process(int iIndex) {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(iIndex);
    if (!row) return false;
    SearchInnerTab = row->iItem_DetailType;
    SetSearchLine(row->GetName(false));
    MarketRequest request{MarketRequest::FindItem, ZoneTab};
    request.Page = 1;
    request.Item = iIndex;
    request.Send();
    return true;
}

bool UICon_Exchange::ClickItemIndexResult(int itemIndex) {
    if (!TextDataHolder::GetTextData_ItemInfo().Find(itemIndex)) return false;
    CurProcess = itemIndex;
    CurPage = 1;
    _exchangeCon_Sale->ClearListItem();
    if (!GetExchangeItemList(MarketRequest::SalesOfItem, true)) return false;
    Remember([this, itemIndex] { return ClickItemIndexResult(itemIndex); });
    return true;
}
bool UICon_Exchange::ClickItemIndexHistory(int iItemindex) {
    MarketRequest request{MarketRequest::LogOfItem, ZoneTab};
    request.Page = 1;
    request.Item = iItemindex;
    request.Send();
    CurProcess = iItemindex;
    CurPage = 1;
    NoteAsked(MarketRequest::LogOfItem);
    Remember([this, iItemindex] { return ClickItemIndexHistory(iItemindex); });
    return true;
}

// --- Going back and refreshing

void UICon_Exchange::Remember(ToServerAction step) {
    if (!isRepeating) LinkedList_ToServerAction.Add(std::move(step));
}
bool UICon_Exchange::DoAgain(ToServerAction step) {
    struct Repeating {
        bool& Is;
        explicit Repeating(bool& is) : Is(is) { Is = true; }
        ~Repeating() { Is = false; }
    } repeating(isRepeating);
    return step();
}
void UICon_Exchange::ClickBeforeMode() {
    List<ToServerAction>& steps = LinkedList_ToServerAction;
    if (steps.Count() < 2) return;
    const ToServerAction left = steps.Last();
    steps.RemoveAt(steps.Count() - 1);
    if (!DoAgain(steps.Last())) steps.Add(left);
}
void UICon_Exchange::Refresh_Process(bool UserClick) {
    if (LinkedList_ToServerAction.Empty() || !DoAgain(LinkedList_ToServerAction.Last())) return;
    CloseDetail();
    if (!UserClick) return;
    Image_Refresh->SetFillAmount(0);
    Start(_IE_Refresh, RefreshCoolTime());
}
Routine UICon_Exchange::RefreshCoolTime() {
    Image_Refresh->TakesTouches = false;
    while (Image_Refresh->FillAmount() < 1) {
        co_await RealSeconds(0.1f);
        Image_Refresh->SetFillAmount(std::min(Image_Refresh->FillAmount() + 0.02f, 1.0f));
    }
    Image_Refresh->TakesTouches = true;
}
