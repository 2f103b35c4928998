// The key codes of the desktop client's shortcuts; SHORTCUT_KEY gives the place of each.
#pragma once

#include "engine/Containers.h"

#include <span>

class Shortcuts {
public:
    static constexpr const char* PREFIX = "SHORTCUT_";

    Array<int16_t, 36> ShortCutKeys;

    // Takes over the key codes and keeps them for the next start. Missing codes become 0. The places that have no key
    // at first aren't kept.
    void SetKeys(std::span<const int16_t> shortCutKeys);
};
