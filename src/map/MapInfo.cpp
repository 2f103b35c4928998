/*
 * Builds a MapInfo from the JSON of a pack entry and answers questions about names, pictures and
 * rules from it. FromPack starts with default values and replaces those that the data gives; the
 * inner maps are first filled from a common description and then replaced one by one. Names are
 * looked for from the most particular to the most general. Questions about a tile go through
 * NumberAt, and InnerMapAt turns a number that isn't in the list into null, on which NameAt
 * relies.
 */
#include "map/MapInfo.h"

#include "engine/JsonFields.h"
#include "engine/Numbers.h"
#include "game/Localization.h"
#include "game/texts/Words.h"
#include "map/MapObject.h"
#include "protocol/MapRules.h"

// --- Reading. Enumerations are written by name; fields that are missing keep their default value

namespace {
template <typename E>
requires std::is_enum_v<E>
void TakeName(const Json& from, E& to) {
    // A name that the enumeration doesn't have is treated like a missing field.
    to = EnumOfName<E>(from.Text()).value_or(to);
}
// The member's name is also the key in the data, so renaming a member changes what is read.
#define TAKE_NAME(from, to, field) TakeName((from)[#field], (to).field)

InnerMapInfo ReadInnerMap(const Json& from) {
    InnerMapInfo map;
    // Left without a value if the key is missing, because NameInQuests takes any value, even an
    // empty text, as the name.
    if (from.Has("MapName")) map.MapName = from["MapName"].Text();
    TAKE(from, map, AudioClipName);
    TAKE_NAME(from, map, MiniMapUse);
    TAKE_NAME(from, map, Rideable);
    TAKE_NAME(from, map, PVP);
    TAKE_NAME(from, map, Weather);
    TAKE_NAME(from, map, CharLight);
    TAKE_NAME(from, map, MapDisplayType);
    TAKE(from, map, _bCanWarp);
    TAKE(from, map, bWarpList);
    TAKE(from, map, _b_CanResurrect_On_Tile);
    TAKE(from, map, _b_CanEscapeButton);
    TAKE(from, map, _b_CanQuestWarp);
    TAKE(from, map, bVillage);
    TAKE(from, map, MapLightArr);
    TAKE(from, map, i_Group);
    const Json exits = from["OupWarpInfo"];
    for (int i = 0; i < exits.Count(); ++i) {
        WarpInfo exit;
        TAKE(exits[i], exit, MapIndex);
        TAKE(exits[i], exit, MapNum);
        TAKE(exits[i], exit, InWarpNum);
        TAKE(exits[i], exit, InWarpDir);
        map.OupWarpInfo.Add(exit);
    }
    // A missing or unreadable colour becomes white.
    map._Color_Direct_Light = Color::Parse(from["_Color_Direct_Light"].Text()).value_or(Color::White);
    return map;
}
} // namespace

std::shared_ptr<MapInfo> MapInfo::FromPack(const PackEntry& entry) {
    Json from = Json::Parse(entry.Bytes);
    // Callers get null for data that isn't a JSON object.
    if (!from.IsObject()) return nullptr;
    auto map = std::make_shared<MapInfo>();
    TAKE(from, *map, Index);
    TAKE(from, *map, MainGroupNum);
    TAKE(from, *map, IsSmallMap_MapNum);
    if (from.Has("WorldMapName")) map->WorldMapName = from["WorldMapName"].Text();
    TAKE_NAME(from, *map, LightEff);
    TAKE_NAME(from, *map, MapType);
    TAKE_NAME(from, *map, CameraSetting);
    TAKE_NAME(from, *map, MapZone);
    TAKE_NAME(from, *map, MapSize);
    TAKE(from, *map, _TerrainSize);
    // There are always sixteen inner maps. "Others" describes those that the data doesn't list.
    map->InnerMapInfo_ = List<InnerMapInfo>::Sized(MapObject::InnerMaps, ReadInnerMap(from["Others"]));
    Json inner = from["InnerMapInfo"];
    // Keys are numbers written as text: "3" replaces inner map 3, while "16" or a word, which
    // becomes -1, is skipped. A listed map is read from scratch, so fields it lacks get the
    // defaults of InnerMapInfo, not the values of "Others".
    for (const std::string& number : inner.Names())
        if (int place = ParseNumberOr(number, -1); map->InnerMapInfo_.Has(place))
            map->InnerMapInfo_[place] = ReadInnerMap(inner[number]);
    // The position in the data is the group's number: the third entry belongs to group 2.
    for (int i = 0; i < from["MarginInfo"].Count(); ++i) {
        Json margin = from["MarginInfo"][i];
        if (!map->MarginInfo.Has(i)) map->MarginInfo.Add({});
        MapmarginInfo& to = map->MarginInfo[i];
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
        // A key that isn't a number is filed under -1, which otherwise means no group.
        map->Dic_Group_MiniMapImage.Set(ParseNumberOr(group, -1), image);
    }
    return map;
}

// --- Names and rules

std::string NameOfMap(int index) {
    return Words(fmt::format("UI.WORLDMAP.MAPNAME.{}", index));
}
std::string InnerMapInfo::GetMapName(int iMapIndex, int iInnerIndex) const {
    // For map 12 and inner map 5 this tries UI.LOCALMAP.NAME.12.5, then UI.LOCALMAP.NAME.12.0, and
    // at last NameOfMap(12). The second call has inner number 0, so it can't call itself again.
    const std::string* name = Localization::Find(fmt::format("UI.LOCALMAP.NAME.{}.{}", iMapIndex, iInnerIndex));
    if (name) return *name;
    // An inner map without a name of its own is called like the first one, and that like the whole map.
    return iInnerIndex != 0 ? GetMapName(iMapIndex, 0) : NameOfMap(iMapIndex);
}
bool InnerMapInfo::AllowsRidingWith(int rank) const {
    return MapRules::AllowsRiding(Rideable, rank);
}
bool MapInfo::CheckCanUsePotion() const {
    return MapRules::AllowsPotions(MapType);
}
std::string MapInfo::GetWorldMapName() const {
    return NameOfMap(Index);
}
std::string MapInfo::NameInQuests() const {
    return WorldMapName ? *WorldMapName : GetWorldMapName();
}
std::string MapInfo::NameInQuests(int inner) const {
    // The number is used as an index directly, so it must be one of the sixteen.
    const InnerMapInfo& place = InnerMapInfo_[inner];
    return place.MapName ? *place.MapName : place.GetMapName(Index, inner);
}
std::string MapInfo::GetMapImage(bool IsMinimap, int GroupNum) const {
    if (const MapImageName* image = Dic_Group_MiniMapImage.Find(GroupNum))
        return IsMinimap ? image->MiniMap_Image_Name : image->WorldMap_Image_Name;
    // Asking for -1 is normal for a place without a group and gives an empty name silently; other
    // unknown groups are logged.
    if (GroupNum != -1) Log::Error("MapInfo _ GetMapImage Error - GroupNum : {} / MapIndex : {}", GroupNum, Index);
    return {};
}
int MapInfo::NumberAt(const Int3& tile) const {
    // The value of MapSize is itself the side's length in tiles, so it needs no table.
    return GameMain::GetMapNumber(tile.X, tile.Y, ToInt(MapSize));
}
const InnerMapInfo* MapInfo::InnerMapAt(const Int3& tile) const {
    const int number = NumberAt(tile);
    // The pointer leads into this map's own list, so it's only good while the MapInfo exists and
    // the list isn't changed.
    return InnerMapInfo_.Has(number) ? &InnerMapInfo_[number] : nullptr;
}
std::string MapInfo::NameAt(const Int3& tile) const {
    const InnerMapInfo* place = InnerMapAt(tile);
    return place ? place->GetMapName(Index, NumberAt(tile)) : "";
}
