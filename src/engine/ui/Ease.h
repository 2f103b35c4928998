// How a value moves from its start to its goal: evenly, slowly at first, slowly at the end, and so on.
#pragma once

#include "engine/NamedValue.h"

enum class Ease {
    Linear,
    InSine,
    OutSine,
    InOutSine,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InQuart,
    OutQuart,
    InOutQuart,
    InExpo,
    OutExpo,
    InOutExpo,
    InBack, // these three first move a little back, or go a little beyond the goal
    OutBack,
    InOutBack,
    OutBounce,
    OutElastic,
};

// Turns the part of the time that has passed into the part of the change. 0 stays 0, and 1 stays 1.
float Eased(Ease ease, float part);

std::span<const NamedValue> MembersOf(Ease);
