// The figure that walks over the map in the map tool. It goes one tile at a time, and can ride.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class MapToolManager;
class Model;
class ModelSocket;
enum class MODEL_TYPE : int32_t;
enum class TASK_TYPE : int32_t;

class MapToolPlayer : public Component {
public:
    static Ref<MapToolPlayer> Make(const Ref<MapToolManager>& tool);

    void Initialize(const Ref<Model>& model, MODEL_TYPE type); // changes the figure; only players can ride
    void SetPosisiton(const Int3& Position); // puts the figure on that tile at once, unless the tile is blocked
    bool IsMove() const;                     // whether it can move: it stands still, so a step can begin
    // Walks to a neighbouring tile. Call it only while IsMove. At the end of each step the figure asks the tool by
    // InputProcess where to go on.
    void PlayerMove(const Int3& dest);
    void ToolRide();             // gets on or off the horse after the present step
    void SetRunType(float type); // ModelSocket::Runs or Walks
    const Int3& CurrentTilePos() const { return _CurrentTile; }
    bool IsRiding() const { return _bHorse; }
    bool CanRide() const { return _CanRide; }

    Ref<SceneObject> _Moveeffect, _HorseMoveEffect; // the dust that the figure raises on foot, and mounted

private:
    void OnNextTask(); // after a step, or when the horse's button was pressed while the figure stood still
    void ChangeTask(TASK_TYPE Task);
    void SetHorse(); // shows the horse if the figure rides, and otherwise takes it away
    void SetAnimationSpeed(float fspeed);
    float TaskPlaySpeed() const { return _TaskQueue.Count() > 1 ? 4 : 1; } // a step hurries if more than one task waits
    Routine MoveCoroutine(Int3 MovePosition, float MoveTime);
    Routine IdleCoroutine();

    Ref<MapToolManager> tool;
    Ref<ModelSocket> _ModelSocket, _HorseModelSocket;
    bool _bHorse = false; // rides, or will ride as soon as the present step is over
    bool _CanRide = true;
    float _MoveAnimationSpeed = 1;
    Int3 _CurrentTile; // during a step already the tile to which it leads
    // A RIDE for each press of the horse's button that waits for the end of the step. Whether the figure then gets on
    // or off, _bHorse tells.
    List<TASK_TYPE> _TaskQueue;
    TASK_TYPE _CurrentTask{};
    RunningRoutine _TaskCoroutine;
};
