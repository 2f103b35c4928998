// Holds the parts of the loaded map and says when all of them are there.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class MapObject;

class MapInfoControl : public Component {
public:
    Ref<SceneObject> _MapContainer; // the parts of the map lie below it
    Ref<MapObject> _ObjectContainer;
    List<Ref<SceneObject>> _MapObject = List<Ref<SceneObject>>::Sized(16);     // by the inner map's number
    List<Ref<SceneObject>> _TerrainObject = List<Ref<SceneObject>>::Sized(64); // by the piece's number, from 1
    bool bCheck = false;                                                       // the map counts as loaded

    void MapObjectAllOff() { bCheck = false; }
    Routine AllObjectLoad();
    void ActivateNearbyMapObj(int playerTileNum);
    void TerrainOnOff(int Index, bool IsActive);
    void MapLightSet(int curInnerMap);

    MapInfoControl() : Component(Steps::None) {}

private:
    void MakePart(int num); // hidden; nothing for maps without that part
};
