/*
 * Fills a dictionary of NPC places by row index, emptying it first. The six fields are read from
 * consecutive columns starting at 0, so iManIndex must stay in the call, or the map and the tile
 * would come from the wrong columns.
 */
#include "tables/quests/TextData_NPCPosInfo.h"

#include "tables/TableReader.h"

TextData_NPCPosInfo& TextDataHolder::GetTextData_NPCPosInfo() {
    return Held<TextData_NPCPosInfo>();
}
static const TableResource npcPosInfo("Harvolen_NPCPosInfo", TextDataHolder::GetTextData_NPCPosInfo,
                                      &TextData_NPCPosInfo::ReadTextData);

bool TextData_NPCPosInfo::ReadTextData(std::string_view text) {
    m_dicTextData_NPCPosInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* place = NewRow<_TextData_NPCPosInfo>();
        row.Read(0, place->iIndex, place->iNpcIndex, place->iManIndex, place->iLocalMapIndex, place->vecPos.X,
                 place->vecPos.Y);
        m_dicTextData_NPCPosInfo.Add(place->iIndex, place);
    });
}
