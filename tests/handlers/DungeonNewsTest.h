// The base of tests of what the server tells of dungeons and grounds.
#pragma once

#include "ui/ScreenTest.h"

#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"

class DungeonNewsTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        Game().realTimeSinceGameStart = 1'000'000;
        process = Game().networkProcess.get();
    }
    static uint32_t Now() { return Game().GetTImestampNowRealTime(); }
    // A dungeon with one floor, whose map has the same number.
    static void AddDungeon(_TextData_SpecialDungeonInfo& row, int index) {
        row.iDungeon_Index = row.iDungeon_MapID = index;
        TextDataHolder::GetTextData_SpecialDungeonInfo().m_dicTextData_AllSpecialDungeonInfo.Add(index, {{1, &row}});
    }

    NetworkProcess* process = nullptr;
};
