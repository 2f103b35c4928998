// How much of a cool-down is left, in real time. The bars and covers that show one have it as a member.
#pragma once

#include "engine/Clock.h"
#include "engine/Math.h"

class CoolDown {
public:
    // Both in seconds; `whole`: how long the cool-down lasts from its beginning.
    void Begin(float left, float whole) {
        constexpr float Shortest = 0.01f;
        ends = Clock::RealTime() + std::max(left, 0.f);
        length = std::max(whole, Shortest);
    }
    bool IsOver() const { return Clock::RealTime() >= ends; }
    float PartLeft() const { return Clamp01((ends - Clock::RealTime()) / length); } // from 1 to 0

private:
    float ends = 0, length = 1;
};
