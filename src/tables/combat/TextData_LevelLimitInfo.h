// The level from which a character may open a window.
#pragma once

#include "engine/Containers.h"

class TextData_LevelLimitInfo {
public:
    // True when the player's level is too low to open this enum_UICon.
    bool UILevelLimitCheck(int UICon) const;

    bool ReadTextData(std::string_view text);
    Dictionary<int, int> Dic_Resources; // the levels, by enum_UICon
};
