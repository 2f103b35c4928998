// Makes the effects of buffs when their time has come, and the small parts that effect templates carry.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Character;
class Clickable;
class ParticleSystem;
class RectTransform;
class Text;
struct EffectData;
enum class DAMAGE_TYPE : int32_t;
enum class SKILL_EFFECT_POS : int32_t;

class EffectCreater : public Component {
public:
    using Dele_EffectCreateAftetr = std::function<void(const Ref<SceneObject>& effect)>;

    void MakeEffect(Dele_EffectCreateAftetr dele_EffectCreateAftetr, const EffectData& effectData, float fDelayT,
                    uint32_t who, uint32_t target, float ShotSoundDeleay, int i32Dir);
    // None for an empty name or when the pool has nothing.
    Ref<SceneObject> CreateEffect(const std::string& strEffectName, const std::string& audioclip, float SoundDelay,
                                  const Vector3& effpos, Vector3 effangles, float lifeTime,
                                  const Ref<Character>& character, bool noneSkip, SKILL_EFFECT_POS Pos);
    static Vector3 getCasterEffPos(const Ref<Clickable>& target, const EffectData& sid);

    EffectCreater() : Component(Steps::None) {}

private:
    Routine Make(Dele_EffectCreateAftetr then, EffectData data, float delay, uint32_t who, uint32_t target,
                 float soundDelay);
};

// Flies to a place and goes back to its pool.
class Projectile : public Component {
public:
    void MoveTo(const Vector3& pos, float time);
    static Routine MoveOverSeconds(Ref<SceneObject> object, Vector3 end, float seconds);
    static Routine MoveOverSpeed(Ref<SceneObject> object, Vector3 end, float speed);

    Projectile() : Component(Steps::None) {}
};

// Particles that fly to somebody.
class ParticleToTarget : public Component {
public:
    Ref<SceneObject> Target;
    List<Ref<ParticleSystem>> system; // all below it when empty
    float targetYAddition = 0.5f;

protected:
    void Started() override;
    void Enabled() override { flown = 0; }
    void Step() override;

private:
    float flown = 0; // seconds
    Vector3 from;
};

// Particles that begin slowly and grow to their rate.
class ParticleRateController : public Component {
public:
    Ref<ParticleSystem> particle;
    float rateoverTime = 10, changeSpeed = 1;
    void SetRate(float rate); // 0 ends them

protected:
    void Enabled() override;

private:
    Routine Approach(float rate);
    RunningRoutine rateCoroutine;
};

// A number of the interface that tells a hit.
class DamageEffect : public Component {
public:
    void SetDamage(const Ref<SceneObject>& Target, uint64_t Damage, DAMAGE_TYPE DamageType);

    Ref<RectTransform> _RectTr;
    Ref<Text> _DamageText;
    Ref<SceneObject> _TargetTr;
    float _PlayTime = 0; // since it was set

protected:
    void LateStep() override { _PlayTime += Clock::FrameTime(); }
};
