// Holds the loaded map and the parts of its inner maps, and says when all that must be there is. Parts come behind the
// loading screen, or when they are first wanted: what the map's text says of them, and a template of their name if the
// map has a pack of its own.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "map/MapObject.h"

class ContentOperation;
class MapControl;

class MapInfoControl : public Component {
public:
    Ref<SceneObject> _MapContainer;  // the parts of the map lie below it
    Ref<MapObject> _ObjectContainer; // its tiles and its light
    Ref<MapControl> _MapControl;     // the ground and what stands on it
    List<Ref<SceneObject>> _MapObject = List<Ref<SceneObject>>::Sized(MapObject::InnerMaps); // by their numbers
    List<Ref<SceneObject>> _TerrainObject = // pieces of the ground, whose numbers count from 1: the first is at 0
        List<Ref<SceneObject>>::Sized(MapObject::BlocksAcross * MapObject::BlocksAcross);
    bool bCheck = false; // the map counts as loaded

    void EnterMap(const Int3& tile);             // what is around there; it doesn't count as loaded until then
    void MapObjectOn(int num);                   // the part is there and shown, at once or soon
    void AllObjectLoad();                        // all parts of the map, those out of sight hidden
    void ShowOnly(const List<int>& numbers);     // these parts
    void Check_Map_Load();                       // from now on it is watched whether all is there
    void MapObjectAllOff();                      // hides nothing: what was loaded so far doesn't count any more
    void TerrainOnOff(int Index, bool IsActive); // a piece of the ground, by its place in the list above
    void MapLightSet(int curInnerMap);

    MapInfoControl() : Component(Steps::None) {}

private:
    Routine LoadMapPrefabBundle(int num);
    Routine Co_Check_Map_Load();
    void MakePart(int num);
    void PartIsThere(int num);

    bool isFirstLoad = true; // the pack of the map wasn't asked for
    List<RunningRoutine> bundleCoroutine = List<RunningRoutine>::Sized(MapObject::InnerMaps); // parts on their way
    std::shared_ptr<ContentOperation> pack; // of the map, while it is fetched
    RunningRoutine _co_Check_Map_Load;
};

// Shows of a part only what lies around the player, as long as he walks: all that lies two levels below it.
class MapObjControl : public Component {
public:
    void SetMapObj();
    void ShowAround(const Vector3& here);

    // The square of how far it shows. A fast rider covers 80 units before it looks again where he is.
    float fCheckDistance = 115 * 115;

    MapObjControl() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;
};
