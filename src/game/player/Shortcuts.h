// The key codes of the shortcuts of the desktop client, by SHORTCUT_KEY.
#pragma once

#include "engine/Containers.h"

#include <span>

class Shortcuts {
public:
    static constexpr const char* PREFIX = "SHORTCUT_";

    Array<int16_t, 36> ShortCutKeys;

    // Takes over the codes, 0 for those that are missing, and stores them for the next start, but for the places that
    // the settings leave free: these always begin without a key.
    void SetKeys(std::span<const int16_t> shortCutKeys);
};
