#include "map/ParticlePlayer.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/ui/Input.h"
#include "engine/world/ParticleSystem.h"

COMPONENT(ParticlePlayer, Component, FIELDS(_Particle, rateoverTime, rateValuechageSpeed),
          ACTIONS(Play, SetRateOverTime, ReduceRateOverTime, Stop))
COMPONENT(WorkBouts, Component, FIELDS(Work, Rest), ACTIONS())
COMPONENT(ParticleRateController, Component, FIELDS(particle, rateoverTime, changeSpeed), ACTIONS())

static constexpr float Nearly = 0.01f; // a rate that differs by no more than this is the same

// Moves the number of particles towards the goal, by one frame. False once the goal is reached, or nearly so.
static bool StepTowards(ParticleSystem& particles, float goal, float speed) {
    float& rate = particles.EmissionRate;
    if (std::abs(rate - goal) <= Nearly) return false;
    rate += (goal - rate) * Clamp01(Clock::FrameTime() * speed);
    return true;
}
static bool IsNothing(float rate) {
    return rate <= Nearly;
}

void ParticlePlayer::Created() {
    if (!_Particle) _Particle = GetComponent<ParticleSystem>();
}
void ParticlePlayer::Play() {
    if (!_Particle) return;
    _Particle->Play();
    _Particle->Loops = true;
    _Particle->EmissionRate = 0;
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
    while (_Particle && StepTowards(*_Particle, targetRate, rateValuechageSpeed)) co_await NextFrame();
    if (IsNothing(targetRate)) Stop();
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
        co_await Seconds(Work);
        effect->ReduceRateOverTime();
        co_await Seconds(Rest);
    }
}

void ParticleRateController::Enabled() {
    if (!particle) particle = GetComponent<ParticleSystem>();
    if (!particle) return;
    particle->Loops = true;
    particle->Play();
    Stop(rateCoroutine);
    Start(rateCoroutine, ChangeRate(rateoverTime));
}
void ParticleRateController::Step() {
    if (!particle || !Input::WentDown(KeyCode::Space)) return;
    Stop(rateCoroutine);
    Start(rateCoroutine, ChangeRate(0));
}
Routine ParticleRateController::ChangeRate(float target) {
    while (particle && StepTowards(*particle, target, changeSpeed)) co_await NextFrame();
    if (particle && IsNothing(target)) particle->Stop();
}
