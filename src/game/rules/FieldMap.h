// The map around the player: what its tiles allow, and which of its blocks are loaded.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Routine.h"

struct Tile;

class FieldMap {
public:
    // --- Tiles (FieldMap.cpp)
    Vector3 GridCellSize() const; // of the loaded map
    void SetTileMap();
    const Tile* GetCurrentBlock(int x, int y); // logs what lies beyond the map
    std::string GetTileName(int TileX, int TileY);
    std::string GetCurrentTileType();
    bool PVPTileCheck(int x, int y);
    bool GetGridMapBlock(int x, int y);       // true when the tile must not be entered
    bool IsTileAvailable(const Int3& intvec); // true when it may be, and nobody stands there
    int GetGridMapName(int x, int y);         // what it is for; see PlayerControl::iSaveTileIndex
    bool CheckOnTraningTile();
    // Free tiles: those that touch one, and all in range of one, the nearest first.
    List<Int3> GetAroundTile(const Int3& OriginTile);
    List<Int3> ComputeAroundTile(int Range, const Int3& OriginTile);
    Vector3 CelltoWorld(const Int3& vecint);
    Vector3 ComputePosition(const Vector3& Pos);

    // --- Blocks and sections (FieldMap_Blocks.cpp)
    static int GetMapNumber(int x, int y, int mapSize);                // the inner map that holds the tile
    static int ComputeQuadrant(const Int3& TilePos);                   // in which quarter of its block it lies
    static Int3 ComputeCurrentMapObjectPos(const Int3& CurrentPos);    // its block: the how many-th across and up
    static int ComputeCurrentMapObjectIndex(const Int3& MapObjectPos); // the number of such a block
    void NeighborMapControl(int x, int y); // the player has come there: the blocks around him are shown
    void OverlapMapCheck(int MapId);       // the part of that inner map belongs to those around the player
    void MapLoadStart();                   // those that aren't there yet
    void DownloadMapCheck(int plus); // so many more are there; after the last one TestDelayCheck lets the player in
    void LoopCheck(); // the map counts as loaded after 15 s, whatever is missing; loopCheck waits for that
    Routine loopCheck();
    void TestDelayCheck();

    Dictionary<int, List<Vector3>> Dic_WarpList; // by map: the middles of its exits, in tiles; for the minimap
    List<const Tile*> AllTiles;                  // tiles of the loaded tile map
    int BoundSizeX = 0;                          // width in tiles of the loaded tile map
    int _Quadrant = -1;                          // quadrant of the own map block whose neighbours are loaded
    List<int> _OnObjectList;                     // neighbour map blocks switched on
    List<int> list_ActiveMaps;                   // inner maps around the player, whose parts must be there
    int iDownloadCnt = 0;                        // of these, how many are
    RunningRoutine ie_loopcheck;                 // the running loop-check routine
    bool bIsPlaying = false;                     // the loop check runs
    int timer = 0;                               // counter of the loop check
};
