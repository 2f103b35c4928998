// Holds the model of a character, mount, flag or item: gets it from its pool, turns it, and passes on what it shall
// show. Without a model it ignores that.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "protocol/enums/World.h"

class Model;
struct Wear;

class ModelSocket : public Component {
public:
    // --- The model (ModelSocket.cpp)
    void SetModel(MODEL_TYPE Type, const std::string& ModelName, bool Visible);
    void RemoveModel(); // back to its pool
    void Release() { RemoveModel(); }
    void DeleteModel();                             // for good
    void SetToolModel(const Ref<Model>& model);     // one that the caller has made
    void CopyModel(const Ref<ModelSocket>& source); // the same model in the same pose
    Vector3 GetModelPosition();
    Vector3 GetModelAngle();

    // --- Turning (ModelSocket_Turn.cpp)
    void SetDirection(uint32_t Direction); // one of eight, at once
    enum Way { MoreX = 1, LessX = 2, MoreY = 4, LessY = 8 };
    static int WayOf(const Int3& step); // the bits of both axes
    void MoveDirection(int flags, float RotateTime);
    void MoveNonTimeDirection(const Vector3& target, float& fDelayTime); // on the spot, as if walking; tells how long
    void MoveOldAtDirection(float RotY);                                 // back to that yaw, in the same way
    Routine RotateCoroutine(float Angle, float RotateTime, RotateCoroutineType type);
    void LookAt(const Vector3& position);

    // --- Animation (ModelSocket_Animation.cpp)
    // Blends into it within so many seconds; or it begins at once, from its start or from that part of it (0 to 1).
    void SetAnimation(const std::string& AnimationName, float CrossTime);
    void SetAnimation(const std::string& AnimationName);
    void SetAnimationPlayed(const std::string& AnimationName, float NormalizedTime);
    void SetAnimationSpeed(float Speed);
    void SetRun(bool bRun);
    static constexpr float Walks = 0, Runs = 1;
    void SetRunType(float value); // one of these, or between them
    void SetStartType(float value);
    void SetIdleType(float value);
    static float RandomIdleType(); // one of its three ways to stand idly
    void AutoIdle();               // one of them, now
    void SetRide(bool IsRide);

    // --- Looks, passed on to the model (ModelSocket_Looks.cpp)
    // A player in the own look; others have theirs. See Model.
    void Dress(const Wear& wear, const std::string& hero = "");
    void Hide(bool isHidden);
    void SetColorOpacity(float Opacity);
    void SetOpacity(float Opacity);
    void SetDissolveColor(const Color& color);
    void SetDissolveAmount(float Amount);
    void SetAfterimage();
    void ClickObject(bool bClick, bool bOurSide);
    void ChangeOutlineColor(bool IsOurSide);
    void SetPlayer(bool IsPlayer);
    void CutOutOnOff(bool On);
    void SetAlive(bool IsAlive);
    void EffectOn(MODEL_EFFECT_TYPE type);
    void EffectOff(MODEL_EFFECT_TYPE type);
    void EffectAllOff();

    Ref<Model> _Model;
    MODEL_TYPE _Type{};
    std::string _ModelName;
    RunningRoutine _RotateCoroutine, _RotateNonTimeCo, _RotateOldAtCo;

protected:
    void Disabled() override;

private:
    // Turns as if walking; tells how long it takes.
    float TurnInPlace(float yaw, RotateCoroutineType type);
    RunningRoutine& TurnOf(RotateCoroutineType type);
};
