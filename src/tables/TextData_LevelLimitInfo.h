// The level from which each window opens.
#pragma once

#include "engine/Containers.h"

class TextData_LevelLimitInfo {
public:
    bool ReadTextData(std::string_view text);
    // True when the own character's level is too low for the window; the player is told the one it needs.
    bool UILevelLimitCheck(int UICon) const;

    Dictionary<int, int> Dic_Resources; // by enum_UICon
};
