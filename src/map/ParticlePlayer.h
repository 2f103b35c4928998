// Effects that swell and die away evenly, such as the sparks of a forge: the number of their particles follows a rate
// that comes near its goal step by step.
#pragma once

#include "engine/Component.h"

class ParticleSystem;

class ParticlePlayer : public Component {
public:
    void Play();               // from nothing
    void SetRateOverTime();    // swells
    void ReduceRateOverTime(); // dies away, and stops
    void Stop();               // no new ones at once

    Ref<ParticleSystem> _Particle; // the one on the same object when left out
    float rateoverTime = 10;       // particles a second
    float rateValuechageSpeed = 1;

    ParticlePlayer() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    Routine ChangeRateOverTime(float targetRate);
    RunningRoutine rateCoroutine;
};

// Plays such an effect for as long as somebody works there, again and again with a rest between.
class WorkBouts : public Component {
public:
    float Work = 7, Rest = 6; // seconds

    WorkBouts() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    Routine Go();
};

// Swells whenever it is shown. For trying effects out: the space key lets it die away.
class ParticleRateController : public Component {
public:
    Ref<ParticleSystem> particle;
    float rateoverTime = 10, changeSpeed = 1;

protected:
    void Enabled() override;
    void Step() override;

private:
    Routine ChangeRate(float target);
    RunningRoutine rateCoroutine;
};
