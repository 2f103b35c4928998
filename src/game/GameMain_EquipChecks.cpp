// What is worn, and whether level and class allow an item.
#include "game/GameMain.h"

#include "engine/TextTools.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Skills.h"
#include "handlers/items/Shared.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// An index without a table row is not equipment, so callers may pass an unknown one.
bool GameMain::IsEquip(int itemIndex) {
    const auto* row = Items().Find(itemIndex);
    return row && row->iItem_EquipType == ToInt(enum_Item_EquipType::Equip);
}
// True only if the item is both in the inventory and worn in some preset. The overload below skips
// the inventory test.
bool GameMain::CheckEquipItem(uint64_t unique) {
    bool isWorn = false;
    return inventoryItems_New.Contains(unique) && CheckEquipItem(unique, isWorn);
}
// The result covers all presets, the flag only the one in applyingItemSet. With preset 0 applied
// and the item worn in preset 1, this returns true and sets the flag to false.
bool GameMain::CheckEquipItem(uint64_t Uniqe, bool& bHasCurruntEquip) {
    const auto* now = equipedSet_New.Find(applyingItemSet);
    bHasCurruntEquip = now && now->Contains(Uniqe);
    for (const auto& [preset, worn] : equipedSet_New)
        if (worn.Contains(Uniqe)) return true;
    return false;
}
// Takes a table index, not an item's unique number. Each worn number is looked up in the inventory
// first, and one that is not held there is passed over.
bool GameMain::CheckEquipItemCurPreset(int index) {
    for (const auto& [unique, place] : equipedItem)
        if (auto item = inventoryItems_New.Get(unique); item && item->index == index) return true;
    return false;
}
bool GameMain::CheckEquipItem(ItemEquipPos_New equipLoc, bool bConvert_SecondPosTo_Own) {
    uint64_t unique = 0;
    return CheckEquipItem(equipLoc, bConvert_SecondPosTo_Own, unique);
}
bool GameMain::CheckEquipItem(ItemEquipPos_New equipLoc, bool, uint64_t& unique) {
    // Cleared first, so the caller reads 0 when nothing is worn at that place.
    unique = 0;
    for (const auto& [worn, place] : equipedItem) {
        if (place != equipLoc) continue;
        unique = worn;
        return true;
    }
    return false;
}
// Counts inventory entries, not pieces. Each flag switches on one exclusion, and reinforcement
// matters only with checkReinforcement. Of three copies, one locked and another worn in any
// preset, checkUnlocked and checkEquip together leave 1.
int GameMain::GetEquipItemCount(int itemIndex, int reinforcement, bool checkUnlocked, bool checkEquip,
                                bool checkReinforcement) {
    int count = 0;
    if (!IsEquip(itemIndex)) return 0;
    for (const auto& [unique, item] : inventoryItems_New)
        count += item->index == itemIndex && !(checkUnlocked && item->itemLock == ItemLock::Lock) &&
                 !(checkEquip && CheckEquipItem(unique)) &&
                 !(checkReinforcement && item->reinforcement != reinforcement);
    return count;
}
bool GameMain::CheckQuickSetItem(uint64_t unique) {
    // Slots with number 0 are skipped, so asking about 0 answers false.
    for (const auto& [slot, item] : quickSlotItem)
        if (item->dwItem_Unique != 0 && item->dwItem_Unique == unique) return true;
    return false;
}

// --- Level and class. The player is told what is missing.

static bool HasLevel(int index, int needed, int consumableMessage) {
    Ref<PC> me = Game()._FieldObjectManage->GetMyPC();
    // Without a character of one's own the level counts as too low.
    if (me && me->level >= needed) return true;
    // The row is used untested: both callers have already found it for this index.
    int type = Items().Find(index)->iItem_EquipType;
    // Items of other types are refused without a message. Type 0 uses text 1, the others the
    // number that the caller passed.
    if (type == ToInt(enum_Item_EquipType::Equip) || type == ToInt(enum_Item_EquipType::Consumable))
        SimpleAlarmManager::Toast(
            GameMain::GetTranslationFile(fmt::format("UI.ITEM.LEVEL.ERROR.MSG.{}", type == 0 ? 1 : consumableMessage),
                                         "<LEVEL>", std::to_string(needed)));
    return false;
}
bool GameMain::CheckItemRegistLevel(int id) {
    const auto* row = Items().Find(id);
    return row && HasLevel(id, row->iItem_RegistLimitLevel, 2);
}
bool GameMain::CheckItemUseLevel(int id) {
    const auto* row = Items().Find(id);
    // A limit of 0 or less lets the item through without looking at the character, whereas
    // CheckItemRegistLevel always needs one.
    return row && (row->iItem_UseLimitLevel <= 0 || HasLevel(id, row->iItem_UseLimitLevel, 3));
}
bool GameMain::CheckItemJob_New(int id) {
    const auto* row = Items().Find(id);
    // An unknown item is refused silently; only a class mismatch shows the message.
    if (!row) return false;
    if (CheckJobBit_New(row->iItem_Job)) return true;
    SimpleAlarmManager::Toast(GetTranslationFile("UI.ITEM.JOB.ERROR.MSG1"));
    return false;
}
