// Keeps only the blocks of a large map that are around the player. The blocks near him are shown. Blocks a little
// further away are made before he comes there, one in each frame. Blocks that he has left are removed after a while.
//
// Blocks are shown as soon as the client moves the player, but only hidden when the server has confirmed the move,
// since it may put him back.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class MapObject;

class MapControl : public Component {
public:
    static Ref<MapControl> Loaded(); // of the loaded map; null if there is none

    // --- Moves of the player
    void EnterMap(const Int3& CurrentPos);
    void MoveClientPos(const Int3& ClientPos);
    void MoveServerPos(const Int3& ServerPos);
    void MoveFail(const Int3& CurrentPos); // the server has refused a move: back to the server's place
    void SeeFar(bool on);                  // on: the camera now sees further than usual

    // Takes over another map; an object without a MapObject is destroyed.
    void SetMapObject(const Ref<SceneObject>& map);
    void SetMapObject(int Index, const Ref<SceneObject>& block); // takes over a block of the map

    Vector3 CelltoWorld(const Int3& Pos) const;
    Int3 GetTilePosition(const Vector3& Pos) const;
    bool CheckTileAccessible(const Int3& Pos) const;
    // For makers of maps: blocks the free tiles on which something high stands, by their looks and by the things of
    // templates (ObjectTileCheck). Returns how many.
    int TileCheck();

    static constexpr float UnloadMapObjectDelay = 10; // seconds until a block is removed after the player has left it

    Ref<MapObject> _MapObject;
    List<Ref<SceneObject>> _MapObjects; // the blocks of the map; null if they aren't made
    List<bool> _MapObjectActive;        // for each block: whether it's shown, or will be as soon as it's made
    Dictionary<int, RunningRoutine> _dicUnloadObject; // blocks that will be removed soon

    // The quarter of his block in which the player is, according to the client and to the server.
    int _ClientQuadrant = 0, _ServerQuadrant = 0;
    // --- Numbers of blocks, as of the player's last move
    List<int> _OnObjectList;     // shown: the player's block, and the neighbours next to his quarter of it
    List<int> _LoadObjectList;   // to be made: the shown blocks and all around them
    List<int> _OffObjectList;    // hidden: all others
    List<int> _UnLoadObjectList; // to be removed: all that aren't to be made

    MapControl();

private:
    void ListObjects(const Int3& pos); // fills the lists of blocks to be shown and to be made
    void MapObjectOn(const Int3& ClientPos);
    void MoveObjectOff(); // hides and removes the blocks that the player has left
    void MapObjectAllOff();
    void Show(int Index, bool on);
    void MakeBlock(int Index);       // does nothing if the block is already there
    void LoadMapObject(int Index);   // keeps the block if it was going to be removed
    void UnloadMapObject(int Index); // removes the block after UnloadMapObjectDelay
    Routine Unload(int Index);
    Routine SceneObjectLoadCoroutine(); // makes the blocks that aren't visible yet, one in each frame

    RunningRoutine loading;
    bool seesFar = false;
};
