// The keyboard shortcuts: their default keys, the names of the keys and the headings of the list in the settings.
#pragma once

#include "engine/Containers.h"

class TextData_ShortcutInfo {
public:
    struct ShortcutKeyInfo {
        int shortcutIndex = 0;
        int16_t keyCode = 0;      // 0 for none
        std::string translateKey; // the term of its name
        int sortIndex = 0;
    };

    bool ReadTextData(std::string_view text);
    Dictionary<int, ShortcutKeyInfo> dicShortcutDefault;
    Dictionary<int16_t, std::string> dicKeyCodeMapping; // only these keys can be chosen
    Dictionary<int, std::string> dicKeyHeaderMapping;   // by the place in the list from which each stands
};
