/*
 * Loads the descriptions of maps on demand and answers questions about the inner map of a tile or
 * of the player. The player's place is kept in the game's MyMapIndex and MyMapNum: NoteOwnPlace
 * writes the number, and CurrentInnerMap reads both for the questions further down. TellOwnTile
 * sends its news from the same state, so the place has to be noted before it's called.
 */
#include "map/MapManage.h"

#include "engine/TextTools.h"
#include "game/state/OwnState.h"
#include "map/MapInfo.h"
#include "map/MapObject.h"
#include "protocol/TileMeanings.h"
#include "tables/DataHolder.h"
#include "world/FieldNews.h"

COMPONENT(MapManage, Component, FIELDS(), ACTIONS())

std::shared_ptr<MapInfo> MapManage::GetMapInfo(int mapID) {
    if (auto held = mapInfoDic.Get(mapID)) return held;
    std::string name = fmt::format("MapInfo_{:04}", mapID);
    const auto& pack = DataHolder::Instance().AssetBundle_MapInfo;
    std::shared_ptr<MapInfo> map = pack ? pack->Load<MapInfo>(name) : nullptr;
    // A map that isn't found isn't stored, so each later call looks for it again and logs the
    // error again.
    if (map)
        mapInfoDic.Add(mapID, map);
    else
        Log::Error("{} 파일이 없습니다.", name);
    return map;
}

int MapManage::GetMapGroupNumber(int x, int y, int MapIndex) {
    std::shared_ptr<MapInfo> map = GetMapInfo(MapIndex);
    if (!map) return -1;
    int number = map->NumberAt({x, y});
    if (!map->InnerMapInfo_.Has(number)) {
        Log::Error("GetMapGroupNumber - 어떻게 맵번호가 16을 넘어가지?");
        number = 0;
    }
    return map->InnerMapInfo_[number].i_Group;
}
bool MapManage::CanWarpTo(int mapID, int x, int y) {
    const std::shared_ptr<MapInfo> map = GetMapInfo(mapID);
    const InnerMapInfo* place = map ? map->InnerMapAt({x, y}) : nullptr;
    return place && place->_bCanWarp;
}
List<bool> MapManage::IsSameMapGroup(int Mapindex, const Int3& Base, const List<Int3>& tiles) {
    List<bool> same;
    std::shared_ptr<MapInfo> map = GetMapInfo(Mapindex);
    if (!map) return List<bool>::Sized(static_cast<size_t>(tiles.Count()));
    // On the player's own map, Base decides the group; on any other map, Base is ignored and the
    // main group counts.
    int group = Mapindex == Game().MyMapIndex ? GetMapGroupNumber(Base, Mapindex) : map->MainGroupNum;
    for (const Int3& tile : tiles) same.Add(GetMapGroupNumber(tile, Mapindex) == group);
    return same;
}

void NoteOwnPlace(const Int3& tile) {
    // A number outside the range becomes the nearest valid one, so that MyMapNum can serve as an
    // index.
    if (const std::shared_ptr<MapInfo> map = CurrentMap())
        Game().MyMapNum = std::clamp(map->NumberAt(tile), 0, MapObject::InnerMaps - 1);
}
static void TellIfPlaceEntered() {
    struct LastPlace {
        int Map = -1, Number = -1;
        bool operator==(const LastPlace&) const = default;
    };
    const InnerMapInfo* place = CurrentInnerMap();
    const LastPlace now{Game().MyMapIndex, Game().MyMapNum};
    // The place is checked first, so the last place stays noted while there is none. The start
    // values of -1 make the first place count as new; moving within the same inner map tells
    // nothing.
    if (place && std::exchange(OwnState<LastPlace>(), now) != now) FieldNews::PlaceEntered.Fire(*place);
}
void TellOwnTile(const Int3& tile) {
    FieldNews::OwnTileChanged.Fire(tile);
    TellIfPlaceEntered();
}
std::shared_ptr<MapInfo> CurrentMap() {
    const Ref<GameMain> game = GameMain::Instance;
    // Index 0 counts as no map; it's caught here, so GetMapInfo doesn't search for it and log an
    // error.
    return game && game->MyMapIndex != 0 && game->mapManage ? game->mapManage->GetMapInfo(game->MyMapIndex) : nullptr;
}
const InnerMapInfo* CurrentInnerMap() {
    const std::shared_ptr<MapInfo> map = CurrentMap();
    // The pointer outlives the local map only because mapInfoDic keeps holding it.
    return map && map->InnerMapInfo_.Has(Game().MyMapNum) ? &map->InnerMapInfo_[Game().MyMapNum] : nullptr;
}
bool IsInVillage() {
    const InnerMapInfo* place = CurrentInnerMap();
    return place && place->bVillage;
}
enum_PVP CurrentGround() {
    const InnerMapInfo* place = CurrentInnerMap();
    return place ? place->PVP : enum_PVP::SafeGround;
}
bool IsInArena() {
    return Contains(Game().GetCurrentTileType(), TileMeaning::Ring);
}
bool IsOnSafeTile() {
    return Contains(Game().GetCurrentTileType(), TileMeaning::Court);
}

bool IsOnMap(enum_MapType type) {
    const std::shared_ptr<MapInfo> map = CurrentMap();
    return map && map->MapType == type;
}
bool IsOnCastleMap() {
    return IsOnMap(enum_MapType::CastleMap);
}
