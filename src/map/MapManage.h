// The facts about each map (MapInfo). They are loaded when they are first needed, and then kept.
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
    std::shared_ptr<MapInfo> GetMapInfo(int mapID); // null if there is no such map, which is logged
    // The group of the inner map that the tile belongs to.
    int GetMapGroupNumber(int x, int y, int MapIndex);
    int GetMapGroupNumber(const Int3& tile, int MapIndex) { return GetMapGroupNumber(tile.X, tile.Y, MapIndex); }
    bool CanWarpTo(int mapID, int x, int y); // whether the tile's inner map allows warps to it
    // For each tile: whether it belongs to the same group as Base. For another map than the player's, the map's main
    // group counts instead.
    List<bool> IsSameMapGroup(int Mapindex, const Int3& Base, const List<Int3>& tiles);

    Dictionary<int, std::shared_ptr<MapInfo>> mapInfoDic;

    MapManage() : Component(Steps::None) {}
};

// The player now stands on this tile of his map: finds out in which inner map that is. Call it before anything else is
// told of the tile.
void NoteOwnPlace(const Int3& tile);
// Tells everybody of that tile (FieldNews::OwnTileChanged), and then, if it belongs to another inner map than the last
// one, of that (FieldNews::PlaceEntered): the minimap shows the place by then, and others mark something on it.
void TellOwnTile(const Int3& tile);
// The map and the inner map where the player is; null before the first map.
std::shared_ptr<MapInfo> CurrentMap();
const InnerMapInfo* CurrentInnerMap();
bool IsInVillage();
enum_PVP CurrentGround(); // SafeGround before the first map
bool IsInArena();         // players may fight here even if this is SafeGround
bool IsOnSafeTile();      // on this tile nobody can attack, whatever CurrentGround is
bool IsOnMap(enum_MapType type);
bool IsOnCastleMap();
