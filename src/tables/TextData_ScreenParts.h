// Parts of the main screen and its menu that a player doesn't have from the start.
#pragma once

#include "engine/Containers.h"

class TextData_ScreenParts {
public:
    static TextData_ScreenParts& Table();

    struct Part {
        int quest = 0, level = 0; // the main quest or the level that brings the part, whichever comes first
        std::string title;        // the name by which the player is told that he has the part now; empty: he isn't told
    };
    const Part* Find(const std::string& name) const; // null for parts that are there from the start
    static bool HasCome(const std::string& name);    // whether the player has the part with this name by now

    bool ReadTextData(std::string_view text);
    Dictionary<std::string, Part> Dic_Parts; // by the part's name in the layout, see ui/hud/ComesLater.h
};
