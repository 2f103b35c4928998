// Makes the effects of buffs when their time has come, and the small parts that effect templates carry.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Clickable;
class ParticleSystem;
struct EffectData;

class EffectCreater : public Component {
public:
    using Dele_EffectCreateAftetr = std::function<void(const Ref<SceneObject>& effect)>;

    // On whoever has that id in the field, after the delay that the data names. The function is called with the effect
    // once it is there, if it ever is.
    void MakeEffect(const EffectData& effectData, uint32_t target,
                    Dele_EffectCreateAftetr dele_EffectCreateAftetr = {});

    EffectCreater() : Component(Steps::None) {}

private:
    Routine Make(EffectData data, uint32_t target, Dele_EffectCreateAftetr then);
    // None for an empty name or when the pool has nothing.
    static Ref<SceneObject> CreateEffect(const EffectData& data, const Ref<Clickable>& target);
    static Vector3 getCasterEffPos(const Ref<Clickable>& target, const EffectData& sid);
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
