// The daily dungeons. The source file is DailyTables.cpp.
#pragma once

#include "engine/Containers.h"

class _TextData_DailyDungeon {
public:
    int iDungeon_Index = 0, iDungeon_Floor = 0, iDungeon_MapIndex = 0;
    std::string strDungeon_MapName, strDungeon_MapIconName;
    int iDungeon_RecommendedPower = 0;
    // The items that can be won there, and their pictures on the card; "0": none. An item that can't be read is 0.
    List<int> iDungeon_RewardExpain;
    List<std::string> strDungeon_RewardIcons;
    int iDungeon_RewardCnt = 0;            // how many are shown
    bool iDungeon_RewardBoundType = false; // whether they are bound; the table has no column for it
    int iDungeon_GoodsJoin = 0;            // the price of entering
    uint32_t iDungeon_LimitTime = 0;       // seconds
    DailyDungeon_Type ClearType{};         // the task
    int iDungeon_ClearTarget = 0;          // the NPC that the task is about; 0: none
    int iDungeon_TalkIndex = 0;            // the talk at the end
    // Not used.
    List<std::string> iDungeon_ClearReward_Box, iDungeon_ClearReward_BoxCnt;
    int iDungeon_GoodsType = 0;
};

class TextData_DailyDungeon {
public:
    bool ReadTextData(std::string_view text);
    // Null if there is no such floor.
    const _TextData_DailyDungeon* Return_DailyInfo(int i32DungeonIndex, int i32DungeonFloor) const;
    bool DailyDungeon_Check(int i32MapIndex) const;  // whether a daily dungeon begins on that map
    std::string Return_DailyExpain(int value) const; // the text of the task for a DailyDungeon_Type
    int Find_DungeonTalkIndex(int iDungeonIndex, int iDungeonFloor) const; // the talk at the end of the floor; 0: none

    Dictionary<int, Dictionary<int, _TextData_DailyDungeon*>> dic_DailyDungeon; // by dungeon and floor
    std::string Loc_Key = "UI.DAILY.DUNGEON.TARGET.EXPAIN."; // the first part of the keys of these texts
};
