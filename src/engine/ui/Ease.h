// The course of a change over its time.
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
    InBack, // draws back first, or shoots past the goal
    OutBack,
    InOutBack,
    OutBounce,
    OutElastic,
};

// 0 and 1 stay what they are.
float Eased(Ease ease, float part);

std::span<const NamedValue> MembersOf(Ease);
