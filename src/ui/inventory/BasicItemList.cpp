/*
 * Holds the choice of a bulk window and links it with the boxes for kinds and ranks. The choice
 * stands in CurCount and List_Cur_List, which must hold the same keys, so changes go through
 * Choose and Drop. Derived lists supply the entries through Known and Admitted. SetCheckBox leads
 * from boxes to items and replaces the choice, while FindCurItemsType leads from chosen items back
 * to the boxes. Both sort entries by their row in the item table, and an entry without one is
 * logged and left out.
 */
#include "ui/inventory/BasicItemList.h"

#include "engine/Log.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/Wearable.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/inventory/BulkUse.h"

namespace {
const _TextData_ItemInfo_New* EntryRow(const ItemListEntry& entry) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(entry.ItemIndex);
    if (!row) Log::Error("TextDataError_ ItemInfo TryIndex  : {}", entry.ItemIndex);
    return row;
}
enum_Item_EquipType KindOf(const _TextData_ItemInfo_New& row) {
    return static_cast<enum_Item_EquipType>(row.iItem_EquipType);
}
enum_ItemRank_Harvolen RankOf(const _TextData_ItemInfo_New& row) {
    return static_cast<enum_ItemRank_Harvolen>(row.iItem_ItemRank);
}

template <typename Test>
List<ItemListEntry> Those(const List<ItemListEntry>& entries, Test test) {
    List<ItemListEntry> found;
    for (const ItemListEntry& entry : entries) {
        // An entry with count 0 is skipped before the table is searched, so it can't cause an
        // error in the log.
        const _TextData_ItemInfo_New* row = entry.Count != 0 ? EntryRow(entry) : nullptr;
        if (row && test(KindOf(*row), RankOf(*row))) found.Add(entry);
    }
    return found;
}
} // namespace

void BasicItemList::Init(const ItemListParts& parts, enum_TradeListOpenType enum_TradeListOpenType,
                         dele_ItemChangeEvent dele_ItemChangeEvent) {
    static_cast<ItemListParts&>(*this) = parts;
    _enum_TradeListOpenType = enum_TradeListOpenType;
    _itemChangeEvent = std::move(dele_ItemChangeEvent);
}

const BulkUse& BasicItemList::How() const {
    return BulkUse::Of(_enum_TradeListOpenType);
}

void BasicItemList::Choose(uint64_t key, int count) {
    // A key that is already chosen keeps its place in the rows and only gets the new count. The
    // count isn't checked here, so callers must not pass 0; Drop is for that.
    if (!CurCount.Contains(key)) List_Cur_List.Add(key);
    CurCount.Set(key, count);
}
void BasicItemList::Drop(uint64_t key) {
    if (CurCount.Remove(key)) List_Cur_List.Remove(key);
}

BasicItemList::Entries BasicItemList::Chosen() const {
    Entries entries;
    for (ItemListEntry entry : Known()) {
        // The offered count gives way to the chosen one: of 5 offered pieces with 2 chosen, the
        // entry says 2. The result follows the order of Known, not that of the rows.
        entry.Count = CurCount.Get(entry.Key);
        if (entry.Count != 0) entries.Add(entry);
    }
    return entries;
}

void BasicItemList::SetCheckBox(const KindBoxes& Dic_Type, const RankBoxes& Dic_Grade) {
    // This must come before the drops, since it reads the earlier counts from CurCount. Items
    // chosen singly that no ticked box covers are lost.
    const Entries covered = GetItemValue_When_SetCheckbox(CurCount, Admitted(), Dic_Type, Dic_Grade);
    for (const uint64_t key : CurCount.Keys()) Drop(key);
    for (const ItemListEntry& entry : covered) Choose(entry.Key, entry.Count);
    _Dic_Type = Dic_Type;
    _Dic_Grade = Dic_Grade;
    ShowAnew();
}

void BasicItemList::ShowAnew() {
    _infinitScroll->ScrollListSet(CurCount.Count());
    ShowSums();
    TellOwner();
}

// --- What the boxes choose

bool BasicItemList::IsTicked(enum_Item_EquipType kind, const KindBoxes& boxes) const {
    // An action without boxes for kinds counts each kind as ticked; otherwise its ranks would
    // choose nothing.
    return How().Kinds == BulkUse::KindBoxes::None || boxes.Get(kind);
}
BasicItemList::Entries BasicItemList::ClickEquipType_On(const Entries& origin, enum_Item_EquipType kind) const {
    return Those(origin, [&](auto itsKind, auto rank) { return itsKind == kind && _Dic_Grade.Get(rank); });
}
// The ranks play no part here, unlike in ClickEquipType_On: the result also holds items of this
// kind whose rank isn't ticked.
BasicItemList::Entries BasicItemList::ClickEquipType_Off(const Entries& chosen, enum_Item_EquipType kind) const {
    return Those(chosen, [&](auto itsKind, auto) { return itsKind == kind; });
}
BasicItemList::Entries BasicItemList::ClickRank_On(const Entries& origin, enum_ItemRank_Harvolen rank) const {
    return Those(origin, [&](auto kind, auto itsRank) { return itsRank == rank && IsTicked(kind, _Dic_Type); });
}
BasicItemList::Entries BasicItemList::ClickRank_Off(const Entries& chosen, enum_ItemRank_Harvolen rank) const {
    return Those(chosen, [&](auto, auto itsRank) { return itsRank == rank; });
}

BasicItemList::Entries BasicItemList::GetItemValue_When_SetCheckbox(const Dictionary<uint64_t, int>& chosen,
                                                                    const Entries& origin, const KindBoxes& Dic_Type,
                                                                    const RankBoxes& Dic_Grade) const {
    Entries covered =
        Those(origin, [&](auto kind, auto rank) { return IsTicked(kind, Dic_Type) && Dic_Grade.Get(rank); });
    // If 10 pieces are offered and 3 were chosen before, the entry keeps 3. One that wasn't chosen
    // comes with all 10.
    for (ItemListEntry& entry : covered)
        if (const int count = chosen.Get(entry.Key)) entry.Count = count;
    return covered;
}

void BasicItemList::FindCurItemsType() {
    using Rank = enum_ItemRank_Harvolen;
    using Kind = enum_Item_EquipType;
    struct Sum {
        int64_t Possible = 0, Chosen = 0;
        // A pair of kind and rank that has no items is not full, so it ticks no box.
        bool IsFull() const { return Possible > 0 && Chosen == Possible; }
    };
    std::map<std::pair<Kind, Rank>, Sum> sums;
    // Where items are destroyed, the boxes follow single ones, so that the player always sees which kinds go as a
    // whole. In other lists a tick only stands for the press that has chosen them, and a change takes it away.
    if (How().Destroys)
        for (const ItemListEntry& entry : Admitted()) {
            const _TextData_ItemInfo_New* row = EntryRow(entry);
            if (!row || std::ranges::find(BoxRanks, RankOf(*row)) == BoxRanks.end()) continue;
            Sum& sum = sums[{KindOf(*row), RankOf(*row)}];
            sum.Possible += entry.Count;
            sum.Chosen += CurCount.Get(entry.Key);
        }
    // One full pair is enough for both of its boxes. If all 3 possible pieces of equipment in one
    // rank are chosen, Equip and that rank are ticked, even if equipment of another rank is left
    // over. Where nothing is destroyed, the sums are empty and all these boxes go off.
    for (Kind kind : BoxKinds)
        _Dic_Type.Set(kind, std::ranges::any_of(BoxRanks, [&](Rank rank) { return sums[{kind, rank}].IsFull(); }));
    for (Rank rank : BoxRanks)
        _Dic_Grade.Set(rank, std::ranges::any_of(BoxKinds, [&](Kind kind) { return sums[{kind, rank}].IsFull(); }));
    if (_itemChangeEvent) _itemChangeEvent(_Dic_Grade, _Dic_Type);
}
