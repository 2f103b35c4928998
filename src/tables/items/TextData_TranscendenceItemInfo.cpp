/*
 * Reads two tables, one of the steps that turn an item into a better one and one of the repairs.
 * SetMapping arranges the steps on demand by the kind of their result, which it looks up in the
 * item table, so that table must be loaded before. Repairs are held by index and again by rank,
 * and both dictionaries point to the same rows.
 */
#include "tables/items/TextData_TranscendenceItemInfo.h"

#include "art/RankLooks.h"
#include "protocol/GearKinds.h"
#include "protocol/enums/Items.h"
#include "tables/TableReader.h"
#include "tables/items/TextData_ItemInfo.h"

TextData_TranscendenceItemInfo& TextDataHolder::GetTextData_TranscendenceItemInfo() {
    return Held<TextData_TranscendenceItemInfo>();
}
static const TableResource transcendenceItemInfo("Harvolen_TranscendenceItemInfo",
                                                 TextDataHolder::GetTextData_TranscendenceItemInfo,
                                                 &TextData_TranscendenceItemInfo::ReadTextData);

bool TextData_TranscendenceItemInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // Columns 5 and 7 are skipped, so reading starts again at 6 and at 8. Price begins a run
        // of four values in columns 10 to 13.
        enum Column { Result = 6, Material = 8, Count, Price, Announced = 14 };
        auto* step = NewRow<Row>();
        row.Read(0, step->iIndex, step->iType, step->iDetailTab, step->iJob, step->iMainItemIndex);
        row.Read(Result, step->iSuccessIndex);
        // The cells for material and count can hold several values; only the first of each is
        // used, and these two belong together.
        step->MaterialIndex = row[Material].Split()[0].Int();
        step->MaterialCount = row[Count].Split()[0].Int();
        row.Read(Price, step->iMoney, step->iSuccessPercent, step->SubItemValue, step->FailDecrease);
        step->Broadcast = row[Announced].Int() != 0;
        // The first row with an index wins; later ones are dropped without a log.
        if (!m_dicTranscendenceItemInfo.Contains(step->iIndex)) m_dicTranscendenceItemInfo.Add(step->iIndex, step);
    });
}

// Goes through all steps once for each rank, which puts the list of each kind in order of rank
// without sorting. Steps whose result has no row in the item table, or a rank that isn't visited,
// are left out.
Dictionary<int, List<_TextData_TranscendenceItemInfo*>> TextData_TranscendenceItemInfo::SetMapping() const {
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    Dictionary<int, List<Row*>> m_dicTabMapping;
    const auto addThoseFor = [&](int rank) {
        for (const auto& [index, step] : m_dicTranscendenceItemInfo)
            if (const auto* result = items.Find(step->iSuccessIndex); result && result->iItem_ItemRank == rank)
                m_dicTabMapping.Ensure(result->iItem_DetailType).Add(step);
    };
    for (int rank = ToInt(enum_ItemRank_Harvolen::Normal); rank <= bestRank; ++rank) addThoseFor(rank);
    // Cash gets a pass of its own so that it comes last. Its number must lie outside the range of
    // the loop, or its steps would be listed twice.
    addThoseFor(ToInt(enum_ItemRank_Harvolen::Cash));
    return m_dicTabMapping;
}
// Both arguments are kinds, not item numbers. If the first is no weapon but the second is, the
// kinds differ and the answer is false.
bool TextData_TranscendenceItemInfo::CheckParts(int MainItem, int MaterialItem) {
    const auto isWeapon = [](int kind) { return ClassOfItem(ItemDetailType{kind}) == ItemClassType::Weapon; };
    return isWeapon(MainItem) ? isWeapon(MaterialItem) : MainItem == MaterialItem;
}

// --- Repairs

TextData_Restoration& TextDataHolder::GetTextData_Restoration() {
    return Held<TextData_Restoration>();
}
static const TableResource restoration("Harvolen_Restoration", TextDataHolder::GetTextData_Restoration,
                                       &TextData_Restoration::ReadTextData);

bool TextData_Restoration::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* repair = NewRow<_TextData_Restoration>();
        row.Read(0, repair->iIndex, repair->iRank, repair->iItemIndex, repair->iValue, repair->iSuccess);
        m_dicTextData_Restoration.Add(repair->iIndex, repair);
        // The same row is filed again under its rank, so that the repairs for one rank are found
        // without going through all of them.
        m_dicTextData_RankData.Ensure(repair->iRank).Add(repair->iIndex, repair);
    });
}
