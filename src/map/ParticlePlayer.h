// Effects that swell and die away evenly, such as the sparks of a forge: the number of new particles a second
// approaches its goal frame by frame.
#pragma once

#include "engine/Component.h"

class ParticleSystem;

class ParticlePlayer : public Component {
public:
    void Play();               // starts with no particles; SetRateOverTime then lets the effect swell
    void SetRateOverTime();    // lets the effect swell to rateoverTime
    void ReduceRateOverTime(); // lets the effect die away, then stops it
    void Stop();               // ends new particles at once

    Ref<ParticleSystem> _Particle; // null: the particle system on the same object
    float rateoverTime = 10;       // new particles a second, once the effect has swelled
    float rateValuechageSpeed = 1;

    ParticlePlayer() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    Routine ChangeRateOverTime(float targetRate);
    RunningRoutine rateCoroutine;
};

// Plays the ParticlePlayer on the same object in turns of work and rest, as a smith works.
class WorkBouts : public Component {
public:
    float Work = 7, Rest = 6; // seconds

    WorkBouts() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    Routine Go();
};
