// The base of tests of what the server tells of dungeons and grounds.
#pragma once

#include "handlers/ScreenNewsTest.h"

#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"

class DungeonNewsTest : public ScreenNewsTest {
protected:
    // A dungeon with one floor, whose map has the same number.
    static void AddDungeon(_TextData_SpecialDungeonInfo& row, int index) {
        row.iDungeon_Index = row.iDungeon_MapID = index;
        TextDataHolder::GetTextData_SpecialDungeonInfo().m_dicTextData_AllSpecialDungeonInfo.Add(index, {{1, &row}});
    }
};
