// The map around the player: what its tiles allow, and which of its blocks are loaded.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Routine.h"

struct Tile;

class FieldMap {
public:
    // --- Tiles (FieldMap.cpp)
    Vector3 GridCellSize() const;              // the size of a tile on the loaded map
    void SetTileMap();                         // takes over the tiles of the map that was just loaded
    const Tile* GetCurrentBlock(int x, int y); // null beyond the map
    // The name tells what the tile is for, see TileMeaning; empty beyond the map.
    std::string GetTileName(int TileX, int TileY);
    std::string GetCurrentTileType();         // the name of the tile where the own character stands
    bool PVPTileCheck(int x, int y);          // whether the tile belongs to a ring, where players may fight
    bool GetGridSortingLayer(int x, int y);   // whether the tile is drawn in the second layer of castles
    bool GetGridMapBlock(int x, int y);       // whether something keeps the own character from entering the tile
    bool IsTileAvailable(const Int3& intvec); // whether he can enter it, and nobody stands there
    // For the tile to which the player goes: tells him if a buff of the siege closes this safe court to him.
    void TellIfCourtIsClosed(const Int3& tile);
    // What can be done on the tile: the ItemDetailType of the tool for it, or 28 while the own character stands where
    // players train, which needs no tool; 0: nothing.
    int GetGridMapName(int x, int y);
    bool CheckOnTraningTile(); // whether the own character stands where players train
    // The free tiles next to a tile, and all free tiles in a range around it, the nearest first.
    List<Int3> GetAroundTile(const Int3& OriginTile);
    std::optional<Int3> ComputeRandomPos(const Int3& CenterPos, const Int3& SkipPos); // one next to it, but not SkipPos
    List<Int3> ComputeAroundTile(int Range, const Int3& OriginTile);
    Vector3 CelltoWorld(const Int3& vecint);     // the middle of the tile in the world
    Vector3 ComputePosition(const Vector3& Pos); // the same place on the ground

    // --- Blocks and sections (FieldMap_Blocks.cpp)
    static int GetMapNumber(int x, int y, int mapSize); // the number of the inner map that the tile belongs to
    static int ComputeQuadrant(const Int3& TilePos);    // the quarter of its block in which the tile lies
    // In which direction the neighbouring blocks are that touch this quarter: -1 or 1 for the column and for the row.
    static Int3 OuterSideOf(int quadrant);
    static Int3 ComputeCurrentMapObjectPos(const Int3& CurrentPos);    // the column and the row of the tile's block
    static int ComputeCurrentMapObjectIndex(const Int3& MapObjectPos); // the number of the block in this column and row
    // The tile's block, and the neighbours that touch its quarter of it.
    static List<int> BlocksAround(const Int3& tile);
    void NeighborMapControl(int x, int y); // shows the blocks around the player; called when he has come to this tile
    void OverlapMapCheck(int MapId);       // adds an inner map to those around the player
    void MapLoadStart();                   // loads the inner maps around the player that aren't loaded yet

    // --- When the map is loaded (FieldMap_Loading.cpp)
    // `plus` more inner maps are loaded; after the last one, TestDelayCheck lets the player in.
    void DownloadMapCheck(int plus);
    void LoopCheck();      // lets the player in after some time, even if a part of the map never loads
    Routine loopCheck();   // that time
    void TestDelayCheck(); // ends this wait, and lets the player in now

    Dictionary<int, List<Vector3>> Dic_WarpList; // the middles of the exits of each map, in tiles; for the minimap
    List<const Tile*> AllTiles;                  // tiles of the loaded tile map
    int BoundSizeX = 0;                          // width in tiles of the loaded tile map
    int _Quadrant = -1;          // the quarter of his block in which the player is; the blocks around it are shown
    List<int> _OnObjectList;     // the blocks around him; see MapInfoControl::_TerrainObject
    List<int> list_ActiveMaps;   // the inner maps around the player, which have to be loaded
    int iDownloadCnt = 0;        // how many of them are loaded
    RunningRoutine ie_loopcheck; // the wait of LoopCheck
};
