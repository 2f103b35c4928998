/*
 * Keeps an effect until its end and then gives it up. InitEffect sets who owns it, and the end
 * comes from the timer in Step, from DelayPool, or from the owner. The first two meet in End,
 * which tells the character or else the pet; without an owner it calls the stored function and
 * pools the object. As objects are used again, the timer is reset whenever they are shown or
 * hidden.
 */
#include "map/EffectEndEvent.h"

#include "engine/template/Optional.h"
#include "engine/ui/Text.h"
#include "engine/world/Animator.h"
#include "engine/world/ParticleSystem.h"
#include "world/Clickable.h"
#include "world/Pet.h"
#include "world/field/GOPoolManager.h"

COMPONENT(EffectEndEvent, Component, FIELDS(WaitTime, planeGO, Displaytext, MyAnimator),
          ACTIONS(PetPoolEffect, MakeTimeOver))
OPTIONAL(EffectEndEvent, PetPoolEffect, MakeTimeOver) // for clips

void EffectEndEvent::Created() {
    // Collected once, so particle systems that are added later are neither stopped, sped up nor
    // waited for.
    _Particles = Object().GetComponentsInChildren<ParticleSystem>(true);
}

void EffectEndEvent::InitEffect(const Ref<Clickable>& character, int key, const Vector3& vecFloor) {
    charOn = character;
    // A pooled object may still have its last owner, so both are set here.
    petOn = nullptr;
    charOnKey = key;
    AdjustPlane(vecFloor);
}
void EffectEndEvent::PetInitEffect(const Ref<Pet>& pet, int key, const Vector3& vecFloor) {
    InitEffect(nullptr, key, vecFloor);
    // Has to come after InitEffect, which clears the pet.
    petOn = pet;
}
void EffectEndEvent::InitEffect(const Vector3& vecFloor) {
    InitEffect(nullptr, 0, vecFloor);
}
void EffectEndEvent::AdjustPlane(const Vector3& vecFloor) {
    if (planeGO) planeGO->SetPosition(vecFloor);
}

void EffectEndEvent::StartEffect(std::function<void()> EndEvent, float PlaySpeed) {
    _EndEvent = std::move(EndEvent);
    SetPlaySpeed(PlaySpeed);
}
void EffectEndEvent::SetPlaySpeed(float Speed) {
    for (const Ref<ParticleSystem>& particles : _Particles) particles->Speed = Speed;
}
void EffectEndEvent::EndTime(float endTime) {
    // The speed assumes an animation of one second: an endTime of 2 gives 0.5. It must not be 0.
    if (MyAnimator) MyAnimator->Speed = 1 / endTime;
}
void EffectEndEvent::SetDamage(const std::string& damage, const Color& color) {
    Displaytext->SetText(damage);
    Displaytext->SetColor(color);
}
void EffectEndEvent::Stop() {
    for (const Ref<ParticleSystem>& particles : _Particles) particles->Stop();
}

// --- The end of the effect

void EffectEndEvent::Step() {
    if (WaitTime <= 0) return;
    timer += Clock::FrameTime();
    if (timer < WaitTime) return;
    // Reset before End, so that an object that stays active waits its full time again instead of
    // ending in each frame.
    timer = 0;
    End("update");
}
void EffectEndEvent::End(const std::string& from) {
    // With an owner, the object isn't pooled here and _EndEvent stays unused.
    if (charOn) return charOn->PoolEffect(charOnKey, Object().Name(), from);
    if (petOn) return petOn->PoolEffect(charOnKey, Object().Name(), from);
    // Cleared before the call, so that the next user of this pooled object doesn't trigger it again.
    if (std::function<void()> call = std::exchange(_EndEvent, nullptr)) call();
    PoolMe();
}
void EffectEndEvent::PoolMe() {
    if (GameMain::Instance && Game().EffectPoolManager)
        Game().EffectPoolManager->Pool(&Object());
    else
        SceneObject::Destroy(&Object());
}
void EffectEndEvent::CharPoolEffect(const std::string& from) {
    if (charOn) charOn->PoolEffect(charOnKey, Object().Name(), "CharPoolEffect " + from);
}
void EffectEndEvent::PetPoolEffect() {
    if (petOn) petOn->PoolEffect(charOnKey, Object().Name(), "PetPoolEffect");
}

void EffectEndEvent::DelayPool() {
    Start(StopAndPool());
}
// Step goes on counting meanwhile, so WaitTime can end the effect before its last particle is
// gone.
Routine EffectEndEvent::StopAndPool() {
    Stop();
    co_await NextFrame();
    // Particle systems that no longer exist count as finished; otherwise the wait would fail on
    // them.
    auto isAlive = [](const Ref<ParticleSystem>& particles) { return particles && particles->IsAlive(); };
    while (std::any_of(_Particles.begin(), _Particles.end(), isAlive)) co_await NextFrame();
    End("StopCoroutine");
}
