// What is worn, and whether level and class allow an item.
#include "game/rules/ItemRules.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Skills.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

bool ItemRules::IsEquip(int itemIndex) {
    const auto* row = Items().Find(itemIndex);
    return row && row->IsEquipment();
}
bool ItemRules::CheckEquipItem(uint64_t unique) {
    bool isWornNow = false;
    // Only the answer for all presets matters here, so isWornNow is dropped.
    return Game().inventoryItems_New.Contains(unique) && CheckEquipItem(unique, isWornNow);
}
// Gives two answers: the result covers all presets, bHasCurruntEquip only the applied one. For an
// item that only preset 2 has while preset 1 is applied, it returns true and sets the flag to
// false. The flag is set in any case, also when the applied preset has no entry.
bool ItemRules::CheckEquipItem(uint64_t Uniqe, bool& bHasCurruntEquip) {
    const auto* now = Game().equipedSet_New.Find(Game().applyingItemSet);
    bHasCurruntEquip = now && now->Contains(Uniqe);
    for (const auto& [preset, worn] : Game().equipedSet_New)
        if (worn.Contains(Uniqe)) return true;
    return false;
}
bool ItemRules::CheckEquipItemCurPreset(int index) {
    // equipedItem knows only unique ids, so the index has to come from the inventory. An id that
    // the inventory lacks is skipped.
    for (const auto& [unique, place] : Game().equipedItem)
        if (auto item = Game().inventoryItems_New.Get(unique); item && item->index == index) return true;
    return false;
}
uint64_t ItemRules::WornAt(ItemEquipPos_New equipLoc) {
    for (const auto& [unique, place] : Game().equipedItem)
        if (place == equipLoc) return unique;
    return 0;
}

bool ItemRules::CheckQuickSetItem(uint64_t unique) {
    // Places with the id 0 hold no particular item. Without the first test, a question about id 0
    // would match them.
    for (const auto& [slot, item] : Game().quickSlotItem)
        if (item->dwItem_Unique != 0 && item->dwItem_Unique == unique) return true;
    return false;
}

// --- Whether level and class allow an item. If not, the player is told

static constexpr const char *TooLowToWear = "UI.ITEM.LEVEL.ERROR.MSG.1", *TooLowForBar = "UI.ITEM.LEVEL.ERROR.MSG.2",
                            *TooLowToUse = "UI.ITEM.LEVEL.ERROR.MSG.3";
// True means that the item is refused. A level equal to the needed one is enough, and without a
// character every item is refused. Only equipment and consumables bring a message, other kinds are
// refused silently. whenConsumed is the text for consumables; equipment has its own.
static bool TellIfTooLow(const _TextData_ItemInfo_New& item, int needed, const char* whenConsumed) {
    const Ref<PC> me = OwnCharacter();
    if (me && me->level >= needed) return false;
    const enum_Item_EquipType kind{item.iItem_EquipType};
    const bool isWorn = kind == enum_Item_EquipType::Equip;
    if (isWorn || kind == enum_Item_EquipType::Consumable)
        GameScreen::Toast(
            GameMain::GetTranslationFile(isWorn ? TooLowToWear : whenConsumed, "<LEVEL>", NeededLevelText(needed)));
    return true;
}
bool ItemRules::CheckItemRegistLevel(int id) {
    const auto* row = Items().Find(id);
    // Unlike CheckItemUseLevel, this has no exception for a limit of 0, so without a character it
    // fails for every item.
    return row && !TellIfTooLow(*row, row->iItem_RegistLimitLevel, TooLowForBar);
}
bool ItemRules::CheckItemUseLevel(int id) {
    const auto* row = Items().Find(id);
    // A limit of 0 or less means none, and then the character isn't even looked at. An unknown
    // item is refused without a message.
    return row && (row->iItem_UseLimitLevel <= 0 || !TellIfTooLow(*row, row->iItem_UseLimitLevel, TooLowToUse));
}
bool ItemRules::CheckItemJob_New(int id) {
    const auto* row = Items().Find(id);
    // An unknown item fails silently, as the message is about the wrong class.
    if (!row) return false;
    if (row->IsForOwnClass()) return true;
    ToastWords("UI.ITEM.JOB.ERROR.MSG1");
    return false;
}
