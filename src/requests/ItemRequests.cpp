/*
 * Turns what the player does with his items into requests to the server: storing, sorting,
 * deleting, scrapping and wearing them, and filling quick slots. Most methods copy their arguments
 * into a packet and pass it to Requests::Send with a lock and a log line. Where there are checks,
 * they come first and read the shared state in Game(), so a refused action sends nothing. The bag
 * isn't changed here when a request goes out. Waiting for room in the bag works differently: a
 * routine looks once a second and then restarts the automatic hunting.
 */
#include "requests/ItemRequests.h"

#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Skills.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/enums/BagActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

// --- Keeping items

void ItemRequests::ItemLock(uint64_t uid) {
    CP_Item_Lock packet;
    packet.u64ItemUnique = uid;
    Requests::Send(packet, UILock::ItemLock, "CM_ITEM_LOCK : {}", uid);
}

// The lock of a single item is called WarehouseTradeMany, and that of many items WarehouseTrade. That does no harm,
// as locks only have to differ.
void ItemRequests::WarehouseTrade(int iType, const List<::ItemStorageSlot>& ItemStorageSlot) {
    CP_STORAGE_TRADE_MANY packet;
    packet.iType = iType;
    packet.Fill(packet.itemStorageSlot, ItemStorageSlot);
    Requests::Send(packet, UILock::WarehouseTrade, "CM_STORAGE_TRADE_MANY : {}", iType);
}

void ItemRequests::WarehouseTrade(int iType, const ::ItemStorageSlot& ItemStorageSlot) {
    CP_Storage_Trade packet;
    packet.iType = iType;
    packet.ItemStorageSlot = ItemStorageSlot;
    Requests::Send(packet, UILock::WarehouseTradeMany, "CM_STORAGE_TRADE : {}", iType);
}

void ItemRequests::MainPotionRegist(int id) {
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(id);
    // An unknown id, or an item that can't be a main potion, is dropped without a message.
    if (!item || !item->CheckCanPotionRegist()) return;
    // Two kinds are told apart by one test: whatever passed the check above and isn't a
    // HEALTHPOTION is compared with the main energy potion.
    const bool givesLife = item->iItem_DetailType == ToInt(ItemDetailType::HEALTHPOTION);
    const bool isChosenAlready = id == (givesLife ? Game().mainHpIndex : Game().mainMpIndex);
    if (isChosenAlready) { // closes the item's details, as a choice would
        if (GameScreen::IsOpen(enum_UICon::UICon_Item_Detail)) GameScreen::Close(enum_UICon::UICon_Item_Detail);
        return;
    }
    // The level matters only for a new choice. The potion already chosen has returned above, so
    // its window closes whatever the level.
    if (!Game().CheckItemRegistLevel(id)) return;
    CP_Posion_Regist packet;
    packet.iItemIndex = id;
    Requests::Send(packet, UILock::MainPotionRegist, "CM_POTION_REGIST : ");
}

void ItemRequests::QuickSlotAuto(int iType, int iQuickSlotIndex) {
    CP_QuickSlot_Auto packet;
    packet.iType = iType;
    packet.iQuickSlotIndex = iQuickSlotIndex;
    Requests::Send(packet, UILock::QuickSlotAuto, "CM_QUICKSLOT_AUTO : {} / {}", iType, iQuickSlotIndex);
}

// When the bag is full, automatic hunting only pauses: it goes on when there is room again.
void ItemRequests::WeightCheck_Loop() {
    // This may be called again while a wait is going on. Without the test each call would start a
    // further routine, and each of them would start the hunting when there is room.
    if (!waitForRoom.IsRunning()) Game().networkMain->Start(waitForRoom, IE_WeightCheck());
}

Routine ItemRequests::IE_WeightCheck() {
    // The loop ends for one of two reasons: there is room, or the player has switched the hunting
    // off. The toggle is therefore tested again afterwards, so that hunting he has stopped doesn't
    // start by itself. If there is room at the first look, it goes on without any wait.
    Ref<AutoPlay> hunting = Game().autoPlay;
    while (hunting->autoPlaytoggle && !Game().HasFreePlace()) co_await Seconds(1);
    if (hunting->autoPlaytoggle) hunting->StartAutoPlay();
}

void ItemRequests::SendItemSort() {
    Requests::Send(CP_Item_Sort(), UILock::ItemSort, "CM_ITEM_SORT");
}

void ItemRequests::SendStorageSort() {
    Requests::Send(CP_Storage_Sort(), UILock::StorageSort, "CM_STORAGE_SORT");
}

void ItemRequests::SendItemDelete(int itype, int index, uint64_t unique, int i32Count) {
    CP_Item_Del packet;
    packet.iType = itype;
    packet.iItemIndex = index;
    packet.u64ItemUnique = unique;
    packet.i32Item_Count = i32Count;
    Requests::Send(packet, UILock::ItemDelete, "CM_ITEM_DEL : {} / {} / {} / {}", itype, index, unique, i32Count);
}

void ItemRequests::SendItemDeleteBundle(int itype, std::span<const uint64_t> unique, std::span<const int> i32DelCount) {
    CP_Item_Del_Bundle packet;
    packet.iType = itype;
    // The shortest of the three sets the limit, so no index runs past an end. With 5 items but 3
    // counts, at most the first 3 are sent; entries beyond the limit are left out of the packet.
    const size_t count = std::min({unique.size(), i32DelCount.size(), packet.itemDel.size()});
    for (size_t i = 0; i < count; ++i) {
        packet.itemDel[i].ui64DelUnique = unique[i];
        packet.itemDel[i].i32DelCount = i32DelCount[i];
    }
    Requests::Send(packet, UILock::ItemDelete_Bundle, "CM_ITEM_DEL_BUNDLE : {}", itype);
}

// A count of 0 stands for the whole stack.
static int CountToScrap(uint64_t unique, int count) {
    if (count != 0) return count;
    // The size of the stack is read as the packet is built. For a stack of 7, a count of 0 becomes
    // 7 and a count of 3 stays 3. A stack that is no longer in the bag gives 0.
    const auto held = Game().inventoryItems_New.Get(unique);
    return held ? held->qtx : 0;
}
void ItemRequests::SendItemScrapBundle(std::span<const uint64_t> unique, std::span<const int> count, int type) {
    CP_Item_Scrap_Bundle packet;
    packet.type = type;
    // Item and count share the same position in two separate arrays. Only the length of
    // u64ItemUnique is measured, so i32ItemCount needs at least as many places.
    const size_t length = std::min({unique.size(), count.size(), packet.u64ItemUnique.size()});
    for (size_t i = 0; i < length; ++i) {
        packet.u64ItemUnique[i] = unique[i];
        packet.i32ItemCount[i] = CountToScrap(unique[i], count[i]);
    }
    Log::Info("CP_Item_Scrap_Bundle : ");
    Requests::Send(packet, UILock::ItemScrap_Bundle);
}

// --- Wearing items, and quick slots

// Who is stunned can't change what he wears, and is told so.
static bool TellIfStunned() {
    const bool isStunned = Game().playerControl->IsStun();
    if (isStunned) ToastWords("UI.EQUIPMENT.MSG.1");
    return isStunned;
}

void ItemRequests::SendEquip(int index, uint64_t Unique) {
    // The item has to be known and still in the bag. This comes before the test for a stun, so a
    // press on an item that is gone stays without any message.
    if (!TextDataHolder::GetTextData_ItemInfo().Find(index) || !Game().inventoryItems_New.Contains(Unique)) return;
    if (TellIfStunned()) return;
    CP_Equip packet;
    packet.iIndex = index;
    packet.u64ItemUnique = Unique;
    Requests::Send(packet, UILock::Equip, "CM_EQUIP : {} / {}", index, Unique);
}

// The caller learns whether the request went out: false for a stunned player, otherwise the result
// of Requests::Send.
bool ItemRequests::SendDequip_New(int index, uint64_t unique) {
    if (TellIfStunned()) return false;
    CP_Dequip packet;
    packet.iIndex = index;
    packet.u64ItemUnique = unique;
    return Requests::Send(packet, UILock::Dequip, "CM_DEQUIP : {} / {}", index, unique);
}

void ItemRequests::SendEquipSetChange(int iset) {
    // Choosing the set that is already worn does nothing, and so doesn't bring up the messages
    // about being stunned or dead either.
    if (iset == Game().applyingItemSet) return;
    const Ref<PC> own = OwnCharacter();
    if (TellIfStunned()) return;
    // There may be no own character at the moment; the test for death is then skipped and the
    // request is sent.
    if (own && own->deadOrAlive == DeadOrAlive::DEAD) return ToastWords("UI.EQUIPMENT.MSG.2");
    CP_Equip_Set packet;
    packet.iSetNum = iset;
    Requests::Send(packet, UILock::EquipSetChange, "CM_EQUIP_SET : {}", iset);
}

void ItemRequests::SendPreset(int PresetNumber) {
    if (TellIfStunned()) return;
    CP_USER_PRESET packet;
    packet.i32PresetNumber = PresetNumber;
    Requests::Send(packet, UILock::PreSetChange, "CM_USER_PRESET : {}", PresetNumber);
}

void ItemRequests::SendPresetOpen() {
    Requests::Send(CP_USER_PRESET_OPEN(), UILock::PreSetOpen, "CM_USER_PRESET_OPEN : ");
}

void ItemRequests::SendRegistQuickSlot(int index, int slot, uint64_t unique, int type) {
    CP_QuickSlot packet;
    packet.type = type;
    packet.Index = index;
    packet.SlotNum = slot;
    packet.u64ItemUnique = unique;
    Requests::Send(packet, UILock::RegistQuickSlot, "CM_QUICKSLOT : {} / {} / {} / {}", type, index, slot, unique);
}

void ItemRequests::QuickSlotCheck(uint64_t unique, int itemID) {
    constexpr int UsesItself = ToInt(SP_QuickSlot_Auto_Type::Auto);
    const auto& inventory = Game().inventoryItems_New;
    // The shared pointer keeps the stack alive through the loop, even if the bag lets go of it
    // meanwhile.
    const std::shared_ptr<ItemLiveData_New> stack = inventory.Get(unique);
    if (!stack) return;
    // A slot is refilled only if it holds this item and the stack it points to has left the bag.
    // If slots 0, 1 and 2 hold the item and the stack of slot 1 is still there, only 0 and 2 get
    // the new one.
    for (const auto& [number, slot] : Game().quickSlotItem) {
        if (!slot || slot->iIndex != itemID || slot->iType != SlotContent::Item ||
            inventory.Contains(slot->dwItem_Unique))
            continue;
        SendRegistQuickSlot(stack->index, number, unique, ToInt(CP_QuickSlot_Type::RegistItem));
        // Automatic use is asked for separately, after the slot has been given its new stack.
        // Slots that weren't set to it get the first request only.
        if (slot->iAutoUse == UsesItself) QuickSlotAuto(UsesItself, number);
    }
}
