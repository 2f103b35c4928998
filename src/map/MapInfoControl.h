// Holds the loaded map and a part for each inner map, and notes when everything is loaded. A part is made while the
// loading screen is open, or when the player comes near. It consists of what the map's text describes, and of a
// template from the map's pack, if it has one.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "map/MapObject.h"

class ContentOperation;
class MapControl;

class MapInfoControl : public Component {
public:
    Ref<SceneObject> _MapContainer;  // the parent object of the map's parts
    Ref<MapObject> _ObjectContainer; // the map's tiles and light
    Ref<MapControl> _MapControl;     // the ground and everything that stands on it
    // The part of each inner map.
    List<Ref<SceneObject>> _MapObject = List<Ref<SceneObject>>::Sized(MapObject::InnerMaps);
    // Pieces of the ground that a map's pack brings, numbered from 1, so piece 1 is at index 0. No map has any now:
    // _MapControl shows the ground.
    List<Ref<SceneObject>> _TerrainObject =
        List<Ref<SceneObject>>::Sized(MapObject::BlocksAcross * MapObject::BlocksAcross);
    // The map is completely loaded, and the player may enter. False from ReceiveMapLoad and EnterMap on; who sets it
    // stands in game/rules/FieldMap_Loading.cpp.
    bool bCheck = false;

    static Ref<MapInfoControl> Loaded(); // that of the map that the player is on; null if there is none
    // Makes what the packs have under that name; null if they have nothing.
    static Ref<SceneObject> MakeFromPack(const std::string& name, const Ref<SceneObject>& parent);

    // Shows what is around this tile; until that is there, the map counts as not loaded.
    void EnterMap(const Int3& tile);
    void MapObjectOn(int num); // shows the part of this inner map; makes it first if necessary
    void AllObjectLoad();      // makes the parts of all inner maps, without showing those that are far away
    void ShowOnly(const List<int>& numbers);     // hides the parts of all other inner maps
    void Check_Map_Load();                       // starts to watch whether everything is loaded
    void TerrainOnOff(int Index, bool IsActive); // Index: the index in _TerrainObject
    void MapLightSet(int curInnerMap);

    MapInfoControl() : Component(Steps::None) {}

private:
    Routine LoadMapPrefabBundle(int num);
    Routine Co_Check_Map_Load();
    void MakePart(int num);
    void PartIsThere(int num);

    bool isFirstLoad = true; // the map's pack hasn't been requested yet
    // Routines that make a part.
    List<RunningRoutine> bundleCoroutine = List<RunningRoutine>::Sized(MapObject::InnerMaps);
    std::shared_ptr<ContentOperation> pack; // the download of the map's pack; null if it hasn't been requested yet
    RunningRoutine _co_Check_Map_Load;
};

// Hides the objects of a part that are far away from the player, and checks that again while he walks. These are the
// objects two levels below the part.
class MapObjControl : public Component {
public:
    void SetMapObj();
    void ShowAround(const Vector3& here);

    // The square of the distance up to which objects are shown. A fast rider covers 80 units between two checks.
    float fCheckDistance = 115 * 115;

    MapObjControl() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;
};
