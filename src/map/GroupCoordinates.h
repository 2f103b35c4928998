// Where the inner maps of a group lie, all together: in the world, in tiles, and on a picture of the group that leaves
// nothing out. The maps of the interface use GroupPicture, which knows the cuts and margins of their pictures.
//
// The world is seen here as on such a picture: x to the right and y upwards, with the map standing on one corner. Each
// array of four begins at the bottom and goes on to the left, the top and the right.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"

struct Mapinfo_MapGroup_CoordinateInfo {
    void SetScale(); // finds out how large everything is on a picture of 2048 x 1024
    float GetSacle(float Widht, float Hieght) const;
    Int3 GetPixelPerTile(float Widht, float Hieght);

    // The place of a tile on the picture, from the middle of the group's lower edge.
    Vector3 Get_Coordinate_On_Rect(const Vector3& TilePos, bool IsMinimap, float Scaled) const;
    Vector3 Get_Coordinate_On_Rect(const Vector3& TilePos, float fRatioScale, float Scaled) const;
    // The same for a place in the field. Its height becomes the last number.
    Vector3 Get_Coordinate_On_Rect_EnginePos(const Vector3& EnginePos, bool IsMinimap, float Scaled) const;
    Vector3 Get_Coordinate_On_Rect_EnginePos(const Vector3& EnginePos, float RatioScale, float Scaled) const;

    Array<int, 4> MaxMapindex;                                 // which of the group's inner maps reaches farthest
    Array<Vector3, 4> MaxCoordinate, EngineRect_MaxCoordinate; // their outermost corners, in tiles and in the world
    // The middles of the sides of the box around these corners.
    Array<Vector3, 4> MaxCoordinate_Group, EngineRect_MaxCoordinate_Group;
    int GroupNum = 0, GroupSize = 0; // GroupSize: how many inner maps
    // Pixels for each unit of the world.
    float MiniMapBaseScale = 1, WorldMapBaseScale = 1;
    // Pixels for each tile along x and y. For the last two, both numbers are their mean.
    Int3 _Vec2IntPerTilePixelSize_MiniMap, _Vec2IntPerTilePixelSize_WorldMap, _Vec2IntPerTilePixelSize_MiniMap_Squere,
        _Vec2IntPerTilePixelSize_WorldMap_Squere;
    Int3 _Vec2IntMax_TileRange{1, 1, 0}; // the group's length along x and y, in tiles
};
