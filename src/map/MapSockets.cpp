/*
 * Enters decorations and lamps in the lists of ObjectManage when they are enabled and takes them
 * out when they are disabled, doing neither when Registry gives null. In between, SetObject
 * switches a decoration, and a call that asks for the present state does nothing. A map's own
 * decoration is merely hidden and keeps its pieces, while a pooled one is given back and fetched
 * again. A lamp instead measures its distance from the player.
 */
#include "map/MapSockets.h"

#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/world/Light.h"
#include "game/GameMain.h"
#include "map/MapInfoControl.h"
#include "map/MaterialControls.h"
#include "map/ObjectManage.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/GOPoolManager.h"

COMPONENT(MapObjectSocket, Component, FIELDS(_Size, _Contents, _MeshInfos), ACTIONS())
COMPONENT(PoolingMapObjectSocket, Component, FIELDS(_PrefabName, _Size), ACTIONS())
COMPONENT(LightSocket, Component, FIELDS(_Size, _Light), ACTIONS())

// Null while the game is ending.
static ObjectManage* Registry() {
    return GameMain::Instance ? Game()._ObjectManage.get() : nullptr;
}

// --- Decorations of the map itself

void MapObjectSocket::Created() {
    // Taken once, so a decoration that moves later is still judged by its first place.
    // PoolingMapObjectSocket::Place asks for the position each time.
    _cachedPos = Object().Position();
}
void MapObjectSocket::Enabled() {
    // A socket without contents isn't registered. Disabled makes the same test, so _Contents must
    // not be cleared while the socket is enabled.
    if (ObjectManage* registry = Registry(); registry && _Contents) registry->AddMapObject(this);
}
void MapObjectSocket::Disabled() {
    if (ObjectManage* registry = Registry(); registry && _Contents) registry->RemoveMapObject(this);
}

void MapObjectSocket::SetObject(bool IsActive) {
    if (IsActive == _cacheEnabled || !_Contents) return;
    _cacheEnabled = IsActive;
    _Contents->SetActive(IsActive);
    if (!IsActive || _requsted || _MeshInfos.empty()) return;
    const Ref<MapInfoControl> map = MapInfoControl::Loaded();
    // Leaves _requsted false, so the pieces are tried again the next time the decoration goes from
    // hidden to shown.
    if (!map) return;
    _requsted = true;
    // Started there, it goes on while the socket is hidden or gone.
    map->Start(MakePieces(_MeshInfos, &Object(), _Contents));
}
// One in each frame, so that none has to make them all.
Routine MapObjectSocket::MakePieces(std::string pieces, Ref<SceneObject> place, Ref<SceneObject> contents) {
    for (const std::string& piece : Split(pieces, ",")) {
        if (!place || !contents) co_return;
        MapInfoControl::MakeFromPack(piece, contents);
        for (const Ref<WaterObject>& water : place->GetComponentsInChildren<WaterObject>(true)) water->Apply();
        co_await NextFrame();
    }
}

// --- Decorations from the pool

void PoolingMapObjectSocket::Enabled() {
    if (ObjectManage* registry = Registry()) registry->AddPoolingMapObject(this);
}
void PoolingMapObjectSocket::Disabled() {
    if (ObjectManage* registry = Registry()) registry->RemovePoolingMapObject(this);
}
Vector3 PoolingMapObjectSocket::Place() const {
    return Object().Position();
}
void PoolingMapObjectSocket::SetObject(bool IsActive) {
    // _Contents doubles as the state: it is set exactly while something from the pool is held. If
    // the pool gives nothing it stays null, and the next SetObject(true) asks again.
    if (IsActive == static_cast<bool>(_Contents)) return;
    const Ref<GOPoolManager>& pool = Game().MapObjectPoolManager;
    if (!pool) return;
    if (!IsActive) {
        pool->Pool(_Contents);
        _Contents = nullptr;
        return;
    }
    _Contents = pool->OutPool(_PrefabName, Object().Position(), Object().Rotation().EulerAngles());
    // OutPool is told only the position and the rotation, so the scale of the socket has to be
    // passed on here.
    if (_Contents) _Contents->SetLocalScale(Object().LocalScale());
}

// --- Lamps

void LightSocket::Enabled() {
    if (!_Light || !Registry()) return;
    _Light->SetEnabled(false); // the lamp stays off until it is among the nearest
    Registry()->AddLight(this);
}
void LightSocket::Disabled() {
    if (!_Light || !Registry()) return;
    Registry()->RemoveLight(this);
    _Light->SetEnabled(false);
}
// Height doesn't count: a lamp 3 away along X, 4 along Z and 10 above is at a distance of 5.
// Without an own character the last distance stays.
void LightSocket::ComputeDistance() {
    const Ref<PC> me = OwnCharacter();
    if (!me) return;
    const Vector3 way = me->Object().Position() - Object().Position();
    _Distance = std::sqrt(way.X * way.X + way.Z * way.Z);
}
