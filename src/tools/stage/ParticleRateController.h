// For trying effects out: the effect swells when its object is shown, and dies away when the space key is pressed.
#pragma once

#include "engine/Component.h"

class ParticleSystem;

class ParticleRateController : public Component {
public:
    Ref<ParticleSystem> particle;             // null: the particle system on the same object
    float rateoverTime = 10, changeSpeed = 1; // for its ParticlePlayer

protected:
    void Attached() override;
    void Enabled() override;
    void Step() override;
};
