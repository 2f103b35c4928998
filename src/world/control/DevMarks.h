// Marks in the field for developers, switched on in their panel: the way that was found, the border of the view, what
// came into it with the last step, which tiles are taken, and what the server says of its map. Also walks by itself.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

#include <span>

class SceneObject;
struct _tileInfo;

class DevMarks : public Component {
public:
    static DevMarks& Get();

    void SwitchMarks();
    void SwitchServerMap(); // the tiles around the own character as the server has them, from now on with each step
    // The character walks up or down the grid by itself, as if each tile were touched.
    void TestMoveUp();
    void TestMoveDown();
    void TestMoveStop();

    // --- What they show. These do nothing while the marks are off
    void OwnCharacterCame(); // from now on marks can be drawn around it
    void CreateFOVDebug();
    void ResetFOVDebugPos(const Int3& tile);
    void UpdateFOVDebug(const Int3& tile);
    // Whether a step has brought the tile into view.
    static bool CheckAddtionalFOV(int size, const Int3& before, const Int3& now, const Int3& tile);
    void DrawMapDebug(std::span<const _tileInfo> tiles);
    void ShowMoveTarget(const Int3& tile);
    void ShowPath(const List<Vector3>& path); // the next step last

    DevMarks() : Component(Steps::None) {}

private:
    void AskForServerMap(const Int3& tile);
    void EndServerMap();
    Routine TestMove();

    // --- The marks, which CreateFOVDebug makes when they are first switched on: of the way, of taken tiles, of what
    // has come into view, and of the server's map. The border of the view hangs under FOVParent.
    List<Ref<SceneObject>> locindicators, NotusedOccupieds, FOVInOuts, MapDebugs;
    Ref<SceneObject> FOVParent, MoveTargetlocindicators;

    bool bFov = false; // see OwnCharacterCame
    bool bFOVCreated = false, ShowsServerMap = false;
    // The marks of the server's map only show together with all others. If those were switched on just for it, they are
    // switched off with it.
    bool areOthersOnlyForIt = false;
    Int3 debugOldPos;                                // the tile around which the border stands
    bool bAutoMoveUp = false, bAutoMoveDown = false; // where the test move goes; it ends when neither is set
    RunningRoutine testMove;
};
