// Sparks, smoke, blows: how long they live is real, and so is everything that can be read back. What is seen is a
// shape of engine/draw/EffectArt.h.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/draw/EffectArt.h"

class ParticleSystem : public Component {
public:
    EffectShape Shape{};
    float Duration = 1; // of one round
    float Lifetime = 1; // of the longest living particle
    bool Loops = false;
    bool PlayWhenShown = true;
    float Speed = 1;
    float EmissionRate = 10; // particles a second
    Color StartColor;
    float StartSize = 1;
    float Height = 0; // above its object, in units of the world
    int MaxParticles = 1000;

    // These reach the particle systems below the object, too, unless told otherwise.
    void Play(bool withChildren = true);
    // No new particles; those that are there live on to their end.
    void Stop(bool withChildren = true);
    void Clear(bool withChildren = true); // all particles are gone at once

    bool IsPlaying() const;                       // false once its time is over
    bool IsAlive(bool withChildren = true) const; // something of it is still to be seen
    float Part() const;                           // of the round and the last particles of it, 0..1
    int ParticleCount() const;
    EffectMoment Seen() const;                                                                    // at this moment
    int Variant() const { return static_cast<int>(static_cast<int64_t>(since * 1000) & 0xFFFF); } // of this play

    ParticleSystem() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;

private:
    float Density() const; // how many there are, with the part of one that is about to come
    template <typename F>
    void ForAll(bool withChildren, F call);
    double Age() const;        // its own time since it was started
    double EmitsUntil() const; // that age
    bool IsAliveItself() const;

    bool started = false;
    double since = 0;
    std::optional<double> stoppedAfter; // its age when it was stopped
};
