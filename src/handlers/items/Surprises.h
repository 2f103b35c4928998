// The box that the player has opened last. Its contents come in the next messages, as gained items.
#pragma once

#include "engine/Clock.h"
#include "ui/framework/dialogs/RewardThings.h"

struct Surprises {
    bool IsJustOpened() const { return Clock::RealTime() - OpenedAt < AtOnce; } // then a gained item is from the box

    static constexpr float AtOnce = 1; // seconds
    float OpenedAt = -AtOnce;          // real time
    // If the player didn't know what is in the box: its name, and its contents until they are shown.
    std::string Box;
    RewardThings Things;
};
