/*
 * Derives an effect's state from the game time instead of moving single particles: `run` holds
 * when it was started and, once stopped, at which age. Age turns that into seconds scaled by
 * Speed, EmitsUntil gives the age at which emission ends, and the queries compare the two. Play,
 * Stop and Clear only change `run`, through ForAll for the children too. Seen gathers the results
 * for drawing.
 */
#include "engine/world/ParticleSystem.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/world/Shown.h"

COMPONENT(ParticleSystem, Component,
          FIELDS(Shape, Duration, Lifetime, Loops, PlayWhenShown, Speed, EmissionRate, StartColor, StartSize, Height),
          ACTIONS(Play, Stop, Clear))

void ParticleSystem::Enabled() {
    Shown<ParticleSystem>::Add(this);
    // Without the children, since each starts itself in its own Enabled if it is set to.
    if (PlayWhenShown) Play(false);
}
void ParticleSystem::Disabled() {
    Shown<ParticleSystem>::Remove(this);
    Clear(false);
}

template <typename F>
void ParticleSystem::ForAll(bool withChildren, F call) {
    call(*this);
    if (!withChildren) return;
    // The search may also find this system, which has already had its call.
    for (const Ref<ParticleSystem>& system : Object().GetComponentsInChildren<ParticleSystem>(true))
        if (system.Get() != this) call(*system);
}

double ParticleSystem::Age() const {
    return run ? (Clock::ExactGameTime() - run->Since) * std::max(0.f, Speed) : 0;
}
double ParticleSystem::EmitsUntil() const {
    if (run && run->StoppedAt) return *run->StoppedAt;
    return Loops ? std::numeric_limits<double>::infinity() : Duration;
}

void ParticleSystem::Play(bool withChildren) {
    ForAll(withChildren, [](ParticleSystem& system) {
        // One that still plays keeps its start. One that was stopped or has run out begins again
        // at age 0, and its old run is dropped.
        if (!system.IsPlaying()) system.run = Run{Clock::ExactGameTime()};
    });
}
void ParticleSystem::Stop(bool withChildren) {
    ForAll(withChildren, [](ParticleSystem& system) {
        if (system.IsPlaying()) system.run->StoppedAt = system.Age();
    });
}
void ParticleSystem::Clear(bool withChildren) {
    ForAll(withChildren, [](ParticleSystem& system) { system.run.reset(); });
}

bool ParticleSystem::IsPlaying() const {
    return run && !run->StoppedAt && Age() < EmitsUntil();
}
bool ParticleSystem::IsAliveItself() const {
    return run && Age() < EmitsUntil() + Lifetime;
}
bool ParticleSystem::IsAlive(bool withChildren) const {
    if (IsAliveItself()) return true;
    return withChildren && std::ranges::any_of(Object().GetComponentsInChildren<ParticleSystem>(true),
                                               [](const auto& system) { return system->IsAliveItself(); });
}
float ParticleSystem::Part() const {
    const bool isStopped = run && run->StoppedAt;
    const double round = std::max(Duration + Lifetime, 0.01f), age = std::max(0.0, Age());
    // Loops start over until they are stopped: with a round of 2 seconds, age 2.5 gives 0.25.
    return static_cast<float>(Loops && !isStopped ? std::fmod(age, round) / round : std::min(age / round, 1.0));
}
float ParticleSystem::Density() const {
    if (!IsAliveItself()) return 0;
    constexpr float Most = 1000; // so that no effect holds up the frames
    // All particles are alive that were made during the last Lifetime.
    const double last = std::min(Age(), EmitsUntil()), first = std::max(0.0, Age() - Lifetime);
    // With Duration and Lifetime 1 and a rate of 10, age 1.5 counts what was made from 0.5 to 1,
    // which is 5 particles.
    return std::clamp(static_cast<float>(std::max(0.0, last - first)) * EmissionRate, 0.f, Most);
}

EffectMoment ParticleSystem::Seen() const {
    const double time = Clock::ExactGameTime() * Speed / std::max(Lifetime, 0.1f);
    return {.Shape = Shape,
            .Tint = StartColor,
            .Part = Part(),
            .Time = static_cast<float>(time),
            .Sparks = Density(),
            .Variant = Variant()};
}
