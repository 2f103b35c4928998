// Facts about a map that are known without loading it: its kind, the rules of its sixteen inner maps, and where groups
// of inner maps are on the pictures of the minimap and the world map. All users share one object for each map.
#pragma once

#include "engine/Containers.h"
#include "engine/ContentPack.h"
#include "engine/Math.h"
#include "map/GroupCoordinates.h"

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

// A way from an inner map to another map.
struct WarpInfo {
    int MapIndex = 0, MapNum = 0; // the other map, and its inner map where the way ends
    int InWarpNum = 0, InWarpDir = 0;
};

std::string NameOfMap(int map); // as all windows and messages write it, for maps without a file, too

struct InnerMapInfo {
    std::string GetMapName(int iMapIndex, int iInnerIndex) const;
    bool AllowsRidingWith(int rank) const; // whether a tablet of this rank is good enough to ride there

    std::optional<std::string> MapName; // what quests call it, if that isn't GetMapName; see MapInfo::NameInQuests
    std::string AudioClipName;          // the music
    enum_MiniMapUse MiniMapUse{};
    enum_Ride Rideable{};
    enum_PVP PVP{};
    enum_Weather Weather{};
    enum_CharLight CharLight{};
    bool _bCanWarp = true;
    bool _b_CanResurrect_On_Tile = true; // a dead player can revive where he has died
    bool _b_CanEscapeButton = false;     // the minimap has a button for players who are stuck
    bool _b_CanQuestWarp = true;         // quests may warp the player away from here
    bool bVillage = false;
    int i_Group = -1; // inner maps of the same group share a picture; -1: no group
    Color _Color_Direct_Light;
    List<WarpInfo> OupWarpInfo; // the ways to other maps; the map tool writes them for game servers
    // The data has these fields, too, but the client doesn't use them.
    enum_MapDisplayType MapDisplayType{};
    bool bWarpList = true;
    int MapLightArr = 0;
};

// Where a group is on its picture; see GroupPicture.
struct MapmarginInfo {
    // How many eighths of the whole square are cut off at each side.
    int RightCut = 0, LeftCut = 0, TopCut = 0, BottomCut = 0;
    int MarginTop = 0, MarginSide = 0; // in pixels
    // For the older window: how many rows of inner maps are left out at the lower, left, upper and right corner.
    Array<int, 4> MapShape;
};
struct MapImageName {
    std::string WorldMap_Image_Name, MiniMap_Image_Name;
    bool CanZoomInOut = false; // the world map can zoom in on the group, and then lists its warps
    bool bWarpList = false;    // the group's warps are listed even without zooming in
    // The client doesn't use these.
    bool bCanQuestWarp = true;
    int _i32_Min_TileRange = 10, _i32_Max_TileRange = 40;
};

class MapInfo {
public:
    static constexpr std::string_view PackType = "mapinfo";
    static std::shared_ptr<MapInfo> FromPack(const PackEntry& entry);

    bool CheckCanUsePotion() const;
    std::string GetWorldMapName() const;
    std::string NameInQuests() const;          // of the map
    std::string NameInQuests(int inner) const; // of that inner map
    std::string GetMapImage(bool IsMinimap, int GroupNum) const;
    int NumberAt(const Int3& tile) const;                   // the number of the inner map that the tile belongs to
    const InnerMapInfo* InnerMapAt(const Int3& tile) const; // null for a tile outside of the map
    std::string NameAt(const Int3& tile) const;             // the inner map's name; empty outside of the map

    // --- Where the inner maps lie (MapInfo_Coordinates.cpp)
    enum class enum_MapRectType { Tile_Coordinate, Engine_Coordinate }; // in tiles, or in the world
    // Engine_Coordinate: from a tile to its middle in the world, as x and z; Tile_Coordinate: back. Without a loaded
    // map the world is seen as in GroupCoordinates.h, and so it is for all that follows.
    static Vector3 GetCoordinate(enum_MapRectType WantType, const Vector3& Pos);
    Vector2 GetMapOriginCoordinate(enum_MapRectType Type, int MapNum) const; // the first tile of an inner map
    // The corners of an inner map: at the bottom, the left, the top and the right.
    Array<Vector3, 4> GetMap_Rect_MapNum(enum_MapRectType Type, int MapNum) const;
    // By the group's number. It is worked out when it is first needed.
    const Dictionary<int, Mapinfo_MapGroup_CoordinateInfo>& Dic_CoordinateData();
    void SetMapinfoCoordinateData(); // works it out anew

    int Index = 0;
    int MainGroupNum = -1;                   // the group that is shown for the whole map
    std::optional<std::string> WorldMapName; // what quests call it, if that isn't GetWorldMapName
    enum_MapType MapType{};
    enum_Camera CameraSetting{}; // the camera for this map
    enum_MapZone MapZone{};
    enum_MapSize MapSize{256};        // the length of an inner map's side, in tiles
    List<MapmarginInfo> MarginInfo;   // by the group's number
    List<InnerMapInfo> InnerMapInfo_; // by the inner map's number
    Dictionary<int, MapImageName> Dic_Group_MiniMapImage;
    // The client doesn't use these.
    int IsSmallMap_MapNum = -1;
    enum_LightEff LightEff{};
    float _TerrainSize = 96;

private:
    Mapinfo_MapGroup_CoordinateInfo GetRect_GroupMap(int i__GroupNum) const;
    Dictionary<int, Mapinfo_MapGroup_CoordinateInfo> _Dic_CoordinateData;
};
