// A map for tests that only need some ground under the player. SmallMap.h has one with parts of different kinds.
#pragma once

#include "game/GameMain.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"

// Brings the player onto a new map with so many parts. A test can change what is returned: the kind of the map, and
// what each part allows. MyMapNum says in which part the player stands, at first in part 0.
inline std::shared_ptr<MapInfo> StandOnMap(int index, int parts = 1) {
    GameMain& game = Game();
    if (!game.mapManage) game.mapManage = game.Object().AddComponent<MapManage>();
    const auto map = std::make_shared<MapInfo>();
    map->Index = index;
    map->InnerMapInfo_.Resize(parts);
    game.mapManage->mapInfoDic.Set(index, map);
    game.MyMapIndex = index;
    return map;
}
