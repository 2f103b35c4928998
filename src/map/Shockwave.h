// A growing ring that bends the picture, where something heavy falls or strikes. It plays once each time its object is
// shown.
#pragma once

#include "engine/Component.h"

class Ripple;

class Shockwave : public Component {
public:
    void StartWave(); // starts at once, without _DelayTime

    Ref<Ripple> _Renderer;                  // null: the one on the same object
    float _Span = 12;                       // width of the whole ring at its end, in units of the world
    float _Size = 0.03f;                    // thickness of the ring, as a part of _Span
    float _ShockWaveStrangth = -0.2f;       // how much the ring bends the picture; below 0 it bends outwards
    float _DelayTime = 0, _PlayTime = 0.5f; // seconds
    bool _LookAtCamera = false;             // false: the ring lies on the ground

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
