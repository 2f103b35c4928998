// Requests to improve items, to exchange their options, and to make new ones.
#include "requests/ItemRequests.h"

#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/enums/GrowthLimits.h"

#include <fmt/ranges.h>

// Protection is refused only above Limits::UnprotectedFrom: an item exactly at that step is still
// sent with it, one step higher isn't. Without protection the step doesn't matter here.
void ItemRequests::ItemUpgrade(uint64_t targetUnique, uint64_t materialUnique, bool bProtected) {
    const auto* item = Game().inventoryItems_New.Find(targetUnique);
    // Find gives a pointer to the bag's entry, which is itself a pointer to the item; hence the
    // double access below. Null means that the item has left the bag, so its reinforcement can't
    // be read.
    if (!item) return ToastWords("UI.REDRAW.ERROR.MSG.2");
    // The newer windows refuse it one step earlier, by MAX_UPGRADE_PROTECTE_LIMIT. For the older ones the server does.
    if ((*item)->reinforcement > Limits::UnprotectedFrom && bProtected)
        return ToastWords("UI.UpgradeCon.CannotUseProtectedItem");
    CP_ItemEnchant packet;
    packet.bProtected = bProtected;
    packet.u64ItemUnique_Target = targetUnique;
    packet.u64ItemUnique_Material = materialUnique;
    Requests::Send(packet, UILock::ItemUpgrade, "CM_ITEMENCHAN : {} / {} / {}", targetUnique, materialUnique,
                   bProtected);
}

// One material and one choice of protection apply to all the items in the list. ItemUpgrade's
// checks aren't made here, so the caller has to have picked items that fit.
void ItemRequests::ItemMultiUpgrade(const List<uint64_t>& keyUniques, uint64_t materialUnique, bool bProtected) {
    CP_ITEMMULTIENCHANT packet;
    packet.FillStart(packet.u64ItemUniques, keyUniques);
    packet.u64ItemUnique_Material = materialUnique;
    packet.bProtected = bProtected;
    Requests::Send(packet, UILock::ItemMultiUpgrade, "CM_ITEMENCHAN : ");
}

void ItemRequests::CheckItemProtect(const List<uint64_t>& EnchantUniqueArray, uint64_t uMaterialUnique) {
    // The number of items travels in a field of its own beside the array. Both have to come from
    // the same list, so that they agree.
    const int itemCount = EnchantUniqueArray.Count();
    CP_ITEM_CHECK_PROTECTED packet;
    packet.i32ItemCount = itemCount;
    packet.u64MaterialUniques = uMaterialUnique;
    packet.FillStart(packet.u64ItemUniques, EnchantUniqueArray);
    Requests::Send(packet, UILock::ItemElementEnchantProtect, "CM_ITEM_CHECK_PROTECTED : {} / {}", itemCount,
                   uMaterialUnique);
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
    // The socket's number goes out unchanged. It must not be turned into an index from 0 on the
    // way.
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

// This uses the lock of ItemElementEnchant, so the two count as one kind of request for the input,
// although their packets differ.
void ItemRequests::ItemReforgeTry(int64_t targetUnique, int64_t materialUnique) {
    CP_ITEM_REFORGE packet;
    packet.i64EquipmentUnique = targetUnique;
    packet.i64ConsumptionUnique = materialUnique;
    Requests::Send(packet, UILock::ItemElementEnchant, "CM_ITEM_REFORGE : {} / {}", targetUnique, materialUnique);
}

// The lock is that of ItemUpgrade. Whatever waits for or releases UILock::ItemUpgrade therefore
// deals with repairs too.
void ItemRequests::SendItemRepair(uint64_t uRestoreUnique, uint64_t uMaterialUnique) {
    CP_WOUND_ITEM_REPAIR packet;
    packet.i64RestoreUnique = uRestoreUnique;
    packet.i64MaterialUnique = uMaterialUnique;
    Requests::Send(packet, UILock::ItemUpgrade, "CM_WOUND_ITEM_REPAIR : {} / {}", uRestoreUnique, uMaterialUnique);
}

void ItemRequests::SendTranscendenceItem(int TranscendenceIndex, uint64_t MainIndex, uint64_t MaterialIndex1,
                                         uint64_t MaterialIndex2) {
    CP_UPGRADE_ITEM packet;
    packet._i32SuccessIndex = TranscendenceIndex;
    // The packet has signed fields, while the bag counts its uniques without a sign. The cast
    // keeps all 64 bits: the largest unsigned value becomes -1, and turns back into the same
    // number when read as unsigned.
    packet._i64MainItemUnique = static_cast<int64_t>(MainIndex);
    // The two materials keep their order, the first at place 0 and the second at place 1.
    packet._i64SubItemUnique[0] = static_cast<int64_t>(MaterialIndex1);
    packet._i64SubItemUnique[1] = static_cast<int64_t>(MaterialIndex2);
    Requests::Send(packet, UILock::TranscendenceItem, "CM_UPGRADE_ITEM : {} / {} / {}", MainIndex, MaterialIndex1,
                   MaterialIndex2);
}

void ItemRequests::SendStatChange_Init() {
    // The three requests about changing stats name no lock and give no log line, unlike the others
    // here.
    Requests::Send(CP_StatChange_Init());
}

void ItemRequests::SendStatChange_Result(int iType, uint64_t itemUnique, uint64_t materialUnique,
                                         std::span<const int> iLockArray) {
    CP_StatChange_Result packet;
    packet.i32_Type = iType;
    packet.ui32_ItemUnique = itemUnique;
    packet.ui32_MaterialUnique = materialUnique;
    for (size_t i = 0; i < packet.i32LockArray.size(); ++i)
        packet.i32LockArray[static_cast<int64_t>(i)] = i < iLockArray.size() ? iLockArray[i] : -1;
    Requests::Send(packet);
}

void ItemRequests::SendStatChange_Choice(int iType, uint64_t unique) {
    CP_StatChange_Choice packet;
    packet.iType = iType;
    packet.ui32_ItemUnique = unique;
    Requests::Send(packet);
}

// --- Making items

void ItemRequests::ItemMake(int idx, int cnt, const List<int>& Material_List) {
    CP_Make_Item packet;
    packet.iIndex = idx;
    packet.iCount = cnt;
    packet.FillStart(packet._i32MaterialIndex, Material_List);
    // The kinds of material are joined for the log only. Recipe 5, made twice from materials 11
    // and 12, is logged as 5 / 2/11/12.
    Requests::Send(packet, UILock::ItemMake, "CM_MAKE_ITEM : {} / {}/{}", idx, cnt, fmt::join(Material_List, "/"));
}

// Asking for the counts shares its lock with ItemMake, so both a refresh and the making of an item
// stand behind UILock::ItemMake.
void ItemRequests::SendMakeItemCountList() {
    Requests::Send(CP_MAKE_ITEM_COUNT_REFRESH(), UILock::ItemMake, "CM_MAKE_ITEM_COUNT_REFRESH : ");
}

// uItemMatter is empty when the player only opens the window of the goblin jar.
void ItemRequests::SendAlchemyItem(int iType, uint64_t uItemUnique, const List<uint64_t>& uItemMatter) {
    CP_ALCHEMY_ITEM packet;
    packet.i32RequestType = iType;
    // The lid has a field of its own, apart from the array of what is shut in, so it doesn't
    // belong in uItemMatter.
    packet.i64UseItemUnique = uItemUnique;
    packet.FillStart(packet.i64ItemUnique, uItemMatter);
    // Only the action and the lid are logged; the items shut in have to be looked up in the
    // packet.
    Requests::Send(packet, UILock::Alchemy, "CM_ALCHEMY_ITEM : {} / {}", iType, uItemUnique);
}
