// The named places to which a player can be warped.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"

enum class enum_CostType : int32_t;

enum class enum_WarpType : int32_t;

class _TextData_WarpInfo {
public:
    // How all windows and messages call the place.
    std::string GetName() const { return strWarp_Name; }
    int GetCost() const;               // what the player pays from where he is
    enum_CostType GetCostType() const; // coins for any number that isn't a currency for warps
    // False: it only names a place.
    bool HasArrival() const { return WarpCheckPoint != Int3{}; }

    int iWarp_Index = 0;
    enum_WarpType iWarp_Type{};
    bool _bIsShow_On_Ui = false; // the world map lists it
    std::string strWarp_Name, strWarp_Icon;
    int iWarp_CostType = 0;  // as in the table; use GetCostType() instead
    int iWarp_Cost = 0;      // the full price; use GetCost() instead
    int iWarp_Favorites = 0; // 1: see UICon_WorldMap::SetListType_Area
    int iWarp_MapID = 0;
    int iWarp_MapInfoID = 0;        // the area of the map under which the world map lists it; 0: it isn't listed
    Int3 WarpPoint, WarpCheckPoint; // the tile; the second one tells whether the table has it
    int iWarp_Level = 0;            // the level of the monsters there; 0: none are told of
    int iVillageShortcutWarp = 0;   // its place on the bar of village buttons; 0: it isn't there
};

class TextData_WarpInfo {
public:
    using Row = _TextData_WarpInfo;

    bool ReadTextData(std::string_view text);
    const Row* Find(int index) const { return m_dicTextData_WarpInfo.Get(index); }    // null: there is no such place
    List<Row*> GetTextDatas(int Mapindex, const List<enum_WarpType>& warpType) const; // those on a map, type by type
    // The level as a text, in red if the player's own level is far too low.
    static std::string GetLevelOverColor(int iWarpLevel, int iMyLevel);

    Dictionary<int, Row*> m_dicTextData_WarpInfo;
    Dictionary<int, Dictionary<enum_WarpType, List<Row*>>> m_dic_MapId_WarpType; // by map and type
    // The places to which a random warp can lead: all of them, and by map.
    List<Row*> All_List_Can_WarpRandom;
    Dictionary<int, List<Row*>> m_dic_Scene_WarpList_ForRandom;
    List<Row*> VillageWarpList; // in the order of the bar of village buttons
};
