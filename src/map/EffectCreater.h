// Makes the effects of buffs after their delay. Also a component that effect templates use.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/EnumMember.h"
#include "engine/Math.h"

class Clickable;
class ParticleSystem;
class Text;
struct EffectData;

enum class DAMAGE_TYPE : int32_t {
    NORMAL_ATTACK = 0,
    CRITICAL_ATTACK = 1,
    MISS_ATTACK = 2,
    NORMAL_HIT = 3,
    CRITICAL_HIT = 4,
    MISS_HIT = 5
};
EnumMembers MembersOf(DAMAGE_TYPE);

class EffectCreater : public Component {
public:
    using Dele_EffectCreateAftetr = std::function<void(const Ref<SceneObject>& effect)>;

    // target: the character's id in the field. The function is called when the effect has been made; never if that
    // isn't possible.
    void MakeEffect(const EffectData& effectData, uint32_t target,
                    Dele_EffectCreateAftetr dele_EffectCreateAftetr = {});

    EffectCreater() : Component(Steps::None) {}

private:
    Routine Make(EffectData data, uint32_t target, Dele_EffectCreateAftetr then);
    // Null if the data names no effect, or if the pool doesn't have it.
    static Ref<SceneObject> CreateEffect(const EffectData& data, const Ref<Clickable>& target);
    static Vector3 getCasterEffPos(const Ref<Clickable>& target, const EffectData& data);
};

// An effect that flies to a place. A new flight ends the one before.
class Projectile : public Component {
public:
    void MoveTo(const Vector3& pos);        // within _Time; then it goes back to its pool
    void MoveOverSpeed(const Vector3& end); // at _Speed; it stays there

    float _Time = 1;   // seconds
    float _Speed = 10; // units of the world a second

    Projectile() : Component(Steps::None) {}

private:
    Routine FlyFor(float seconds, Vector3 end);
    Routine FlyAt(float speed, Vector3 end);
    RunningRoutine flight;
};

// Particles that fly to a target.
class ParticleToTarget : public Component {
public:
    Ref<SceneObject> Target;
    List<Ref<ParticleSystem>> system; // empty: all particle systems below this object
    float targetYAddition = 0.5f;

protected:
    void Started() override;
    void Enabled() override { flown = 0; }
    void Step() override;

private:
    float flown = 0; // seconds since the start
    Vector3 from;
};

// The number of a blow's damage in a window. Its text, colour and size tell what kind of blow it was.
class DamageEffect : public Component {
public:
    void SetDamage(uint64_t Damage);

    Ref<Text> _DamageText;
    Ref<SceneObject> _TargetTr; // who was hit
    DAMAGE_TYPE _DamageType{};
    float _PlayTime = 0; // seconds since the number was set

protected:
    void LateStep() override;
};
