/*
 * Reads the same text as the table of the endless tower, but into rows of a different shape, so a
 * change to its columns concerns both readers. Each row goes into two dictionaries, which share
 * the row object.
 */
#include "tables/dungeons/TrainingCaveTable.h"

#include "engine/Numbers.h"
#include "tables/TableReader.h"

TextData_TraningCaveInfo& TextDataHolder::GetTextData_TraningCaveInfo() {
    return Held<TextData_TraningCaveInfo>();
}
static const TableResource trainingCave("Harvolen_TrainigCaveInfo", TextDataHolder::GetTextData_TraningCaveInfo,
                                        &TextData_TraningCaveInfo::ReadTextData);

bool TextData_TraningCaveInfo::ReadTextData(std::string_view text) {
    m_dicTextData_TraningCaveInfo.Clear();
    m_dicTraningCaveFloor.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // Level starts a run of three columns, 2 to 4. Blessing follows Monsters, so it is 8.
        enum Column { Level = 2, Monsters = 7, Blessing, FirstExp = 10, Seconds = 12 };
        auto* floor = NewRow<_TextData_TraningCaveInfo>();
        floor->iCave_Index = floor->iFloor = row.Id();
        row.Read(Level, floor->iRecommendedlevel, floor->iRewardItem, floor->iRewardCount);
        floor->iMonster = row[Monsters].Split().To<int>();
        floor->iCost = ParseNumberOr(row[Blessing].Text(), 0);
        floor->iRewardEXP = row[FirstExp].Int();
        floor->iLimitTime = ParseNumberOr(row[Seconds].Text(), 0);
        m_dicTextData_TraningCaveInfo.Set(floor->iCave_Index, floor);
        // Set with a new list of one row keeps a repeated floor from growing the list.
        m_dicTraningCaveFloor.Set(floor->iFloor, {floor});
    });
}
