/*
 * Reads the steps of the meditation towers and the limits at which towers wait. A TableResource
 * ties each resource name to the accessor of its table and to the ReadTextData that fills it. Each
 * step's row is shared by two dictionaries, one by row id and one by tower. GetMaxStep and
 * GetTabName look only in the second, so they give 0 and an empty name before the table is read.
 */
#include "tables/growth/MeditationTables.h"

#include "game/texts/Words.h"
#include "tables/TableReader.h"

TextData_MeditationInfo& TextDataHolder::GetTextData_MeditationInfo() {
    return Held<TextData_MeditationInfo>();
}
static const TableResource meditationInfo("Harvolen_MeditationInfo", TextDataHolder::GetTextData_MeditationInfo,
                                          &TextData_MeditationInfo::ReadTextData);

bool TextData_MeditationInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Step = 3, Stat1 = 5, Stat4 = 11 };
        auto* step = NewRow<_TextData_MeditationInfo>();
        row.Read(0, step->iIndex, step->iTab);
        step->strName = Words(fmt::format("TextData.MeditationInfo.Name.{}", step->iTab));
        row.Read(Step, step->iStep, step->iCost);
        // Four pairs of stat and value, in columns 5 and 6, 7 and 8, 9 and 10, 11 and 12. A pair
        // whose stat is 0 is left out.
        for (int column = Stat1; column <= Stat4; column += 2)
            if (MeditationStatData stat{row[column].Int(), row[column + 1].Int()}; stat.iStat_Index != 0)
                step->List_MeditationStatData.Add(stat);
        m_dicTextData_MeditationInfo.Add(row.Id(), step);
        m_dicTextData_MeditationTabInfo.Ensure(step->iTab).Add(step);
    });
}
int TextData_MeditationInfo::GetMaxStep(int iTab) const {
    const auto* steps = m_dicTextData_MeditationTabInfo.Find(iTab);
    // Takes the tower's last row without searching for the highest step, so the table must list a
    // tower's steps in rising order. The list is never empty, as ReadTextData adds a row right
    // after Ensure.
    return steps ? (*steps)[steps->Count() - 1]->iStep : 0;
}
std::string TextData_MeditationInfo::GetTabName(int iTab) const {
    const auto* steps = m_dicTextData_MeditationTabInfo.Find(iTab);
    return steps ? (*steps)[0]->strName : "";
}

TextData_MeditationLimitInfo& TextDataHolder::GetTextData_MeditationLimitInfo() {
    return Held<TextData_MeditationLimitInfo>();
}
static const TableResource meditationLimitInfo("Harvolen_MeditationLimitInfo",
                                               TextDataHolder::GetTextData_MeditationLimitInfo,
                                               &TextData_MeditationLimitInfo::ReadTextData);

bool TextData_MeditationLimitInfo::ReadTextData(std::string_view text) {
    m_dicTextData_MeditationLimitInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* limit = NewRow<_TextData_MeditationLimitInfo>();
        row.Read(0, limit->iIndex, limit->iLimit);
        m_dicTextData_MeditationLimitInfo.Add(row.Id(), limit);
    });
}
