#include "map/Shockwave.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/world/Ripple.h"

COMPONENT(Shockwave, Component,
          FIELDS(_Renderer, _Span, _Size, _ShockWaveStrangth, _DelayTime, _PlayTime, _LookAtCamera), ACTIONS(StartWave))

void Shockwave::Created() {
    if (!_Renderer) _Renderer = GetComponent<Ripple>();
    if (!_Renderer) _Renderer = Object().AddComponent<Ripple>();
    SetUp();
}
void Shockwave::Enabled() {
    SetUp();
    if (_DelayTime > 0)
        Start(Wait());
    else
        Start(Wave());
}
void Shockwave::Disabled() {
    if (_Renderer) _Renderer->SetEnabled(false);
}

void Shockwave::StartWave() {
    StopAllRoutines();
    SetUp();
    Start(Wave());
}

void Shockwave::SetUp() {
    _Renderer->SetEnabled(false);
    _Renderer->FacesCamera = _LookAtCamera;
    SetValue(0);
}
Routine Shockwave::Wait() {
    co_await Seconds(_DelayTime);
    co_await Wave();
}
Routine Shockwave::Wave() {
    _Renderer->SetEnabled(true);
    for (float passed = 0; passed < _PlayTime; passed += Clock::FrameTime()) {
        SetValue(passed / _PlayTime);
        co_await NextFrame();
    }
    SetValue(1);
    _Renderer->SetEnabled(false);
}

// Shows the ring at this part of its time, from 0 to 1. It begins as a point, and gets thinner towards its end.
void Shockwave::SetValue(float part) {
    constexpr float first = -0.1f, way = 0.6f, thins = 0.4f, last = 0.5f;
    const float distance = first + way * Clamp01(part);
    const float size = _Size * (1 - Clamp01((distance - thins) / (last - thins)));
    constexpr float felt = 3; // the picture bends over this many times the ring's thickness
    _Renderer->Reach = distance * _Span;
    _Renderer->Width = felt * size * _Span;
    // The ring is weak at first: at full strength it would blow up the picture of whoever stands in its middle.
    constexpr float clear = 0.16f;
    _Renderer->Strength = -_ShockWaveStrangth * 2 * _Renderer->Width * Clamp01(distance / clear);
}
