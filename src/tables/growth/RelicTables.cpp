/*
 * Reads the relics, their parts, the outcomes of a climax and the tributes into dictionaries by
 * row id. Relics and parts are also grouped while they are read: relics by region, regions by main
 * tab, and parts by relic. These groups share the row objects of the main dictionaries and follow
 * the order of the rows. The questions about parts at the end of that section are answered from
 * these dictionaries, so the table must be read first.
 */
#include "tables/growth/RelicTables.h"

#include "game/texts/Words.h"
#include "tables/growth/Columns.h"
#include "tables/growth/TextData_RelicPartsInfo.h"

// --- Relics

std::string RelicRegion::NameOf(int number) {
    // Splits what RelicRegion::Number puts together: 23 becomes main tab 2 and sub tab 3. This
    // works only while a sub tab is below 10, since main tab 1 with sub tab 12 would give 22, the
    // number of main tab 2 with sub tab 2.
    return Words(fmt::format("UI.Relics.MainTab.{}.SubTab.{}", number / 10, number % 10));
}

TextData_RelicInfo& TextDataHolder::GetTextData_RelicInfo() {
    return Held<TextData_RelicInfo>();
}
static const TableResource relicInfo("Harvolen_RelicsList", TextDataHolder::GetTextData_RelicInfo,
                                     &TextData_RelicInfo::ReadTextData);

bool TextData_RelicInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // The first call of Read takes columns 0 to 3 and the second 5 to 8; column 4 is skipped.
        enum Column { Board = 5 };
        auto* relic = NewRow<_TextData_RelicInfo>();
        row.Read(0, relic->iRelic_Index, relic->iMainTab, relic->iMap_Index, relic->strRelicSprite);
        relic->strRelic_Name = Words(fmt::format("TextData.RelicsList.RelicName.{}", row.Id()));
        row.Read(Board, relic->iPrefab_Index, relic->iNeedLevel, relic->iTimeOnOff, relic->iTimeValue);
        m_dicTextData_RelicInfo.Add(row.Id(), relic);
        m_dicRelicMapping.Ensure(relic->iMap_Index).Add(relic);
        List<int>& maps = m_dicTextData_RelicTabInfo.Ensure(relic->iMainTab);
        // Several relics can share a region, so the check keeps a region from being listed twice
        // under its main tab. Regions stay in the order in which they first appear in the table.
        if (!maps.Contains(relic->iMap_Index)) maps.Add(relic->iMap_Index);
    });
}

TextData_RelicTributeInfo& TextDataHolder::GetTextData_RelicTributeInfo() {
    return Held<TextData_RelicTributeInfo>();
}
static const TableResource relicTributes("Harvolen_RelicTribute", TextDataHolder::GetTextData_RelicTributeInfo,
                                         &TextData_RelicTributeInfo::ReadTextData);

bool TextData_RelicTributeInfo::ReadTextData(std::string_view text) {
    m_dicTextData_RelicTributeInfo.Clear();
    return ReadTable(text, RowIds::EndBelowOne, [this](const TableRow& row) {
        auto* tribute = NewRow<_TextData_RelicTributeInfo>();
        row.Read(0, tribute->iRelicTribute_Index, tribute->iItem_Index, tribute->iRelicTribute_Energy,
                 tribute->iRelicTribute_Cost);
        m_dicTextData_RelicTributeInfo.Add(row.Id(), tribute);
    });
}

// --- Parts

TextData_RelicPartsInfo& TextDataHolder::GetTextData_RelicPartsInfo() {
    return Held<TextData_RelicPartsInfo>();
}
static const TableResource relicPartsInfo("Harvolen_Relics", TextDataHolder::GetTextData_RelicPartsInfo,
                                          &TextData_RelicPartsInfo::ReadTextData);

bool TextData_RelicPartsInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // Columns 0 to 7 are read before these, and column 8 is skipped. Three outcomes follow,
        // with stats, values and chance for each, in 9 to 11, 12 to 14 and 15 to 17. A name
        // without a number is one more than the name before it, so a new column in the table
        // shifts all the numbers after it.
        enum Column {
            Stats1 = 9,
            Values1,
            Chance1,
            WholeStats = 18,
            WholeValues,
            Item1,
            Item2 = 22,
            Energy = 24,
            ClimaxItem1 = 28,
            ClimaxItem4 = 34,
            ClimaxEnergy = 36
        };
        auto* part = NewRow<Row>();
        row.Read(0, part->iRelicParts_Index, part->iRelic_Index, part->iRelicMaterial_Index, part->iNeedLevel,
                 part->iPrevIndex, part->strSlotName, part->iType, part->iRestorePercentage);
        constexpr int Outcomes = 3, ColumnsOfEach = 3;
        for (int outcome = 0; outcome < Outcomes; ++outcome) {
            // For the last outcome, 2, this is 6, so its stats, values and chance are in columns
            // 15, 16 and 17.
            const int from = outcome * ColumnsOfEach;
            ReadParts(row[Stats1 + from], part->iStatus[outcome]);
            ReadParts(row[Values1 + from], part->iStatusValue[outcome]);
            part->iStatusPercentage[outcome] = row[Chance1 + from].Int();
        }
        ReadParts(row[WholeStats], part->iComplete_Status);
        ReadParts(row[WholeValues], part->iComplete_StatusValue);
        for (int column = Item1; column <= Item2; column += 2) {
            const int item = row[column].Int(), count = row[column + 1].Int();
            // A material counts only with both an item and a count, so a part has at most two here
            // and may have none.
            if (item != 0 && count != 0) part->List_RelicMaterial.Add({item, count});
        }
        row.Read(Energy, part->iDefaultMaterialCount, part->iRestoreBackDia, part->iClimax_Percent,
                 part->iClimax_Index);
        // All four pairs are kept, even those with zeros, unlike the materials above. The list
        // always has four entries, and whoever goes through it has to expect an item or a count of
        // 0.
        for (int column = ClimaxItem1; column <= ClimaxItem4; column += 2)
            part->List_ClimaxMaterial.Add({row[column].Int(), row[column + 1].Int()});
        row.Read(ClimaxEnergy, part->iClimax_NeedRelicPower, part->List_Climax_CompleteStat,
                 part->List_Climax_CompleteValue);
        m_dicTextData_RelicPartsInfo.Add(row.Id(), part);
        m_dicRelicPartsMapping.Ensure(part->iRelic_Index).Add(part);
        // Each row replaces the one before it, so what stays is the relic's last part in the order
        // of the table, whatever its level or index.
        m_dicTextData_LastRelicPartsInfo.Ensure(part->iRelic_Index) = part;
    });
}
int TextData_RelicPartsInfo::GetCountOfRelicPart(int index) const {
    const List<Row*>* parts = m_dicRelicPartsMapping.Find(index);
    return parts ? parts->Count() : 0;
}
bool TextData_RelicPartsInfo::IsMappingPartIndex(int iRelicIndex, int iPartIndex) const {
    const Row* part = m_dicTextData_RelicPartsInfo.Get(iPartIndex);
    // The null test comes first, so a part that wasn't found belongs to no relic.
    return part && part->iRelic_Index == iRelicIndex;
}

// --- Climax

TextData_RelicClimax& TextDataHolder::GetTextData_RelicClimax() {
    return Held<TextData_RelicClimax>();
}
static const TableResource relicClimax("Harvolen_RelicClimax", TextDataHolder::GetTextData_RelicClimax,
                                       &TextData_RelicClimax::ReadTextData);

bool TextData_RelicClimax::ReadTextData(std::string_view text) {
    m_dicTextData_RelicClimax.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* outcome = NewRow<_TextData_RelicClimax>();
        // Rows are kept by their own id, not by group, so finding the outcomes for a part means
        // comparing iGroup_Index with the part's iClimax_Index. With a million as certain, an
        // iSuccess_Percent of 250000 is a chance of 25%.
        row.Read(0, outcome->iIndex, outcome->iGroup_Index, outcome->iStat_Index, outcome->iStat_Value,
                 outcome->iSuccess_Percent);
        m_dicTextData_RelicClimax.Add(row.Id(), outcome);
    });
}
