// Makes a text that a player has typed, such as a clan's name, safe to use in a label: it can't contain a tag, and
// Korean particles in both forms, such as 을(를), stay as they were typed.
#pragma once

#include "engine/TextTools.h"
#include "engine/draw/KoreanParticles.h"

inline std::string PlayerText(std::string_view typed) {
    constexpr std::string_view nothing = "\u200B"; // a space without width
    std::string text = ReplaceAll(typed, "<", "<\u200B");
    for (auto found = KoreanParticle::Find(text); found; found = KoreanParticle::Find(text, found->At + found->Length))
        text.insert(text.find('(', found->At) + 1, nothing);
    return text;
}
