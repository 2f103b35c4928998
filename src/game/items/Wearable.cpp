/*
 * Judges owned items: whether they can be given up or used up, and whether they would fill an
 * empty place of equipment. Nothing is stored here; the answers come from the item, its table row
 * and the current state of the game. IsForBook builds on IsSpare, which leaves the decision to
 * WhyKept, while RefusesLocked asks for the lock alone. HasSomethingToWear tries FillsEmptyPlace
 * on the bag's items, and that goes through the bag again in search of a better piece.
 */
#include "game/items/Wearable.h"

#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "protocol/BookItems.h"
#include "protocol/enums/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_SuJibInfo.h"
#include "tables/items/TextData_ItemInfo.h"

bool IsSpare(const ItemLiveData_New& item) {
    return item.WhyKept() == nullptr;
}
bool MayGoWithItsGroup(const ItemLiveData_New& item, const KeptOfGroup& kept) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(item.index);
    if (kept.Enhanced && row && row->IsEquipment() && item.reinforcement > 0) return false;
    using enum KeptOfGroup::Wanted;
    const bool goesAnyway = kept.ForCollections == None || (kept.ForCollections == Unbound && item.boundType);
    // With Unbound, a bound item goes at once, and an unbound one only if GetRegistListCheck
    // doesn't claim it.
    return goesAnyway || !TextDataHolder::GetTextData_SuJibInfo_Item().GetRegistListCheck(item.index);
}
bool IsDear(const ItemLiveData_New& item, enum_ItemRank_Harvolen lastPlain) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(item.index);
    if (!row) return false;
    const enum_ItemRank_Harvolen rank{row->iItem_ItemRank};
    // Cash is named by itself, so it is dear whatever lastPlain the window passes.
    return item.reinforcement > 0 || rank == enum_ItemRank_Harvolen::Cash || rank > lastPlain;
}
bool IsForBook(const ItemLiveData_New& item) {
    return IsTakenByBook({.IsSpare = IsSpare(item), .IsBound = item.boundType});
}
bool RefusesLocked(const ItemLiveData_New& material) {
    const bool isLocked = !material.MayBeSpent();
    if (isLocked) ToastWords("UI.UpgradeCon.EnchantMaterial.Lock");
    return isLocked;
}
// The row of equipment that the character could put on now; null for everything else.
static const _TextData_ItemInfo_New* RowToWear(int index) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(index);
    return row && row->IsEquipment() && !row->WhyNotWear() ? row : nullptr;
}
bool FillsEmptyPlace(const ItemLiveData_New& item) {
    const _TextData_ItemInfo_New* own = RowToWear(item.index);
    if (!own || Game().WornAt(ItemEquipPos_New{own->iItem_EquipLoc}) != 0) return false;
    // Of the pieces in the bag, the one of the highest rank counts as the best.
    const auto worth = [](const _TextData_ItemInfo_New& row) { return std::pair(row.iItem_ItemRank, row.iItem_Index); };
    for (const auto& [unique, other] : Game().inventoryItems_New) {
        const _TextData_ItemInfo_New* rival = RowToWear(other->index);
        const bool isLikeIt =
            rival && rival->iItem_Job == own->iItem_Job && rival->iItem_EquipLoc == own->iItem_EquipLoc;
        // Pairs compare the rank first, then the index: (3, 10) beats (2, 99), and (3, 12) beats
        // (3, 10). The comparison is strict, so the item doesn't lose to itself or to a second
        // piece of the same row.
        if (isLikeIt && worth(*rival) > worth(*own)) return false;
    }
    return true;
}
bool HasSomethingToWear() {
    for (const auto& [unique, item] : Game().inventoryItems_New)
        if (FillsEmptyPlace(*item)) return true;
    return false;
}
