// What is known of a map before it is loaded: its kind, the rules of its sixteen inner maps, and how the groups of them
// lie on the pictures of the minimap and the world map. Shared by everybody who asks for it; only the geometry is
// worked out later, once.
#pragma once

#include "engine/Containers.h"
#include "engine/ContentPack.h"
#include "engine/Math.h"

class MapInfo;
enum class enum_Camera : int32_t;
enum class enum_CharLight : int32_t;
enum class enum_LightEff : int32_t;
enum class enum_MapDisplayType : int32_t;
enum class enum_MapSize : int32_t;
enum class enum_MapType : int32_t;
enum class enum_MapZone : int32_t;
enum class enum_MiniMapUse : int32_t;
enum class enum_PVP : int32_t;
enum class enum_Ride : int32_t;
enum class enum_Weather : int32_t;

struct InnerMapInfo {
    std::string GetMapName(int iMapIndex, int iInnerIndex) const;

    std::string MapName, AudioClipName; // the music
    enum_MiniMapUse MiniMapUse{};
    enum_Ride Rideable{};
    enum_PVP PVP{};
    enum_Weather Weather{};
    enum_CharLight CharLight{};
    enum_MapDisplayType MapDisplayType{};
    // What is allowed there: to warp, to be revived where one fell, to give up by a button of the minimap, and to be
    // led elsewhere by a quest.
    bool _bCanWarp = true, bWarpList = true, _b_CanResurrect_On_Tile = true, _b_CanEscapeButton = false,
         _b_CanQuestWarp = true;
    bool bVillage = false;
    int MapLightArr = 0;
    int i_Group = -1; // inner maps of a group share one picture; -1 none
    Color _Color_Direct_Light;
};

// How much of a group's picture is cut off and left free.
struct MapmarginInfo {
    int RightCut = 0, LeftCut = 0, TopCut = 0, BottomCut = 0, MarginTop = 0, MarginSide = 0;
    Array<int, 4> MapShape;
};
struct MapImageName {
    std::string WorldMap_Image_Name, MiniMap_Image_Name;
    bool CanZoomInOut = false, bWarpList = false, bCanQuestWarp = true; // the second: the world map lists its warps
    int _i32_Min_TileRange = 10, _i32_Max_TileRange = 40;
};

class MapInfo {
public:
    static constexpr std::string_view PackType = "mapinfo";
    static std::shared_ptr<MapInfo> FromPack(const PackEntry& entry);

    bool CheckCanUsePotion() const;
    std::string GetWorldMapName() const;
    std::string GetMapImage(bool IsMinimap, int GroupNum) const;

    int Index = 0;
    int MainGroupNum = -1; // the group that stands for the whole map
    int IsSmallMap_MapNum = -1;
    std::string WorldMapName;
    enum_LightEff LightEff{};
    enum_MapType MapType{};
    enum_Camera CameraSetting{}; // how the field is seen
    enum_MapZone MapZone{};
    enum_MapSize MapSize{256};        // the side of an inner map in tiles
    List<MapmarginInfo> MarginInfo;   // by group
    List<InnerMapInfo> InnerMapInfo_; // by the inner map's number
    Dictionary<int, MapImageName> Dic_Group_MiniMapImage;
    float _TerrainSize = 96;
};
