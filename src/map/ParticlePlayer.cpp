/*
 * Makes a particle effect swell and die away by moving its emission rate towards a goal. One
 * handle, rateCoroutine, holds the routine that does this, and each new order stops the previous
 * one so that two never pull at the same rate. WorkBouts repeats these orders in turns.
 */
#include "map/ParticlePlayer.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/world/ParticleSystem.h"

COMPONENT(ParticlePlayer, Component, FIELDS(_Particle, rateoverTime, rateValuechageSpeed),
          ACTIONS(Play, SetRateOverTime, ReduceRateOverTime, Stop))
COMPONENT(WorkBouts, Component, FIELDS(Work, Rest), ACTIONS())

void ParticlePlayer::Created() {
    if (!_Particle) _Particle = GetComponent<ParticleSystem>();
}
void ParticlePlayer::Play() {
    if (!_Particle) return;
    _Particle->Play();
    _Particle->Loops = true;
    _Particle->EmissionRate = 0;
    // The class name is needed because the Stop() of this class hides the inherited one that takes
    // a routine.
    Component::Stop(rateCoroutine);
}
void ParticlePlayer::SetRateOverTime() {
    Component::Stop(rateCoroutine);
    Start(rateCoroutine, ChangeRateOverTime(rateoverTime));
}
void ParticlePlayer::ReduceRateOverTime() {
    Component::Stop(rateCoroutine);
    Start(rateCoroutine, ChangeRateOverTime(0));
}
Routine ParticlePlayer::ChangeRateOverTime(float targetRate) {
    constexpr float Nearly = 0.01f; // a rate that differs by no more than this is the same
    while (_Particle && std::abs(_Particle->EmissionRate - targetRate) > Nearly) {
        float& rate = _Particle->EmissionRate;
        // Each step covers a share of what is left: at speed 1 and frames of 0.1 seconds, a rate
        // going from 0 to 10 reaches 1, then 1.9. The clamp keeps a long frame from overshooting
        // the goal.
        rate += (targetRate - rate) * Clamp01(Clock::FrameTime() * rateValuechageSpeed);
        co_await NextFrame();
    }
    // Only a goal of about zero ends the effect; with a higher one it goes on at the rate reached.
    if (targetRate <= Nearly) Stop();
}
void ParticlePlayer::Stop() {
    if (!_Particle) return;
    Component::Stop(rateCoroutine);
    _Particle->EmissionRate = 0;
    _Particle->Stop();
}

void WorkBouts::Enabled() {
    Start(Go());
}
Routine WorkBouts::Go() {
    const Ref<ParticlePlayer> effect = GetComponent<ParticlePlayer>();
    while (effect) {
        effect->Play();
        effect->SetRateOverTime();
        // Work includes the time of swelling, and Rest that of dying away. If the rate hasn't died
        // away when Rest ends, Play cuts it to 0.
        co_await Seconds(Work);
        effect->ReduceRateOverTime();
        co_await Seconds(Rest);
    }
}
