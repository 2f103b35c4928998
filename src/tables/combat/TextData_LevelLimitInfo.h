// The level from which a character may open a window.
#pragma once

#include "engine/Containers.h"

class TextData_LevelLimitInfo {
public:
    // True when the window may not be opened yet.
    bool UILevelLimitCheck(int UICon) const;

    bool ReadTextData(std::string_view text);
    Dictionary<int, int> Dic_Resources; // by enum_UICon
};
