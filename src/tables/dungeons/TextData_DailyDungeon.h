// The daily dungeons, and what the client keeps of the one that runs. Its source is DailyTables.cpp.
#pragma once

#include "engine/Containers.h"

class _TextData_DailyDungeon {
public:
    int iDungeon_Index = 0, iDungeon_Floor = 0, iDungeon_MapIndex = 0;
    std::string strDungeon_MapName, strDungeon_MapIconName;
    int iDungeon_RecommendedPower = 0;
    List<std::string> strDungeon_RewardIcons, iDungeon_RewardExpain; // numbers as texts, here and below
    List<bool> iDungeon_RewardBoundType;
    int iDungeon_RewardCnt = 0;
    List<std::string> iDungeon_ClearReward_Box, iDungeon_ClearReward_BoxCnt;
    int iDungeon_GoodsType = 0, iDungeon_GoodsJoin = 0; // what entering costs
    uint32_t iDungeon_LimitTime = 0;
    DailyDungeon_Type ClearType{};
    int iDungeon_ClearTarget = 0;
    int iDungeon_TalkIndex = 0; // said at the end
};

class TextData_DailyDungeon {
public:
    bool ReadTextData(std::string_view text);
    const _TextData_DailyDungeon* Return_DailyInfo(int i32DungeonIndex, int i32DungeonFloor) const;
    bool DailyDungeon_Check(int i32MapIndex) const;  // one begins on that map
    std::string Return_DailyExpain(int value) const; // the task, by DailyDungeon_Type

    Dictionary<int, Dictionary<int, _TextData_DailyDungeon*>> dic_DailyDungeon; // by dungeon and floor
    std::string Loc_Key = "UI.DAILY.DUNGEON.TARGET.EXPAIN.";                    // with which the terms of tasks begin

    // --- Of the running game, not of the table
    Dictionary<int, int> dic_LimitDailyDungeon; // entries by dungeon, as the server has told them
    int iDungeonTalkIndex = 0;                  // what is said at the end of the floor that the player is on; 0 nothing
    void Find_DungeonTalkIndex(int iDungeonIndex, int iDungeonFloor); // puts it there
    bool bDungeonClearCheck = false; // the player has cleared one, whose reward is asked for after the next scene
    void Dungeon_Setting() { bDungeonClearCheck = true; }
};
