// How the store opens at an NPC, and what it shows of its goods.
#include "ui/shops/UICon_Store.h"

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/items/ListItem_Store.h"
#include "ui/shops/ListItem_AutoShop.h"
#include "ui/shops/NpcShopDealListItem.h"
#include "ui/shops/ShopQuantity.h"
#include "ui/shops/StoreGoods.h"

COMPONENT(UICon_Store, UICon,
          FIELDS(SpineCon, _infinitScroll_Shop, _Obj_SelectedList, _Image_Coin, _Text_Tax, Store_ItemList,
                 Store_AutoBuySet, NpcShopDealListItem, ScrollRect_Deal, _Text_DealTitle, _Text_BuyBtn, Text_Coin,
                 Text_Weight, Weight_Fill, _Btn_Reset, _Btn_Deal, _InvenScroll, _Text_MainTab, _MainTabSelected,
                 _Text_InvenWeight, _Text_InvenCnt, _Image_InvenWeight, _ButtonInvenSlotAdd, _Image_AllSellLock,
                 _Button_AllSellBundle, _Button_AllSellBuy, _Button_AllSellCancel, CheckBoxTemplate,
                 _infinitScroll_AutoShop, _Button_AutoBuy, _Button_AutoSetting),
          ACTIONS(BuyOrSell, DealContainerInit, ClickInvenMainTab, ClickAllSellMode, ClickSlotAdd, ClickAutoBuySetting,
                  ClickAutoBuyList, SetAutoShopList, AutoBuyReset, ClickBulk))

using Kind = enum_UICon;

static bool Follows(Refresh what, void (*refresh)(UICon_Store& store)) {
    return WindowKinds::RefreshesWith<UICon_Store>(what, Kind::UICon_Store, refresh);
}
// Nobody reads these values; the array is there so that its initialisers run and register the
// store for each kind of change. Items and Places rebuild the inventory, Weight only redraws it,
// and Coins and Tax have narrower methods of their own.
static const bool refreshes[] = {
    Follows(Refresh::Items, [](UICon_Store& store) { store.UpdateInfo(true); }),
    Follows(Refresh::Weight, [](UICon_Store& store) { store.UpdateInfo(false); }),
    Follows(Refresh::Coins, [](UICon_Store& store) { store.MoneyUpdate(); }),
    Follows(Refresh::Tax, [](UICon_Store& store) { store.TaxUpdate(); }),
    Follows(Refresh::Places, [](UICon_Store& store) { store.UpdateInfo(true); }),
};

// --- Opening, closing and changes

void UICon_Store::Created() {
    UICon::Created();
    // SetListItem receives this type with each row and tells the lists apart by it.
    _infinitScroll_AutoShop->Type = AutoRows;
    _InvenScroll->Type = Cells;
}

void UICon_Store::Open(int npcIndex, uint32_t npcFUnique) {
    // Checked before anything is changed, so an unknown NPC leaves the store as it was.
    if (!TextDataHolder::GetTextData_NPCInfo().Find(npcIndex)) return;
    // The same NPC keeps its chosen row, so ReOpen doesn't lose the selection. For another NPC the
    // old position would point at different goods.
    if (OpenNpcIndex != npcIndex) Selected_List = -1;
    OpenNpcIndex = npcIndex;
    OpenNpcFieldUnique = npcFUnique;
    Selected_ItemID = 0;
    UICon::Open();
    FindSpineObj(npcIndex);
    ShowPanel(true);
    // Must come before SetHeader, which takes the store's kind and money from the first entry of
    // this list.
    SetShopList();
    BuildAutoShop();
    SetAutoBuyButton();
    SetHeader();
    // The store is drawn without waiting for the two answers. They arrive later and update it
    // through SetAutoShopIndex and TaxUpdate.
    Game().networkMain->RequestShopAutoList();
    Game().networkMain->Tax();
    // The old deal goes before the inventory is copied, because the copies hold the counts that
    // remain after the deal.
    DealContainerInit();
    _iMainTab = AllKinds;
    CopyInventory();
    ClickAllSellMode(false);
    ClickInvenMainTab(AllKinds);
    ResetButtonCheck();
    SayWelcome(npcIndex);
}

void UICon_Store::Close() {
    UIManager& windows = *UIManager::instance;
    // The windows that belong to the store close first, since their answers would otherwise reach
    // a deal that has been emptied.
    CloseBulk();
    windows.UIClose(Kind::UICon_Confirm_ItemQtx);
    Stop(_NPCTalkDelayCo);
    DealContainerInit();
    UICon::Close();
    // SetShopList may have put another currency on the main screen, so the usual two are set back.
    if (const auto screen = MainScreen()) screen->SetShowCoin(enum_CostType::Coin, enum_CostType::TotalDia);
    SayFarewell(OpenNpcIndex);
    _InvenScroll->ResetLine();
}

void UICon_Store::ReOpen() {
    // Calls during the wait are dropped, so several faulty rows in one pass reopen the store once.
    // The NPC is handed over by value: what counts is who was open at the time of the call.
    if (!_IE_ReOpen.IsRunning()) Start(_IE_ReOpen, OpenAgain(OpenNpcIndex, OpenNpcFieldUnique));
}
Routine UICon_Store::OpenAgain(int npcIndex, uint32_t npcFUnique) {
    // ShowGoods asks for this while the list is still being filled. Opening at once would set the
    // list anew from within its own filling.
    co_await Seconds(0.5f);
    Open(npcIndex, npcFUnique);
}

void UICon_Store::TaxUpdate() {
    ShowTax();
    // The tax is part of what coin prices show, so the rows and the deal are redrawn too. The
    // items are the same, so nothing is copied.
    UpdateInfo(false);
}
// Only prices in coins are taxed. For other kinds of money this shows their name, since the prices have only a picture.
void UICon_Store::ShowTax() {
    const auto paidIn = static_cast<enum_CoinType>(_iPriceType);
    if (paidIn == enum_CoinType::Coin) return _Text_Tax->SetText(StoreGoods::TaxLine());
    const std::string name = UIManager::instance->GetName_Goods(paidIn, _iPriceIndex);
    _Text_Tax->SetText(name.empty() ? "" : ReplaceAll(Words("UI.STORE.PAID_IN"), "<NAME>", name));
}

void UICon_Store::MoneyUpdate() {
    // While the list of what is always bought covers the goods, their rows are left alone.
    if (IsShown(Store_ItemList)) _infinitScroll_Shop->RefreshListItem(false);
    SetCoin();
    ShowSpecialCoin();
}
void UICon_Store::UpdateInfo(bool bReset) {
    MoneyUpdate(); // things may be money, too
    // Items may change while the player moves a slider of what is always bought, which would then get another range.
    if (IsShown(Store_AutoBuySet) && !bReset) _infinitScroll_AutoShop->RefreshListItem(false);
    if (bReset) {
        // The order matters: the ticks and the deal refer to the player's items, so they are
        // renewed only after the fresh copy. A deal that buys holds goods of the store instead and
        // needs no renewal.
        CopyInventory();
        RenewTicks();
        InventoryReset();
        if (!bBuy) RenewDeal();
    } else {
        _InvenScroll->RefreshListItem(false);
    }
}

void UICon_Store::ShowPanel(bool goods) {
    ShowPart(Store_ItemList, goods);
    ShowPart(Store_AutoBuySet, !goods);
}

// --- Its goods

void UICon_Store::SetShopList() {
    Lst_ShopIndex = StoreGoods::SoldBy(OpenNpcIndex);
    if (const auto screen = MainScreen()) {
        const _TextData_NPCShopInfo_New* first =
            Lst_ShopIndex.Empty() ? nullptr : TextDataHolder::GetTextData_NPCShopInfo().Find(Lst_ShopIndex[0]);
        const enum_CostType paidIn = first ? CurrencyOf(*first) : enum_CostType::Coin;
        // Null means that the store takes something the ordinary display has no currency for.
        // Coins are shown then, and ShowSpecialCoin adds the rest.
        screen->SetShowCoin(paidIn == enum_CostType::Null ? enum_CostType::Coin : paidIn, enum_CostType::TotalDia);
    }
    _infinitScroll_Shop->ScrollListSet(Lst_ShopIndex.Count());
}

// The first goods tell what kind of store this is, and which money it takes.
void UICon_Store::SetHeader() {
    const _TextData_NPCShopInfo_New* first =
        Lst_ShopIndex.Empty() ? nullptr : TextDataHolder::GetTextData_NPCShopInfo().Find(Lst_ShopIndex[0]);
    if (!first) return;
    // These three are set before the calls below, since ShowTax and ShowSpecialCoin read them and
    // not the row.
    _iShopType = first->iNPCShop_Type;
    _iPriceType = first->iNPCShop_PriceType;
    _iPriceIndex = first->iNPCShop_PriceIndex;
    ShowTax();
    _Image_Coin->SetSprite(MoneyFor(*first));
    ShowSpecialCoin();
}
// If the store takes something else than money, this shows how much of it the player has.
void UICon_Store::ShowSpecialCoin() {
    const auto screen = MainScreen();
    const auto paidIn = static_cast<enum_CoinType>(_iPriceType);
    if (!screen || TextData_NPCShopInfo::GetCostType(_iPriceType) != enum_CostType::Null) return;
    // An item is known only by its index, while the other special kinds are told apart by the type
    // alone.
    if (paidIn == enum_CoinType::Item)
        screen->SetSpecialCoin(_iPriceIndex);
    else
        screen->SetSpecialCoin(paidIn);
}

void UICon_Store::SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) {
    listItem->ListArr = listArr;
    UICon::SetListItem(listArr, listItem, bData, type);
    if (type == ShopRows) {
        if (const auto row = listItem.As<ListItem_Store>()) ShowGoods(listArr, row);
    } else if (type == AutoRows) {
        // Any type other than the goods and the automatic list is treated as a cell of the
        // inventory. A row of an unexpected class is left as it is.
        if (const auto row = listItem.As<ListItem_AutoShop>()) FillAutoShop(listArr, row);
    } else if (const auto cell = listItem.As<ListItem_Item_S>())
        FillCell(listArr, cell);
}

void UICon_Store::ShowGoods(int position, const Ref<ListItem_Store>& row) {
    if (!Lst_ShopIndex.Has(position)) return;
    const int id = Lst_ShopIndex[position];
    row->DataKey = id;
    TextData_NPCShopInfo& table = TextDataHolder::GetTextData_NPCShopInfo();
    const _TextData_NPCShopInfo_New* goods = table.Find(id);
    // The table of goods may name an item that the item table lacks. Such goods can't be drawn, so
    // they are dropped and the store is opened again.
    if (!StoreGoods::ItemOf(id)) {
        Log::Error(
            "SetListItem_Shop Error - 아이템 정보에 없는 아이템인덱스 : NPCShop의 인덱스 : {} _ 아이템 인덱스 {}", id,
            goods ? goods->iNPCShop_ItemIndex : 0);
        // Taken out of the loaded table so that the reopened store doesn't meet the same goods
        // again. The log line comes first because it still reads the row that is removed here.
        table.m_dicTextData_NPCShopInfo_New.Remove(id);
        row->Object().SetActive(false);
        return ReOpen();
    }
    // Rows are reused while the list scrolls, so the frame may sit in a row that now shows other
    // goods. With Selected_List 2, the row drawn for position 2 takes the frame, and a row drawn
    // for position 9 gives it up if it still holds it.
    if (position == Selected_List)
        row->SelectListItem();
    else if (_Obj_SelectedList && _Obj_SelectedList->Parent() == Ref<SceneObject>(&row->Object()))
        row->DeSelectListItem(); // the frame is in this row, but another one is chosen
    // Relies on ItemOf having failed for goods without a row, as the pointer isn't tested again.
    // The mark follows the saved counts, not those being edited, and a count of 0 gives none.
    row->SetListItem_Shop(*goods, _Dic_AutoShopIndex.Get(id) > 0);
}
