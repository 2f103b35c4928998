// The dungeons that are entered floor by floor or by difficulty.
#pragma once

#include "engine/Containers.h"
#include "engine/DateTime.h"

class _TextData_SpecialDungeonInfo {
public:
    std::string DungeonUseDow() const; // the days on which it opens
    std::string DungeonUseDowAndTime() const;

    int iDungeon_Index = 0, iDungeon_Floor = 0;
    int iDungeon_Type = 0; // a DungeonUITab, or Enum_DungeonType::ForsakenLandDungeon
    int iDungeon_UIType = 0, iDungeon_MapID = 0;
    std::string strDungeon_MapName, strDungeon_UIBg;
    int iDungeon_LimitLevel = 0, iDungeon_LimitLevelMax = 0, iDungeon_CostType = 0, iDungeon_Cost = 0;
    int iDungeon_StartH = 0, iDungeon_StartM = 0, iDungeon_EndH = 0, iDungeon_EndM = 0;
    int iDungeon_BasicTime = 0;     // not 0: the server tells how much time is left
    int iDungeon_Charging_Item = 0; // gives more time
    int iDungeon_MainDropListID = 0, iDungeon_DropListID = 0, iDungeon_WarpX = 0, iDungeon_WarpY = 0;
    List<int> listDungeon_dow; // from 1 for Sunday
    uint32_t uEventStartTimestamp = 0, uEventEndTimestamp = 0;
    int iDungeon_Difficulty = 0; // 0: has no choice of them
    int iLimit_Power = 0;        // the combat power that it asks for
    int iAutoTimeSet = 0;        // the client doesn't ask for it
    int iRecommendedPower = 0;   // 0 none
};

class TextData_SpecialDungeonInfo {
public:
    using Row = _TextData_SpecialDungeonInfo;
    using Floors = Dictionary<int, Row*>;

    bool ReadTextData(std::string_view text);
    const Dictionary<int, Floors>* GetDungeonInfo(int DungeonType) const {
        return m_dicTextData_SpecialDungeonInfo.Find(DungeonType);
    }
    const Row* GetDungeonInfoByDifficulty(Enum_DungeonType dungeonType, int dungeonIdx, int difficulty) const;
    const Row* GetDungeonInfoByMapIndex(int iMapIndex) const; // only the last floors count
    const Row* FirstFloorOf(int dungeon) const;               // null for a dungeon that isn't there
    std::string GetDungeonMapName(int iMapIndex, int iDungeonType) const;
    int RecommendedPowerAt(int level) const; // for whatever is made for that level; 0 none
    bool CheckEvent() const;                 // there are dungeons of events
    bool GetDungeonDifficultyChange(int iDungeonIndex) const;
    static TimeSpan GetDungeonLocalTime(int iHourTime, int iMinTime);
    static std::string GetStr_LocalDungeonTime(int iStartHours, int iStartMins, int iEndHours, int iEndMins,
                                               bool bLineChange);

    Dictionary<int, Dictionary<int, Floors>> m_dicTextData_SpecialDungeonInfo; // by type, dungeon and floor
    Dictionary<int, Floors> m_dicTextData_AllSpecialDungeonInfo;               // by dungeon and floor
    Dictionary<int, Row*> m_dic_SpecialDungeon_LastFloor;
    List<int> m_ListTextData_DifficultyIndex; // dungeons with a choice of difficulties
};
