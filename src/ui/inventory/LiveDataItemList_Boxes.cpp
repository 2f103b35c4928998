// The boxes of a LiveDataItemList, which choose whole kinds and ranks of items.
#include "ui/inventory/LiveDataItemList.h"

#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "game/texts/Words.h"
#include "tables/items/TextData_ItemInfo.h"

// --- The choice follows

LiveDataItemList::Entries LiveDataItemList::Admitted() const {
    // IsValid is asked without `tells`, so a box that covers many items doesn't show a message for
    // each one refused.
    Entries entries;
    for (const ItemListEntry& entry : Known())
        if (IsValid(entry.Item)) entries.Add(entry);
    return entries;
}

// Unlike AddAll, this raises a stack that is already chosen in part to its full size, and it
// ignores the boxes for left-out items. Unknown ids and empty stacks are skipped.
void LiveDataItemList::ChooseStacks(const List<uint64_t>& uniques) {
    for (uint64_t unique : uniques)
        if (const Item item = Dic_Origin.Get(unique); item && item->qtx > 0 && IsValid(item)) Choose(unique, item->qtx);
    ShowAnew();
}

// Chooses whole stacks.
void LiveDataItemList::AddAll(const Entries& entries, const KeptOfGroup& kept) {
    // Items already chosen keep their number: if 3 of 10 were picked by hand, ticking their rank
    // leaves it at 3.
    for (const ItemListEntry& entry : entries)
        if (!CurCount.Contains(entry.Key) && MayGoWithItsGroup(*entry.Item, kept)) Choose(entry.Key, entry.Count);
}

void LiveDataItemList::DropAll(const Entries& entries) {
    for (const ItemListEntry& entry : entries) Drop(entry.Key);
}

// --- What the boxes leave out

KeptOfGroup LiveDataItemList::KeptByKindBoxes() const {
    using enum KeptOfGroup::Wanted;
    return {.Enhanced = isExcludeUpgrade, .ForCollections = isExcludeCollectible ? All : None};
}
KeptOfGroup LiveDataItemList::KeptByRankBoxes() const {
    using enum KeptOfGroup::Wanted;
    return {.Enhanced = isExcludeUpgrade, .ForCollections = isExcludeCollectible ? Unbound : None};
}
bool LiveDataItemList::IsLeftOut(const Item& item) const {
    return !MayGoWithItsGroup(*item, KeptByRankBoxes());
}
bool LiveDataItemList::TellIfLeftOut(const Item& item) const {
    const auto* row = ItemRowOf(item);
    if (!row || !row->IsEquipment() || !IsLeftOut(item)) return false;
    // Asks again with the rule for enhanced items alone, to find the reason. An item that breaks
    // both rules gets the message about upgrades.
    const bool isForSteps = !MayGoWithItsGroup(*item, {.Enhanced = isExcludeUpgrade});
    ToastWords(isForSteps ? "UI.TRADELIST.UPGRADE_ERROR" : "UI.TRADELIST.COLLECT_ERROR");
    return true;
}

// --- The boxes

void LiveDataItemList::ClickEquipType(bool IsOn, enum_Item_EquipType enum_Item_EquipType) {
    // Ticking draws on all admitted items, unticking on the chosen ones, whether a box or the
    // player chose them.
    if (IsOn)
        AddAll(ClickEquipType_On(Admitted(), enum_Item_EquipType), KeptByKindBoxes());
    else
        DropAll(ClickEquipType_Off(Chosen(), enum_Item_EquipType));
    _Dic_Type.Set(enum_Item_EquipType, IsOn);
    ShowAnew();
}

void LiveDataItemList::ClickEquipType(bool IsOn, enum_ItemRank_Harvolen enum_Item_Rank) {
    if (IsOn)
        AddAll(ClickRank_On(Admitted(), enum_Item_Rank), KeptByRankBoxes());
    else
        DropAll(ClickRank_Off(Chosen(), enum_Item_Rank));
    // The tick is remembered because ChooseRanksAgain later rebuilds the choice from these ranks.
    _Dic_Grade.Set(enum_Item_Rank, IsOn);
    ShowAnew();
}

void LiveDataItemList::ClickExcludeUpgradeItem(bool isOn) {
    isExcludeUpgrade = isOn;
    ChooseRanksAgain();
}
void LiveDataItemList::ClickExcludeCollectibleItem(bool isOn) {
    isExcludeCollectible = isOn;
    ChooseRanksAgain();
}
// Applies a changed exclusion to the present choice. Only ticked ranks are gone through again, so
// items that are no longer excluded come back through their rank, not through their kind.
void LiveDataItemList::ChooseRanksAgain() {
    const Entries admitted = Admitted();
    Entries wanted, leftOut;
    for (const auto& [rank, isTicked] : _Dic_Grade)
        if (isTicked) wanted.AddRange(ClickRank_On(admitted, rank));
    // This also catches items picked by hand, if the exclusion now covers them.
    for (const ItemListEntry& entry : Chosen())
        if (IsLeftOut(entry.Item)) leftOut.Add(entry);
    DropAll(leftOut);
    // Ranks were collected without regard to exclusions; AddAll filters them here and skips what
    // is still chosen.
    AddAll(wanted, KeptByRankBoxes());
    ShowAnew();
}
