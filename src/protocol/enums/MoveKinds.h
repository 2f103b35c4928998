// How somebody comes to another tile: SP_Move and SP_NPCMove.
#pragma once

#include <cstdint>

enum class MoveKind : int32_t {
    Walk = 0,
    Push = 1,
    PushOfOther = 2, // of another player; he himself is told of the first kind, and so is everybody of a monster's
    Leap = 3,        // by a skill
    LeapOfOther = 4
};
