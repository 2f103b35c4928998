/*
 * Reads what things become when a character changes its class, and files the rows in several ways.
 * A row goes into the dictionary by number and into the list of its type while the table is read.
 * Afterwards, the lists of five types are gone through to file their rows by counterpart, so this
 * step has to come after the reading.
 */
#include "tables/combat/TextData_ChangeJobInfo.h"

#include "engine/Log.h"
#include "protocol/enums/Combat.h"
#include "tables/TableReader.h"

TextData_ChangeJobInfo& TextDataHolder::GetTextData_ChangeJobInfo() {
    return Held<TextData_ChangeJobInfo>();
}
static const TableResource changeJobInfo("Harvolen_ChangeJobInfo", TextDataHolder::GetTextData_ChangeJobInfo,
                                         &TextData_ChangeJobInfo::ReadTextData);

// Class 3 reads entry 2. For a class outside 1 to 7, at() throws; class 0 wraps round to a huge
// position.
int _TextData_ChangeJob::CounterpartFor(PCJob job) const {
    return ChangeList.at(static_cast<size_t>(job) - 1);
}

// The reset empties the lists by type as well. Rows are appended to them, so a second reading
// would otherwise double them.
bool TextData_ChangeJobInfo::ReadTextData(std::string_view text) {
    *this = {};
    const int types = static_cast<int>(m_Type_ChangeJobList.size());
    bool isWhole = ReadTable(text, RowIds::Any, [&](const TableRow& row) {
        enum Column { Origin = 2, OfEachClass, Item };
        auto* change = NewRow<_TextData_ChangeJob>();
        row.Read(0, change->iIndex, change->iType);
        // Types from 14 on have no list, so such a row is dropped before the rest of it is read.
        if (change->iType >= types) return;
        row.Read(Origin, change->iOriginIndex);
        const CellParts counterparts = row[OfEachClass].Split();
        for (size_t i = 0; i < change->ChangeList.size(); i++)
            change->ChangeList[i] = counterparts[static_cast<int>(i)].Int();
        row.Read(Item, change->iCostItem, change->iNonBoundValue, change->iBoundValue);
        // The row is filed before its item is compared, so that First() finds an entry even at the
        // first row.
        m_dicTextData_ChangeJob.Set(change->iIndex, change);
        // The window for changing the class shows the price of all changes together, as a number of one item.
        if (change->iCostItem != m_dicTextData_ChangeJob.First().Value->iCostItem)
            Log::Error("TextData_ChangeJobInfo 재화 아이템이 다른 행과 다름 : {}", row.Text());
        m_Type_ChangeJobList.at(static_cast<size_t>(change->iType)).Add(change);
    });
    using enum _TextData_ChangeJob::Type;
    const std::pair<size_t, Dictionary<int, _TextData_ChangeJob*>*> members[] = {{Equipment, &m_dicEquip},
                                                                                 {Transforms, &m_dicTransform},
                                                                                 {Guardians, &m_dicSinsu},
                                                                                 {Tablets, &m_dicMapae},
                                                                                 {Emblems, &m_dicEmblem}};
    // A 0 means no counterpart for that class. A row with the counterparts 101, 102 and otherwise
    // 0 is filed under 101 and 102.
    for (const auto& [type, rows] : members)
        for (_TextData_ChangeJob* change : m_Type_ChangeJobList[type])
            for (int counterpart : change->ChangeList)
                if (counterpart != 0) rows->Set(counterpart, change);
    return isWhole;
}
