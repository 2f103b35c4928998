// An effect in the field or in a window. It ends after WaitTime, or when its owner ends it.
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
    // Gives the effect to a character or a pet, which keeps it under `key`. vecFloor: the ground below the effect.
    void InitEffect(const Ref<Clickable>& character, int key, const Vector3& vecFloor);
    void PetInitEffect(const Ref<Pet>& pet, int key, const Vector3& vecFloor);
    void InitEffect(const Vector3& vecFloor); // for an effect without an owner
    void AdjustPlane(const Vector3& vecFloor);
    // EndEvent is called at the end of an effect without an owner. If there is an owner, he is told instead.
    void StartEffect(std::function<void()> EndEvent, float PlaySpeed);
    void SetPlaySpeed(float Speed);
    void EndTime(float endTime); // endTime: the seconds that the animation shall take; without this it takes one second
    // Writes into the label of an effect that has one. The numbers over those who are hit are no effects: see
    // Character::DamageReport.
    void SetDamage(int damage) { SetDamage(std::to_string(damage)); }
    void SetDamage(const std::string& damage, const Color& color = Color::White);
    void Stop();   // makes no new particles
    void PoolMe(); // puts the effect back into its pool at once; one with an owner needs CharPoolEffect
    // Ends the effect through the character that owns it, so that he forgets it; does nothing if no character does.
    // `from` is for the log.
    void CharPoolEffect(const std::string& from);
    void PetPoolEffect();                     // the same through the pet
    void MakeTimeOver() { timer = WaitTime; } // ends it in the next frame, if it ends by itself
    void DelayPool();                         // stops, and ends the effect when its last particle is gone

    float WaitTime = 1; // seconds until the effect ends; 0 or less: it stays until somebody ends it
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
