// Makes the effects of buffs when their time has come, and the small parts that effect templates carry.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Character;
class Clickable;
class ParticleSystem;
struct EffectData;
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
