// An effect of the field or the interface: it ends by itself after its time, or stays until its owner gives it back.
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"
#include "engine/Math.h"

class Animator;
class Clickable;
class ParticleSystem;
class Pet;
class Text;

class EffectEndEvent : public Component {
public:
    // It now belongs to the character or pet, who keeps it under the key; `vecFloor` is the ground below it.
    void InitEffect(const Ref<Clickable>& character, int key, const Vector3& vecFloor);
    void PetInitEffect(const Ref<Pet>& pet, int key, const Vector3& vecFloor);
    void InitEffect(const Vector3& vecFloor); // nobody's
    void AdjustPlane(const Vector3& vecFloor);
    // Plays at that speed. At the end of its time one that is nobody's calls back; others go to their owner instead.
    void StartEffect(std::function<void()> EndEvent, float PlaySpeed);
    void SetPlaySpeed(float Speed);
    void EndTime(float endTime);                                      // its animation of one second takes that long
    void SetDamage(int damage) { SetDamage(std::to_string(damage)); } // shown as its text
    void SetDamage(const std::string& damage, const Color& color = Color::White);
    void Stop();                                  // no new particles
    void PoolMe();                                // back to its pool
    void CharPoolEffect(const std::string& from); // through its owner, who forgets it; `from` is for the log
    void DelayPool();                             // stops, and goes when the last particle is gone

    float WaitTime = 1; // seconds that it lives; 0 or less: until somebody ends it
    Ref<SceneObject> planeGO;
    Ref<Text> Displaytext;
    Ref<Clickable> charOn;
    Ref<Pet> petOn;
    int charOnKey = 0;
    float timer = 0;
    Ref<Animator> MyAnimator;

protected:
    void Created() override;
    void Enabled() override { timer = 0; }
    void Disabled() override { timer = 0; }
    void Step() override;

private:
    Routine StopAndPool();
    void End(const std::string& from);
    std::function<void()> _EndEvent;
    List<Ref<ParticleSystem>> _Particles;
};
