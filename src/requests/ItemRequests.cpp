#include "requests/ItemRequests.h"

#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Items.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/auto/AutoPlay.h"

#include <fmt/ranges.h>

void ItemRequests::ItemLock(uint64_t uid) {
    CP_Item_Lock packet;
    packet.u64ItemUnique = uid;
    Requests::Send(packet, UILock::ItemLock, "CM_ITEM_LOCK : {}", uid);
}

void ItemRequests::QuickSlotAuto(int iType, int iQuickSlotIndex) {
    CP_QuickSlot_Auto packet;
    packet.iType = iType;
    packet.iQuickSlotIndex = iQuickSlotIndex;
    Requests::Send(packet, UILock::QuickSlotAuto, "CM_QUICKSLOT_AUTO : {} / {}", iType, iQuickSlotIndex);
}

void ItemRequests::ItemElementEnchant(int64_t targetUnique, int64_t materialUnique) {
    CP_ELEMENT_ENCHANT packet;
    packet.i64EquipmentUnique = targetUnique;
    packet.i64ConsumptionUnique = materialUnique;
    Requests::Send(packet, UILock::ItemElementEnchant, "CM_ELEMENT_ENCHANT : {} / {}", targetUnique, materialUnique);
}

void ItemRequests::ItemFIVE_ELEMENT_ENCHANT(int64_t targetUnique, int64_t materialUnique, int targetSlot) {
    CP_FIVE_ELEMENT_ENCHANT packet;
    packet._i64Equipunique = targetUnique;
    packet._i64Materialunique = materialUnique;
    packet._i32TargetPlace = targetSlot;
    Requests::Send(packet, UILock::ItemEngrave, "CM_FIVE_ELEMENT_ENCHANT : {} / {} / {}", targetUnique, materialUnique,
                   targetSlot);
}

void ItemRequests::Item_RingUpgrade(int64_t targetUnique, int64_t materialUnique) {
    CP_RING_ENCHANT packet;
    packet.i64EquipmentUnique = targetUnique;
    packet.i64ConsumptionUnique = materialUnique;
    Requests::Send(packet, UILock::Ring_Upgrade, "CM_RING_ENCHANT : {} / {}", targetUnique, materialUnique);
}

void ItemRequests::WarehouseTrade(int iType, const List<::ItemStorageSlot>& ItemStorageSlot) {
    CP_STORAGE_TRADE_MANY packet;
    packet.iType = iType;
    packet.Fill(packet.itemStorageSlot, ItemStorageSlot);
    Requests::Send(packet, UILock::WarehouseTrade, "CM_STORAGE_TRADE_MANY : {}", iType);
}

void ItemRequests::ItemReforgeTry(int64_t targetUnique, int64_t materialUnique) {
    CP_ITEM_REFORGE packet;
    packet.i64EquipmentUnique = targetUnique;
    packet.i64ConsumptionUnique = materialUnique;
    Requests::Send(packet, UILock::ItemElementEnchant, "CM_ITEM_REFORGE : {} / {}", targetUnique, materialUnique);
}

void ItemRequests::SendItemRepair(uint64_t uRestoreUnique, uint64_t uMaterialUnique) {
    CP_WOUND_ITEM_REPAIR packet;
    packet.i64RestoreUnique = uRestoreUnique;
    packet.i64MaterialUnique = uMaterialUnique;
    Requests::Send(packet, UILock::ItemUpgrade, "CM_WOUND_ITEM_REPAIR : {} / {}", uRestoreUnique, uMaterialUnique);
}

void ItemRequests::SendMakeItemCountList() {
    Requests::Send(CP_MAKE_ITEM_COUNT_REFRESH(), UILock::ItemMake, "CM_MAKE_ITEM_COUNT_REFRESH : ");
}

void ItemRequests::ItemUpgrade(uint64_t targetUnique, uint64_t materialUnique, int bProtected) {
    const auto* item = Game().inventoryItems_New.Find(targetUnique);
    if (!item) return ToastWords("UI.REDRAW.ERROR.MSG.2");
    if ((*item)->reinforcement >= 11 && bProtected == 1) return ToastWords("UI.UpgradeCon.CannotUseProtectedItem");
    CP_ItemEnchant packet;
    packet.bProtected = bProtected;
    packet.u64ItemUnique_Target = targetUnique;
    packet.u64ItemUnique_Material = materialUnique;
    Requests::Send(packet, UILock::ItemUpgrade, "CM_ITEMENCHAN : {} / {} / {}", targetUnique, materialUnique,
                   bProtected);
}

void ItemRequests::ItemMultiUpgrade(const List<uint64_t>& keyUniques, uint64_t materialUnique, bool bProtected) {
    CP_ITEMMULTIENCHANT packet;
    packet.FillStart(packet.u64ItemUniques, keyUniques);
    packet.u64ItemUnique_Material = materialUnique;
    packet.bProtected = bProtected;
    Requests::Send(packet, UILock::ItemMultiUpgrade, "CM_ITEMENCHAN : ");
}

void ItemRequests::CheckItemProtect(const List<uint64_t>& EnchantUniqueArray, int itemCount, uint64_t uMaterialUnique) {
    CP_ITEM_CHECK_PROTECTED packet;
    packet.i32ItemCount = itemCount;
    packet.u64MaterialUniques = uMaterialUnique;
    packet.FillStart(packet.u64ItemUniques, EnchantUniqueArray);
    Requests::Send(packet, UILock::ItemElementEnchantProtect, "CM_ITEM_CHECK_PROTECTED : {} / {}", itemCount,
                   uMaterialUnique);
}

void ItemRequests::ItemMake(int idx, int cnt, const List<int>& Material_List) {
    CP_Make_Item packet;
    packet.iIndex = idx;
    packet.iCount = cnt;
    packet.FillStart(packet._i32MaterialIndex, Material_List);
    Requests::Send(packet, UILock::ItemMake, "CM_MAKE_ITEM : {} / {}/{}", idx, cnt, fmt::join(Material_List, "/"));
}

// The alchemy window opens without any material.
void ItemRequests::SendAlchemyItem(int iType, uint64_t uItemUnique, const List<uint64_t>& uItemMatter) {
    CP_ALCHEMY_ITEM packet;
    packet.i32RequestType = iType;
    packet.i64UseItemUnique = uItemUnique;
    packet.FillStart(packet.i64ItemUnique, uItemMatter);
    Requests::Send(packet, UILock::Alchemy, "CM_ALCHEMY_ITEM : {} / {}", iType, uItemUnique);
}

void ItemRequests::MainPotionRegist(int id) {
    const auto* item = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Find(id);
    if (!item || !(*item)->CheckCanPotionRegist()) return;
    static constexpr int HpPotion = 31;
    if (id == ((*item)->iItem_DetailType == HpPotion ? Game().mainHpIndex : Game().mainMpIndex)) {
        if (GameScreen::IsOpen(enum_UICon::UICon_Item_Detail)) GameScreen::Close(enum_UICon::UICon_Item_Detail);
        return;
    }
    if (!Game().CheckItemRegistLevel(id)) return;
    CP_Posion_Regist packet;
    packet.iItemIndex = id;
    Requests::Send(packet, UILock::MainPotionRegist, "CM_POTION_REGIST : ");
}

// A full inventory only interrupts hunting: it goes on when there is room again.
void ItemRequests::WeightCheck_Loop() {
    if (!waitForRoom.IsRunning()) Game().networkMain->Start(waitForRoom, IE_WeightCheck());
}

Routine ItemRequests::IE_WeightCheck() {
    Ref<AutoPlay> hunting = Game().autoPlay;
    while (hunting->autoPlaytoggle && Game().inventoryItems_New.Count() >= Game().inventoryCnt) co_await Seconds(1);
    if (hunting->autoPlaytoggle) hunting->StartAutoPlay();
}
