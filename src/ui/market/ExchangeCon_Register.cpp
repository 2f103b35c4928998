/*
 * Lists the player's sales on one market and turns presses on bag items and sale rows into
 * requests to the server. ExchangeMyListResult stores the same sales twice, in a list for the
 * order of the rows and in a dictionary for lookup by product ID, and both must change together.
 * Request notes the sale in ProcessProductID before sending, and MyListItemProcessResult uses that
 * ID to take the right sale off when the answer comes. The count, the earnings, the red dots and
 * the button for unsold items are all worked out from the list.
 */
#include "ui/market/ExchangeCon_Register.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/DoubledItems.h"
#include "game/items/ItemLiveData_New.h"
#include "game/state/Waiting.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "protocol/Shops.h"
#include "protocol/enums/Hud.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/inventory/UICon_SlotAdd.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/market/ExcgangeCon_Control_Enrollment.h"
#include "ui/market/ExchangeCon_Inven.h"
#include "ui/market/ExchangeItemData_New.h"
#include "ui/market/ListItem_Exchange_Register.h"
#include "ui/market/MarketRequest.h"
#include "ui/market/MarketRules.h"
#include "ui/market/UICon_Exchange.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ExchangeCon_Inven, UICon_Inven, FIELDS(), ACTIONS())
// This inventory has no equipment beside it, and no buttons for other uses of a bag.
OPTIONAL(ExchangeCon_Inven, _Rect_Equip_Ment, _Button_RemoteStorage, _Obj_ButtonClose, BotCon, BaseTr)
COMPONENT(ExchangeCon_Register, UICon,
          FIELDS(_Inven, _infinitScroll, _Obj_ListNone, _obj_Badge_Parent_ReciveButton, Text_RegisterCount,
                 Text_RegisterHint, Text_RewardValue, Image_RewardValue, _Image_ReBuyBtn,
                 _control_Confirm_RemoveRegist),
          ACTIONS(ClickInvenPlus, ClickGetReward, ClickGetReBuy, ClickRemoveRegistConfirm, MyListCancel_ConfirmRecive))
// For layouts where the page itself asks whether a sale shall end.
OPTIONAL(ExchangeCon_Register, _control_Confirm_RemoveRegist, ClickRemoveRegistConfirm, MyListCancel_ConfirmRecive)
COMPONENT(Control_Confirm_RemoveRegist, Component, FIELDS(_itemicon, _Text_Name), ACTIONS(Close))
OPTIONAL(Control_Confirm_RemoveRegist, Close)

using Kind = enum_UICon;
using State = MarketSale::State;

// The initializer is what matters: it registers the callback for a refresh of the bag's places.
static bool ownSalesRefresh =
    WindowKinds::RefreshesWith<UICon_Exchange>(Refresh::Places, Kind::UICon_Exchange, [](UICon_Exchange& window) {
        window._exchangeCon_Register->InvenSlotUpdate();
    });

// --- Opening and closing

// Why a thing of the bag can't be put up on that market: the text that a press tells; null if it can. noRoom: why
// nothing more can be put up at all, which the player is told before he hears of its rank.
static const char* WhyNotPutUp(ZoneTab market, const UICon_Inven::Item& item, const char* noRoom = nullptr) {
    // The order decides which single reason is told. An item that is both locked and of an
    // unsuitable rank gets MSG.4, not MSG.17.
    if (item->IsLocked()) return "UI.EXCHANGE.ERROR.MSG.4";
    if (!MarketRules::IsTraded(market, item->index, item->boundType)) return "UI.EXCHANGE.ERROR.MSG.5";
    const bool isFree =
        market == ZoneTab::World ? ItemLiveData_New::CheckCanWorldTrade(item) : ItemLiveData_New::CheckCanTrade(item);
    if (!isFree) return "UI.EXCHANGE.ERROR.MSG.6"; // he wears it
    // The functions that cover the bag pass no reason here, so a full list of sales doesn't cover
    // every item; it is told on a press.
    if (noRoom) return noRoom;
    const int rank = TextDataHolder::GetTextData_ItemInfo().Find(item->index)->iItem_ItemRank;
    return MarketRules::TakesRank(market, rank) ? nullptr : "UI.EXCHANGE.ERROR.MSG.17";
}
// What can't be put up is covered in the bag.
static bool IsNeedBlur_OnExchange(const UICon_Inven::Item& Livedata) {
    // An empty cell has no item and stays uncovered. The delegate passes no market, hence one
    // function for each.
    return Livedata && WhyNotPutUp(ZoneTab::Local, Livedata);
}
static bool IsNeedBlur_OnWorldExchange(const UICon_Inven::Item& Livedata) {
    return Livedata && WhyNotPutUp(ZoneTab::World, Livedata);
}

void ExchangeCon_Register::Open() {
    // If the market isn't visible, the page keeps the market it had before.
    if (const auto market = Visible<UICon_Exchange>(Kind::UICon_Exchange)) _ZoneTab = market->ZoneTab;
    // The delegates are set before Initialized, so that the bag has the rules of this market from
    // the start.
    _Inven->_dele_IsNeedBlur = _ZoneTab == ::ZoneTab::World ? IsNeedBlur_OnWorldExchange : IsNeedBlur_OnExchange;
    _Inven->_dele_SetItemList = [this](int tab) { return ListBag(tab); };
    _Inven->_dele_ClickListItem = [this](const Ref<ListItem_Item_S>& cell) { ClickListItem(cell); };
    _Inven->Initialized();
    selectedProductID = 0;
    // Rows from an earlier opening may belong to another market, so they stay hidden until the new
    // list arrives.
    for (const Ref<ListItem>& row : _infinitScroll->list_ListItem) row->Object().SetActive(false);
    _infinitScroll->ResetLine();
    Object().SetActive(true);
    CheckBadge();
    // A dialog left open would send its item to whichever market is selected when it is confirmed.
    if (const auto dialog = Opened<ExcgangeCon_Control_Enrollment>(Kind::UICon_Confirm_Enrollment)) dialog->Close();
}
void ExchangeCon_Register::Close() {
    StopAllRoutines();
    // A stopped routine never reaches its own last lines, which reset these, so they are reset
    // here.
    GetRewarding = GetReBuy = nullptr;
}
void ExchangeCon_Register::CheckBadge() {
    if (const auto market = MarketWindow(); market && market->Object().ActiveSelf()) market->GetExchangeItemMyList();
}

// --- The bag

List<uint64_t> ExchangeCon_Register::ListBag(int tab) const {
    List<uint64_t> soldHere, others;
    // Both groups keep their order: if A and C of A, B, C, D are covered, the bag shows B, D, A,
    // C.
    for (const uint64_t unique : _Inven->ItemsOf(tab))
        (_Inven->IsNeedBlur(Game().inventoryItems_New.Get(unique)) ? others : soldHere).Add(unique);
    soldHere.AddRange(others);
    return soldHere;
}
void ExchangeCon_Register::UpdateItem() {
    // A hidden page skips this, since Open sets up the bag again anyway.
    if (Object().ActiveInHierarchy()) _Inven->UpdateInventory(false);
}
void ExchangeCon_Register::InvenSlotUpdate() {
    _Inven->SetAddInvenBtn();
}
void ExchangeCon_Register::ClickInvenPlus() {
    _Inven->OpenSlotAdd();
}

const char* ExchangeCon_Register::WhyNoRoom() const {
    // The limit is 0 until the first list has come, and 0 < 0 is false, so nothing can be put up
    // before that.
    if (LstExchangeMyItem.Count() < _iMaxTradeCount) return nullptr;
    const int least = TextDataHolder::GetTextData_Define().Number("ExchangeLimitLevel");
    const bool isTooLow = _iMaxTradeCount == 0 && OwnCharacter()->level < least;
    // The level is blamed only when the limit is 0. With 10 of 10 places taken the answer is MSG.7
    // at any level.
    return isTooLow ? "UI.EXCHANGE.ERROR.MSG.16" : "UI.EXCHANGE.ERROR.MSG.7";
}
void ExchangeCon_Register::ClickListItem(const Ref<ListItem_Item_S>& listitem) {
    const auto item = listitem->itemIcon->LiveData;
    if (!item) return;
    if (const char* why = WhyNotPutUp(_ZoneTab, item, WhyNoRoom())) return ToastWords(why);
    // The dialog gets just the unique ID; the item is looked up again when the player confirms.
    UIManager::instance->ConfirmWin_Enrollment({this, &ExchangeCon_Register::Delegate__Confirm_Exchange_Register},
                                               item->unique);
}
void ExchangeCon_Register::Delegate__Confirm_Exchange_Register(uint64_t unique, int Count, int SumPrice, int iTradeType,
                                                               const std::string& strTradePass) {
    // The bag may have changed while the dialog was open. If the item is gone, nothing is sent and
    // the dialog stays.
    const auto item = Game().inventoryItems_New.Get(unique);
    if (!item || Game().Check_inventoty_Storage_UniqueOverLap(
                     "UICon_ExcgangeCon_Register - Delegate__Confirm_Exchange_Register "))
        return;
    Log::Info("판매등록 하기 : unique{}  Count {}   price : {}", unique, Count, SumPrice);
    // Every trade type except WithAll goes out as a guarded request, and only that one carries the
    // password.
    const bool isGuarded = iTradeType != MarketTrade::WithAll;
    MarketRequest request{isGuarded ? MarketRequest::RegisterGuarded : MarketRequest::Register,
                          MarketWindow()->ZoneTab};
    request.Item = item->index;
    request.Unique = unique;
    request.Count = Count;
    request.Price = static_cast<uint32_t>(SumPrice);
    request.TradeType = iTradeType;
    if (isGuarded) request.Password = strTradePass;
    // ProcessProductID is left alone, as the new sale has no product ID here yet; it may still
    // name an earlier sale.
    request.Send();
    if (const auto dialog = Opened<ExcgangeCon_Control_Enrollment>(Kind::UICon_Confirm_Enrollment)) dialog->Close();
}

// --- The list

void ExchangeCon_Register::ExchangeMyListResult(std::span<const Trade_MyItem_New> list, int iMaxTradeCount) {
    dicExchangeMyItem.Clear();
    LstExchangeMyItem.Clear();
    for (const Trade_MyItem_New& record : list) {
        // An ID of 0 means no sale elsewhere on this page, and of duplicates the first wins: 7, 0,
        // 7, 9 gives the rows 7 and 9.
        if (record.m_ProductID == 0 || dicExchangeMyItem.Contains(record.m_ProductID)) continue;
        // The list and the dictionary share this object, so a change of its state through one is
        // seen through the other.
        const Sale sale = std::make_shared<ExchangeItemData_New>(record);
        dicExchangeMyItem.Add(sale->m_ProductID, sale);
        LstExchangeMyItem.Add(sale);
        ReportIfOwned(sale->livedata->index, sale->livedata->unique, PROTOCOL::SM_TRADE_MY_PRODUCT_LIST,
                      "ExchangeMyList");
    }
    // Must be set before SetRegistStateText, which shows it beside the count.
    _iMaxTradeCount = iMaxTradeCount;
    _infinitScroll->RefreshListItem(LstExchangeMyItem.Count(), false);
    ShowPart(_Obj_ListNone, LstExchangeMyItem.Empty());
    SetRegistStateText();
    PutOutDots();
    // One ended sale is enough to make the button usable.
    SetUsable(_Image_ReBuyBtn, std::any_of(LstExchangeMyItem.begin(), LstExchangeMyItem.end(),
                                           [](const Sale& sale) { return sale->m_iState == State::Ended; }));
}

void ExchangeCon_Register::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_Exchange_Register>();
    if (!row) return;
    row->ListArr = listArr;
    // The scroll view can ask for a row beyond the end of the list, which is then emptied.
    if (!LstExchangeMyItem.Has(listArr)) return row->SetNull();
    row->Set(LstExchangeMyItem[listArr]);
    // Comes after Set, so that the row's ID is that of its new sale and the frame doesn't stay
    // with the old one.
    FrameSale(row, selectedProductID == row->ProductID);
}
void ExchangeCon_Register::MyListItemTimeOut(const Ref<ListItem_Exchange_Register>& listItem) {
    const Sale sale = dicExchangeMyItem.Get(listItem->ProductID);
    if (!sale) return;
    // Changed here without asking the server. From now on the row's button takes the item back at
    // once instead of asking whether to cancel.
    sale->m_iState = State::Ended;
    listItem->Set(sale);
    SetUsable(_Image_ReBuyBtn, true);
}

void ExchangeCon_Register::SetRegistStateText() {
    const auto market = MarketWindow();
    const bool isWorld = market && market->ZoneTab == ZoneTab::World;
    // The hint for the world market is the same text that a press on an item of unsuitable rank
    // gives.
    Text_RegisterHint->SetText(Words(isWorld ? "UI.EXCHANGE.ERROR.MSG.17" : "UI.EXCHANGE.REGISTER.HINT"));
    Text_RegisterCount->SetText(Words("UI.EXCHANGE.SELL.CNT") + "(" +
                                PlacesText(LstExchangeMyItem.Count(), _iMaxTradeCount) + ")");
    SetRewardValue();
}
void ExchangeCon_Register::SetRewardValue() {
    const int64_t total = Earnings();
    SetUsable(Image_RewardValue, total != 0);
    ShowPart(_obj_Badge_Parent_ReciveButton, total != 0);
    Text_RewardValue->SetText(MoneyText(total, enum_CostType::TotalDia));
}
int64_t ExchangeCon_Register::Earnings() const {
    int64_t total = 0;
    // Sales of every state are added up: amounts of 0, 300 and 200 give 500. The sum has 64 bits
    // so that many large amounts fit.
    for (const Sale& sale : LstExchangeMyItem) total += sale->m_ReceiveDia;
    return total;
}
void ExchangeCon_Register::PutOutDots() {
    const auto market = MarketWindow();
    // This can only put the dots out. While anything is left to collect, they stay as they are.
    if (!market || Earnings() != 0) return;
    // The mark is kept for each market, so only that of the current one is cleared.
    Waiting::Set(Kind::UICon_Exchange, market->ZoneTab, false);
    market->Update_Badge(false);
}

// --- One sale

void ExchangeCon_Register::ClickListItem(const Ref<ListItem_Exchange_Register>& listitem) {
    if (!listitem->itemicon->LiveData) return;
    // Remembered by ID and not by row, because SetListItem gives the rows to other sales while
    // scrolling.
    selectedProductID = listitem->ProductID;
    MarketWindow()->OpenDetail(enum_UICon_Item_DetailOpenType::Exchange_MySale, listitem->itemicon->LiveData,
                               dicExchangeMyItem.Get(listitem->ProductID));
    UIManager::instance->Select_ListItem(&listitem->Object());
}
void ExchangeCon_Register::ClickListItemButton(const Ref<ListItem_Exchange_Register>& listItem) {
    ClickListItemButton(listItem->ProductID);
}
void ExchangeCon_Register::ClickListItemButton(uint32_t ProductID) {
    const Sale sale = dicExchangeMyItem.Get(ProductID);
    if (!sale) return;
    // The page's own question answers without an ID, so the sale is remembered for it here.
    pressedSale = ProductID;
    // This fills in the icon and name without showing the question.
    if (_control_Confirm_RemoveRegist) _control_Confirm_RemoveRegist->Set(*sale);
    if (sale->m_iState == State::Sold) return ConfirmRecive(ProductID);
    // The time is over, so there is nothing to confirm; only a running sale needs the question
    // below.
    if (sale->m_iState == State::Ended) return Request(MarketRequest::TakeBack, ProductID);
    if (sale->m_iState != State::OnSale) return;
    // The lambda picks the overload that takes the ID, so this answer doesn't depend on
    // pressedSale.
    const auto answered = [this](bool bIsRemove, uint32_t of) { ClickRemoveRegistConfirm(bIsRemove, of); };
    UIManager::instance->Confirm_Win_Exchange({this, answered}, ProductID,
                                              {.Item = sale->livedata,
                                               .Title = Words("UI.EXCHANGE.UISE.CANCEL"),
                                               .Text = Words("UI.EXCHANGE.USE.CANCEL.MSG.1"),
                                               .No = Words("UI.ConFirm.Cancel"),
                                               .Yes = Words("UI.ConFirm.Check")});
}
void ExchangeCon_Register::ConfirmRecive(uint32_t ProductID) {
    Request(MarketRequest::Collect, ProductID);
}
void ExchangeCon_Register::ClickRemoveRegistConfirm(bool bIsRemove, uint32_t ProductID) {
    // Ending a running sale is the same request as taking back an expired item. A refusal sends
    // nothing.
    if (bIsRemove) Request(MarketRequest::TakeBack, ProductID);
}
void ExchangeCon_Register::ClickRemoveRegistConfirm(bool bIsRemove) {
    MyListCancel_ConfirmRecive(bIsRemove);
    if (_control_Confirm_RemoveRegist) _control_Confirm_RemoveRegist->Close();
}
void ExchangeCon_Register::MyListCancel_ConfirmRecive(bool confirm) {
    // A new list may have come while the question was open, so the sale must still be in it.
    if (confirm && dicExchangeMyItem.Contains(pressedSale)) Request(MarketRequest::TakeBack, pressedSale);
}
void Control_Confirm_RemoveRegist::Set(const ExchangeItemData_New& sale) {
    _itemicon->SetItemIcon(sale.livedata);
    _Text_Name->SetText(
        GameNames::RankedItem(sale.livedata->index, sale.livedata->reinforcement, sale.livedata->boundType));
}
void Control_Confirm_RemoveRegist::Close() {
    Object().SetActive(false);
}
void ExchangeCon_Register::Request(MarketAction::What action, uint32_t sale) {
    // Noted before sending, because the result comes back with a type and a code but without the
    // sale's ID.
    ProcessProductID = sale;
    MarketRequest request{action, MarketWindow()->ZoneTab};
    request.Sale = sale;
    request.Send();
}

void ExchangeCon_Register::MyListItemProcessResult(int type, int result) {
    // This only stores the result. A waiting routine goes on at the end of a frame, so
    // ProcessProductID still names the answered sale below.
    TakeResult(type, result);
    // A successful Register takes nothing off, since it adds a sale and the noted ID may belong to
    // an earlier one.
    const bool isHandedOut = result == 0 && type != MarketRequest::Register;
    if (const Sale sale = dicExchangeMyItem.Get(ProcessProductID); sale && isHandedOut) TakeOffList(sale);
}
// The caller must hold its own pointer to the sale. A reference into the list or the dictionary
// would no longer be valid after the removals.
void ExchangeCon_Register::TakeOffList(const Sale& sale) {
    LstExchangeMyItem.Remove(sale);
    dicExchangeMyItem.Remove(sale->m_ProductID);
    // The detail window may be showing the sale that has just gone.
    UIManager::instance->UIClose(Kind::UICon_Item_Detail);
    if (!GetRewarding.IsRunning()) { // otherwise the list is shown anew once everything is collected
        // This also runs while unsold items are being put up again, so the list gets shorter with
        // each item taken back.
        _infinitScroll->ChangeDataCnt(LstExchangeMyItem.Count());
        SetRegistStateText();
        PutOutDots();
    }
    // Outside the condition, so that the notice for an empty list appears even before collecting
    // has finished.
    ShowPart(_Obj_ListNone, LstExchangeMyItem.Empty());
}
