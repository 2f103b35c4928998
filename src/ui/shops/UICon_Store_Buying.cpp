// From a press on some goods to the deal: how many can be bought, what still fits, and the answers of the server.
#include "engine/Numbers.h"
#include "engine/ui/Text.h"
#include "game/Define.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/rules/ItemRules.h"
#include "game/texts/Words.h"
#include "protocol/Shops.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/Sellers.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/inventory/UICon_Confirm_TradeList.h"
#include "ui/items/ListItem_Store.h"
#include "ui/items/UICon_Item_Detail.h"
#include "ui/items/detail/ItemDetailCon_Base.h"
#include "ui/items/detail/ItemDetailCon_Button.h"
#include "ui/shops/NpcShopDealListItem.h"
#include "ui/shops/ShopDataItemList.h"
#include "ui/shops/ShopQuantity.h"
#include "ui/shops/UICon_Store.h"

using Kind = enum_UICon;

namespace {
const _TextData_ItemInfo_New* WhatIsSold(const _TextData_NPCShopInfo_New* goods) {
    return goods ? TextDataHolder::GetTextData_ItemInfo().Find(goods->iNPCShop_ItemIndex) : nullptr;
}
// How many of `count` items the free weight allows.
int ThatFit(int count, const _TextData_ItemInfo_New& item, int weightLeft) {
    return item.iItem_Weight >= 1 ? std::min(count, weightLeft / item.iItem_Weight) : count;
}
int FitsByWeight(const _TextData_ItemInfo_New& item) {
    return Game().GetMaxNum_BaseOnWeight(static_cast<float>(item.iItem_Weight), 0, true);
}
// The panel of details, if it shows these goods and was opened from the store's list; null otherwise.
Ref<ItemDetailCon_Base> DetailsOf(const _TextData_NPCShopInfo_New& goods) {
    UIManager& windows = *UIManager::instance;
    if (!windows.CheckUIActive(Kind::UICon_Item_Detail)) return nullptr;
    const auto details = windows.Find<UICon_Item_Detail>(Kind::UICon_Item_Detail);
    if (!details->Lst_itemDetailCon_Base.Has(0)) return nullptr;
    const Ref<ItemDetailCon_Base>& panel = details->Lst_itemDetailCon_Base[0];
    const bool isFromStore = panel->_enum_LastCallUi == enum_UICon_Item_DetailOpenType::Shop_Shop;
    return isFromStore && panel->_Iindex() == goods.iNPCShop_ItemIndex ? panel : nullptr;
}
} // namespace

// --- Presses

void UICon_Store::ClickListItem(const Ref<ListItem_Store>& row) {
    UIManager& windows = *UIManager::instance;
    if (!row) return;
    if (const auto goods = ChosenGoods()) return goods->AskHowMany(row->DataKey);
    if (windows.CheckUIActive(Kind::UICon_Confirm_TradeList)) return;
    const bool isSecond = _iShopIndex == row->DataKey;
    Selected_List = row->ListArr;
    _iShopIndex = row->DataKey;
    const _TextData_NPCShopInfo_New* goods = TextDataHolder::GetTextData_NPCShopInfo().Find(_iShopIndex);
    const _TextData_ItemInfo_New* item = WhatIsSold(goods);
    if (!item) return;
    row->SelectListItem();
    const Ref<ItemDetailCon_Base> panel = isSecond ? DetailsOf(*goods) : nullptr;
    if (!panel)
        return windows.UIOpen_DetailItem(item->iItem_Index, goods->bNPCShop_ItemBoundType, 0,
                                         enum_UICon_Item_DetailOpenType::Shop_Shop);
    if (const std::string why = WhyNotAdd(*goods); !why.empty()) return GameScreen::Toast(why);
    if (auto* button = panel->_itemDetailCon_Button->Find(enum_DetailButton::Buy_From_Shop))
        button->_detailButton_Base->Click();
}

void UICon_Store::ClickShotListItem(const Ref<ListItem_Store>& row) {
    if (const auto goods = ChosenGoods())
        goods->AskHowMany(row->DataKey);
    else
        ClickShopItem(row->DataKey);
}

void UICon_Store::ClickShopItem(int id) {
    const _TextData_NPCShopInfo_New* goods = TextDataHolder::GetTextData_NPCShopInfo().Find(id);
    const _TextData_ItemInfo_New* item = WhatIsSold(goods);
    if (!item) return;
    if (const std::string why = WhyNotAdd(*goods); !why.empty()) return GameScreen::Toast(why);
    ChangeShopState(true);
    // Before the player buys equipment, he learns which boss may leave it behind.
    const std::string boss = item->IsEquipment() ? LeftBy(item->iItem_Index) : "";
    if (!boss.empty()) GameScreen::Toast(GameMain::GetTranslationFile("UI.SHOP.ALSO_LEFT", "<NAME>", boss));
    const int allowed = Game().GetMaxNum_BaseOnLimit(id) - CountInDeal(id);
    UIManager& windows = *UIManager::instance;
    if (allowed < 2 || item->iItem_OverlapMaxCnt < 2 || IsFirstLesson(*item))
        DeadItemAdd(1, id, 0);
    else
        windows.ConfirmWin_Calculator({this, &UICon_Store::DeadItemAdd}, id, 0,
                                      std::min({allowed, GetDealMaxWeight(item), GetDealMaxMoney(*goods)}));
    if (windows.CheckUIActive(Kind::UICon_Item_Detail)) windows.UIClose(Kind::UICon_Item_Detail);
}

// --- How many

int UICon_Store::GetDealMaxMoney(const _TextData_NPCShopInfo_New& goods) const {
    const int64_t budget = BalanceFor(goods).value_or(0) - SpentInDeal(), price = goods.GetNpcShop_PriceWithTax();
    if (price == 0)
        return goods.iNPCShop_PriceType != ToInt(enum_CoinType::Item) && budget > 0 ? ItemRules::Unlimited : 0;
    const int64_t count = std::max<int64_t>(budget / price, 0);
    return count > INT32_MAX ? ItemRules::Unlimited : static_cast<int>(count);
}

// How many more the player can carry, besides what the deal already holds.
int UICon_Store::GetDealMaxWeight(const _TextData_ItemInfo_New* item) const {
    if (!item) return 0;
    const int64_t fits = FitsByWeight(*item), weight = item->iItem_Weight;
    if (weight <= 0) return static_cast<int>(fits);
    const int64_t free = fits * weight - (bBuy ? WeightOf(DealItemList) : 0);
    return static_cast<int>(std::max<int64_t>(free / weight, 0));
}

int UICon_Store::CountInDeal(int id) const {
    int count = 0;
    for (const DealItem& deal : DealItemList) count += deal.Goods == id ? deal.Cnt : 0;
    return count;
}

std::string UICon_Store::WhyNotAdd(const _TextData_NPCShopInfo_New& goods) const {
    const ChosenBeside deal{SpentInDeal(), bBuy ? AdjustWeight : 0, CountInDeal(goods.iNPCShop_Index)};
    constexpr bool StaysStrong = true;
    return WhyNotBuy(goods, deal, StaysStrong);
}

void UICon_Store::ApplyLimitCount(DealItem& deal) {
    const int* bought = Game().dic_NpcShopInfo_Limit.Find(deal.Goods);
    const _TextData_NPCShopInfo_New* goods = GoodsOf(deal);
    if (bought && goods && goods->iCashShop_LimitCnt >= 1)
        deal.Cnt = std::min(deal.Cnt, goods->iCashShop_LimitCnt - *bought);
}

// --- Into the deal

void UICon_Store::TryAddBuyItem(int count, int id) {
    GameMain& game = Game();
    const _TextData_NPCShopInfo_New* goods = TextDataHolder::GetTextData_NPCShopInfo().Find(id);
    const _TextData_ItemInfo_New* item = WhatIsSold(goods);
    if (!item) return;
    if (const std::string why = WhyNotSold(*goods, CountInDeal(id)); !why.empty()) return GameScreen::Toast(why);
    const int limit = TruncateToInt<int>(DEFINE::WeightLimit / 100 * static_cast<float>(game.inventoryLimitWeight));
    const int weightLeft = limit - game.GetInvenTotalWeight() - AdjustWeight;
    if (weightLeft < 1) return ToastWords("SYSTEM.WAREHOUSE.WEIGHT_EXCEEDED");
    if (DealItem* deal = DealItemList.Find([&](const DealItem& each) { return each.Goods == id; }))
        return Merge(*deal, count, weightLeft);
    if (DealItemList.Count() >= DealItem::Most) return ToastWords("SYSTEM.ERROR.CANT_REGISTER");
    if (!HasRoomFor(*item)) return ToastWords("SYSTEM.INVENTORY.ERROR.MSG.1");

    const bool isStacked = item->iItem_OverlapMaxCnt > 1;
    DealItem deal = Purchase(*goods, isStacked ? ThatFit(count, *item, weightLeft) : 1);
    deal.ObjArray = DealItemList.Count();
    deal.bInven_Occupied = !isStacked || !game.CheckInvenItem(item->iItem_Index);
    ApplyLimitCount(deal);
    if (deal.Cnt < 1) return;
    DealItemList.Add(deal);
    InventoryReset();
    SetCoin();
    SetDealListItem(deal, true);
    ResetButtonCheck();
}

void UICon_Store::Merge(DealItem& deal, int count, int weightLeft) {
    deal.Cnt += ThatFit(count, *ItemOf(deal), weightLeft);
    ApplyLimitCount(deal);
    NpcShopDealListItem[deal.ObjArray]->Text_Cnt->SetText(ToText(deal.Cnt));
    InventoryReset();
    SetCoin();
    ScrollTo(deal.ObjArray);
}

bool UICon_Store::HasRoomFor(const _TextData_ItemInfo_New& item) const {
    int taken = Game().inventoryItems_New.Count();
    for (const DealItem& deal : DealItemList) taken += deal.bInven_Occupied;
    return taken < Game().inventoryCnt || (item.iItem_OverlapMaxCnt > 1 && Game().CheckInvenItem(item.iItem_Index));
}

// --- The answers

void UICon_Store::Buy_AllResult() {
    CloseBulk();
    UIManager::instance->UIClose(Kind::UICon_Confirm_ItemQtx);
    CopyInventory();
    if (IsDealAsked)
        DealContainerInit();
    else
        RenewDeal();
    UIManager::instance->Select_ListItem(nullptr);
    UpdateInfo(false);
}

void UICon_Store::Buy_OneItemResult() {
    UIManager::instance->Select_ListItem(nullptr);
    CopyInventory();
    UpdateInfo(false);
    UIManager::instance->UIClose(Kind::UICon_Confirm_ItemQtx);
}
