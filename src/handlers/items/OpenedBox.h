// When the player has opened a box. Its contents come in the next messages, as gained items.
#pragma once

#include "engine/Clock.h"

struct OpenedBox {
    bool IsJustOpened() const { return Clock::RealTime() - At < AtOnce; } // then a gained item is from the box

    static constexpr float AtOnce = 1; // seconds
    float At = -AtOnce;                // real time
};
