/*
 * Reads the steps of the tutorial into a dictionary by their index, which is emptied before each
 * reading.
 */
#include "tables/quests/TextData_Tutorial.h"

#include "tables/TableReader.h"

TextData_Tutorial& TextData_Tutorial::Table() {
    // Made at the first call and never deleted, so the reference stays good even while static
    // objects are destroyed at exit.
    static auto& held = *new TextData_Tutorial;
    return held;
}
static const TableResource olderTutorial("Harvolen_Tutorial", TextData_Tutorial::Table,
                                         &TextData_Tutorial::ReadTextData);

bool TextData_Tutorial::ReadTextData(std::string_view text) {
    m_dicTextData_Tutorial.Clear();
    return ReadTable(text, RowIds::EndBelowOne, [this](const TableRow& row) {
        enum Column { Text = 7, Quest };
        auto* step = NewRow<_TextData_Tutorial>();
        row.Read(0, step->iTutorial_Index, step->iTutorial_Group, step->iTutorial_UIPos, step->iTutorial_UIType,
                 step->iTutorial_Alpha, step->fTutorial_Delay, step->fTutorial_Delay_Click);
        step->strTutorial_Explain = row[Text].Translated();
        const int prop =
            row.Read(Quest, step->iTutorial_Quest, step->List_Item, step->iTutorial_Otherwise, step->fTutorial_Longest);
        step->strTutorial_Prop = row[prop].Text();
        m_dicTextData_Tutorial.Add(step->iTutorial_Index, step);
    });
}
