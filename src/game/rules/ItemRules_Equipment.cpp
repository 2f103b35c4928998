// What is worn, and whether level and class allow an item.
#include "game/rules/ItemRules.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Skills.h"
#include "game/texts/Words.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

bool ItemRules::IsEquip(int itemIndex) {
    const auto* row = Items().Find(itemIndex);
    return row && row->IsEquipment();
}
bool ItemRules::CheckEquipItem(uint64_t unique) {
    bool isWorn = false;
    return Game().inventoryItems_New.Contains(unique) && CheckEquipItem(unique, isWorn);
}
bool ItemRules::CheckEquipItem(uint64_t Uniqe, bool& bHasCurruntEquip) {
    const auto* now = Game().equipedSet_New.Find(Game().applyingItemSet);
    bHasCurruntEquip = now && now->Contains(Uniqe);
    for (const auto& [preset, worn] : Game().equipedSet_New)
        if (worn.Contains(Uniqe)) return true;
    return false;
}
bool ItemRules::CheckEquipItemCurPreset(int index) {
    for (const auto& [unique, place] : Game().equipedItem)
        if (auto item = Game().inventoryItems_New.Get(unique); item && item->index == index) return true;
    return false;
}
bool ItemRules::CheckEquipItem(ItemEquipPos_New equipLoc, bool bConvert_SecondPosTo_Own) {
    uint64_t unique = 0;
    return CheckEquipItem(equipLoc, bConvert_SecondPosTo_Own, unique);
}
bool ItemRules::CheckEquipItem(ItemEquipPos_New equipLoc, bool, uint64_t& unique) {
    unique = 0;
    for (const auto& [worn, place] : Game().equipedItem) {
        if (place != equipLoc) continue;
        unique = worn;
        return true;
    }
    return false;
}
int ItemRules::GetEquipItemCount(int itemIndex, int reinforcement, bool checkUnlocked, bool checkEquip,
                                 bool checkReinforcement) {
    int count = 0;
    if (!IsEquip(itemIndex)) return 0;
    for (const auto& [unique, item] : Game().inventoryItems_New)
        count += item->index == itemIndex && !(checkUnlocked && item->itemLock == ItemLock::Lock) &&
                 !(checkEquip && CheckEquipItem(unique)) &&
                 !(checkReinforcement && item->reinforcement != reinforcement);
    return count;
}
bool ItemRules::CheckQuickSetItem(uint64_t unique) {
    for (const auto& [slot, item] : Game().quickSlotItem)
        if (item->dwItem_Unique != 0 && item->dwItem_Unique == unique) return true;
    return false;
}

// --- Level and class. The player is told what is missing.

enum class TooLow { ToWear = 1, ToPutOnBar = 2, ToUse = 3 }; // as the texts number it
static bool HasLevel(const _TextData_ItemInfo_New& item, int needed, TooLow whenConsumed) {
    const Ref<PC> me = Game()._FieldObjectManage->GetMyPC();
    if (me && me->level >= needed) return true;
    const enum_Item_EquipType kind{item.iItem_EquipType};
    const bool isWorn = kind == enum_Item_EquipType::Equip;
    if (isWorn || kind == enum_Item_EquipType::Consumable)
        GameScreen::Toast(GameMain::GetTranslationFile(
            fmt::format("UI.ITEM.LEVEL.ERROR.MSG.{}", static_cast<int>(isWorn ? TooLow::ToWear : whenConsumed)),
            "<LEVEL>", std::to_string(needed)));
    return false;
}
bool ItemRules::CheckItemRegistLevel(int id) {
    const auto* row = Items().Find(id);
    return row && HasLevel(*row, row->iItem_RegistLimitLevel, TooLow::ToPutOnBar);
}
bool ItemRules::CheckItemUseLevel(int id) {
    const auto* row = Items().Find(id);
    return row && (row->iItem_UseLimitLevel <= 0 || HasLevel(*row, row->iItem_UseLimitLevel, TooLow::ToUse));
}
bool ItemRules::CheckItemJob_New(int id) {
    const auto* row = Items().Find(id);
    if (!row) return false;
    if (Game().CheckJobBit_New(row->iItem_Job)) return true;
    ToastWords("UI.ITEM.JOB.ERROR.MSG1");
    return false;
}
