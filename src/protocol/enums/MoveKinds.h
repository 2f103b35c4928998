// How a character comes to another tile: SP_Move and SP_NPCMove.
#pragma once

#include <cstdint>

enum class MoveKind : int32_t {
    Walk = 0,
    Push = 1,
    PushOfOther = 2, // another player was pushed; when the player himself or a monster is pushed, the server sends Push
    Leap = 3,        // caused by a skill
    LeapOfOther = 4
};
