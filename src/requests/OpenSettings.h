// Settings that the player changes in an open window are also sent before he closes it, so that a crash takes nothing
// of them. He can go on meanwhile.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class OpenSettings {
public:
    static void SaveOf(Component& window); // as long as it is shown
    // Whether the server has answered with what was sent like that. The player may have changed more since, so it isn't
    // taken over.
    static bool IsAnswered(const List<uint32_t>& words);
};
