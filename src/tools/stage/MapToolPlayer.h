// Who walks over the map of the map tool: a figure that takes one tile at a time and can ride.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

#include <deque>

class MapToolManager;
class Model;
class ModelSocket;
enum class MODEL_TYPE : int32_t;
enum class TASK_TYPE : int32_t;

class MapToolPlayer : public Component {
public:
    static Ref<MapToolPlayer> Make(const Ref<MapToolManager>& tool);

    void Initialize(const Ref<Model>& model, MODEL_TYPE type); // who walks; only players ride
    void SetPosisiton(const Int3& Position);                   // at once; a blocked tile changes nothing
    void PlayerMove(const Int3& dest);                         // to a tile beside the own one
    void ToolRide();                                           // mounts or dismounts, after the step under way
    void SetRunType(float type);                               // 1 runs, 0 walks
    bool IsMove() const;                                       // the next step can be taken
    const Int3& CurrentTilePos() const { return _CurrentTile; }
    bool IsRiding() const { return _bHorse; }
    bool CanRide() const { return _CanRide; }

private:
    struct Task {
        TASK_TYPE Type;
        Int3 Dest;
    };
    void OnNextTask();
    void ChangeTask(TASK_TYPE Task);
    void SetHorse();
    void SetAnimationSpeed(float fspeed);
    float TaskPlaySpeed() const { return _TaskQueue.size() > 1 ? 4 : 1; } // catches up when steps pile up
    Routine MoveCoroutine(Int3 MovePosition, float MoveTime);
    Routine HorseMoveCoroutine(Int3 MovePosition, float MoveTime);
    void Arrive(const Vector3& place); // a step is over
    Routine IdleCoroutine();

    Ref<MapToolManager> tool;
    Ref<ModelSocket> _ModelSocket, _HorseModelSocket;
    bool _bHorse = false, _CanRide = true;
    float _MoveAnimationSpeed = 1;
    Int3 _CurrentTile; // the one that is stepped onto counts already
    std::deque<Task> _TaskQueue;
    TASK_TYPE _CurrentTask{};
    RunningRoutine _TaskCoroutine;
};
