// A companion that walks with a player. It has no id and isn't among the objects of the field: only its owner knows it.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "protocol/enums/World.h"
#include "world/FieldPresence.h"

class Clickable;
class ModelSocket;
class PetInfo;

class Pet : public Component, public FieldPresence {
public:
    // --- Coming and going (Pet.cpp)
    void Init(int _index, const Int3& CurrentPos, bool _isFlying, int DataArr, CharacterType characterType);
    void InitTile(const Vector2& CurrentPos); // puts it at once beside that tile, where it rests
    void SetPos(const Vector3& center);
    void CreatePet(bool bFade);
    void DestroyPet(bool bFade);
    void OnRemove();
    void OnDie();
    void SetPetAnimAsSetting(); // shows it, or hides it if the player has switched such companions off
    void DoFadeIn();
    void DoFadeOut();
    Routine Fade(bool bIsClear); // true: out, and back to its pool

    // --- Walking (Pet_Move.cpp)
    void Move(const Int3& DestTile, float _speed);
    void Set_Attantion(const Ref<SceneObject>& Obj);         // whom it follows
    void Attack(uint32_t TargetID) { _TargetID = TargetID; } // only shows that it fights beside its owner
    Ref<Clickable> GetTarget(); // whom it fights; forgets him once he can't be fought any more
    void Process_Copy();        // one frame of walking or resting
    bool NeedMove();            // it hasn't arrived yet
    bool CanMove_Attention();   // it isn't too close to whom it follows
    float GetFinDist() const;   // at this distance it has arrived
    void ForceMove(const Vector3& pos);
    void ComputeCurrentHeight();
    Vector3 CelltoWorld_Center();
    Int3 CurObjTilexy(); // the tile under it

    // --- Animation and effects (Pet.cpp)
    void SetAnimationSpeed(float fspeed);
    void SetAnimationSpeedIdle();
    void Start_Idle();
    void StopIdling();
    Routine Idle();
    void SetDeadAnimCache(); // reads from the table of settings whether it dies with its owner
    bool DiesWithOwner();
    int LinkEffect(const Ref<EffectEndEvent>& effectEvent); // returns the effect's key
    void PoolAllEffects() { PoolLiveEffects(); }

    Pet_enum_State _e_State{};
    std::shared_ptr<::PetInfo> PetInfo; // describes its model
    int Index = 0;                      // the divine beast's id
    bool bisFlying = false;
    int _i32DataArr = -1; // its place with its owner
    CharacterType ParentCharacterType = CharacterType::NULL_;

    Int3 targetTilexy, curTilexy; // where it walks to, and the last tile that it reached; it rests if they are the same
    Vector3 targetPos;
    float fSpeed = 2.2f;  // world units a second
    float _MoveSpeed = 0; // how much of fSpeed it has reached, 0 to 1
    uint32_t _TargetID = 0;
    Ref<SceneObject> _Obj_Attaintion; // whom it follows
    // A template can switch these off: it follows somebody, and doesn't walk into him.
    bool bUseAttantion = true, bProcess_Copy_CheckAttantion = true;
    std::optional<bool> _deadAnimCache; // see DiesWithOwner; empty before the table was asked

    Ref<EffectEndEvent> Effect_Awaking;
    RunningRoutine FadeRoutine, IdleRoutine;

    // --- Parts of its template
    Ref<ModelSocket> _ModelSocket;
    Ref<SceneObject> BodyGO, centerPos, _objSoul;

protected:
    // --- (Pet_Move.cpp)
    void Step() override;

private:
    void RestOn(const Int3& tile);
    void ShowEffect(const char* name); // at its place; it stays with the pet
    void BeginFade(Fading way);

    // --- (Pet_Move.cpp)
    void Rest(); // on its tile
    void Walk();
    Vector3 NextPlace(); // where this frame takes it; also sets its speed
    bool IsAtGoal(const Vector3& place) const;
    void Stand(); // idly, or ready to fight if its owner has a foe
};
