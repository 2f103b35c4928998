// From a press on some goods to the deal: how many can be bought, what still fits, and the answers of the server.
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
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
#include "ui/shops/ShopDataItemList.h"
#include "ui/shops/ShopQuantity.h"
#include "ui/shops/UICon_Store.h"

using Kind = enum_UICon;

namespace {
constexpr bool StaysStrong = true; // what he buys here leaves his bag light enough to fight

// A null row gives null, so one check of the result covers both tables: where an item is found,
// goods is not null either. The callers below rely on this when they use goods without a check of
// its own.
const _TextData_ItemInfo_New* WhatIsSold(const _TextData_NPCShopInfo_New* goods) {
    return goods ? TextDataHolder::GetTextData_ItemInfo().Find(goods->iNPCShop_ItemIndex) : nullptr;
}
} // namespace

// --- Presses

void UICon_Store::ClickListItem(const Ref<ListItem_Store>& row) {
    UIManager& windows = *UIManager::instance;
    if (!row) return;
    // While many are being chosen, a press asks for a number in that window and leaves the
    // selection and the deal alone.
    if (const auto goods = ChosenGoods()) return goods->AskHowMany(row->DataKey);
    // With no goods list open, a trade window that is still active is not one for choosing goods,
    // and the press is ignored.
    if (windows.CheckUIActive(Kind::UICon_Confirm_TradeList)) return;
    // This has to be compared before _iShopIndex is overwritten below, or each press would look
    // like the second one.
    const bool isSecond = _iShopIndex == row->DataKey;
    Selected_List = row->ListArr;
    _iShopIndex = row->DataKey;
    const _TextData_NPCShopInfo_New* goods = TextDataHolder::GetTextData_NPCShopInfo().Find(_iShopIndex);
    const _TextData_ItemInfo_New* item = WhatIsSold(goods);
    if (!item) return;
    row->SelectListItem();
    constexpr auto FromStore = enum_UICon_Item_DetailOpenType::Shop_Shop;
    // The first press shows the details. The second buys, but only if the details of this very
    // item, opened from the store, are still on screen; otherwise they are opened again.
    if (!isSecond || !UICon_Item_Detail::Shows(item->iItem_Index, FromStore))
        return windows.UIOpen_DetailItem(item->iItem_Index, goods->bNPCShop_ItemBoundType, 0, FromStore);
    if (windows.AllowsUIClick(true)) ClickShopItem(_iShopIndex);
}

// Goes straight to buying, without selecting the row or showing its details first.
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
    // The room is what may still be added to the deal, so everything that is already in it is
    // passed along.
    const BuyingRoom room = MostToBuy(*goods, InDeal(id), {.StaysStrong = StaysStrong});
    if (room.Most < 1) return GameScreen::Toast(room.WhyNone);
    // The count is added through DeadItemAdd, which goes by bBuy, so the store must be on the
    // buying side first. If the player was selling until now, this also empties the deal.
    ChangeShopState(true);
    // Before the player buys equipment, he learns which boss may leave it behind.
    const std::string boss = item->IsEquipment() ? LeftBy(item->iItem_Index) : "";
    if (!boss.empty()) GameScreen::Toast(GameMain::GetTranslationFile("UI.SHOP.ALSO_LEFT", "<NAME>", boss));
    // Asks whether two more would be allowed. If only one is left, the answer is 1, and 1 < 2
    // makes it the last.
    const bool isLast = ApplyLimitCount(2, *goods, CountInDeal(id)) < 2; // the store sells him no second one
    UIManager& windows = *UIManager::instance;
    // A number is asked for only where more than one makes sense. Things that don't stack are
    // added one by one with each press.
    if (isLast || item->iItem_OverlapMaxCnt < 2)
        TryAddBuyItem(1, id);
    else
        windows.ConfirmWin_Calculator({this, &UICon_Store::DeadItemAdd}, id, 0, room.Most);
    if (windows.CheckUIActive(Kind::UICon_Item_Detail)) windows.UIClose(Kind::UICon_Item_Detail);
}

// --- How many

int UICon_Store::GetDealMaxMoney(const _TextData_NPCShopInfo_New& goods) const {
    return MostToPay(goods, SpentInDeal());
}
int UICon_Store::GetDealMaxWeight(const _TextData_ItemInfo_New* item) const {
    return Game().MostToCarry(item, WeightInDeal(), StaysStrong);
}

// Gives 0 for goods that are not in the deal. TryAddBuyItem keeps one entry for each goods id, so
// the sum normally has a single part.
int UICon_Store::CountInDeal(int id) const {
    int count = 0;
    for (const DealItem& deal : DealItemList) count += deal.Goods == id ? deal.Cnt : 0;
    return count;
}

// Collects what the deal already claims: money, weight, pieces of these goods and places in the
// bag. MostToBuy counts from there.
ChosenBeside UICon_Store::InDeal(int id) const {
    return {SpentInDeal(), WeightInDeal(), CountInDeal(id), PlacesFor(DealItemList)};
}

// --- Into the deal

void UICon_Store::TryAddBuyItem(int count, int id) {
    const _TextData_NPCShopInfo_New* goods = TextDataHolder::GetTextData_NPCShopInfo().Find(id);
    if (!WhatIsSold(goods)) return;
    // A bag that is as heavy as it may be takes nothing more, not even what weighs nothing.
    if (Game().GetMaxNum_BaseOnWeight(1, WeightInDeal(), StaysStrong) < 1)
        return ToastWords("SYSTEM.WAREHOUSE.WEIGHT_EXCEEDED");
    DealItem* deal = DealItemList.Find([&](const DealItem& each) { return each.Goods == id; });
    // A full deal refuses only new goods. The count of goods that are already in it can still
    // grow.
    if (!deal && DealItemList.Count() >= DealItem::Most) return ToastWords("SYSTEM.ERROR.CANT_REGISTER");
    // The cost is compared with the balance in ReasonNotToBuy, when the player presses to confirm
    // the deal.
    const BuyingRoom room = MostToBuy(*goods, InDeal(id), {.StaysStrong = StaysStrong, .PaysLater = true});
    if (room.Most < 1) return GameScreen::Toast(room.WhyNone);
    // The new entry starts at 0, so that the addition below serves old and new entries alike. It
    // is made only after the checks, and a refusal leaves no empty entry behind.
    if (!deal) {
        DealItemList.Add(Purchase(*goods, 0));
        deal = &DealItemList.Last();
    }
    // room.Most is what fits on top of the present count. With 3 in the deal, 10 asked for and
    // room for 4, the entry becomes 7.
    deal->Cnt += std::min(count, room.Most);
    // ShowDeal numbers the entries, so ScrollTo can use ObjArray only after it.
    ShowDeal();
    ScrollTo(deal->ObjArray);
}

// --- The answers

void UICon_Store::Buy_AllResult() {
    CloseBulk();
    UIManager::instance->UIClose(Kind::UICon_Confirm_ItemQtx);
    // The copies must be fresh before the deal is emptied, because emptying it redraws the
    // inventory from them.
    CopyInventory();
    DealContainerInit();
    UIManager::instance->Select_ListItem(nullptr);
    UpdateInfo(false);
}

// Answers a purchase made without the deal, so what is gathered there stays.
void UICon_Store::Buy_OneItemResult() {
    UIManager::instance->Select_ListItem(nullptr);
    CopyInventory();
    UpdateInfo(false);
    UIManager::instance->UIClose(Kind::UICon_Confirm_ItemQtx);
}
