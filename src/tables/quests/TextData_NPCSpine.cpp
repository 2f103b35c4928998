/*
 * Loads shopkeepers' portraits and voices into a dictionary keyed by the NPC in column 1, not by
 * the row's number.
 */
#include "tables/quests/TextData_NPCSpine.h"

#include "tables/TableReader.h"

TextData_NPCSpine& TextDataHolder::GetTextData_NPCSpine() {
    return Held<TextData_NPCSpine>();
}
static const TableResource npcSpine("Harvolen_NPCShopSpine", TextDataHolder::GetTextData_NPCSpine,
                                    &TextData_NPCSpine::ReadTextData);

bool TextData_NPCSpine::ReadTextData(std::string_view text) {
    dic_Spine.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Npc = 1, Greetings = 4 };
        auto* portrait = NewRow<NPC_SpineData>();
        // The two calls fill columns 1 and 2, then 4 and 5; column 3 is skipped.
        row.Read(Npc, portrait->iNpc_Index, portrait->str_Spine);
        row.Read(Greetings, portrait->List_strNpc_EnterVoice, portrait->List_strNpc_QuitVoice);
        dic_Spine.Add(portrait->iNpc_Index, portrait);
    });
}
