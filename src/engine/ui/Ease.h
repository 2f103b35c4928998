// How a value moves from its start to its goal.
#pragma once

#include "engine/EnumMember.h"

enum class Ease {
    Linear,    // evenly
    InQuad,    // slowly at first
    OutQuad,   // slowly at the end
    OutCubic,  // still more slowly at the end
    InOutSine, // slowly at first and at the end
};

// Turns the part of the time that has passed into the part of the change. 0 stays 0, and 1 stays 1.
float Eased(Ease ease, float part);

EnumMembers MembersOf(Ease);
