#include "map/MapInfo.h"

#include "engine/Json.h"
#include "engine/Numbers.h"
#include "engine/world/TileGrid.h"
#include "map/MapContainer.h"
#include "map/MapInfoControl.h"
#include "map/MapObject.h"

// --- Reading. Enumerations stand by name; what a record leaves out keeps its usual value.

namespace {
void Take(const Json& from, const char* name, int& to) {
    to = from[name].Int(to);
}
void Take(const Json& from, const char* name, float& to) {
    to = static_cast<float>(from[name].Real(to));
}
void Take(const Json& from, const char* name, bool& to) {
    to = from[name].Bool(to);
}
void Take(const Json& from, const char* name, std::string& to) {
    to = from[name].Text(to);
}
template <typename E>
requires std::is_enum_v<E>
void Take(const Json& from, const char* name, E& to) {
    to = EnumOfName<E>(from[name].Text()).value_or(to);
}
#define TAKE(From, To, Field) Take(From, #Field, (To).Field)

InnerMapInfo ReadInnerMap(const Json& from) {
    InnerMapInfo map;
    TAKE(from, map, MapName);
    TAKE(from, map, AudioClipName);
    TAKE(from, map, MiniMapUse);
    TAKE(from, map, Rideable);
    TAKE(from, map, PVP);
    TAKE(from, map, Weather);
    TAKE(from, map, CharLight);
    TAKE(from, map, MapDisplayType);
    TAKE(from, map, _bCanWarp);
    TAKE(from, map, bWarpList);
    TAKE(from, map, _b_CanResurrect_On_Tile);
    TAKE(from, map, _b_CanEscapeButton);
    TAKE(from, map, _b_CanQuestWarp);
    TAKE(from, map, bVillage);
    TAKE(from, map, MapLightArr);
    TAKE(from, map, i_Group);
    for (int i = 0; i < from["OupWarpInfo"].Count(); ++i) {
        Json exit = from["OupWarpInfo"][i];
        map.OupWarpInfo.Add(
            {exit["MapIndex"].Int(), exit["MapNum"].Int(), exit["InWarpNum"].Int(), exit["InWarpDir"].Int()});
    }
    Color::TryParse(from["_Color_Direct_Light"].Text("#FFFFFF"), map._Color_Direct_Light);
    return map;
}
} // namespace

std::shared_ptr<MapInfo> MapInfo::FromPack(const PackEntry& entry) {
    Json from = Json::Parse(entry.Bytes);
    if (!from.IsObject()) return nullptr;
    auto map = std::make_shared<MapInfo>();
    TAKE(from, *map, Index);
    TAKE(from, *map, MainGroupNum);
    TAKE(from, *map, IsSmallMap_MapNum);
    TAKE(from, *map, WorldMapName);
    TAKE(from, *map, LightEff);
    TAKE(from, *map, MapType);
    TAKE(from, *map, CameraSetting);
    TAKE(from, *map, MapZone);
    TAKE(from, *map, MapSize);
    TAKE(from, *map, _TerrainSize);
    // All sixteen exist; those of the record take the places that they name.
    map->InnerMapInfo_ = List<InnerMapInfo>::Sized(16, ReadInnerMap(from["Others"]));
    Json inner = from["InnerMapInfo"];
    for (const std::string& number : inner.Names())
        if (int place = ParseNumberOr(number, -1); map->InnerMapInfo_.Has(place))
            map->InnerMapInfo_[place] = ReadInnerMap(inner[number]);
    for (int i = 0; i < from["MarginInfo"].Count(); ++i) {
        Json margin = from["MarginInfo"][i];
        MapmarginInfo& to = map->MarginInfo.Has(i) ? map->MarginInfo[i] : (map->MarginInfo.Add({}), map->MarginInfo[i]);
        TAKE(margin, to, RightCut);
        TAKE(margin, to, LeftCut);
        TAKE(margin, to, TopCut);
        TAKE(margin, to, BottomCut);
        TAKE(margin, to, MarginTop);
        TAKE(margin, to, MarginSide);
        for (int side = 0; side < 4; ++side) to.MapShape[side] = margin["MapShape"][side].Int();
    }
    Json images = from["Dic_Group_MiniMapImage"];
    for (const std::string& group : images.Names()) {
        MapImageName image;
        TAKE(images[group], image, WorldMap_Image_Name);
        TAKE(images[group], image, MiniMap_Image_Name);
        TAKE(images[group], image, CanZoomInOut);
        TAKE(images[group], image, bWarpList);
        TAKE(images[group], image, bCanQuestWarp);
        TAKE(images[group], image, _i32_Min_TileRange);
        TAKE(images[group], image, _i32_Max_TileRange);
        map->Dic_Group_MiniMapImage.Set(ParseNumberOr(group, -1), image);
    }
    return map;
}

// --- Names and rules

std::string InnerMapInfo::GetMapName(int iMapIndex, int iInnerIndex) const {
    return GameMain::GetTranslationFile(fmt::format("UI.LOCALMAP.NAME.{}.{}", iMapIndex, iInnerIndex));
}
bool MapInfo::CheckCanUsePotion() const {
    return MapType != enum_MapType::TrainingCave && MapType != enum_MapType::BossArea;
}
std::string MapInfo::GetWorldMapName() const {
    return GameMain::GetTranslationFile(fmt::format("UI.WORLDMAP.MAPNAME.{}", Index));
}
std::string MapInfo::GetMapImage(bool IsMinimap, int GroupNum) const {
    if (const MapImageName* image = Dic_Group_MiniMapImage.Find(GroupNum))
        return IsMinimap ? image->MiniMap_Image_Name : image->WorldMap_Image_Name;
    if (GroupNum != -1) Log::Error("MapInfo _ GetMapImage Error - GroupNum : {} / MapIndex : {}", GroupNum, Index);
    return {};
}

// --- Geometry. The ground is flat here: the world's z is the second number.

static Ref<TileGrid> LoadedGrid() {
    Ref<MapContainer> container = GameMain::Instance ? Game()._MapContainer : nullptr;
    Ref<MapInfoControl> control = container ? container->_MapInfoControl : nullptr;
    return control && control->_ObjectContainer ? control->_ObjectContainer->_Grid : nullptr;
}
Vector3 MapInfo::GetCoordinate(enum_MapRectType WantType, const Vector3& Pos) {
    Ref<TileGrid> grid = LoadedGrid();
    if (WantType == enum_MapRectType::Engine_Coordinate) {
        int x = TruncateToInt<int>(Pos.X), y = TruncateToInt<int>(Pos.Y);
        if (!grid) return {static_cast<float>(x - y) * 0.75f, static_cast<float>(x + y) * 0.375f, 0};
        Vector3 center = grid->CellCenter({x, y, 0});
        return {center.X, center.Z, 0};
    }
    if (!grid) return {std::trunc((Pos.X + 2 * Pos.Y) / 1.5f), std::trunc((2 * Pos.Y - Pos.X) / 1.5f), 0};
    Int3 cell = grid->WorldToCell({Pos.X, 0, Pos.Y});
    return {static_cast<float>(cell.X), static_cast<float>(cell.Y), 0};
}
Vector2 MapInfo::GetCoordinate(enum_MapRectType WantType, const Int3& Pos) {
    return GetCoordinate(WantType, Vector3(static_cast<float>(Pos.X), static_cast<float>(Pos.Y), 0)).XY();
}
Vector2 MapInfo::GetMapOriginCoordinate(enum_MapRectType Type, int MapNum) const {
    Vector3 first(static_cast<float>(ToInt(MapSize) * (MapNum / 4)), static_cast<float>(ToInt(MapSize) * (MapNum % 4)),
                  0);
    return Type == enum_MapRectType::Engine_Coordinate ? GetCoordinate(Type, first).XY() : first.XY();
}
Array<Vector3, 4> MapInfo::GetMap_Rect_MapNum(enum_MapRectType Type, int MapNum) const {
    float side = static_cast<float>(ToInt(MapSize));
    Vector2 first = GetMapOriginCoordinate(enum_MapRectType::Tile_Coordinate, MapNum);
    Array<Vector3, 4> corners;
    corners[0] = {first.X, first.Y, 0};
    corners[1] = {first.X, first.Y + side, 0};
    corners[2] = {first.X + side, first.Y + side, 0};
    corners[3] = {first.X + side, first.Y, 0};
    if (Type == enum_MapRectType::Engine_Coordinate)
        for (Vector3& corner : corners) corner = GetCoordinate(Type, corner);
    return corners;
}

const Dictionary<int, Mapinfo_MapGroup_CoordinateInfo>& MapInfo::Dic_CoordinateData() {
    if (_Dic_CoordinateData.Empty()) SetMapinfoCoordinateData();
    return _Dic_CoordinateData;
}
void MapInfo::SetMapinfoCoordinateData() {
    for (const InnerMapInfo& inner : InnerMapInfo_)
        if (!_Dic_CoordinateData.Contains(inner.i_Group))
            _Dic_CoordinateData.Add(inner.i_Group, GetRect_GroupMap(inner.i_Group));
    IsCoordinateDataSet = true;
}

Mapinfo_MapGroup_CoordinateInfo MapInfo::GetRect_GroupMap(int i__GroupNum) const {
    constexpr float far = 2147483648.f;
    Mapinfo_MapGroup_CoordinateInfo group;
    Array<Vector3, 4>& most = group.EngineRect_MaxCoordinate;
    most[0] = {0, far, 0};
    most[1] = {far, 0, 0};
    most[2] = {0, -far, 0};
    most[3] = {-far, 0, 0};
    for (int number = 0; number < InnerMapInfo_.Count(); ++number) {
        if (InnerMapInfo_[number].i_Group != i__GroupNum) continue;
        Array<Vector3, 4> corners = GetMap_Rect_MapNum(enum_MapRectType::Engine_Coordinate, number);
        const bool further[] = {
            corners[0].Y<most[0].Y, corners[1].X<most[1].X, corners[2].Y> most[2].Y, corners[3].X> most[3].X};
        for (int i = 0; i < 4; ++i) {
            if (!further[i]) continue;
            most[i] = corners[i];
            group.MaxMapindex[i] = group.GroupSize;
        }
        ++group.GroupSize;
    }
    float left = most[1].X, right = most[3].X, bottom = most[0].Y, top = most[2].Y;
    float middleX = left + (right - left) * 0.5f, middleY = bottom + (top - bottom) * 0.5f;
    Array<Vector3, 4>& sides = group.EngineRect_MaxCoordinate_Group;
    sides[0] = {middleX, bottom, 0};
    sides[1] = {left, middleY, 0};
    sides[2] = {middleX, top, 0};
    sides[3] = {right, middleY, 0};
    for (int i = 0; i < 4; ++i) {
        group.MaxCoordinate[i] = GetCoordinate(enum_MapRectType::Tile_Coordinate, most[i]);
        group.MaxCoordinate_Group[i] = GetCoordinate(enum_MapRectType::Tile_Coordinate, sides[i]);
    }
    group._Parent = this;
    group.GroupNum = i__GroupNum;
    group.SetScale();
    return group;
}

void Mapinfo_MapGroup_CoordinateInfo::SetScale() {
    constexpr float Width = 2048, Height = 1024; // of every picture
    MiniMapBaseScale = WorldMapBaseScale = GetSacle(Width, Height);
    _Vec2IntPerTilePixelSize_MiniMap = _Vec2IntPerTilePixelSize_WorldMap = GetPixelPerTile(Width, Height);
    int mean = (_Vec2IntPerTilePixelSize_MiniMap.X + _Vec2IntPerTilePixelSize_MiniMap.Y) / 2;
    _Vec2IntPerTilePixelSize_MiniMap_Squere = _Vec2IntPerTilePixelSize_WorldMap_Squere = {mean, mean, 0};
}
float Mapinfo_MapGroup_CoordinateInfo::GetSacle(float Widht, float Hieght) const {
    const Array<Vector3, 4>& sides = EngineRect_MaxCoordinate_Group;
    float across = sides[3].X - sides[1].X, up = 2 * (sides[2].Y - sides[0].Y);
    return across >= up ? Widht / across : Hieght / up;
}
Int3 Mapinfo_MapGroup_CoordinateInfo::GetPixelPerTile(float Widht, float Hieght) {
    const Array<Vector3, 4>& sides = MaxCoordinate_Group;
    _Vec2IntMax_TileRange = {TruncateToInt<int>(sides[3].X - sides[0].X), TruncateToInt<int>(sides[2].Y - sides[3].Y),
                             0};
    return {TruncateToInt<int>(Widht / static_cast<float>(_Vec2IntMax_TileRange.X)),
            TruncateToInt<int>(Hieght / static_cast<float>(_Vec2IntMax_TileRange.Y)), 0};
}

Vector3 Mapinfo_MapGroup_CoordinateInfo::Get_Coordinate_On_Rect(const Vector3& TilePos, bool IsMinimap,
                                                                float Scaled) const {
    return Get_Coordinate_On_Rect(TilePos, IsMinimap ? MiniMapBaseScale : WorldMapBaseScale, Scaled);
}
Vector3 Mapinfo_MapGroup_CoordinateInfo::Get_Coordinate_On_Rect(const Vector3& TilePos, float fRatioScale,
                                                                float Scaled) const {
    const Vector3& bottom = MaxCoordinate_Group[0];
    return MapInfo::GetCoordinate(
        enum_MapRectType::Engine_Coordinate,
        Vector3((TilePos.X - bottom.X) * fRatioScale * Scaled, (TilePos.Y - bottom.Y) * fRatioScale * Scaled, 0));
}
Vector3 Mapinfo_MapGroup_CoordinateInfo::Get_Coordinate_On_Rect_EnginePos(const Vector3& EnginePos, bool IsMinimap,
                                                                          float Scaled) const {
    return Get_Coordinate_On_Rect_EnginePos(EnginePos, IsMinimap ? MiniMapBaseScale : WorldMapBaseScale, Scaled);
}
Vector3 Mapinfo_MapGroup_CoordinateInfo::Get_Coordinate_On_Rect_EnginePos(const Vector3& EnginePos, float RatioScale,
                                                                          float Scaled) const {
    const Vector3& bottom = EngineRect_MaxCoordinate_Group[0];
    float scale = RatioScale * Scaled;
    return {(EnginePos.X - bottom.X) * scale, (EnginePos.Z - bottom.Y) * scale, EnginePos.Y * scale};
}
