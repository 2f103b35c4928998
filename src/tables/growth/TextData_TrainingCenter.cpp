/*
 * Reads the training centres and works out the stats that a centre's grade gives. GetStatByGrade
 * takes them from a fixed array, whereas GetStatByGrade_New finds the centre's row, picks a list
 * from TextData_Define by its currency and reads the grade's entry there. Both count grades from 1
 * and answer 0 for a grade or stat out of range.
 */
#include "tables/growth/TextData_TrainingCenter.h"

#include "game/GameMain.h"
#include "protocol/enums/GrowthLimits.h"
#include "tables/TableReader.h"
#include "tables/TextData_Define.h"

TextData_TrainingCenter& TextDataHolder::GetTextData_TrainingCenter() {
    return Held<TextData_TrainingCenter>();
}
static const TableResource trainingCenter("Harvolen_Training", TextDataHolder::GetTextData_TrainingCenter,
                                          &TextData_TrainingCenter::ReadTextData);

// Only the rows of the table are cleared; what the server sent is kept in the same object and
// outlasts another reading.
bool TextData_TrainingCenter::ReadTextData(std::string_view text) {
    m_dicTextData_TrainingCenter.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Name = 1, Currency, Place = 5, Fare = 8 };
        auto* centre = NewRow<_TextData_TrainingCenter>();
        centre->Int32_Training_Index = row.Id();
        centre->String_Training_Name = row[Name].Translated();
        row.Read(Currency, centre->_costType, centre->Int32_Training_Scale, centre->Int32_Training_MapID);
        const List<int> place = row[Place].Split().To<int>();
        // Has(1) asks for a second part, so a cell with fewer than two numbers leaves the place at
        // its default.
        if (place.Has(1)) centre->Place = {place[0], place[1]};
        centre->Int32_Training_WarpCost = row[Fare].Int();
        m_dicTextData_TrainingCenter.Add(row.Id(), centre);
    });
}

static constexpr uint32_t TopGrade = Limits::CentreGrades;

int TextData_TrainingCenter::GetStatByGrade(uint32_t _UInt32Grade, int _Int32StatType) {
    // One row for each grade, one column for each Stat: grade 4 with Agility reads Stats[3][2],
    // which is 3. If CentreGrades grows, rows must be added here, or the new grades would silently
    // give 0.
    static constexpr int Stats[TopGrade][4]{{2, 2, 2, 2}, {3, 2, 2, 2}, {3, 3, 2, 2}, {3, 3, 3, 2}, {3, 3, 3, 3},
                                            {4, 3, 3, 3}, {4, 4, 3, 3}, {4, 4, 4, 3}, {4, 4, 4, 4}, {5, 5, 5, 5}};
    const bool isKnown =
        _UInt32Grade >= 1 && _UInt32Grade <= TopGrade && _Int32StatType >= Power && _Int32StatType <= Technique;
    return isKnown ? Stats[_UInt32Grade - 1][_Int32StatType - Power] : 0;
}

// The stats of each grade. They depend on the currency in which players pay the centre; null if that isn't coins or
// gold.
static const List<EachLevelBaseStat>* GradesOf(const _TextData_TrainingCenter& centre) {
    // The result points into the settings rather than to a copy, so it should be used at once and
    // not stored.
    const TranningDetailBit& settings = TextDataHolder::GetTextData_Define()._STranningDetailBit;
    if (centre._costType == enum_CostType::Coin) return &settings._List_EachLevelBaseStat_Money;
    return centre._costType == enum_CostType::Gold ? &settings._List_EachLevelBaseStat_Gold : nullptr;
}
int TextData_TrainingCenter::GetStatByGrade_New(int i32TranningIndex, uint32_t _UInt32Grade, int _Int32StatType) const {
    const _TextData_TrainingCenter* centre = m_dicTextData_TrainingCenter.Get(i32TranningIndex);
    // The grade is checked before anything is subtracted from it: it is unsigned, and 0 - 1 would
    // wrap around to a huge number.
    if (_UInt32Grade < 1 || _UInt32Grade > TopGrade || !centre) return 0;
    const List<EachLevelBaseStat>* grades = GradesOf(*centre);
    if (!grades) return 0;
    // The settings may list fewer grades than TopGrade allows. Unlike an unknown centre or another
    // currency, which give 0 without a word, this is logged.
    if (grades->Count() < static_cast<int>(_UInt32Grade)) {
        Log::Error("TextData_TraningCenter _ GetStatByGrade_New _Error : ListDataSet.Count < _UInt32Grade / {} / {}",
                   i32TranningIndex, _UInt32Grade);
        return 0;
    }
    const EachLevelBaseStat& stats = (*grades)[static_cast<int>(_UInt32Grade) - 1];
    switch (_Int32StatType) {
    case Power: return stats._i32Him;
    case Constitution: return stats._i32_Con;
    case Agility: return stats._i32_Min;
    case Technique: return stats._i32_Mastery;
    default: return 0;
    }
}
