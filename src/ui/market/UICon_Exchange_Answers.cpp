// The part of the market that passes the server's answers on to its panels, and handles presses in them.
#include "ui/market/UICon_Exchange.h"

#include "engine/ui/RectTransform.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "protocol/Shops.h"
#include "protocol/enums/MarketActions.h"
#include "requests/NetworkMain.h"
#include "ui/framework/OpenWindows.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/items/UICon_Item_Detail.h"
#include "ui/items/detail/ItemDetailCon_Base.h"
#include "ui/market/ExchangeCon_FavoriteList.h"
#include "ui/market/ExchangeCon_History.h"
#include "ui/market/ExchangeCon_Inven.h"
#include "ui/market/ExchangeCon_ItemList.h"
#include "ui/market/ExchangeCon_MultiBuy.h"
#include "ui/market/ExchangeCon_Recommand.h"
#include "ui/market/ExchangeCon_Register.h"
#include "ui/market/ExchangeCon_SaleList.h"
#include "ui/market/ItemDetailCon_ExchangeCon.h"
#include "ui/market/ListItem_Exchange_IndexList.h"
#include "ui/market/MarketRequest.h"

using Kind = enum_UICon;

// Unlike IsShown, this is also false while something around the panel is hidden.
template <typename Panel>
static bool IsSeen(const Ref<Panel>& panel) {
    return panel->Object().ActiveInHierarchy();
}

// An answer that comes late must not lead the player back to an earlier page.
bool UICon_Exchange::IsWanted(MarketAction::What list) const {
    // LastType is empty while the favourites are shown, so no list is wanted then.
    return ExchangeTab == ::ExchangeTab::Search && LastType == list;
}
void UICon_Exchange::ExchangeListResult(std::span<const Trade_Item_New> list, int cur, int last, bool areKinds) {
    // The two kinds of pages answer different requests, so each is checked against its own.
    if (!IsWanted(areKinds ? MarketRequest::Kinds : MarketRequest::SalesOfItem)) return;
    // Both numbers have to be set before UpPage, which goes by them.
    CurPage = cur;
    LastPage = last;
    if (areKinds) {
        // The list of kinds and the list of sales take each other's place, so the other one is
        // closed first.
        _exchangeCon_Sale->Close();
        _exchangeCon_ItemList->Open(list, cur, SearchMainTab, SearchInnerTab);
    } else {
        OpenSales();
        _exchangeCon_Sale->GetExchangeListResult(list, cur);
    }
    // Each page that arrives asks for the next one. With three pages, the answer with page 1 asks
    // for page 2, that one for page 3, and then it ends.
    UpPage();
}
void UICon_Exchange::PastSalesResult(std::span<const Trade_Sell_Item> list, int cur, int last) {
    if (!IsWanted(MarketRequest::LogOfItem)) return;
    CurPage = cur;
    LastPage = last;
    // Past sales use the same panel as present ones. Unlike above, no further page is asked for
    // here.
    OpenSales();
    _exchangeCon_Sale->GetIndexHistory(list, cur);
}
void UICon_Exchange::OpenSales() {
    _exchangeCon_ItemList->Close();
    _exchangeCon_ItemList_Favorite->Close();
    _exchangeCon_Sale->Open();
}
void UICon_Exchange::ExchangeListResult(const Trade_Item_New& item, int type) {
    // An item that was found is only shown if the search is still the last thing the player asked
    // for. News of a favourite can't be checked that way, as the favourites leave LastType empty;
    // there the visible panel decides.
    if (type == MarketKindNews::Found && IsWanted(MarketRequest::FindItem)) {
        // No category is chosen any more, since the item was found by name and may belong to any
        // of them.
        SetSertchMainTap_Clear();
        _exchangeCon_ItemList->Open(item);
    } else if (type == MarketKindNews::OfFavorite) {
        // If the player has gone on to something else, a late answer must not show the favourites again.
        if (IsSeen(_exchangeCon_ItemList_Favorite)) _exchangeCon_ItemList_Favorite->GetFavoriteInfo(item);
    }
}
void UICon_Exchange::ExchangeListResult(int cur, int last, std::span<const Trade_Sell_Item> list) {
    // The player's own trades have a tab of their own, so the tab alone decides, not LastType.
    if (ExchangeTab != ::ExchangeTab::History) return;
    CurPage = cur;
    LastPage = last;
    _exchangeCon_History->Get(cur, last, list);
}

// Not checked against the tab or market that is shown; the panel gets the market together with the
// items.
void UICon_Exchange::ReQuest_Recent_RegistItem_Result(::ZoneTab market, bool areNewest,
                                                      std::span<const Trade_Item_New> Datas) {
    (areNewest ? _exchangeCon_Recent_Regist : _exchangeCon_Recommand)->SetData(market, Datas);
}

void UICon_Exchange::TradeDone(int action) {
    using enum MarketAction::What;
    ExchangeCon_Register& own = *_exchangeCon_Register;
    // The action arrives as a plain number and is compared with the values of MarketAction::What.
    // Numbers without a case are ignored.
    switch (action) {
    case Register:
        // A new sale isn't in the list yet, so the list is asked for again before the panel hears
        // of the success.
        AskOwnSales();
        own.MyListItemProcessResult(action, 0);
        break;
    case TakeBack:
        ToastWords("UI.EXCAHNGE.PROCESS.MSG.2", true);
        own.MyListItemProcessResult(action, 0);
        break;
    case Buy:
        ToastWords("UI.EXCAHNGE.PROCESS.MSG.1", true);
        // 0 stands for success, so the details, the list of sales and the panel for buying several
        // all learn of it.
        ExchangePurchaseResult(0);
        Game().Check_inventoty_Storage_UniqueOverLap("NetworkMain -ExchangeProcess_NewResult_New  type : 2 / 0");
        break;
    case Collect:
        ToastWords("UI.EXCAHNGE.PROCESS.MSG.3", true);
        own.MyListItemProcessResult(action, 0);
        break;
    // Only the list is renewed; the player's message comes with the notice in SalesDot.cpp.
    case Sold: AskOwnSales(); break;
    default: break;
    }
}

void UICon_Exchange::ExchangePurchaseResult(int Result) {
    // The details may be closed by the time the answer comes; then this step is skipped.
    if (const auto details = Visible<UICon_Item_Detail>(Kind::UICon_Item_Detail))
        details->_ItemDetailCon_Base()->_ExchangeInfoCon->ExchangePurchaseResult(Result);
    // PuchaseUnique says which sale the purchase was for. After a failure its row stays in the
    // list.
    if (Result == 0) _exchangeCon_Sale->DeleteListItem(Game().networkMain->PuchaseUnique);
    // While several sales are being bought, that panel handles the result itself. Otherwise the
    // list goes on loading where the purchase interrupted it.
    if (IsSeen(_exchangeCon_MultiBuy))
        _exchangeCon_MultiBuy->ExchangePurchaseResult(Result);
    else
        AskForDroppedPage();
}
void UICon_Exchange::AskForDroppedPage() {
    // Without visible sales there is no page to go on with, and during a purchase of several sales
    // none is asked for.
    if (IsSeen(_exchangeCon_Sale) && !IsSeen(_exchangeCon_MultiBuy)) UpPage();
}
void UICon_Exchange::ChangeFavorite() {
    if (IsSeen(_exchangeCon_ItemList)) _exchangeCon_ItemList->UpdateFavorite();
    if (IsSeen(_exchangeCon_ItemList_Favorite)) _exchangeCon_ItemList_Favorite->UpdateFavorite();
    // The two short lists are updated even while they are hidden, unlike the two above.
    for (const auto& list : {_exchangeCon_Recommand, _exchangeCon_Recent_Regist}) list->UpdateFavorite();
}

void FrameSale(const Ref<ListItem>& row, bool isChosen) {
    const bool areDetailsOpen = Visible<UICon_Item_Detail>(Kind::UICon_Item_Detail) != nullptr;
    // Both conditions must hold: a chosen row gets no frame once the details are closed.
    UIManager::instance->FrameListItem(&row->Object(), isChosen && areDetailsOpen);
}

// --- Presses in the market's panels

void UICon_Exchange::ClickListItem(const Ref<SceneObject>& cell) {
    // Cells without a ListItem_Item_S are ignored.
    if (const auto item = cell->GetComponent<ListItem_Item_S>()) ClickListItem_Inven(item);
}
void UICon_Exchange::ClickListItem_Inven(const Ref<ListItem_Item_S>& cell) {
    _exchangeCon_Register->_Inven->ClickListItem(&cell->Object());
}
void UICon_Exchange::ClickListItem_Register(const Ref<ListItem_Exchange_Register>& listItem_Item) {
    _exchangeCon_Register->ClickListItem(listItem_Item);
}
void UICon_Exchange::ClickListItem_Button(const Ref<ListItem_Exchange_Register>& listItem_Item) {
    _exchangeCon_Register->ClickListItemButton(listItem_Item);
}

// Opens the details of an item, which also show its prices on the market.
static void ShowDetails(const std::shared_ptr<ExchangeItemData_New>& sale,
                        std::function<void(UICon_Item_Detail& window)> open) {
    // The function keeps its own copies of the sale and of open, so both are still there if the
    // window opens only after ShowDetails has returned.
    UIManager::instance->UIOpen(Kind::UICon_Item_Detail, [sale, open = std::move(open)](Kind opened) {
        // For any other kind there are no details to fill, so nothing is done.
        if (opened != Kind::UICon_Item_Detail) return;
        const auto window = UIManager::instance->Find<UICon_Item_Detail>(opened);
        // The sale is set before open runs, so the details already know it when DetailOpen fills
        // them. Null replaces the sale of an earlier visit.
        window->_ItemDetailCon_Base()->_ExchangeInfoCon->SetExchangeItemData(sale);
        open(*window);
    });
}
void UICon_Exchange::OpenDetail(int iItemIndex) {
    // The type marks the price as meant for the details, as other panels ask for prices too.
    GetItemMarketPrice(iItemIndex, MarketRequest::PriceForDetails);
    // This is a kind of item and not a certain sale, so there is no sale to pass on.
    ShowDetails(nullptr, [=](UICon_Item_Detail& window) {
        window.DetailOpen(iItemIndex, false, 0, enum_UICon_Item_DetailOpenType::Exchange_Index);
    });
}
void UICon_Exchange::OpenDetail(enum_UICon_Item_DetailOpenType type,
                                const std::shared_ptr<ItemLiveData_New>& liveData_New,
                                const std::shared_ptr<ExchangeItemData_New>& exchangeItemData_New) {
    // liveData_New is read at once, so it must not be null.
    GetItemMarketPrice(liveData_New->index, MarketRequest::PriceForDetails);
    // Although the parameters are references, [=] copies the shared pointer, which keeps the item
    // alive until the window opens.
    ShowDetails(exchangeItemData_New, [=](UICon_Item_Detail& window) { window.DetailOpen(liveData_New, type); });
}
