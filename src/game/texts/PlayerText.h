// A text that a player has typed, such as the name of a clan, for a place where markup counts: it can't begin a tag.
#pragma once

#include "engine/TextTools.h"

inline std::string PlayerText(std::string_view typed) {
    return ReplaceAll(typed, "<", "<\u200B"); // a space without width
}
