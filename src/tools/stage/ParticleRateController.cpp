/*
 * Hands an effect and its rates to a ParticlePlayer on the same object, which does the actual
 * swelling and fading. This happens anew each time the object is enabled.
 */
#include "tools/stage/ParticleRateController.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/Input.h"
#include "engine/world/ParticleSystem.h"
#include "map/ParticlePlayer.h"

COMPONENT(ParticleRateController, Component, FIELDS(particle, rateoverTime, changeSpeed), ACTIONS())

void ParticleRateController::Attached() {
    Object().AddComponent<ParticlePlayer>();
}

void ParticleRateController::Enabled() {
    if (!particle) particle = GetComponent<ParticleSystem>();
    if (!particle) return;
    // An effect that doesn't loop could end by itself before the key is pressed.
    particle->Loops = true;
    particle->Play();
    const Ref<ParticlePlayer> player = GetComponent<ParticlePlayer>();
    player->_Particle = particle;
    player->rateoverTime = rateoverTime;
    player->rateValuechageSpeed = changeSpeed;
    // Comes last, as it takes no arguments and the player must have its effect and rates by then.
    player->SetRateOverTime();
}

void ParticleRateController::Step() {
    if (Input::WentDown(KeyCode::Space)) GetComponent<ParticlePlayer>()->ReduceRateOverTime();
}
