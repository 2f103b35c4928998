// The key codes of the 36 shortcuts of the desktop client.
#pragma once

#include "engine/Containers.h"

#include <span>

class Shortcuts {
public:
    static constexpr const char* PREFIX = "SHORTCUT_";

    Array<int16_t, 36> ShortCutKeys;

    // Takes over the codes, 0 for those that are missing, and stores them for the next start. Some places always begin
    // without a key: 4 to 6, and 33 to 35.
    void SetKeys(std::span<const int16_t> shortCutKeys);
};
