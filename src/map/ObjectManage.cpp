#include "map/ObjectManage.h"

#include "engine/Guard.h"
#include "engine/SceneObject.h"
#include "engine/world/Light.h"
#include "map/MapSockets.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
// From how far away the character sees decorations and lamps, in units of the world. Larger ones are seen from further
// away: a decoration with the _Size 45 from 53, the root of 28² + 45².
constexpr float DecorationReach = 28;
constexpr float LampReach = 784; // wider than any map, since lamps are limited by their number instead

std::optional<Vector3> OwnPlace() {
    const Ref<PC> me = OwnCharacter();
    return me ? std::optional(me->Object().Position()) : std::nullopt;
}
float SquaredWay(const Vector3& a, const Vector3& b) {
    return (a.X - b.X) * (a.X - b.X) + (a.Z - b.Z) * (a.Z - b.Z);
}
// Shows what the socket holds if the own character is near enough, and else hides it. Without a character nothing
// changes.
template <typename Socket>
void Check(const Ref<Socket>& socket) {
    const std::optional<Vector3> own = OwnPlace();
    if (!own || !socket) return;
    const float squaredReach = DecorationReach * DecorationReach + socket->_Size * socket->_Size;
    socket->SetObject(SquaredWay(*own, socket->Place()) <= squaredReach);
}
} // namespace

void ObjectManage::AddMapObject(const Ref<MapObjectSocket>& socket) {
    if (_MapObjectList.Contains(socket)) return;
    _MapObjectList.Add(socket);
    Check(socket);
}
void ObjectManage::RemoveMapObject(const Ref<MapObjectSocket>& socket) {
    _MapObjectList.Remove(socket);
}
void ObjectManage::AddPoolingMapObject(const Ref<PoolingMapObjectSocket>& socket) {
    if (_PoolingMapObjectList.Contains(socket)) return;
    _PoolingMapObjectList.Add(socket);
    Check(socket);
}
void ObjectManage::RemovePoolingMapObject(const Ref<PoolingMapObjectSocket>& socket) {
    socket->SetObject(false);
    _PoolingMapObjectList.Remove(socket);
}
void ObjectManage::AddLight(const Ref<LightSocket>& light) {
    if (_LightList.Contains(light)) return;
    _LightList.Add(light);
    CheckLight();
}
void ObjectManage::RemoveLight(const Ref<LightSocket>& light) {
    _LightList.Remove(light);
}

// The loops go over copies of the lists, because a decoration that appears may bring sockets that join them.
void ObjectManage::CheckUpdate() {
    Guarded("MapObjectList", [this] {
        for (const auto& socket : List(_MapObjectList)) Check(socket);
    });
    Guarded("PoolingMapObjectList", [this] {
        for (const auto& socket : List(_PoolingMapObjectList)) Check(socket);
    });
    CheckLight();
}

void ObjectManage::CheckLight() {
    _LightList.RemoveAll([](const Ref<LightSocket>& light) { return !light; });
    for (const Ref<LightSocket>& light : _LightList) light->ComputeDistance();
    _LightList.Sort([](const auto& a, const auto& b) { return a->_Distance < b->_Distance; });
    for (int i = 0; i < _LightList.Count(); ++i) {
        const LightSocket& socket = *_LightList[i];
        if (socket._Light) socket._Light->SetEnabled(i < _MaxLightCount && socket._Distance < LampReach + socket._Size);
    }
}

void ObjectManage::Clear() {
    for (const auto& socket : List(_PoolingMapObjectList))
        if (socket) socket->SetObject(false);
    _MapObjectList.Clear();
    _PoolingMapObjectList.Clear();
    _LightList.Clear();
}
