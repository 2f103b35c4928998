// From a press on some goods to the deal: how many can be bought, what still fits, and the answers of the server.
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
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
#include "ui/shops/ShopDataItemList.h"
#include "ui/shops/ShopQuantity.h"
#include "ui/shops/UICon_Store.h"

using Kind = enum_UICon;

namespace {
constexpr bool StaysStrong = true; // what he buys here leaves his bag light enough to fight

const _TextData_ItemInfo_New* WhatIsSold(const _TextData_NPCShopInfo_New* goods) {
    return goods ? TextDataHolder::GetTextData_ItemInfo().Find(goods->iNPCShop_ItemIndex) : nullptr;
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
    constexpr auto FromStore = enum_UICon_Item_DetailOpenType::Shop_Shop;
    if (!isSecond || !UICon_Item_Detail::Shows(item->iItem_Index, FromStore))
        return windows.UIOpen_DetailItem(item->iItem_Index, goods->bNPCShop_ItemBoundType, 0, FromStore);
    if (windows.AllowsUIClick(true)) ClickShopItem(_iShopIndex);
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
    const int room = RoomFor(*goods).Most;
    const bool isLast = !WhyNotSold(*goods, CountInDeal(id) + 1).empty();
    UIManager& windows = *UIManager::instance;
    if (room < 1 || isLast || item->iItem_OverlapMaxCnt < 2 || IsFirstLesson(*item))
        TryAddBuyItem(1, id); // which tells why if there is no room
    else
        windows.ConfirmWin_Calculator({this, &UICon_Store::DeadItemAdd}, id, 0,
                                      std::min(room, GetDealMaxMoney(*goods)));
    if (windows.CheckUIActive(Kind::UICon_Item_Detail)) windows.UIClose(Kind::UICon_Item_Detail);
}

// --- How many

int UICon_Store::GetDealMaxMoney(const _TextData_NPCShopInfo_New& goods) const {
    return MostToPay(goods, SpentInDeal());
}
int UICon_Store::GetDealMaxWeight(const _TextData_ItemInfo_New* item) const {
    return Game().MostToCarry(item, WeightInDeal(), StaysStrong);
}

int UICon_Store::CountInDeal(int id) const {
    int count = 0;
    for (const DealItem& deal : DealItemList) count += deal.Goods == id ? deal.Cnt : 0;
    return count;
}

ChosenBeside UICon_Store::InDeal(int id) const {
    return {SpentInDeal(), WeightInDeal(), CountInDeal(id)};
}
std::string UICon_Store::WhyNotAdd(const _TextData_NPCShopInfo_New& goods) const {
    return WhyNotBuy(goods, InDeal(goods.iNPCShop_Index), StaysStrong);
}

int UICon_Store::FreePlaces() const {
    return std::min(Game().FreePlaces(), ItemShopBuy::MostAtOnce) - PlacesFor(DealItemList);
}
void UICon_Store::ApplyLimitCount(DealItem& deal) {
    deal.Cnt = std::min(deal.Cnt, Game().GetMaxNum_BaseOnLimit(deal.Goods));
}
bool UICon_Store::JoinsStack(const _TextData_ItemInfo_New& item, int id) const {
    return item.iItem_OverlapMaxCnt > 1 && (CountInDeal(id) > 0 || Game().CheckInvenItem(item.iItem_Index));
}

UICon_Store::Room UICon_Store::RoomFor(const _TextData_NPCShopInfo_New& goods) const {
    const int id = goods.iNPCShop_Index, held = CountInDeal(id);
    const _TextData_ItemInfo_New& item = *WhatIsSold(&goods);
    if (std::string why = WhyNotSold(goods, held); !why.empty()) return {.WhyNone = std::move(why)};
    // A bag that is as heavy as it may be takes nothing more, not even what weighs nothing.
    const auto leastWeight = static_cast<float>(std::max(item.iItem_Weight, 1));
    if (Game().GetMaxNum_BaseOnWeight(leastWeight, WeightInDeal(), StaysStrong) < 1)
        return {.WhyNone = Words("SYSTEM.WAREHOUSE.WEIGHT_EXCEEDED")};
    if (held == 0 && DealItemList.Count() >= DealItem::Most) return {.WhyNone = Words("SYSTEM.ERROR.CANT_REGISTER")};
    const int places = JoinsStack(item, id) ? 1 : FreePlaces();
    if (places < 1) return {.WhyNone = Words("SYSTEM.INVENTORY.ERROR.MSG.1")};

    DealItem whole = Purchase(goods, ItemRules::Unlimited);
    ApplyLimitCount(whole);
    const bool isStacked = item.iItem_OverlapMaxCnt > 1; // then one place is enough
    return {.Most = std::min({whole.Cnt - held, GetDealMaxWeight(&item), isStacked ? whole.Cnt : places})};
}

// --- Into the deal

void UICon_Store::TryAddBuyItem(int count, int id) {
    const _TextData_NPCShopInfo_New* goods = TextDataHolder::GetTextData_NPCShopInfo().Find(id);
    const _TextData_ItemInfo_New* item = WhatIsSold(goods);
    if (!item) return;
    const Room room = RoomFor(*goods);
    if (room.Most < 1) return GameScreen::Toast(room.WhyNone);
    DealItem* deal = DealItemList.Find([&](const DealItem& each) { return each.Goods == id; });
    if (!deal) {
        const bool joinsStack = JoinsStack(*item, id);
        DealItemList.Add(Purchase(*goods, 0));
        deal = &DealItemList.Last();
        deal->bInven_Occupied = !joinsStack;
    }
    deal->Cnt += std::min(count, room.Most);
    ShowDeal();
    ScrollTo(deal->ObjArray);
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
