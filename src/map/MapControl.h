// What is seen of a large map: only the blocks around the player are there. Those near him are shown, further ones are
// made ahead of him, one a frame, and whoever walks away leaves them behind for a while.
//
// The tile that the client goes to shows blocks, the one that the server has confirmed hides them.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class MapObject;

class MapControl : public Component {
public:
    static Ref<MapControl> Loaded(); // that of the loaded map; none without one

    // --- What the player does
    void EnterMap(const Int3& CurrentPos);
    void MoveClientPos(const Int3& ClientPos);
    void MoveServerPos(const Int3& ServerPos);
    void MoveFail(const Int3& CurrentPos); // back to where the server has him
    void SeeFar(bool on);                  // the camera sees further than it usually does

    void SetMapObject(const Ref<SceneObject>& MapObject);            // another map; destroyed without a MapObject on it
    void SetMapObject(int Index, const Ref<SceneObject>& MapObject); // one of its blocks

    Vector3 CelltoWorld(const Int3& Pos) const;
    Int3 GetTilePosition(const Vector3& Pos) const;
    bool CheckTileAccessible(const Int3& Pos) const;
    // For who makes maps: closes the open tiles on which something high stands, and tells how many.
    int TileCheck();

    static constexpr float UnloadMapObjectDelay = 10; // seconds that a block outlives its being left

    Ref<MapObject> _MapObject;
    List<Ref<SceneObject>> _MapObjects;               // its blocks; none for those that aren't made
    List<bool> _MapObjectActive;                      // whether each is to be shown, as soon as it is made
    Dictionary<int, RunningRoutine> _dicUnloadObject; // those that were left behind, until they go

    // The quarters of their blocks in which the client and the server have the player.
    int _ClientQuadrant = 0, _ServerQuadrant = 0;
    // --- Blocks by their index, as the last step has sorted them
    List<int> _OnObjectList;     // shown: that of the player, and its neighbours beside his quarter
    List<int> _LoadObjectList;   // to be made: these, and all around them; shown as well when he sees far
    List<int> _OffObjectList;    // hidden: the player has turned away from them
    List<int> _UnLoadObjectList; // left behind

    MapControl();

private:
    void ListObjects(const Int3& pos); // to show and to have, by the client's quadrant
    void MapObjectOn(const Int3& ClientPos);
    void MoveObjectOff(const Int3& ServerPos);
    void MapObjectAllOff();
    void Show(int Index, bool on);
    void MakeBlock(int Index);       // unless it is there
    void LoadMapObject(int Index);   // keeps it, if it was to go
    void UnloadMapObject(int Index); // lets it go after a while
    Routine Unload(int Index);
    Routine SceneObjectLoadCoroutine(); // makes those that are only near, one a frame

    RunningRoutine loading;
    bool seesFar = false;
};
