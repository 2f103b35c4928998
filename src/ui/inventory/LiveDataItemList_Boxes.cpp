// The boxes of a LiveDataItemList, which choose whole kinds and ranks of items.
#include "ui/inventory/LiveDataItemList.h"

#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "game/texts/Words.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/inventory/ItemQuantities.h"

// --- The choice follows

LiveDataItemList::Entries LiveDataItemList::Admitted() const {
    Entries entries;
    for (const ItemListEntry& entry : Known())
        if (IsValid(entry.Item)) entries.Add(entry);
    return entries;
}

void LiveDataItemList::ChooseStacks(const List<uint64_t>& uniques) {
    for (uint64_t unique : uniques)
        if (const Item item = Dic_Origin.Get(unique); item && item->qtx > 0 && IsValid(item)) Choose(unique, item->qtx);
    ShowAnew();
}

// Chooses whole stacks.
void LiveDataItemList::AddAll(const Entries& entries, const KeptOfGroup& kept) {
    for (const ItemListEntry& entry : entries)
        if (!CurCount.Contains(entry.Key) && MayGoWithItsGroup(*entry.Item, kept)) Choose(entry.Key, entry.Count);
}

void LiveDataItemList::DropAll(const Entries& entries) {
    for (const ItemListEntry& entry : entries) Drop(entry.Key);
}

KeptOfGroup LiveDataItemList::Kept(bool alsoBound) const {
    using enum KeptOfGroup::Wanted;
    return {.Enhanced = isExcludeUpgrade, .ForCollections = !isExcludeCollectible ? None : alsoBound ? All : Unbound};
}

// Boxes for kinds leave out everything that a collection needs, bound or not; boxes for ranks are less strict.
void LiveDataItemList::ClickEquipType(bool IsOn, enum_Item_EquipType enum_Item_EquipType) {
    if (IsOn)
        AddAll(ClickEquipType_On(Admitted(), enum_Item_EquipType), Kept(true));
    else
        DropAll(ClickEquipType_Off(Chosen(), enum_Item_EquipType));
    _Dic_Type.Set(enum_Item_EquipType, IsOn);
    ShowAnew();
}

// Boxes for ranks leave out an item for a collection only if it could still be registered there, so not a bound one.
bool LiveDataItemList::IsLeftOutByRank(const Item& item) const {
    return !MayGoWithItsGroup(*item, Kept(false));
}
bool LiveDataItemList::Spares(const Item& equipment) const {
    const auto* row = ItemRowOf(equipment);
    if (!row || !row->IsEquipment() || !IsLeftOutByRank(equipment)) return false;
    const bool isForSteps = !MayGoWithItsGroup(*equipment, {.Enhanced = isExcludeUpgrade});
    ToastWords(isForSteps ? "UI.TRADELIST.UPGRADE_ERROR" : "UI.TRADELIST.COLLECT_ERROR");
    return true;
}

void LiveDataItemList::ClickEquipType(bool IsOn, enum_ItemRank_Harvolen enum_Item_Rank) {
    if (IsOn)
        AddOfRanks(ClickRank_On(Admitted(), enum_Item_Rank));
    else
        DropAll(ClickRank_Off(Chosen(), enum_Item_Rank));
    _Dic_Grade.Set(enum_Item_Rank, IsOn);
    ShowAnew();
}
void LiveDataItemList::AddOfRanks(const Entries& entries) {
    AddAll(entries, Kept(false));
}

void LiveDataItemList::ClickExcludeUpgradeItem(bool isOn) {
    isExcludeUpgrade = isOn;
    ChooseRanksAgain();
}
void LiveDataItemList::ClickExcludeCollectibleItem(bool isOn) {
    isExcludeCollectible = isOn;
    ChooseRanksAgain();
}
void LiveDataItemList::ChooseRanksAgain() {
    const Entries admitted = Admitted();
    Entries wanted, leftOut;
    for (const auto& [rank, isTicked] : _Dic_Grade)
        if (isTicked) wanted.AddRange(ClickRank_On(admitted, rank));
    for (const ItemListEntry& entry : Chosen())
        if (IsLeftOutByRank(entry.Item)) leftOut.Add(entry);
    DropAll(leftOut);
    AddOfRanks(wanted);
    ShowAnew();
}
