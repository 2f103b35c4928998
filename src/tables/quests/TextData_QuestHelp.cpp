/*
 * Loads quest help into a dictionary whose key packs the map, inner map and quest into one number,
 * the same one that GetData builds for a lookup.
 */
#include "tables/quests/TextData_QuestHelp.h"

#include "engine/Log.h"
#include "tables/TableReader.h"

TextData_QuestHelp& TextDataHolder::GetTextData_QuestHelp() {
    return Held<TextData_QuestHelp>();
}
static const TableResource questHelp("Harvolen_Quest_Help", TextDataHolder::GetTextData_QuestHelp,
                                     &TextData_QuestHelp::ReadTextData);

bool TextData_QuestHelp::ReadTextData(std::string_view text) {
    Dic_QuestHelp.Clear();
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        enum Column { Map = 1, Text = 8 };
        auto* help = NewRow<_TextData_QuestHelp>();
        help->_Str_Head = row[0].Translated();
        row.Read(Map, help->_i32MapIndex, help->_i32InnerMapNum, help->_i32QuestIndex, help->_str_SpineName,
                 help->_i32_DurationTic, help->_str_VoiceFileName, help->_i32_Dleay);
        help->_str_Explain = row[Text].Translated();
        // Map 12, inner map 3 and quest 45 give (45 * 100000 + 12) * 100 + 3 = 450001203. Keys
        // stay distinct while inner maps are within 0 to 99 and maps within 0 to 99999. On a
        // conflict the earlier row stays.
        const int64_t key = MakeKey(help->_i32MapIndex, help->_i32InnerMapNum, help->_i32QuestIndex);
        if (const auto* known = Dic_QuestHelp.Get(key))
            Log::Error("TextData_QuestHelp ReadTextdata Error - Dic_QuestHelp Key Conflict : {} / {} / {}", key,
                       help->_Str_Head, known->_Str_Head);
        else
            Dic_QuestHelp.Add(key, help);
    });
}
