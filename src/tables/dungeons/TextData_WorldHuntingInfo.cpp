/*
 * Reads the table of hunting grounds and finds the ground that belongs to a dungeon. GroundHere
 * passes the game's current hunting index to LimitedGround, which in turn relies on GetDungeonData
 * and lets through only grounds with a daily limit.
 */
#include "tables/dungeons/TextData_WorldHuntingInfo.h"

#include "game/GameMain.h"
#include "tables/TableReader.h"

TextData_WorldHuntingInfo& TextDataHolder::GetTextData_WorldHuntingInfo() {
    return Held<TextData_WorldHuntingInfo>();
}
static const TableResource worldHuntingInfo("Harvolen_WorldHuntingInfo", TextDataHolder::GetTextData_WorldHuntingInfo,
                                            &TextData_WorldHuntingInfo::ReadTextData);

bool TextData_WorldHuntingInfo::ReadTextData(std::string_view text) {
    m_dicTextData_WorldHunt.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* ground = NewRow<_TextData_WorldHuntingInfo>();
        row.Read(0, ground->iIndex, ground->iDungeon_Index, ground->iRefill_Type, ground->iRefill_Value,
                 ground->iDaily_Limit, ground->List_RewardICon);
        m_dicTextData_WorldHunt.Add(row.Id(), ground);
    });
}
const _TextData_WorldHuntingInfo* TextData_WorldHuntingInfo::GetDungeonData(int iDungeonIndex) const {
    // The dictionary is keyed by row, not by dungeon, so every lookup walks through it and stops
    // at the first match.
    for (const auto& [index, ground] : m_dicTextData_WorldHunt)
        if (ground->iDungeon_Index == iDungeonIndex) return ground;
    return nullptr;
}
const _TextData_WorldHuntingInfo* TextData_WorldHuntingInfo::LimitedGround(int dungeon) const {
    const _TextData_WorldHuntingInfo* ground = GetDungeonData(dungeon);
    // Null has two meanings here: no ground for the dungeon, or one whose daily limit is 0.
    // Callers that must tell them apart need GetDungeonData.
    return ground && ground->iDaily_Limit != 0 ? ground : nullptr;
}
const _TextData_WorldHuntingInfo* TextData_WorldHuntingInfo::GroundHere() const {
    return LimitedGround(Game()._iWorldHuntIndex);
}
