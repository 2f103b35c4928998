// The places to which one can warp, and what that costs.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"

enum class enum_CostType : int32_t;
enum class enum_WarpType : int32_t;

class _TextData_WarpInfo {
public:
    int GetCost() const; // nothing on the map where the player is
    enum_CostType GetCostType() const;

    int iWarp_Index = 0;
    int iWarp_Type = 0;          // enum_WarpType
    bool _bIsShow_On_Ui = false; // on the maps, and a target of random warps
    std::string strWarp_Name, strWarp_Icon;
    int iWarp_CostType = 0; // enum_CostType: coins, silver or gold
    int iWarp_Cost = 0;
    int iWarp_Favorites = 0;
    int iWarp_MapID = 0;
    int iWarp_MapInfoID = 0;        // its area on the world map; 0 none
    Int3 WarpPoint, WarpCheckPoint; // the tile of arrival; 0, 0 is none
    int iWarp_Level = 0;            // for which it is recommended; 0 none
    int iVillageShortcutWarp = 0;   // its place among the villages of the quick warp; 0 none
};

class TextData_WarpInfo {
public:
    bool ReadTextData(std::string_view text);

    // The places of a map: first all of the first kind, then those of the next.
    List<const _TextData_WarpInfo*> GetTextDatas(int Mapindex, std::initializer_list<enum_WarpType> warpType) const;
    // The level of a place, coloured by how hard it is for the player; empty for 0.
    static std::string GetLevelOverColor(int iWarpLevel, int iMyLevel);

    Dictionary<int, _TextData_WarpInfo*> m_dicTextData_WarpInfo;
    Dictionary<int, Dictionary<enum_WarpType, List<_TextData_WarpInfo*>>> m_dic_MapId_WarpType;
    List<_TextData_WarpInfo*> All_List_Can_WarpRandom;
    Dictionary<int, List<_TextData_WarpInfo*>> m_dic_Scene_WarpList_ForRandom; // by map
    List<_TextData_WarpInfo*> VillageWarpList;                                 // by their place in the quick warp
};
