// The character level from which on a window may be opened.
#pragma once

#include "engine/Containers.h"

class TextData_LevelLimitInfo {
public:
    // True when the window stays shut.
    bool UILevelLimitCheck(int UICon) const;

    bool ReadTextData(std::string_view text);
    Dictionary<int, int> Dic_Resources; // by enum_UICon
};
