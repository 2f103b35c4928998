// Holds the model of a character, mount, flag or item: gets it from its pool, turns it, and passes looks on to it.
// Without a model it ignores them.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "protocol/enums/World.h"

class Model;
struct Wear;

class ModelSocket : public Component {
public:
    // --- The model (ModelSocket.cpp)
    // Visible: it shows even if the player has switched off models of this type.
    void SetModel(MODEL_TYPE Type, const std::string& ModelName, bool Visible);
    void RemoveModel(); // back to its pool
    void Release() { RemoveModel(); }
    void DeleteModel();                             // destroys it
    void SetToolModel(const Ref<Model>& model);     // model: one that the caller has made
    void CopyModel(const Ref<ModelSocket>& source); // the same model in the same pose
    // The same for a model that a tool has made, which no pool knows.
    void CopyToolModel(const Ref<ModelSocket>& source);
    Vector3 GetModelPosition();
    Vector3 GetModelAngle();

    // --- Turning (ModelSocket_Turn.cpp)
    void SetDirection(uint32_t Direction); // one of eight, as Character::DirectionTo8 counts them, at once
    // Gradually, to where a step on the tiles leads. Only the signs of `step` count, so there are eight directions; a
    // step to nowhere keeps the present one.
    void MoveDirection(const Int3& step, float RotateTime);
    // On the spot, with the walking animation; sets how long that takes.
    void MoveNonTimeDirection(const Vector3& target, float& fDelayTime);
    void MoveOldAtDirection(float RotY); // turns back to this yaw in the same way
    Routine RotateCoroutine(float Angle, float RotateTime);
    void LookAt(const Vector3& position);

    // --- Animation (ModelSocket_Animation.cpp)
    // CrossTime: seconds to blend into the animation. The other two begin at once, from its start or from
    // NormalizedTime (0 to 1). Only the first one knows the animator for the dead, see Model.
    void SetAnimation(const std::string& AnimationName, float CrossTime);
    void SetAnimation(const std::string& AnimationName);
    void SetAnimationPlayed(const std::string& AnimationName, float NormalizedTime);
    void SetAnimationSpeed(float Speed);
    void SetRun(bool bRun);
    static constexpr float Walks = 0, Runs = 1;
    void SetRunType(float value); // one of these, or between them
    void SetStartType(float value);
    void SetIdleType(float value);
    static float RandomIdleType(); // one of the model's ways to stand idly
    void AutoIdle();               // stands in one of them now
    void SetRide(bool IsRide);

    // --- Looks, passed on to the model (ModelSocket_Looks.cpp)
    // Only for a player in his own look, see Model.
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
    RunningRoutine _RotateCoroutine; // the turn under way; a new one takes its place

protected:
    void Disabled() override;

private:
    float TurnInPlace(float yaw);  // with the walking animation; returns the seconds that it takes
    void StopTurn();               // wherever it looks by now
    void StopFeet();               // ends the walking animation, if it only turns in place
    bool isTurningInPlace = false; // its feet move, though it doesn't walk
};
