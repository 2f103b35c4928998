/*
 * Converts between tiles, places in the world and a plane on which the map stands on its corner,
 * and measures groups of inner maps for the minimap and the world map. The measuring has a fixed
 * order: the corners of the inner maps, the outermost ones of a group, the box around them, the
 * tiles at its sides, and at last the scale. Get_Coordinate_On_Rect and its counterpart for world
 * positions only read these stored results. Groups are measured when they are first asked for and
 * then kept.
 */
#include "engine/Numbers.h"
#include "engine/world/TileGrid.h"
#include "map/MapInfo.h"
#include "map/MapObject.h"
#include "protocol/enums/Maps.h"

using enum MapInfo::enum_MapRectType;

namespace {

constexpr int InnerMapsOfEdge = 4;
constexpr float Far = std::numeric_limits<float>::max();

// Turns the map onto its corner. It doesn't matter in which unit x and y are.
Vector2 OnCorner(float x, float y) {
    // A square becomes a diamond twice as wide as high: (4, 0) goes to (2, 1), (0, 4) to (-2, 1)
    // and (4, 4) to (0, 2).
    return {(x - y) / 2, (x + y) / 4};
}
constexpr float TileSide = 1.5f; // in the world

Vector3 SeenTile(const Vector3& tile) {
    const Vector2 seen = OnCorner(std::trunc(tile.X) * TileSide, std::trunc(tile.Y) * TileSide);
    return {seen.X, seen.Y, 0};
}
Vector3 TileSeenAt(const Vector3& place) {
    // Undoes OnCorner: x is X + 2Y, and y is 2Y - X. Tile (2, 0) is seen at (1.5, 0.75), which
    // gives 3 / 1.5 = 2 and 0 again.
    return {std::trunc((place.X + 2 * place.Y) / TileSide), std::trunc((2 * place.Y - place.X) / TileSide), 0};
}

} // namespace

Vector3 MapInfo::GetCoordinate(enum_MapRectType WantType, const Vector3& Pos) {
    const Ref<MapObject> map = MapObject::Loaded();
    if (!map) return WantType == Engine_Coordinate ? SeenTile(Pos) : TileSeenAt(Pos);
    if (WantType == Engine_Coordinate) {
        const Vector3 middle = map->_Grid->CellCenter({TruncateToInt<int>(Pos.X), TruncateToInt<int>(Pos.Y)});
        // The result is flat: the world's Z is returned as Y, and the way back below puts Y into Z
        // again.
        return {middle.X, middle.Z, 0};
    }
    const Int3 tile = map->_Grid->WorldToCell({Pos.X, 0, Pos.Y});
    return {static_cast<float>(tile.X), static_cast<float>(tile.Y), 0};
}

Vector2 MapInfo::GetMapOriginCoordinate(enum_MapRectType Type, int MapNum) const {
    return GetMap_Rect_MapNum(Type, MapNum)[0].XY();
}
Array<Vector3, 4> MapInfo::GetMap_Rect_MapNum(enum_MapRectType Type, int MapNum) const {
    const auto side = static_cast<float>(ToInt(MapSize));
    // Numbers run along y first: with four to an edge, inner map 6 is at position 1 along x and 2
    // along y.
    const float x = side * static_cast<float>(MapNum / InnerMapsOfEdge),
                y = side * static_cast<float>(MapNum % InnerMapsOfEdge);
    // The order matters to GetRect_GroupMap: once turned, these are the bottom, left, top and
    // right corners.
    Array<Vector3, 4> corners;
    corners[0] = {x, y, 0};
    corners[1] = {x, y + side, 0};
    corners[2] = {x + side, y + side, 0};
    corners[3] = {x + side, y, 0};
    if (Type == Engine_Coordinate)
        for (Vector3& corner : corners) corner = SeenTile(corner);
    return corners;
}

// --- Groups

const Dictionary<int, Mapinfo_MapGroup_CoordinateInfo>& MapInfo::Dic_CoordinateData() {
    if (_Dic_CoordinateData.Empty()) SetMapinfoCoordinateData();
    return _Dic_CoordinateData;
}
void MapInfo::SetMapinfoCoordinateData() {
    _Dic_CoordinateData.Clear();
    for (const InnerMapInfo& inner : InnerMapInfo_)
        if (!_Dic_CoordinateData.Contains(inner.i_Group))
            _Dic_CoordinateData.Add(inner.i_Group, GetRect_GroupMap(inner.i_Group));
}

// The group needs at least one inner map; otherwise the start values of the sides remain.
Mapinfo_MapGroup_CoordinateInfo MapInfo::GetRect_GroupMap(int i__GroupNum) const {
    Mapinfo_MapGroup_CoordinateInfo group;
    group.GroupNum = i__GroupNum;
    Array<Vector3, 4>& outermost = group.EngineRect_MaxCoordinate;
    outermost[0].Y = outermost[1].X = Far;
    outermost[2].Y = outermost[3].X = -Far;
    for (int number = 0; number < InnerMapInfo_.Count(); ++number) {
        if (InnerMapInfo_[number].i_Group != i__GroupNum) continue;
        const Array<Vector3, 4> corners = GetMap_Rect_MapNum(Engine_Coordinate, number);
        const std::array isFarther{(corners[0].Y < outermost[0].Y), (corners[1].X < outermost[1].X),
                                   (corners[2].Y > outermost[2].Y), (corners[3].X > outermost[3].X)};
        for (int side = 0; side < 4; ++side) {
            if (!isFarther[static_cast<size_t>(side)]) continue;
            outermost[side] = corners[side];
            // This counts within the group. If it consists of inner maps 4, 5 and 8, the right
            // corner belongs to 8, and index 3 gets 2.
            group.MaxMapindex[side] = group.GroupSize;
        }
        ++group.GroupSize;
    }
    const float bottom = outermost[0].Y, left = outermost[1].X, top = outermost[2].Y, right = outermost[3].X;
    // The middles of the box's sides needn't lie on a corner of an inner map. For a group of one,
    // they are its four corners.
    const float middleX = (left + right) / 2, middleY = (bottom + top) / 2;
    Array<Vector3, 4>& sides = group.EngineRect_MaxCoordinate_Group;
    sides[0] = {middleX, bottom, 0};
    sides[1] = {left, middleY, 0};
    sides[2] = {middleX, top, 0};
    sides[3] = {right, middleY, 0};
    for (int side = 0; side < 4; ++side) {
        group.MaxCoordinate[side] = TileSeenAt(outermost[side]);
        group.MaxCoordinate_Group[side] = TileSeenAt(sides[side]);
    }
    // Reads the sides both in the plane and in tiles, so it comes last.
    group.SetScale();
    return group;
}

void Mapinfo_MapGroup_CoordinateInfo::SetScale() {
    constexpr float Width = 2048, Height = 1024;
    MiniMapBaseScale = WorldMapBaseScale = GetSacle(Width, Height);
    const Int3 pixels = GetPixelPerTile(Width, Height);
    const int mean = (pixels.X + pixels.Y) / 2;
    _Vec2IntPerTilePixelSize_MiniMap = _Vec2IntPerTilePixelSize_WorldMap = pixels;
    _Vec2IntPerTilePixelSize_MiniMap_Squere = _Vec2IntPerTilePixelSize_WorldMap_Squere = {mean, mean};
}
float Mapinfo_MapGroup_CoordinateInfo::GetSacle(float Widht, float Hieght) const {
    const Array<Vector3, 4>& sides = EngineRect_MaxCoordinate_Group;
    const float width = sides[3].X - sides[1].X, twiceTheHeight = 2 * (sides[2].Y - sides[0].Y);
    return width >= twiceTheHeight ? Widht / width : Hieght / twiceTheHeight;
}
Int3 Mapinfo_MapGroup_CoordinateInfo::GetPixelPerTile(float Widht, float Hieght) {
    const Array<Vector3, 4>& sides = MaxCoordinate_Group;
    // From the bottom to the right side x grows, and from there to the top y does. If both
    // differences are 64 tiles, a tile gets 32 by 16 pixels.
    const float x = sides[3].X - sides[0].X, y = sides[2].Y - sides[3].Y;
    _Vec2IntMax_TileRange = {TruncateToInt<int>(x), TruncateToInt<int>(y)};
    return {TruncateToInt<int>(Widht / x), TruncateToInt<int>(Hieght / y)};
}

Vector3 Mapinfo_MapGroup_CoordinateInfo::Get_Coordinate_On_Rect(const Vector3& TilePos, bool IsMinimap,
                                                                float Scaled) const {
    return Get_Coordinate_On_Rect(TilePos, IsMinimap ? MiniMapBaseScale : WorldMapBaseScale, Scaled);
}
Vector3 Mapinfo_MapGroup_CoordinateInfo::Get_Coordinate_On_Rect(const Vector3& TilePos, float fRatioScale,
                                                                float Scaled) const {
    // Scaling comes before SeenTile cuts off fractions, so half a tile at scale 10 still counts as
    // 5.
    return SeenTile((TilePos - MaxCoordinate_Group[0]) * (fRatioScale * Scaled));
}
Vector3 Mapinfo_MapGroup_CoordinateInfo::Get_Coordinate_On_Rect_EnginePos(const Vector3& EnginePos, bool IsMinimap,
                                                                          float Scaled) const {
    return Get_Coordinate_On_Rect_EnginePos(EnginePos, IsMinimap ? MiniMapBaseScale : WorldMapBaseScale, Scaled);
}
Vector3 Mapinfo_MapGroup_CoordinateInfo::Get_Coordinate_On_Rect_EnginePos(const Vector3& EnginePos, float RatioScale,
                                                                          float Scaled) const {
    // World positions are turned without being cut to whole tiles, so movement within a tile
    // shows. The height ends up in Z, scaled as well.
    const Vector2 from = OnCorner(EnginePos.X, EnginePos.Z) - EngineRect_MaxCoordinate_Group[0].XY();
    return Vector3(from.X, from.Y, EnginePos.Y) * (RatioScale * Scaled);
}
