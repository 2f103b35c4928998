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
    bool _bCanWarp = true;
    bool _b_CanResurrect_On_Tile = true; // whoever falls can rise on the spot
    bool _b_CanEscapeButton = false;     // the minimap has a button for who gives up
    bool _b_CanQuestWarp = true;         // quests may lead the player elsewhere
    bool bVillage = false;
    int i_Group = -1; // inner maps of a group share one picture; -1 none
    Color _Color_Direct_Light;
    // Descriptions have these, too; nobody asks for them.
    enum_MapDisplayType MapDisplayType{};
    bool bWarpList = true;
    int MapLightArr = 0;
};

// How a group lies on its picture, see GroupPicture.
struct MapmarginInfo {
    int RightCut = 0, LeftCut = 0, TopCut = 0, BottomCut = 0; // eighths of the whole square that are left out
    int MarginTop = 0, MarginSide = 0;                        // in pixels
    Array<int, 4> MapShape; // of the older window: rows of inner maps left out at the lower, left, upper, right corner
};
struct MapImageName {
    std::string WorldMap_Image_Name, MiniMap_Image_Name;
    bool CanZoomInOut = false; // on the world map, which then also lists the group's warps
    bool bWarpList = false;    // it lists them without zooming
    // Nobody asks for these.
    bool bCanQuestWarp = true;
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
    int MainGroupNum = -1;    // the group that stands for the whole map
    std::string WorldMapName; // in the texts of quests; others take GetWorldMapName
    enum_MapType MapType{};
    enum_Camera CameraSetting{}; // how the field is seen
    enum_MapZone MapZone{};
    enum_MapSize MapSize{256};        // the side of an inner map in tiles
    List<MapmarginInfo> MarginInfo;   // by group
    List<InnerMapInfo> InnerMapInfo_; // by the inner map's number
    Dictionary<int, MapImageName> Dic_Group_MiniMapImage;
    // Nobody asks for these.
    int IsSmallMap_MapNum = -1;
    enum_LightEff LightEff{};
    float _TerrainSize = 96;
};
