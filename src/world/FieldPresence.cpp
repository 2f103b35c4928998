/*
 * Converts between tiles and places through the game and the loaded map, and returns effects to
 * their pool. An effect and its entry in liveEffectDic go together, one by one or all at once.
 */
#include "world/FieldPresence.h"

#include "engine/world/TileGrid.h"
#include "game/GameMain.h"
#include "map/EffectEndEvent.h"
#include "map/MapObject.h"
#include "world/field/GOPoolManager.h"

Vector3 FieldPresence::CelltoWorld(const Int3& vecint) {
    return GameMain::Instance ? Game().CelltoWorld(vecint) : Vector3();
}
Int3 FieldPresence::WorldToCell(const Vector3& vec) {
    const Ref<MapObject> map = MapObject::Loaded();
    return map && map->_Grid ? map->_Grid->WorldToCell(vec) : Int3();
}
Vector3 FieldPresence::ComputePosition(const Vector3& Pos) {
    return Game().ComputePosition(Pos);
}

void FieldPresence::PoolEffect(int key, const std::string& name, const std::string& from) {
    const Ref<EffectEndEvent>* kept = liveEffectDic.Find(key);
    if (!kept) {
        Log::Error("unknown effects : {}({}) {}", name, key, from);
        return;
    }
    // An entry may hold no effect, and then only its key goes. kept points into the dictionary, so
    // it is used before Remove.
    if (*kept) Game().EffectPoolManager->Pool(&(*kept)->Object());
    liveEffectDic.Remove(key);
}
void FieldPresence::PoolLiveEffects() {
    for (const auto& [key, effect] : liveEffectDic)
        if (effect) Game().EffectPoolManager->Pool(&effect->Object());
    liveEffectDic.Clear();
    // Keys can start again from 0, as no old entry is left to clash with.
    effectKey = 0;
}
