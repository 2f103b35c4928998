// Makes the effects of buffs after their delay. Also a component that effect templates use.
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
