/*
 * Reads the sets of equipment and works out which stats their pieces give. Pieces are first
 * grouped by set, either as the player wears them now or as they would be with another item put
 * on. GetSetStat then goes through the stat rows of each set and asks StatWithPieces what that
 * group yields. The groups are built anew from the player's current equipment at each call, and
 * this needs the item table to be loaded.
 */
#include "tables/items/TextData_SetItemInfo.h"

#include "engine/Log.h"
#include "game/Localization.h"
#include "game/items/ItemLiveData_New.h"
#include "tables/TableReader.h"
#include "tables/items/TextData_ItemInfo.h"

TextData_SetItemInfo_New& TextDataHolder::GetTextData_SetItemInfo_New() {
    return Held<TextData_SetItemInfo_New>();
}
static const TableResource setItemInfo_New("Harvolen_SetItemInfo", TextDataHolder::GetTextData_SetItemInfo_New,
                                           &TextData_SetItemInfo_New::ReadTextData);

bool TextData_SetItemInfo_New::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Kind = 2, Members, Stat1, Value1 };
        auto* set = NewRow<_TextData_SetItemInfo_New_New>();
        row.Read(0, set->iSetItem_Index);
        row.Read(Kind, set->strSetItem_Type);
        set->strSetItem_Name = Localization::Translate(fmt::format("TextData.SetItemInfo.SetName.{}", row.Id()));
        // A 0 among the members stands for no item and is left out.
        for (Cell member : row[Members].Split())
            if (int item = member.Int()) set->List_SetItem.Add(item);
        constexpr int ColumnsOfEach = 2;
        // Stat and value stand side by side, so piece 0 reads columns 4 and 5, piece 1 columns 6
        // and 7. A piece without a stat gets no entry, so the keys can have gaps.
        for (int piece = 0; piece < MostPiecesOfSet; ++piece) { // what each further piece of the set adds
            const int from = ColumnsOfEach * piece, stat = row[Stat1 + from].Int(), value = row[Value1 + from].Int();
            if (stat != 0) set->dicSetItem_Stats.Add(piece, {stat, value});
        }
        m_dicTextData_SetItemInfo_New_New.Add(set->iSetItem_Index, set);
    });
}

// The keys are places in the table and not numbers of pieces, so each goes through PiecesFor
// before it is compared.
const _TextData_SetItemInfo_New_New::StatSet* _TextData_SetItemInfo_New_New::AddedBy(int pieces) const {
    for (const auto& [place, stat] : dicSetItem_Stats)
        if (PiecesFor(place) == pieces) return &stat;
    return nullptr;
}

static PieceInUse AsPiece(const ItemLiveData_New& item) {
    return {item.index, item.reinforcement};
}
auto TextData_SetItemInfo_New::GetCurEquipItemSetNum() const -> PiecesBySet {
    PiecesBySet pieces;
    const auto* worn = Game().equipedSet_New.Find(Game().applyingItemSet);
    if (!worn) return pieces;
    for (const auto& [unique, place] : *worn) {
        std::shared_ptr<ItemLiveData_New> item = Game().inventoryItems_New.Get(unique);
        const auto* row = item ? TextDataHolder::GetTextData_ItemInfo().Find(item->index) : nullptr;
        // Worn items that aren't in the inventory, have no row or belong to no set are passed over
        // silently. A set number that this table lacks is logged, and its piece isn't counted.
        if (!row || row->iItem_SetInfoID == 0) continue;
        if (m_dicTextData_SetItemInfo_New_New.Contains(row->iItem_SetInfoID))
            pieces.Ensure(row->iItem_SetInfoID).Add(AsPiece(*item));
        else
            Log::Error(
                "아이템 인포에는 세트아이디가 있는데 문서에는 없는 인덱스 ...  ItemInfoData.iItem_SetInfoID : {}",
                row->iItem_SetInfoID);
    }
    return pieces;
}
// Starts from the worn pieces, takes out what sits in the place that the new item needs, and then
// adds the new item. An item without a row changes nothing.
auto TextData_SetItemInfo_New::PiecesWith(const PieceInUse& item) const -> PiecesBySet {
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    PiecesBySet pieces = GetCurEquipItemSetNum();
    const auto* row = items.Find(item.Item);
    if (!row) return pieces;
    for (const auto& [unique, place] : Game().equipedSet_New.Get(Game().applyingItemSet)) {
        const auto worn = ToInt(place) == row->iItem_EquipLoc ? Game().inventoryItems_New.Get(unique) : nullptr;
        const auto* gone = worn ? items.Find(worn->index) : nullptr;
        // AsPiece builds the piece just as GetCurEquipItemSetNum did when it added it, so that the
        // two match. A group can become empty here and still stays in the result.
        if (PiecesInUse* ofSet = gone ? pieces.Find(gone->iItem_SetInfoID) : nullptr) ofSet->Remove(AsPiece(*worn));
    }
    if (m_dicTextData_SetItemInfo_New_New.Contains(row->iItem_SetInfoID)) pieces.Ensure(row->iItem_SetInfoID).Add(item);
    return pieces;
}
// A known set gets an entry even if none of its stats is reached, so the inner dictionary can be
// empty. Stat rows of one set that raise the same stat add up: 10 and 15 give 25.
Dictionary<int, Dictionary<int, int>> TextData_SetItemInfo_New::GetSetStat(const PiecesBySet& pieces) const {
    Dictionary<int, Dictionary<int, int>> sets;
    for (const auto& [index, ofSet] : pieces) {
        const auto* set = m_dicTextData_SetItemInfo_New_New.Get(index);
        if (!set) continue;
        Dictionary<int, int>& stats = sets.Ensure(index);
        for (const auto& [place, stat] : set->dicSetItem_Stats) {
            const StatOfSet given = StatWithPieces(stat.Value, PiecesFor(place), ofSet);
            if (given.IsReached) stats.Ensure(stat.Key) += given.Value;
        }
    }
    return sets;
}
// Drops the set numbers: if one set gives 10 and another 5 of the same stat, the result holds 15.
Dictionary<int, int> TextData_SetItemInfo_New::GetSetStat_OnlyStat(const PiecesBySet& pieces) const {
    Dictionary<int, int> sums;
    for (const auto& [index, stats] : GetSetStat(pieces))
        for (const auto& [stat, value] : stats) sums.Ensure(stat) += value;
    return sums;
}
