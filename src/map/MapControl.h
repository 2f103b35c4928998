// Keeps only those blocks of a large map in memory that lie around the player. A map of 512 x 512 tiles has 8 x 8
// blocks, numbered row by row. Where the client puts the player, blocks are shown; where the server puts it, others are
// hidden, and those further away are given up after a while.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class MapObject;

class MapControl : public Component {
public:
    void SetMapObject(const Ref<SceneObject>& object);            // the ground; replaces the old one
    void SetMapObject(int Index, const Ref<SceneObject>& object); // a block that has been loaded

    void EnterMap(const Int3& CurrentPos);
    void MoveClientPos(const Int3& ClientPos);
    void MoveServerPos(const Int3& ServerPos);
    void MoveFail(const Int3& CurrentPos); // back where the server wants it

    Vector3 CelltoWorld(const Int3& Pos) const;
    bool CheckTileAccessible(const Int3& Pos) const;
    // The quarter of its block that a tile lies in: 1 more for the upper half, 2 more for the right one.
    static int ComputeQuadrant(const Int3& TilePos);
    static int ComputeCurrentMapObjectIndex(const Int3& TilePos);

    Ref<MapObject> _MapObject;
    List<Ref<SceneObject>> _MapObjects = List<Ref<SceneObject>>::Sized(64);

    MapControl() : Component(Steps::None) {}

private:
    void MapObjectAllOff();
    void MapObjectOn(const Int3& ClientPos);
    void MoveObjectOff(const Int3& ServerPos);
    void FindShown(const Int3& tile); // fills the two lists
    void ShowBlock(int Index, bool on);
    void LoadMapObject(int Index); // it stays
    void UnloadMapObject(int Index);
    Routine GiveUp(int Index);

    List<bool> _MapObjectActive = List<bool>::Sized(64);
    int _ClientQuadrant = 0, _ServerQuadrant = 0;
    List<int> _OnObjectList, _LoadObjectList; // shown, and kept
    Dictionary<int, RunningRoutine> _dicUnloadObject;
};
