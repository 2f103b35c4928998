/*
 * Fills the packets for NPC stores, the cash shop, coupons and the recovery of lost things, and
 * sends them, mostly under a UILock. Purchases and sales are first checked for what would make
 * them pointless or impossible. Where an answer doesn't repeat what was asked, the request leaves
 * it in a field: TempValue and TempCount, Selling, shopToOpen and iCashShopTab. These fields hold
 * only the latest request, and they are written before the packet goes out, so that they are ready
 * when the answer comes.
 */
#include "requests/ShopRequests.h"

#include "engine/Numbers.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Shops.h"
#include "protocol/enums/MarketActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"

// --- Stores of NPCs

void ShopRequests::NpcShopBuy_New(int npcIndex, uint32_t fieldUnique, const List<::ItemShopBuy>& ItemShopBuy) {
    // Also true for an empty list. One positive count is enough: 0 and 0 are refused, 0 and 2 are
    // sent, the row with 0 included. Unlike the purchase of a single kind, this doesn't check what
    // the bag can carry.
    if (std::none_of(ItemShopBuy.begin(), ItemShopBuy.end(), [](const auto& row) { return row.iProductCnt > 0; }))
        return ToastWords("UI.SHOP.ERROR.MSG.5");
    CP_SHOPBUY_ALL packet;
    packet.iNpcIndex = npcIndex;
    packet.npcFieldUnique = fieldUnique;
    packet.FillStart(packet.itemShopBuy, ItemShopBuy);
    Requests::Send(packet, UILock::NpcShopBuy_All, "CM_SHOPBUY_ALL : {} / {}", npcIndex, Game().money);
}

void ShopRequests::NpcShopBuy_New(int npcIndex, uint32_t fieldUnique, const ::ItemShopBuy& ItemShopBuy) {
    // ItemShopBuy.iProductID is a row of the store's table, not an item; that row names the item,
    // whose data MostToCarry needs. If either is missing from the tables, nothing is sent and the
    // player isn't told.
    const auto* goods = TextDataHolder::GetTextData_NPCShopInfo().Find(ItemShopBuy.iProductID);
    const auto* item = goods ? TextDataHolder::GetTextData_ItemInfo().Find(goods->iNPCShop_ItemIndex) : nullptr;
    if (!item) return;
    // Exactly as many as he can carry is still allowed: with room for 10, 10 are sent and 11
    // refused.
    if (ItemShopBuy.iProductCnt > Game().MostToCarry(item)) return ToastWords("UI.SHOP.ERROR.MSG.3");
    CP_ShopBuy packet;
    packet.ItemShopBuy = ItemShopBuy;
    packet.iNpcIndex = npcIndex;
    packet.uNpcFieldUnique = fieldUnique;
    // Set only after the checks, so a refused purchase leaves the pair of the one before.
    TempValue = ItemShopBuy.iProductID;
    TempCount = ItemShopBuy.iProductCnt;
    Requests::Send(packet, UILock::NpcShopBuy, "CM_SHOP_BUY : {}{}", npcIndex, Game().money);
}

void ShopRequests::NpcShopSell_New(int npcIndex, const List<::ItemShopSell>& ItemShopSell) {
    // An empty list ends here too. Only the log tells, and Selling keeps the items of the sale
    // before.
    if (std::none_of(ItemShopSell.begin(), ItemShopSell.end(), [](const auto& row) { return row.iItemCnt > 0; }))
        return Log::Info("NpcShopSell_New 판매 개수 0개 요청중");
    CP_ShopSell packet;
    packet.iNpcIndex = npcIndex;
    packet.Fill(packet.ItemShopSell, ItemShopSell);
    // Without this, items of an earlier sale would still be listed with those of the new one.
    Selling.Clear();
    // The packet gets the rows as they are, but empty ones are not noted: of the rows (item 7,
    // count 3) and (item 0, count 0), Selling keeps only 7 with 3.
    for (const auto& row : ItemShopSell)
        if (row.iItemCnt != 0 && row.u64ItemUnique != 0) Selling.Set(row.u64ItemUnique, row.iItemCnt);
    Requests::Send(packet, UILock::NpcShopSell, "CM_SHOP_SELL : {}", npcIndex);
}

void ShopRequests::RequestShopAutoList() {
    Requests::Send(CP_RequestShopAutoList(), UILock::GetShopBuyList);
}

void ShopRequests::SetShopAutoList(uint32_t i32TargetFieldUnique, const List<int>& iPruductId,
                                   const List<int>& iProductCount) {
    // The two lists belong together by position: the first count is for the first product. Their
    // lengths aren't compared here, so the caller must keep them equal.
    CP_SET_SHOPAUTOLIST packet;
    packet._i32TargetFieldunique = i32TargetFieldUnique;
    packet.FillStart(packet.iProductID, iPruductId);
    packet.FillStart(packet.iProductCnt, iProductCount);
    Requests::Send(packet, UILock::NpcShopBuy, "SetShopAutoList");
}

// --- The cash shop

void ShopRequests::GetCashShopInfo(ShopToOpen opens, int tab) {
    // Overwritten by each call, also with the defaults. A call without arguments thus sets None
    // and tab 0, so that an earlier wish to open a shop doesn't take effect with this answer.
    shopToOpen = opens;
    iCashShopTab = tab;
    Requests::Send(CP_CashShopInfo(), UILock::GetCashShopLockerList, "CM_CASHSHOPINFO : ");
}

void ShopRequests::BuyCashShop(int csidx, int cnt, int iTypeNum) {
    CP_BuyCashShop packet;
    packet.iCSIDX = csidx;
    packet.iBuyCnt = cnt;
    packet.iTypeNum = iTypeNum;
    Requests::Send(packet, UILock::BuyCashShop, "CM_BUYCASHSHOP :  / {}", csidx);
}

void ShopRequests::CashConfirm(int cashID) {
    CP_Cash_Confirm packet;
    packet.CashShopID = cashID;
    Requests::Send(packet, UILock::CashConfirm, "CM_CASH_CONFIRM : ");
}

void ShopRequests::GetCashShopLockerList() {
    Requests::Send(CP_CashShopLockerList(), UILock::GetCashShopLockerList, "CM_CASHSHOPLOCKER_LIST : ");
}

void ShopRequests::CashShopLockerOut(uint32_t uLUnique, int type) {
    CP_CashShopLockerOut packet;
    packet.uLockerUnique = uLUnique;
    packet.iType = type;
    Requests::Send(packet, UILock::CashShopLockerOut, "CM_CASHSHOPLOCKER_OUT :  / {} / {}", type, uLUnique);
}

// Names no count, and the server then adds one bundle.
void ShopRequests::IncreaceInven(int type) {
    CP_Increace_Inventory packet;
    packet.iType = type;
    // Shares its lock with GetCashShopInfo and GetCashShopLockerList, so code that handles this
    // lock concerns all of them.
    Requests::Send(packet, UILock::GetCashShopLockerList, "CM_INCREACEINVEN : ");
}

void ShopRequests::IncreaceInven(int type, int Count) {
    CP_Increace_Inventory packet;
    packet.iType = type;
    packet.iCount = Count;
    Requests::Send(packet, UILock::GetCashShopLockerList, "CM_INCREACEINVEN _ Type :{}  Count : {}", type, Count);
}

void ShopRequests::PayBackRequest() {
    Log::Info("CM_PAYBACK_REQUEST : ");
    // Sent without a named lock, unlike the requests of the cash shop above.
    Game().networkMain->SendPacket(CP_PAYBACK_REQUEST());
}

// --- Coupons

void ShopRequests::Coupon(const std::string& coupon) {
    CP_Coupon packet;
    packet.strCoupon = coupon;
    packet.iType = 1; // the only kind of coupon
    Requests::Send(packet, UILock::Coupon, "CM_COUPON : ");
}

void ShopRequests::UseItem_CSCoupon(int type) {
    CP_USE_CS_COUPON packet;
    packet._i32Type = type;
    Requests::Send(packet, "CM_USE_CS_COUPON : {}", type);
}

void ShopRequests::ControlPage_CSCoupon(int page, int dType) {
    CP_CONTROL_CS_COUPON_PAGE packet;
    packet._i32Page = page;
    packet._i32DType = dType;
    Requests::Send(packet, "CM_CONTROL_CS_COUPON_PAGE : {} / {}", page, dType);
}

void ShopRequests::ClickRestore_CSCoupon(int type, uint64_t unique) {
    CP_RESTORE_CS_ITEM packet;
    packet._i32Type = type;
    packet._ui64Unique = unique;
    Requests::Send(packet, "CM_RESTORE_CS_ITEM : {} / {}", type, unique);
}

// --- Getting back what was lost

void ShopRequests::GetRestoreData() {
    Requests::Send(CP_RestoreInfo(), UILock::GetRestoreData, "CM_RESTOREINFO : ");
}

void ShopRequests::RestoreItem(uint64_t key, bool bCostType) {
    Restore(RestoreType_New::ITEM, key, bCostType);
}
// The key is widened to 64 bits and travels in the same field as an item's number.
void ShopRequests::RestoreExp(uint32_t key, bool bCostType) {
    Restore(RestoreType_New::EXP, key, bCostType);
}
// Both kinds of loss use one packet. u64ItemUnique holds either an item's number or the key of
// lost experience, and only iType tells the server which, so type and key must come from the same
// kind of entry.
void ShopRequests::Restore(RestoreType_New type, uint64_t key, bool bCostType) {
    CP_Restore packet;
    packet.iType = ToInt(type);
    packet.u64ItemUnique = key;
    packet.bRuby = bCostType;
    Requests::Send(packet, UILock::Restore, "CM_RESTORE :  / {} / {} / {}", ToInt(type), key, ToText(bCostType));
}
