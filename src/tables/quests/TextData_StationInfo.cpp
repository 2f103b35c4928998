/*
 * Reads the levels of the stations and files each row by station and level, and also by its own
 * index. The short texts for windows are made from the stored numbers at each call.
 */
#include "tables/quests/TextData_StationInfo.h"

#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "tables/TableReader.h"
#include "tables/growth/Columns.h"

TextData_StationInfo& TextDataHolder::GetTextData_StationInfo() {
    return Held<TextData_StationInfo>();
}
static const TableResource stationInfo("Harvolen_StationInfo", TextDataHolder::GetTextData_StationInfo,
                                       &TextData_StationInfo::ReadTextData);

std::string _TextData_StationInfo::GradeText() const {
    return std::to_string(iLevel);
}
std::string _TextData_StationInfo::NameWithGrade() const {
    return LevelText(iLevel) + " " + strStationName;
}
std::string _TextData_StationInfo::AbilityText() const {
    // The division is between whole numbers and drops the rest: a rate of 125'000'000 gives 12.
    return PercentText(iAbilityRate / OnePercent);
}

bool TextData_StationInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // Column 2 is skipped. The reads then cover 3 to 6, 8 to 11 and 14 to 17, with the cells
        // of several parts at 7, 12 and 13.
        enum Column { Level = 3, Costs = 7, Chance, EvolveCosts = 12, EvolveChances, Charge };
        auto* station = NewRow<_TextData_StationInfo>();
        row.Read(0, station->iIndex, station->iGroupIdx);
        // The name hangs on the station, not on the row, so its levels share it: station 2 takes
        // "TextData.StationInfo.Name.2". The group must have been read before.
        station->strStationName = Words("TextData.StationInfo.Name." + std::to_string(station->iGroupIdx));
        row.Read(Level, station->iLevel, station->iExpToLevelUp, station->iAbilityRate, station->iGrowthCostType);
        ReadParts(row[Costs], station->iGrowthCost_Value);
        row.Read(Chance, station->iGrowthRate, station->iDiscountRate, station->iEvolution,
                 station->iEvolutionCostType);
        ReadParts(row[EvolveCosts], station->iEvolutionCost_Value);
        ReadParts(row[EvolveChances], station->iEvolutionRate);
        row.Read(Charge, station->iChargeRate, station->iMinContribution, station->iResetStation,
                 station->strStationIconName);

        m_dicTextData_StationInfo.Ensure(station->iGroupIdx).Add(station->iLevel, station);
        // If an index comes up again, the first row keeps it.
        if (!m_dicTextData_StationInfo_Each.Contains(station->iIndex))
            m_dicTextData_StationInfo_Each.Add(station->iIndex, station);
    });
}

std::string TextData_StationInfo::NameOf(int station) const {
    const auto* levels = m_dicTextData_StationInfo.Find(station);
    // The row of level 1 speaks for the station; without such a row the name is empty, even if
    // other levels exist.
    const _TextData_StationInfo* first = levels ? levels->Get(1) : nullptr;
    return first ? first->strStationName : "";
}
