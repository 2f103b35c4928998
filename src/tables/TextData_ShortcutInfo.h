// The keyboard shortcuts: their default keys, the names of the keys and the headings of the list in the settings.
#pragma once

#include "engine/Containers.h"

class TextData_ShortcutInfo {
public:
    struct ShortcutKeyInfo {
        int shortcutIndex = 0;    // a SHORTCUT_KEY
        int16_t keyCode = 0;      // a KeyCode; 0: no key
        std::string translateKey; // the key of the shortcut's name in the texts
        int sortIndex = 0;        // its place in the list of the settings
    };

    bool ReadTextData(std::string_view text);
    Dictionary<int, ShortcutKeyInfo> dicShortcutDefault; // by shortcut
    Dictionary<int16_t, std::string> dicKeyCodeMapping;  // the names of the keys that the player can choose
    Dictionary<int, std::string> dicKeyHeaderMapping; // the headings, by the place in the list above which each stands
};
