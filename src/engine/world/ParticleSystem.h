// An effect of particles, such as sparks or smoke. Its times and numbers of particles are exact. What is drawn is a
// shape of engine/draw/EffectArt.h.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/draw/EffectArt.h"

class ParticleSystem : public Component {
public:
    EffectShape Shape{};
    float Duration = 1; // seconds of one round, in which it makes particles
    float Lifetime = 1; // seconds that the longest particle lives
    bool Loops = false;
    bool PlayWhenShown = true;
    float Speed = 1;
    float EmissionRate = 10; // particles a second
    Color StartColor;
    float StartSize = 1;
    float Height = 0; // above the object, in units of the world

    // These functions also act on all particle systems below the object, unless `withChildren` is false.
    void Play(bool withChildren = true);
    // Makes no more particles. The existing ones live on to their end.
    void Stop(bool withChildren = true);
    void Clear(bool withChildren = true); // also removes the existing particles

    bool IsPlaying() const;                       // false when it was stopped or its time is over
    bool IsAlive(bool withChildren = true) const; // whether there is still anything to see
    float Part() const;                           // how much of the round and of its last particles is over, 0 to 1
    EffectMoment Seen() const;                    // what to draw at this moment
    // A number that is different each time it is played.
    int Variant() const { return static_cast<int>(static_cast<int64_t>(run ? run->Since * 1000 : 0) & 0xFFFF); }

    ParticleSystem() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;

private:
    float Density() const; // the number of particles; the fraction belongs to the next one
    template <typename F>
    void ForAll(bool withChildren, F call);
    double Age() const;        // seconds since it was started, multiplied by Speed; 0 if it wasn't
    double EmitsUntil() const; // the age at which it makes no more particles
    bool IsAliveItself() const;

    struct Run {
        double Since;                         // game time
        std::optional<double> StoppedAt = {}; // the age at which it was stopped
    };
    std::optional<Run> run; // since it was last started; empty again when it was cleared
};
