// A ring that bends the picture as it grows, once each time that it is shown: where something heavy falls or strikes.
#pragma once

#include "engine/Component.h"

class Ripple;

class Shockwave : public Component {
public:
    void StartWave(); // now, without the delay

    Ref<Ripple> _Renderer;                  // the one on the same object when left out
    float _Span = 12;                       // units of the world that it reaches across in the end
    float _Size = 0.03f;                    // how thick the ring is, as a part of the span
    float _ShockWaveStrangth = -0.2f;       // how much it bends; below 0 outwards
    float _DelayTime = 0, _PlayTime = 0.5f; // seconds
    bool _LookAtCamera = false;             // otherwise it runs over the ground

    Shockwave() : Component(Steps::None) {}

protected:
    void Created() override;
    void Enabled() override;
    void Disabled() override;

private:
    void SetUp();
    void SetValue(float part);
    Routine Wait();
    Routine Wave();
};
