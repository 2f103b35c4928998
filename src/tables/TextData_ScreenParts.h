// What of the main screen and its menu a player doesn't have from the start.
#pragma once

#include "engine/Containers.h"

class TextData_ScreenParts {
public:
    static TextData_ScreenParts& Get();

    struct Part {
        int quest = 0, level = 0; // the main quest or the level of the character that brings it, whichever comes first
        std::string title;        // what the player is told that he has now; empty: nothing
    };
    const Part* Find(const std::string& name) const; // null for what is always there

    bool ReadTextData(std::string_view text);
    Dictionary<std::string, Part> Dic_Parts; // by the name that the layout gives it: see ComesLater
};
