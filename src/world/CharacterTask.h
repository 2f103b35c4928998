// The tasks of a character's queue: one record for each kind, with what the character reads when the task starts.
#pragma once

#include "engine/Math.h"
#include "protocol/enums/World.h"

#include <utility>

class _TextData_AttackInfo;
struct TransformInfo;
enum class SKILL_ANIMATION : int32_t;

class CharacterTask {
public:
    explicit CharacterTask(TaskType taskType) : taskType(taskType) {}
    virtual ~CharacterTask() = default;

    TaskType taskType;
};

// A step, or a push: `targetposition` is the point on the ground to come to.
class TaskTravel : public CharacterTask {
public:
    using CharacterTask::CharacterTask;
    bool CheckAlmostArrived() { return !std::exchange(bAlmostArrived, true); } // true only at the first call

    Int3 moveDest;
    Vector3 targetposition;
    bool bAlmostArrived = false;
};

class TaskMove : public TaskTravel {
public:
    // dest: the tile to come to; targetpos: a tile further on, in whose direction the step leads, or 0.
    TaskMove(const Vector3& CurrentPos, const Int3& dest, const Int3& targetpos);

    bool _IsMoveDelay = true; // its end can still be put off, see Character::EndStep

    // --- On a mount, set when it starts
    Vector3 StartPosition;
    float MoveTime = 0, MoveEndTime = 0; // the seconds since then, and those that it takes
};

class TaskPush : public TaskTravel {
public:
    explicit TaskPush(const Int3& dest);
};

class StiffnessTask : public CharacterTask {
public:
    StiffnessTask() : CharacterTask(TaskType::Stiffness) {}
};

class TaskAttackDelay : public CharacterTask {
public:
    explicit TaskAttackDelay(float delay) : CharacterTask(TaskType::AttackDelay), _Delay(delay) {}
    float _Delay;           // seconds
    float fAttackDelay = 0; // of them, those that are left
};

// What an attack and a skill have in common.
class TaskBlow : public CharacterTask {
public:
    using CharacterTask::CharacterTask;

    // --- What counts when it starts. An attack with a row of the table knows better than the values below, so read
    // them this way only.
    virtual Int3 AtkDest() const { return atkDest; }
    virtual float AttackTiming() const { return attackTiming; }
    virtual std::string Str_Sound() const { return _str_Sound; }

    Int3 atkDest; // the target's tile when the task was made
    bool critical = false;
    float attackTiming = 0; // seconds until it lands, at attack speed 1
    std::string _str_Sound;
    bool _bAttackSound = false; // true: the sound is played
};

class TaskAttack : public TaskBlow {
public:
    TaskAttack() : TaskBlow(TaskType::Attack) {}

    // --- (CharacterTask.cpp)
    Int3 AtkDest() const override; // where the target is now, unless it has gone
    float AttackTiming() const override;
    std::string Str_Sound() const override;
    std::string AnimNum() const;
    MODEL_EFFECT_TYPE ModelEffect() const;
    std::string AttackEffect() const;
    std::string ShotEffect() const;

    uint32_t _Target = 0;                              // the target's id in the field
    const _TextData_AttackInfo* _AttackInfo = nullptr; // the table's row, if it has one: its time and sounds count

private:
    bool IsSecond() const;
};

class TaskSkill : public TaskBlow {
public:
    TaskSkill() : TaskBlow(TaskType::UseSkill) {}

    // --- (CharacterTask.cpp)
    std::string AnimNum() const;
    MODEL_EFFECT_TYPE ModelEffect() const;

    SKILL_ANIMATION _SkillAnimation{};
};

class TaskRide : public CharacterTask {
public:
    TaskRide(bool HorseIndex, int ridedHordeIndex, int skinIndex)
        : CharacterTask(TaskType::Ride), _HorseIndex(HorseIndex), _RidedHordeIndex(ridedHordeIndex),
          _SkinIndex(skinIndex) {}
    bool _HorseIndex;     // Character::Rides, or OnFoot for getting off
    int _RidedHordeIndex; // the mount's tablet, also for getting off: the time depends on it
    int _SkinIndex;       // the tablet whose mount is seen, as for PC::SetRide

    static constexpr float MountingTime = 2; // seconds of the animation; the rider can act before it ends
    float fRideTime = 0;                     // of them, those that are left
};

class TaskTrans : public CharacterTask {
public:
    explicit TaskTrans(std::shared_ptr<TransformInfo> transformInfo)
        : CharacterTask(TaskType::Transform), _transformInfo(std::move(transformInfo)) {}
    std::shared_ptr<TransformInfo> _transformInfo; // takes down the change, see PC::TransformProcess
};

class CharChangeTask_BuffAppear : public CharacterTask {
public:
    CharChangeTask_BuffAppear(uint32_t unique, int i32BuffTextDataIndex)
        : CharacterTask(TaskType::BuffAppear), unique(unique), i32BuffTextDataindex(i32BuffTextDataIndex) {}
    void OnTaskStart(); // stops the character, if the buff still holds it (CharacterTask.cpp)

    uint32_t unique;          // whose buff it is
    int i32BuffTextDataindex; // its row in the table of buffs
};
