// The named places that the player can be brought to.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"

enum class enum_CostType : int32_t;

enum class enum_WarpType : int32_t;

class _TextData_WarpInfo {
public:
    int GetCost() const; // nothing on the map of the place
    enum_CostType GetCostType() const;
    bool HasArrival() const { return WarpCheckPoint != Int3{}; }

    int iWarp_Index = 0;
    enum_WarpType iWarp_Type{};
    bool _bIsShow_On_Ui = false;
    std::string strWarp_Name, strWarp_Icon;
    int iWarp_CostType = 0, iWarp_Cost = 0;
    int iWarp_Favorites = 0; // 1: the world map lists it
    int iWarp_MapID = 0, iWarp_MapInfoID = 0;
    Int3 WarpPoint, WarpCheckPoint; // the same tile
    int iWarp_Level = 0;
    int iVillageShortcutWarp = 0; // its place on the bar of villages; 0 none
};

class TextData_WarpInfo {
public:
    using Row = _TextData_WarpInfo;

    bool ReadTextData(std::string_view text);
    const Row* Find(int index) const { return m_dicTextData_WarpInfo.Get(index); }
    List<Row*> GetTextDatas(int Mapindex, const List<enum_WarpType>& warpType) const;
    static std::string GetLevelOverColor(int iWarpLevel, int iMyLevel); // red far above the player

    Dictionary<int, Row*> m_dicTextData_WarpInfo;
    Dictionary<int, Dictionary<enum_WarpType, List<Row*>>> m_dic_MapId_WarpType;
    // Where a charm can take the player: anywhere, and by map.
    List<Row*> All_List_Can_WarpRandom;
    Dictionary<int, List<Row*>> m_dic_Scene_WarpList_ForRandom;
    List<Row*> VillageWarpList; // in the order of the bar
};
