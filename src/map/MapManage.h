// Hands out the descriptions of maps. Each is loaded when it is first asked for and then kept.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class MapInfo;
struct InnerMapInfo;
enum class enum_MapType : int32_t;
enum class enum_PVP : int32_t;

class MapManage : public Component {
public:
    std::shared_ptr<MapInfo> GetMapInfo(int mapID); // none when it is missing, which is logged
    // The group of the inner map that holds a tile.
    int GetMapGroupNumber(int x, int y, int MapIndex);
    int GetMapGroupNumber(const Int3& tile, int MapIndex) { return GetMapGroupNumber(tile.X, tile.Y, MapIndex); }
    bool CanWarpTo(int mapID, int x, int y); // whether the inner map that holds the tile allows it
    // For each tile, whether it lies in the group of the base; on another map than the player's, in its main group.
    List<bool> IsSameMapGroup(int Mapindex, const Int3& Base, const List<Int3>& tiles);

    Dictionary<int, std::shared_ptr<MapInfo>> mapInfoDic;

    MapManage() : Component(Steps::None) {}
};

// Where the player is; nothing before the first map.
std::shared_ptr<MapInfo> CurrentMap();
const InnerMapInfo* CurrentInnerMap();
bool IsInVillage();
enum_PVP CurrentGround(); // safe before the first map
bool IsOnSafeTile();      // where nobody can strike, whatever the ground
bool IsOnMap(enum_MapType type);
bool IsOnCastleMap();
