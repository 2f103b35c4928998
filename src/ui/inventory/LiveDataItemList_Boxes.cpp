// Choosing whole kinds and ranks at once.
#include "ui/inventory/LiveDataItemList.h"

#include "engine/Log.h"
#include "game/items/ItemLiveData_New.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_SuJibInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/inventory/ClanArmory.h"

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
        const _TextData_ItemInfo_New* row = entry.Count != 0 ? EntryRow(entry) : nullptr;
        if (row && test(KindOf(*row), RankOf(*row))) found.Add(entry);
    }
    return found;
}

bool IsEnhanced(const ItemLiveData_New& item) {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(item.index);
    return row && row->IsEquipment() && item.reinforcement > 0;
}
// A collection still wants it.
bool IsWanted(const ItemLiveData_New& item) {
    return TextDataHolder::GetTextData_SuJibInfo_Item().GetRegistListCheck(item.index);
}
} // namespace

// --- What the boxes choose

LiveDataItemList::Entries LiveDataItemList::ClickEquipType_On(const Entries& origin, enum_Item_EquipType kind) const {
    return Those(origin, [&](auto itsKind, auto rank) { return itsKind == kind && _Dic_Grade.Get(rank); });
}
LiveDataItemList::Entries LiveDataItemList::ClickEquipType_Off(const Entries& chosen, enum_Item_EquipType kind) const {
    return Those(chosen, [&](auto itsKind, auto) { return itsKind == kind; });
}
LiveDataItemList::Entries LiveDataItemList::ClickRank_On(const Entries& origin, enum_ItemRank_Harvolen rank) const {
    return Those(origin, [&](auto kind, auto itsRank) { return itsRank == rank && _Dic_Type.Get(kind); });
}
LiveDataItemList::Entries LiveDataItemList::ClickRank_Off(const Entries& chosen, enum_ItemRank_Harvolen rank) const {
    return Those(chosen, [&](auto, auto itsRank) { return itsRank == rank; });
}

LiveDataItemList::Entries LiveDataItemList::GetItemValue_When_SetCheckbox(const Dictionary<uint64_t, int>& chosen,
                                                                          const Entries& origin,
                                                                          const KindBoxes& Dic_Type,
                                                                          const RankBoxes& Dic_Grade) const {
    Entries covered = Those(origin, [&](auto kind, auto rank) { return Dic_Type.Get(kind) && Dic_Grade.Get(rank); });
    for (ItemListEntry& entry : covered)
        if (const int count = chosen.Get(entry.Key)) entry.Count = count;
    return covered;
}

void LiveDataItemList::FindCurItemsType(const Entries& origin, const Dictionary<uint64_t, int>& chosen,
                                        RankBoxes& Dic_Rank, KindBoxes& Dic_Type) const {
    using Rank = enum_ItemRank_Harvolen;
    using Kind = enum_Item_EquipType;
    constexpr std::array ranks{Rank::Normal, Rank::Common, Rank::Uncommon};
    constexpr std::array kinds{Kind::Equip, Kind::Consumable, Kind::ETC};
    Dic_Rank.Clear();
    Dic_Type.Clear();
    if (origin.Empty() || chosen.Empty()) return;

    struct Sum {
        int64_t Possible = 0, Chosen = 0;
        bool IsFull() const { return Possible > 0 && Chosen == Possible; }
    };
    std::map<std::pair<Kind, Rank>, Sum> sums;
    for (const ItemListEntry& entry : origin) {
        const _TextData_ItemInfo_New* row = EntryRow(entry);
        if (!row || std::find(ranks.begin(), ranks.end(), RankOf(*row)) == ranks.end()) continue;
        Sum& sum = sums[{KindOf(*row), RankOf(*row)}];
        const bool isPossible = _enum_TradeListOpenType == enum_TradeListOpenType::Delete
                                    ? ItemLiveData_New::CheckCanDelete(entry.Item, false)
                                    : _enum_TradeListOpenType == enum_TradeListOpenType::Scrap &&
                                          ItemLiveData_New::CheckCanScrap(entry.Item, false);
        if (isPossible) sum.Possible += entry.Count;
        sum.Chosen += std::max(chosen.Get(entry.Key), 0);
    }
    for (Kind kind : kinds)
        Dic_Type.Add(kind, std::any_of(ranks.begin(), ranks.end(), [&](Rank rank) {
                         return sums[{kind, rank}].IsFull();
                     }));
    for (Rank rank : ranks)
        Dic_Rank.Add(rank, std::any_of(kinds.begin(), kinds.end(), [&](Kind kind) {
                         return sums[{kind, rank}].IsFull();
                     }));
}

// --- The choice follows

LiveDataItemList::Entries LiveDataItemList::Admitted() const {
    Entries entries;
    for (const ItemListEntry& entry : Known())
        if (IsValid(entry.Item)) entries.Add(entry);
    return entries;
}
LiveDataItemList::Entries LiveDataItemList::Chosen() const {
    Entries entries;
    for (const auto& [unique, count] : CurCount) {
        const Item& item = Dic_Origin[unique];
        entries.Add({unique, item->index, count, item});
    }
    return entries;
}

// Adds whole stacks, but for what the player has lost since.
void LiveDataItemList::AddAll(const Entries& entries, const std::function<bool(const Item& item)>& isLeftOut,
                              bool movesArmory) {
    for (const ItemListEntry& entry : entries) {
        const Item item = Game().inventoryItems_New.Get(entry.Key);
        if (!item || CurCount.Contains(entry.Key) || isLeftOut(item)) continue;
        Choose(entry.Key, entry.Count);
        if (movesArmory) CountForClanArmory(item, true);
    }
}

void LiveDataItemList::ClickEquipType(bool IsOn, enum_Item_EquipType enum_Item_EquipType, bool needRestore) {
    if (IsOn) {
        auto isLeftOut = [this](const Item& item) {
            return (isExcludeCollectible && IsWanted(*item)) || (isExcludeUpgrade && IsEnhanced(*item));
        };
        AddAll(ClickEquipType_On(Admitted(), enum_Item_EquipType), isLeftOut, !needRestore);
    } else {
        for (const ItemListEntry& entry : ClickEquipType_Off(Chosen(), enum_Item_EquipType)) {
            Drop(entry.Key);
            CountForClanArmory(entry.Item, false);
        }
    }
    _Dic_Type.Set(enum_Item_EquipType, IsOn);
    ShowAnew();
}

// Ranks spare what a collection wants only while the player could still register it.
bool LiveDataItemList::IsLeftOutByRank(const Item& item) const {
    return (isExcludeCollectible && !item->boundType && IsWanted(*item)) || (isExcludeUpgrade && IsEnhanced(*item));
}

void LiveDataItemList::ClickEquipType(bool IsOn, enum_ItemRank_Harvolen enum_Item_Rank, bool) {
    const bool isAgain = enum_Item_Rank == enum_ItemRank_Harvolen::Last;
    if (isAgain || IsOn) {
        const Entries admitted = Admitted();
        Entries wanted;
        if (isAgain) {
            for (const auto& [rank, isTicked] : _Dic_Grade)
                if (isTicked) wanted.AddRange(ClickRank_On(admitted, rank));
            for (const ItemListEntry& entry : Chosen()) {
                if (!Game().inventoryItems_New.Contains(entry.Key) || !IsLeftOutByRank(entry.Item)) continue;
                Drop(entry.Key);
                CountForClanArmory(entry.Item, false);
            }
        } else
            wanted = ClickRank_On(admitted, enum_Item_Rank);
        AddAll(
            wanted, [this](const Item& item) { return IsLeftOutByRank(item); }, true);
    } else {
        for (const ItemListEntry& entry : ClickRank_Off(Chosen(), enum_Item_Rank)) {
            Drop(entry.Key);
            CountForClanArmory(entry.Item, false);
        }
    }
    if (!isAgain) _Dic_Grade.Set(enum_Item_Rank, IsOn);
    ShowAnew();
}

void LiveDataItemList::SetCheckBox(const KindBoxes& Dic_Type, const RankBoxes& Dic_Grade) {
    const Entries covered = GetItemValue_When_SetCheckbox(CurCount, Admitted(), Dic_Type, Dic_Grade);
    ToNUllBackupList();
    for (const ItemListEntry& entry : covered) Choose(entry.Key, entry.Count);
    _Dic_Type = Dic_Type;
    _Dic_Grade = Dic_Grade;
    ShowAnew();
}

void LiveDataItemList::ShowAnew() {
    _infinitScroll->ScrollListSet(CurCount.Count(), true, true);
    ShowSums();
    if (_dele_Confirm_TradeList_LiveData_Update)
        _dele_Confirm_TradeList_LiveData_Update(MakeDeleValue(), _enum_TradeListOpenType);
}
