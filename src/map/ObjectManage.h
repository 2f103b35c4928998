// Shows those decorations of the loaded map that are near the own character, and lights the nearest lamps. Their
// sockets register here while they are shown.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"

class LightSocket;
class MapObjectSocket;
class PoolingMapObjectSocket;

class ObjectManage {
public:
    void CheckUpdate(); // called after each move of the own character
    void Clear();       // called before another map is loaded

    void AddMapObject(const Ref<MapObjectSocket>& socket);
    void RemoveMapObject(const Ref<MapObjectSocket>& socket);
    void AddPoolingMapObject(const Ref<PoolingMapObjectSocket>& socket);
    void RemovePoolingMapObject(const Ref<PoolingMapObjectSocket>& socket);
    void AddLight(const Ref<LightSocket>& light);
    void RemoveLight(const Ref<LightSocket>& light);

private:
    void CheckLight();

    List<Ref<MapObjectSocket>> _MapObjectList;
    List<Ref<PoolingMapObjectSocket>> _PoolingMapObjectList;
    List<Ref<LightSocket>> _LightList;
    static constexpr int _MaxLightCount = 5;
};
