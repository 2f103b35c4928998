// The dungeons that are entered floor by floor or by difficulty.
#pragma once

#include "engine/Containers.h"
#include "protocol/EntryTerms.h"

enum class enum_CostType : int32_t;

class _TextData_SpecialDungeonInfo {
public:
    std::string DungeonUseDow() const;        // the days on which it opens
    std::string DungeonUseDowAndTime() const; // the same with the hours
    DungeonHours OpenHours() const { return {iDungeon_StartH, iDungeon_StartM, iDungeon_EndH, iDungeon_EndM}; }

    int iDungeon_Index = 0, iDungeon_Floor = 0;
    int iDungeon_Type = 0;   // a DungeonUITab
    int iDungeon_UIType = 0; // the main tab of the window that lists it, an enum_DungeonMainTab
    int iDungeon_MapID = 0;
    std::string strDungeon_MapName, strDungeon_UIBg;         // the name, and the picture of the card
    int iDungeon_LimitLevel = 0, iDungeon_LimitLevelMax = 0; // the lowest and the highest level of those who enter
    enum_CostType iDungeon_CostType{};                       // the money in which entering is paid
    int iDungeon_Cost = 0;
    int iDungeon_StartH = 0, iDungeon_StartM = 0, iDungeon_EndH = 0, iDungeon_EndM = 0; // see OpenHours
    int iDungeon_BasicTime = 0;     // seconds that a player may spend there; 0: as long as he likes
    int iDungeon_Charging_Item = 0; // the item that buys more time there; 0: none does
    int iDungeon_MainDropListID = 0, iDungeon_DropListID = 0; // the drops that the window shows first, and all drops
    int iDungeon_WarpX = 0, iDungeon_WarpY = 0;               // not used: where players arrive
    List<int> listDungeon_dow;                                // the weekdays on which the dungeon opens; Sunday is 1
    uint32_t uEventStartTimestamp = 0;                        // not used
    uint32_t uEventEndTimestamp = 0;                          // for dungeons of events: the server time of its end
    int iDungeon_Difficulty = 0;                              // 0: the dungeon has no difficulties to choose from
    int iLimit_Power = 0;                                     // the least combat power of those who enter
    int iAutoTimeSet = 0;                                     // a column that the client doesn't use
};

class TextData_SpecialDungeonInfo {
public:
    using Row = _TextData_SpecialDungeonInfo;
    using Floors = Dictionary<int, Row*>;

    bool ReadTextData(std::string_view text);
    // All dungeons of an iDungeon_Type; null if there are none.
    const Dictionary<int, Floors>* GetDungeonInfo(int DungeonType) const {
        return m_dicTextData_SpecialDungeonInfo.Find(DungeonType);
    }
    // The dungeon's first floor of this difficulty; null if there is none. dungeonType: an iDungeon_Type
    const Row* GetDungeonInfoByDifficulty(int dungeonType, int dungeonIdx, int difficulty) const;
    const Row* GetDungeonInfoByMapIndex(int iMapIndex) const; // for dungeons of a single map: looks at last floors
    const Row* FirstFloorOf(int dungeon) const;               // null for a dungeon that isn't there
    std::string GetDungeonMapName(int iMapIndex, int iDungeonType) const; // empty if no such dungeon is on that map
    bool CheckEvent() const;                                              // whether the table has dungeons of events
    bool GetDungeonDifficultyChange(int iDungeonIndex) const;             // whether players can choose its difficulty

    Dictionary<int, Dictionary<int, Floors>> m_dicTextData_SpecialDungeonInfo; // by type, dungeon and floor
    Dictionary<int, Floors> m_dicTextData_AllSpecialDungeonInfo;               // by dungeon and floor
    Dictionary<int, Row*> m_dic_SpecialDungeon_LastFloor;
    List<int> m_ListTextData_DifficultyIndex; // dungeons with a choice of difficulties
};
