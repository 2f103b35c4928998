// The key codes of the desktop client's shortcuts; SHORTCUT_KEY gives the place of each.
#pragma once

#include "engine/Containers.h"

#include <span>

class Shortcuts {
public:
    static constexpr const char* PREFIX = "SHORTCUT_";

    Array<int16_t, 36> ShortCutKeys;

    // Takes over the key codes and keeps them for the next start. Missing codes become 0. Numbers that are still free
    // aren't kept, so that a shortcut that gets one later begins with its usual key.
    void SetKeys(std::span<const int16_t> shortCutKeys);
};
