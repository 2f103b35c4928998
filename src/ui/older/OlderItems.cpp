/*
 * Tells the older windows what kind of thing an item is, whether it is worn, and what it is
 * called, and carries out wearing and using it. What kind an item is depends on its table row
 * alone, while being worn is looked up in the game's state by the item's unique number. Wear and
 * Use check first and answer a refusal with a toast; what passes goes on to the base screen.
 */
#include "ui/older/OlderItems.h"

#include "engine/Numbers.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "handlers/NetworkProcess.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/PlayUIManager.h"

namespace OlderItems {
const Row* RowOf(int index) {
    return TextDataHolder::GetTextData_ItemInfo().Find(index);
}
Owned Find(uint64_t unique) {
    return Game().inventoryItems_New.Get(unique);
}

// --- Kinds

bool IsEquipment(const Row& row) {
    return row.iItem_EquipType == ToInt(enum_Item_EquipType::Equip);
}
bool IsUsable(const Row& row) {
    return row.iItem_EquipType == ToInt(enum_Item_EquipType::Consumable);
}
bool IsMaterial(const Row& row) {
    return row.iItem_EquipType == ToInt(enum_Item_EquipType::ETC);
}
std::optional<ItemEquipPos> PlaceOf(const Row& row) {
    if (!IsEquipment(row)) return std::nullopt;
    return PlaceOf(static_cast<ItemEquipPos_New>(row.iItem_EquipLoc));
}
// The number of the newer place is the index into this array, so the array must keep the order of
// ItemEquipPos_New. Number 4 gives weapon; -1 or 16 lies outside the sixteen places and gives
// hair.
ItemEquipPos PlaceOf(ItemEquipPos_New place) {
    using enum ItemEquipPos;
    static constexpr ItemEquipPos places[] = {cap,       chest, leg,   shoes, weapon,   shield, necklace, bracelet1,
                                              bracelet2, ring1, ring2, belt,  shoulder, gloves, norigea,  armwarmer};
    const int number = ToInt(place);
    return number >= 0 && number < static_cast<int>(std::size(places)) ? places[number] : hair;
}
// One shared bit is enough: a row with 2 passes for a deal of 6, since 2 & 6 is 2. A deal of 0
// matches no row.
bool MayBe(const Row& row, uint32_t deal) {
    return (row.iItem_DealType & deal) != 0;
}
// A negative iItem_SafeUpgrade marks equipment that can't be enhanced; 0 still allows it.
bool CanBeEnhanced(const Row& row) {
    return IsEquipment(row) && row.iItem_SafeUpgrade >= 0;
}

// --- What the player does

bool IsLocked(const ItemLiveData_New& item) {
    return item.itemLock == ItemLock::Lock;
}
bool IsWorn(uint64_t unique) {
    // Only the set that is applied now counts. If it isn't found, nothing is worn.
    const auto* worn = Game().equipedSet_New.Find(Game().applyingItemSet);
    return worn && worn->Contains(unique);
}
bool IsInAnySet(uint64_t unique) {
    return Game().CheckEquipItem(unique);
}

void Wear(const ItemLiveData_New& item, const char* key) {
    const Row* row = RowOf(item.index);
    // This comes before the checks of row and job, so a worn item can be taken off without either.
    if (IsWorn(item.unique)) {
        Game().networkProcess->SendDequip_New(item.index, item.unique, false);
        return;
    }
    if (!row || !Game().CheckJobBit_New(row->iItem_Job)) return Toast(key, "직업에 맞지 않습니다.");
    UIManager::instance->BaseScreenUI_->EquipItem(item.index, item.unique);
}
bool Use(const ItemLiveData_New& item, const char* key) {
    if (!Game().ItemCoolCheck(item.index)) {
        Toast(key, "재사용 대기시간 입니다.");
        return false;
    }
    // True means that the item was handed on, not that its use has succeeded.
    UIManager::instance->BaseScreenUI_->UseItem(item.index, item.unique);
    return true;
}

// --- Texts

std::string NameOf(const ItemLiveData_New& item) {
    const Row* row = RowOf(item.index);
    if (!row) return "";
    return (IsEquipment(*row) && item.reinforcement >= 1 ? "+" + ToText(item.reinforcement) + " " : "") +
           row->strItem_Name;
}
void Toast(const char* key, const char* source) {
    Game().PlayUIManager_->SimpleAlarmManager_->SetAlarm(GameMain::GetAutoTranslate(key, source), false, 3, true,
                                                         false);
}
} // namespace OlderItems
