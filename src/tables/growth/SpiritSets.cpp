/*
 * Reads the collections of guardians and of transforms, which have the same columns. Both tables
 * derive from SpiritSets, and their ReadTextData only passes the beginning of their text keys to
 * the shared Read. Each has its own Rows and its own IsSujibEvent.
 */
#include "tables/growth/SpiritSets.h"

#include "game/texts/Words.h"
#include "tables/growth/Columns.h"

TextData_SinSuCollectionInfo& TextDataHolder::GetTextData_SinSuCollectionInfo() {
    return Held<TextData_SinSuCollectionInfo>();
}
static const TableResource sinSuCollectionInfo("Harvolen_SinSuCollectionInfo",
                                               TextDataHolder::GetTextData_SinSuCollectionInfo,
                                               &TextData_SinSuCollectionInfo::ReadTextData);

TextData_TransformCollectionInfo& TextDataHolder::GetTextData_TransformCollectionInfo() {
    return Held<TextData_TransformCollectionInfo>();
}
static const TableResource transformCollectionInfo("Harvolen_TransformCollectInfo",
                                                   TextDataHolder::GetTextData_TransformCollectionInfo,
                                                   &TextData_TransformCollectionInfo::ReadTextData);

bool SpiritSets::Read(std::string_view text, std::string_view names) {
    Rows.Clear();
    // Has to be reset before reading, because the rows can only turn it on: one set of grade 0 is
    // enough, and later sets don't clear it.
    IsSujibEvent = false;
    return ReadTable(text, RowIds::EndAtNegative, [&](const TableRow& row) {
        enum Column { Members = 3, Stats = 11 };
        auto* set = NewRow<SpiritSet>();
        row.Read(0, set->Index, set->Grade);
        // For transforms, row 7 gets the text of the key TextData.TransformCollection.Name.7.
        set->Name = Words(fmt::format("{}.{}", names, row.Id()));
        // The eight cells for members are columns 3 to 10, right up to where the stats begin.
        set->Members = ReadNonZero(row, Members, 8);
        set->Stats = ReadCollectionStats(row, Stats);
        Rows.Add(row.Id(), set);
        IsSujibEvent |= set->Grade == 0;
    });
}
