// The daily dungeons, and the state of the one that the player is in. The source file is DailyTables.cpp.
#pragma once

#include "engine/Containers.h"

class _TextData_DailyDungeon {
public:
    int iDungeon_Index = 0, iDungeon_Floor = 0, iDungeon_MapIndex = 0;
    std::string strDungeon_MapName, strDungeon_MapIconName;
    int iDungeon_RecommendedPower = 0;
    List<std::string> strDungeon_RewardIcons, iDungeon_RewardExpain; // the texts hold numbers, also in the lists below
    List<bool> iDungeon_RewardBoundType;
    int iDungeon_RewardCnt = 0;
    List<std::string> iDungeon_ClearReward_Box, iDungeon_ClearReward_BoxCnt;
    int iDungeon_GoodsType = 0, iDungeon_GoodsJoin = 0; // the currency and the price of entering
    uint32_t iDungeon_LimitTime = 0;
    DailyDungeon_Type ClearType{};
    int iDungeon_ClearTarget = 0;
    int iDungeon_TalkIndex = 0; // the talk at the end
};

class TextData_DailyDungeon {
public:
    bool ReadTextData(std::string_view text);
    const _TextData_DailyDungeon* Return_DailyInfo(int i32DungeonIndex, int i32DungeonFloor) const;
    bool DailyDungeon_Check(int i32MapIndex) const;  // whether a daily dungeon begins on that map
    std::string Return_DailyExpain(int value) const; // the text of the task for a DailyDungeon_Type
    int Find_DungeonTalkIndex(int iDungeonIndex, int iDungeonFloor) const; // the talk at the end of the floor; 0: none

    Dictionary<int, Dictionary<int, _TextData_DailyDungeon*>> dic_DailyDungeon; // by dungeon and floor
    std::string Loc_Key = "UI.DAILY.DUNGEON.TARGET.EXPAIN."; // the first part of the keys of these texts

    // --- The state of the game, which doesn't come from the table
    // How often the player can still enter each dungeon, as the server has told.
    Dictionary<int, int> dic_LimitDailyDungeon;
    int iDungeonTalkIndex = 0; // the talk at the end of the present floor; 0: none
    // The player has won, and the client asks for the reward after the next change of the scene.
    void Dungeon_Setting() { bDungeonClearCheck = true; }
    bool bDungeonClearCheck = false;
};
